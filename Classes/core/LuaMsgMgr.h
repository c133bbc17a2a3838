#pragma once
#include <map>
#include <string>
#include <vector>

#include "base/Ref.h"

class IPair;
class PacketWrapper;

// Which script modules want which messages and events, in the order in which they asked.
class LuaMsgMgr : public Ref {
public:
    static LuaMsgMgr* sharedLuaMsgMgr();

    void register_socket(int id, const char* module);
    void register_event(int type, const char* module);
    void unregister_socket(const char* module);
    void unregister_event(const char* module);

    // Calls "onSocketMsg" of each module, every one with the body from its first byte.
    void dispatch_socket(int id, PacketWrapper* wrapper);
    // Calls "onEvent" of each module.
    void dispatch_event(int type, IPair* payload);

private:
    std::map<int, std::vector<std::string>> sockets_, events_;
};

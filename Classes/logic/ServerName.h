#pragma once
#include <string>

// Players of several servers meet, so the server adds a tag to a player's name: bytes from 1 to 31, the digits of the
// server number less one. Players see ".S" and the number instead, and nothing for their own server.
namespace ServerName {

// The player's own server, or 0 before the login.
int ownServer();

// What players see: "Bob\x05\x02" is "Bob.S36", and "Bob" on server 36.
std::string shown(const std::string& wire);
std::string shown(const std::string& wire, int ownServer);

// The name with its server, also when that is the player's own; 0 when there is no tag: "Bob.S0".
std::string withServer(const std::string& wire);
// Takes the player's own server, or server 0, off the end of such a name.
std::string withoutOwnServer(const std::string& name, int ownServer);

// The name without its tag and without any server.
std::string bare(const std::string& wire);

// From what players see to what the server expects: "Bob.S36" is "Bob\x05\x02" again.
std::string wire(const std::string& shown);

// Who fights for whom, as battles name it: three parts, or the whole name in `owner`.
struct BattleName {
    bool inParts = false;
    std::string fighter;
    std::string middle;  // for scripts
    std::string owner;
};
BattleName splitBattleName(const std::string& name, bool cutOwnServer);

}  // namespace ServerName

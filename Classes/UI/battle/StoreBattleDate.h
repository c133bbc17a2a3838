#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "messages/FightStartMsg.h"

// Every battle report that came with an id, as the server sent it: the id, then the record. It is kept until the client
// ends, for an upload that no button starts, and for playing battles again during development.
class StoreBattleDate {
public:
    static StoreBattleDate* getInstance();

    void addBattleData(std::uint32_t reportId, std::string_view record);
    // The same, with the id in front of the record already.
    void write(std::uint32_t reportId, std::string data);
    // Sends a stored battle to the web service.
    void postData(std::uint32_t reportId);

    // Plays a battle as it is kept here.
    void read(const std::string& data);
    // A whole message 111 behind four bytes that are skipped.
    void readFile(const std::string& path);
    // Plays the battle with the lowest id.
    void test();

    const std::map<std::uint32_t, std::string>& getBattles() const { return battles_; }

private:
    std::map<std::uint32_t, std::string> battles_;
    FightStartMsg parser_;
};

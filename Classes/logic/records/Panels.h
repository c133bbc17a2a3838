#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

// A choice in the talk with an NPC. Its type, id and step go back to the server when the player takes it.
struct NpcIssueTask {
    std::int16_t interactType = 0;
    std::uint8_t interactToken = 0;  // kept for scripts
    std::uint32_t interactId = 0;
    std::uint8_t interactStep = 0;  // the line that comes next; 0 ends the talk
    std::string interactMsg;        // what the player taps
};

// What an NPC offers when addressed.
struct NpcDialog_Start {
    std::uint32_t npcId = 0;
    std::int16_t actionType = 0;  // kept for scripts
    std::int16_t taskNum = 0;
    std::map<std::int32_t, NpcIssueTask> NpcIssueTaskList;  // by interactId
};

// One step of a talk.
struct NpcDialog_Interact {
    std::uint32_t npcId = 0;
    std::string npcMsg;
    std::uint8_t interactType = 0;
    std::uint8_t interactToken = 0;  // kept for scripts
    std::string interactMsg;         // the player's answer
    std::uint32_t interactId = 0;
    std::uint8_t interactStep = 0;  // the line that comes next; 0 ends the talk
};

// Experience gathered while the player was away.
struct OfflineEXPData {
    std::uint32_t exp = 0;
    std::uint32_t practiceExp = 0;  // cultivation experience
    std::uint8_t count = 0;         // number of items
    std::list<std::uint16_t> items;
};

// Notices for the marquee.
struct GmData {
    std::uint16_t action = 0;         // 1 while the server's notice is on
    std::string notify_msg;           // that notice
    std::list<std::string> user_msg;  // hints for this player alone, which run first
};

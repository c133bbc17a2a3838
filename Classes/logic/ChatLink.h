#pragma once
#include <cstdint>
#include <string>

// Shows off items and fighters in the chat: a line with a link, and a notice to the server of what it leads to.
namespace ChatLink {

// An item id, or from 30000 on the instance of a piece of equipment.
void showItem(std::uint32_t id);
void showFighter(int fighterId);

struct Room {
    std::uint32_t roomId;
    int copyId, difficulty;
    std::string title;  // the names of both
    bool hasPassword;
    int level;
};
// The line that leads its readers into a team's room, for the dungeon channel.
std::string recruitment(const Room& room);

}  // namespace ChatLink

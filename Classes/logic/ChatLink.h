#pragma once
#include <cstdint>

// Shows off items and fighters in the chat: a line with a link, and a notice to the server of what it leads to.
namespace ChatLink {

// An item id, or from 30000 on the instance of a piece of equipment.
void showItem(std::uint32_t id);
void showFighter(int fighterId);

}  // namespace ChatLink

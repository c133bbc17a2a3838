#pragma once
#include <cstdint>
#include <string>

// Shows off items and fighters in the chat: a line with a link, and a notice to the server of what it leads to.
namespace ChatLink {

// An item id, or from 30000 on the instance of a piece of equipment.
void showItem(std::uint32_t id);
void showFighter(int fighterId);

// The separator of links may not come from a name or from typed text.
std::string withoutMarks(const std::string& text);

}  // namespace ChatLink

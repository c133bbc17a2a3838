#pragma once
#include <cstdint>
#include <string>

#include "devserver/replies/Reply.h"

struct User;

// The way into the game, and the player's own record. Names carry the tag of their server.
namespace replies {

// What userChange() changes, beside the Money of Goods.h.
constexpr int campChange = 17;

// 224
Reply loggedIn(const std::string& name);
Reply noCharacter();
Reply loginRefused(const std::string& why);
Reply characterMade(int result);                  // 225: 0 is done, 1 means the name is taken
Reply checkMark(int mark);                        // 5: goes into each frame that the client sends
Reply serverTime(std::uint32_t seconds);          // 17
Reply loginBonus(bool taken, int day);            // 30
Reply user(const User& user);                     // 228
Reply userChange(int type, std::uint32_t value);  // 229
Reply renamed(const std::string& name);           // 226
Reply renameRefused(int result);                  // 226: 1 no money, 2 no such name
Reply notice(int kind, const std::string& text);  // 36: 0x10 floats, 0x20 goes to the chat, 0x60 to the idle fights
Reply floating(const std::string& text);          // 36, of kind 0x10
Reply offlineGain(std::uint32_t exp, std::uint32_t practice, const std::vector<int>& items);  // 8
Reply tutorialStep(int step);                                                                 // 227

}  // namespace replies

#pragma once
#include <cstdint>
#include <list>

// What the game asks for while it loads. The screens show it from their first second on.
namespace loading {

void requestPlayer();
// What the home scene's buttons mark as new: the day's points, the tower challenge, the login bonus, the expedition.
void requestMarks();
// What a fighter wears.
void requestWorn(std::uint32_t fighterId);
void requestClan();
void requestMails(const std::list<int>& ids);
// All that no other request waits for: bag, tasks, shops, modes and offers.
void requestDetails();

}  // namespace loading

#pragma once

namespace devserver {

struct Player;
struct Request;

// By their numbers in the sample script, DisciplineDayPage.lua.
enum class Exercise { Enhance = 1, Shop, Bag, Practise, Dress, Tavern, Study, Smelt };

// Has been done once more. Most exercises are deeds that earn activity points, and come by countDeed.
void exercise(Player& player, Exercise what);
// The letters that the discipline has promised for a level, for who has reached it.
void sendGiftsOfLevel(Request& request);

}  // namespace devserver

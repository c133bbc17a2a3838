#pragma once
#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/replies/BattleRecord.h"

// The player's fighters, for every feature that changes one.
namespace devserver {

// Null for one whom the party lacks.
Fighter* findFighter(Player& player, int fighterId);
// A fighter at the beginning of a level.
Fighter newFighter(int fighterId, int level, float potential, float aptitude);
// Closed until it has been opened.
SoulInfor& soulOf(Player& player, int fighterId);

// From level, potential, aptitude, gear, pills, soul sea and the skills of the clan.
AttributeInfo attributesOf(Player& player, const Fighter& fighter);
// Whatever alters a fighter ends with this; the client takes the power from it.
//   request.answer(replies::fighterLevel(fighter.id, ++fighter.level));
//   tellAttributes(request, fighter);
void tellAttributes(Request& request, const Fighter& fighter);
void tellAllAttributes(Request& request);

// Experience, with the levels that it completes. False when he has gathered all that there is.
bool gainExperience(Request& request, Fighter& fighter, std::uint64_t amount);
bool isComplete(const Fighter& fighter);
// What a won fight shows as its result: experience for the character, and items with their counts. Who is still guided
// gets none, since the tutorial counts on his level and his bag; false then.
bool giveSpoils(Request& request, unsigned experience, const std::map<int, int>& items);
// Shows a fight with its result, and gives that.
void winFight(Request& request, const BattleRecord& battle, unsigned experience, const std::map<int, int>& items);
// Cultivation, as much of it as the fighter can hold. False when he is full.
bool gainCultivation(Request& request, Fighter& fighter, std::uint64_t amount);

// A short fight that he wins, with the first companion of his formation beside him.
BattleRecord wonBattle(Player& player);
// His whole formation against one foe, who falls.
struct Foe {
    std::string name;
    int level = 1;
    std::uint16_t portrait = 0;  // the number of a monster, a fighter or a figure
};
Foe monsterFoe(int monster);
BattleRecord hunt(Player& player, const Foe& foe);

// All fighters anew, with the gear, souls and attributes that this message makes the client forget or lack.
void tellParty(Request& request);

}  // namespace devserver

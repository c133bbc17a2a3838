#pragma once
#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/replies/BattleRecord.h"
#include "logic/rules/FormRules.h"

// The player's fighters, for every feature that changes one.
namespace devserver {

// Null for one whom the party lacks.
Fighter* findFighter(Player& player, int fighterId);
// A fighter at the beginning of a level.
Fighter newFighter(int fighterId, int level, float potential, float aptitude);
// Whom a player of that career and sex plays, 1 to 6.
constexpr std::uint16_t characterOf(int career, int sex) {
    return std::uint16_t(2 * career - 1 + sex);
}
// Closed until it has been opened.
SoulInfor& soulOf(Player& player, int fighterId);

// From level, potential, aptitude and whatever promises an attribute: talents, all that he wears, mind arts, pills, his
// soul and its sea, the skills of the clan and his place in the formation.
AttributeInfo attributesOf(Player& player, const Fighter& fighter);
AttributeInfo attributesOf(Player& player, const Fighter& fighter, int formation, const FormRules::LineUp& lineUp);
// Whatever alters a fighter ends with this; the client takes the power from it.
//   request.answer(replies::fighterLevel(fighter.id, ++fighter.level));
//   tellAttributes(request, fighter);
void tellAttributes(Request& request, const Fighter& fighter);
void tellAllAttributes(Request& request);

// Experience, with the levels that it completes. False when he has gathered all that there is.
bool gainExperience(Request& request, Fighter& fighter, std::uint64_t amount);
bool isComplete(const Fighter& fighter);
// Experience for the character and his companions, and items with their counts.
void giveSpoils(Request& request, unsigned experience, const std::map<int, int>& items);
// Cultivation, as much of it as the fighter can hold. False when he is full.
bool gainCultivation(Request& request, Fighter& fighter, std::uint64_t amount);

// -- Fights. Strength decides, and nothing else: the same two sides always give the same record.

// Side A begins.
BattleRecord fightOut(const BattleRecord::Side& a, const BattleRecord::Side& b);
// The player's formation, with the numbers that his fighters' dialog shows.
BattleRecord::Side partyOf(Player& player);
BattleRecord::Side partyOf(Player& player, std::uint16_t formation, const FormRules::LineUp& lineUp);

// Whose level is all that is known of him.
struct Foe {
    std::string name;
    int level = 1;
    std::uint16_t portrait = 0;  // the number of a monster, a fighter or a figure
};
Foe monsterFoe(int monster);
BattleRecord::Side sideOf(const Foe& foe);
// The player's party, perhaps with friends beside it, attacks. The foe is the harder the higher he stands above the
// player and the more companions he meets.
BattleRecord hunt(Player& player, const Foe& foe);
BattleRecord hunt(Player& player, const BattleRecord::Side& party, const Foe& foe);
// A fight that the tutorial asks for, and does not wait for long: the foe stands no higher than the player, and falls
// quickly.
BattleRecord guidedHunt(Player& player, Foe foe);

// One whose end stands already. It takes five steps.
BattleRecord knownFight(Foe a, Foe b, bool isWonByA);

// Shows a fight that the player began, with its result. Who has won gets these spoils.
void settle(Request& request, const BattleRecord& battle, unsigned experience, const std::map<int, int>& items);

// Whole fighters, with the gear, souls and attributes that this message makes the client forget or lack. Only the new
// and the changed ones: it forgets their power too, and shows the next attributes as a gain.
void tellWhole(Request& request, const std::vector<Fighter>& fighters);

}  // namespace devserver

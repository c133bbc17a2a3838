#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct AttributeInfo;
struct CTRetreatHeroInfoStruct;
struct Equipment;
struct Fighter;
struct Form;
struct SoulInfor;

// The player's fighters, their gear and their formation.
namespace replies {

// 254/212: whole fighters. Of the gear it tells the instance ids only.
Reply fighters(const std::vector<Fighter>& fighters);
// 254/211: the pieces in a fighter's slots, as request 208 wants them.
Reply gear(const Fighter& fighter);
// 254/211: one slot; a piece without a number empties it.
Reply worn(int fighterId, int slot, const Equipment& piece);
// 254/211 with one change of any other kind. To `pillChange` comes the pill's key.
constexpr int experienceChange = 3, potentialChange = 4, aptitudeChange = 5, cultivationChange = 6;
constexpr int pillChange = 15, soulSeaChange = 144;
Reply fighterChange(int fighterId, int code, std::int64_t value);
Reply fighterLevel(int fighterId, int level);
Reply talents(const Fighter& fighter);
Reply peerlessSkill(const Fighter& fighter);
Reply washed(int mode, int result);                                    // 223
Reply attributes(const AttributeInfo& attributes);                     // 254/81
Reply dismissed(int result, int fighterId);                            // 212: 0 is done, 2 means never
Reply soulSea(int result, int fighterId);                              // 210: 0 is done, 2 means too few items
Reply inherited(int result);                                           // 254/29
Reply formations(const Form& form);                                    // 238: those owned
Reply formationUpgraded(int formation);                                // 238
Reply formationResult(bool done);                                      // 238
Reply formationInUse(const Form& form);                                // 239
Reply retreats(const std::vector<CTRetreatHeroInfoStruct>& retreats);  // 55
Reply retreatBegun();                                                  // 55
Reply retreatAnswer(int fighterId, int result);                        // 55

// 142: the soul of a fighter. Result 0 is done.
struct Devoured {
    int itemId;
    int gain;  // negative for a failure
};
Reply soul(const SoulInfor& soul);
Reply soulOpened(int fighterId, int result);
Reply soulLevel(int fighterId, int result, int level);
Reply soulDevoured(int fighterId, const std::vector<Devoured>& pieces);
Reply soulSkill(int fighterId, int result);

// What a piece is, as a worn one is described.
void pushWorn(Buffer& body, const Equipment& piece);

}  // namespace replies

#pragma once
#include "logic/Bag.h"

// What the skill dialog asks of the server.
namespace skill {

// These are answered by a change of the fighter.
void requestRaiseAcupoint(int fighterId, int acupoint, int toLevel);
void requestMoveSkill(int fighterId, int skillId, int slot);
void requestEquip(int fighterId, int cittaId, int slot);
void requestUnequip(int fighterId, int cittaId);
void requestUpgrade(int fighterId, int cittaId);
void requestRelease(int fighterId, int cittaId);  // gives the art up (散功)
// Uses up the art's book, a bound one first. Without one nothing is sent.
void requestLearn(int fighterId, int cittaId);

void requestUnseal(int fighterId, int runeId);
void requestMelt(int fighterId, int runeId, const Bag::Cell& material);
void requestDisperse(int fighterId, int runeId, bool withCharm);

}  // namespace skill

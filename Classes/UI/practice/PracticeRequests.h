#pragma once

// Asks how the player's practice stands. The scene opens the right dialog on the answer.
void requestPractice();

namespace practice {

void requestOccupy(int site);
void requestStart(int fighterId);
void requestStop(int fighterId);
void requestGiveUp();
void requestSpeedUp();

void requestRetreatList();
void requestRetreat(int fighterId, int ground, int hours);
// By one hour.
void requestHurry(int fighterId);
void requestRetreatEnd(int fighterId);

void requestGift();
void requestGiftClaim();
// What the player gained while away.
void requestOfflineClaim();

}  // namespace practice

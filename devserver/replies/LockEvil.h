/*
 * Declares one builder for each answer about the tower; each takes records or plain values and
 * returns a finished Reply.
 */
#pragma once
#include <vector>

#include "devserver/replies/Reply.h"
#include "logic/records/LockEvil.h"

// 169: the lock-evil tower.
namespace replies::lockEvil {

Reply state(const CTLockEvilTowerInfo& tower);
// The layer at the cursor, with its guard.
Reply layer(const CTLockEvilTowerInfo& tower);
Reply ranking(int total, int start, const std::vector<CTLockEvilRankInfo>& page);
Reply spedUp(int result, std::uint32_t seconds);
Reply poolUsed(int result, std::uint32_t vitality);
Reply sealed(int layer, bool isLost);
Reply robbed(int layer, bool isLost, std::uint32_t coolDown);
Reply fightRefused();
Reply gaveUp(int result);
Reply autoSealed(int layer, int experience);
// The result must not be 0, since a 0 in that place is what autoSealed() writes before its layer
// and experience.
Reply autoSealRefused(int result);
Reply reward(const CTLockEvilRewardInfo& reward);

}  // namespace replies::lockEvil

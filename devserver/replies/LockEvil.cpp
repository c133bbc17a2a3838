/*
 * Builds the replies of message 169, whose first byte tells which one it is. Codes 0 to 2 show the
 * tower, its current layer and the ranking; the others answer something the player did. Several
 * functions share a code, and then a later byte tells them apart.
 */
#include "devserver/replies/LockEvil.h"

#include "devserver/replies/Fields.h"

namespace replies::lockEvil {

using std::uint16_t, std::uint32_t, std::uint8_t;

Reply state(const CTLockEvilTowerInfo& tower) {
    return plain(169, fields(0_1, tower.my_todayLayerRecord, tower.my_historyLayerRecord, tower.my_deamon_layer,
                             tower.left_time_to_7pm, tower.defend_cd_time, tower.soalCount, tower.acc_time,
                             tower.vitality, tower.spirit));
}

Reply layer(const CTLockEvilTowerInfo& tower) {
    return plain(169, fields(1_1, tower.currentLayerCursor, tower.player_name, uint8_t(tower.player_level), 0_4,
                             tower.soalCount, tower.spirit, tower.suit_id, tower.role_class_id));
}

// The size of the page is counted from the vector; total and start are passed on as given, so the
// caller keeps them in step with it.
Reply ranking(int total, int start, const std::vector<CTLockEvilRankInfo>& page) {
    Buffer body = fields(2_1, uint16_t(total), uint16_t(start), uint8_t(page.size()));
    for (const CTLockEvilRankInfo& rank : page)
        body.pushRaw(fields(rank.sealLevel, rank.pname, rank.plevel, rank.getSoal, rank.soalLeft).data());
    return plain(169, body);
}

Reply spedUp(int result, uint32_t seconds) {
    return plain(169, fields(3_1, uint8_t(result), seconds));
}

Reply poolUsed(int result, uint32_t vitality) {
    return plain(169, fields(4_1, uint8_t(result), vitality));
}

// Behind the layer of a fight stands its kind: 0 seals, 1 robs.
Reply sealed(int layer, bool isLost) {
    // No cool-down follows for this kind, unlike in robbed().
    return plain(169, fields(5_1, uint16_t(layer), 0_1, uint8_t(isLost)));
}

// The sample robbed(3, true, 60) writes 5, 3, 1, 1, 60: code, layer, kind, lost, cool-down.
Reply robbed(int layer, bool isLost, uint32_t coolDown) {
    return plain(169, fields(5_1, uint16_t(layer), 1_1, uint8_t(isLost), coolDown));
}

Reply fightRefused() {
    return plain(169, fields(10_1, 0_1));
}

Reply gaveUp(int result) {
    return plain(169, fields(6_1, uint8_t(result)));
}

// The 0 behind code 7 marks success and announces the fields that follow. Layer 8 with 500
// experience gives 7, 0, 8, 500, 0.
Reply autoSealed(int layer, int experience) {
    return plain(169, fields(7_1, 0_1, uint16_t(layer), uint32_t(experience), 0_2));
}

// Shares code 7 with autoSealed() but ends after the result.
Reply autoSealRefused(int result) {
    return plain(169, fields(7_1, uint8_t(result)));
}

Reply reward(const CTLockEvilRewardInfo& reward) {
    return plain(169, fields(8_1, reward.layer, reward.itemID, reward.itemCount, reward.playerName));
}

static const Sample samples[]{
    Sample([] { return robbed(3, true, 60); }),
    Sample([] { return autoSealed(8, 500); }),
};

}  // namespace replies::lockEvil

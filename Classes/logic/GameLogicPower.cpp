#include <algorithm>
#include <cmath>

#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"

namespace {

int formationPower() {
    std::int64_t power = 0;
    for (const auto& [place, id] : model().getForm().data)
        if (const Fighter* fighter = model().findFighter(id)) power += fighter->power;
    return int(std::clamp<std::int64_t>(power, INT32_MIN, INT32_MAX));
}

}  // namespace

// Defence counts 0.7 of attack, ten points of either as much as one of movement, and a percent of luck 21 times.
int GameLogic::getPower(const AttributeInfo& a) {
    const float luckyDefence = (a.evade + a.magicResist + a.tough) * 21;
    const float luckyAttack = (a.counter + a.hit + a.pierce + a.critical + a.criticalDamage) * 21;
    const double power =
        ((a.def + a.magdef) / 10.0 + luckyDefence) * 0.7 + ((a.atk + a.magatk) / 10.0 + luckyAttack) + a.bodyMove;
    return std::abs(power) < 2147483647.0 ? int(power) : 0;
}

void GameLogic::refreshFighterPower(std::uint16_t fighterId) {
    const int before = formationPower();
    const auto& attributes = model().getFightersAttribute();
    const auto known = attributes.find(fighterId);
    Fighter* fighter = model().findFighter(fighterId);
    if (fighter && known != attributes.end()) fighter->power = getPower(known->second);
    const int after = formationPower();
    if (before != 0 && before != after) CommonUI::sharedCommonUI()->playPowerAnimation(before, after);
}

void GameLogic::checkFighterPower(float dt) {
    if (!loadingOk_) return;
    m_fCheckFighterPower += dt;
    if (m_fCheckFighterPower < 1) return;
    m_fCheckFighterPower = 0;
    if (!refreshPower_) return;
    refreshPower_ = false;
    // This came with the game and changes nothing: there is no fighter 0, and each one's power has come with his
    // attributes.
    refreshFighterPower(0);
}

/*
 * Grades fighters by the potential in their table row, and works out from grade, player level and
 * funds what the tavern permits. The grade decides twice: it picks out the rare offer and it lifts
 * the cap on the party.
 */
#include "logic/rules/HotelRules.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "logic/GameLogic.h"
#include "logic/records/Hotel.h"

namespace HotelRules {

int classOf(int generalId) {
    return GameLogic::getFighterBasicStar(tables().getGeneralConfig()->getGeneralInfo(generalId).potential);
}

int firstRareClass(const HotelData& tavern) {
    // Places with fighter id 0 are skipped before the table is asked.
    for (const HotelList& offer : tavern.fighters)
        if (offer.fighterId && classOf(offer.fighterId) >= Purple) return classOf(offer.fighterId);
    return 0;
}

const char* recruitRefusal(int playerLevel, int partySize, int fighterClass) {
    // One for every ten levels.
    static constexpr std::pair<int, const char*> caps[]{{1, "等级达到10级才能招募第二位散仙"},
                                                        {2, "等级达到20级才能招募第三位散仙"},
                                                        {3, "等级达到30级才能招募第四位散仙"},
                                                        {4, "等级达到40级才能招募第五位散仙"},
                                                        {50, "已经招募了第五十位散仙，无法继续招募"}};
    // Level 25 gives row 2, so a party of 2 may grow and one of 3 is refused; from level 40 on the
    // last row holds.
    const auto [cap, refusal] = caps[std::clamp(playerLevel / 10, 0, 4)];
    return partySize < cap || fighterClass >= Purple ? nullptr : refusal;
}

int mostRenewals(std::uint32_t coupons, std::uint32_t gold) {
    // The sum is taken in 64 bits so that two large balances cannot wrap; 30 coupons and 15 gold
    // pay for 2.
    return int(std::min<std::uint64_t>((std::uint64_t(coupons) + gold) / renewalPrice, UINT16_MAX));
}

}  // namespace HotelRules

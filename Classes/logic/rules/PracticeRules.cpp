#include "logic/rules/PracticeRules.h"

#include <algorithm>

#include "base/Log.h"
#include "logic/records/Clan.h"
#include "logic/rules/CharmRules.h"

namespace PracticeRules {

const char* siteRefusal(int site, const std::string& owner, const ClanSelfInfo& clan) {
    if (owner.empty()) return site == commonSite ? nullptr : "该修炼地点目前不属于任何帮派, 无法进入修炼";
    const bool isMember = clan.flag != 1;
    return isMember && owner == clan.name ? nullptr : "此山不属于您的帮派, 您不能在此进行修炼!";
}

int placeLimit(unsigned vipLevel) {
    return int(std::clamp(vipLevel, 4u, 9u)) + 1;
}

std::string placesFull(unsigned vipLevel) {
    if (vipLevel >= 10) return "修炼位置已满, 请移出部分修炼中的散仙";
    // A VIP level has one place more than its number, so the next one opens at the level that equals the places. The
    // eleventh, which level 9 is promised, never opens; this text came with the game.
    const int places = placeLimit(vipLevel);
    return format("修炼位置已满,请移出部分修炼中的散仙,或者提升至%d级VIP即可开启第%d个修炼位", places, places + 1);
}

// Only one of them runs at a time. The best one is no faster than the plain one, but a charm of it lasts a hundred
// hours.
SpeedUp speedUp(const std::map<int, std::uint32_t>& buffs) {
    for (auto [buff, bonus] :
         {std::pair(CharmRules::BestPractice, 20), {CharmRules::HighPractice, 50}, {CharmRules::Practice, 20}})
        if (const auto found = buffs.find(buff); found != buffs.end()) return {buff, bonus, found->second};
    return {};
}

bool isStackFull(std::uint32_t talismanSeconds) {
    return talismanSeconds > 98 * 3600;
}

}  // namespace PracticeRules

/*
 * Makes two texts for the rankings: a shortened number, and the player's own place, found by
 * walking through the model's list.
 */
#include "UI/rank/RankTexts.h"

#include "logic/DataManager.h"
#include "logic/ServerName.h"
#include "logic/records/Player.h"
#include "logic/records/Rank.h"

std::string rankList::parseValueToString(std::uint64_t value) {
    constexpr std::uint64_t wan = 10'000, yi = wan * wan;
    // The division cuts and does not round: 199999 gives "19万".
    if (value >= yi) return std::to_string(value / yi) + "亿";
    if (value >= 10 * wan) return std::to_string(value / wan) + "万";
    return std::to_string(value);
}

std::string rankList::ownPlaceText() {
    // Names are compared together with their server, since the same name can exist on several.
    const std::string own = model().getUser().name + ".S" + std::to_string(ServerName::ownServer());
    int place = 0;
    for (const CTRanklistInfo& entry : model().getRanklist()) {
        ++place;
        if (ServerName::withServer(entry.raw_name) == own) return "我的排行:" + std::to_string(place);
    }
    return "我的排行:<暂未入榜>";
}

/*
 * Reads what a fighter's ten break-throughs take, and parses the nested item lists once per
 * fighter into a cache. Lookups return references into that cache, with the empty record under 0
 * standing in for fighters without a row.
 */
#include "config/FighterHunHaiConfig.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ListText.h"

// What answers for every fighter without a row.
FighterHunHaiConfig::FighterHunHaiConfig() {
    fighters_.store(0, {});
}

const FighterHunHaiNeedInfo& FighterHunHaiConfig::getFighterHunHaiNeedInfo(int fighterId) {
    const FighterHunHaiNeedInfo* found = fighters_.find(fighterId, file_, "fighterId", [](const Row& row) {
        FighterHunHaiNeedInfo info;
        info.fighterId = row.integer("fighterId");
        // The columns count from 1 and the array from 0: hun1 fills needs[0] and hun10 fills
        // needs[9].
        for (std::size_t i = 0; i < info.needs.size(); ++i)
            parseStr(row.text(format("hun%d", int(i + 1)).c_str()), info.needs[i]);
        return info;
    });
    // The constructor has stored 0, so this second lookup has a record to point to.
    return found ? *found : *fighters_.find(0);
}

void FighterHunHaiConfig::parseStr(const std::string& text, std::vector<std::vector<Item_Pack>>& lists) {
    lists.clear();
    for (const std::string& group : ListText::pieces(text, "||")) {
        std::vector<Item_Pack> items;
        for (const ListText::Entry& entry : ListText::entries(group, "|")) {
            if (entry.parts != 2) {
                // Groups that were already read go as well: "501,2||502" leaves no list at all.
                lists.clear();
                return;
            }
            items.push_back({ListText::integer(entry.key), ListText::integer(entry.value)});
        }
        lists.push_back(items);
    }
}

FighterHunHaiConfig* ConfigManager::getFighterHunHaiConfig(std::string cacheKey) {
    return cached<FighterHunHaiConfig>(cacheKey, "getFighterHunHaiConfig");
}

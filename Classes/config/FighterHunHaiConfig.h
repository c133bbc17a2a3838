#pragma once
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

struct Item_Pack {
    int itemId = 0;
    int count = 0;
    bool operator==(const Item_Pack&) const = default;
};

struct FighterHunHaiNeedInfo {
    int fighterId = 0;
    // What each of the ten break-throughs takes. The table has room for groups of items, which came with the game: only
    // the first item of the first group counts.
    std::array<std::vector<std::vector<Item_Pack>>, 10> needs;

    // The item that leads on from a level. None at the top, and where the table names none.
    std::optional<Item_Pack> nextCost(std::size_t level) const {
        if (level >= needs.size() || needs[level].empty() || needs[level][0].empty()) return {};
        return needs[level][0][0];
    }
};

class FighterHunHaiConfig : public Config {
public:
    FighterHunHaiConfig();

    // fighterId 0 for a fighter without a sea. Valid as long as the table.
    const FighterHunHaiNeedInfo& getFighterHunHaiNeedInfo(int fighterId);
    // "501,2|502,1||503,5" is two groups. One piece that is no pair empties the whole list.
    static void parseStr(const std::string& text, std::vector<std::vector<Item_Pack>>& lists);

private:
    TableReader file_{"config/fighterHunHai.xml"};
    CachedTable<FighterHunHaiNeedInfo> fighters_;
};

#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// Any item from start_id to over_id is a material of the recipe that yields result_id.
struct ItemUpgradeInfo {
    int start_id = 0;
    int over_id = 0;
    int result_id = 0;
    std::string num;  // "5" of one material, or "1,1,1": one of each
};

class ItemUpgradeConfig : public Config {
public:
    ItemUpgradeInfo getItemUpgradeInfoByResult(int resultId);
    ItemUpgradeInfo getItemUpgradeInfoByMaterial(int itemId) const;

private:
    TableReader file_{"config/itemUpgrade.xml"};
    CachedTable<ItemUpgradeInfo> byResult_;
};

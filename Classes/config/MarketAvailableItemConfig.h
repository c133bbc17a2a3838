#pragma once
#include <set>

#include "config/Config.h"
#include "config/TableReader.h"

class MarketAvailableItemConfig : public Config {
public:
    // What the main fighter's level may trade; nothing without a main fighter.
    std::set<int> getAvailableItemsId() const;

private:
    TableReader file_{"config/market.xml"};
};

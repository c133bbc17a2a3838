#pragma once
#include <map>
#include <set>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct ItemInfo {
    int id = 0;
    std::string name;
    int type = 0;
    int career = 0;
    int level = 0;
    int vlevel = 0;  // by which purifying limits the extra attributes
    int price = 0;
    int color = 0;
    int pile = 0;
    int binding = 0;
    int energy = 0;
    int trumpExp = 0;  // what it gives when it is melted
    int propId = 0;    // its attribute set
    int useable = 0;
    std::string tips;
    std::string imageId;
};

class ItemConfig : public Config {
public:
    ItemConfig();

    // An item that does not exist has id and type 0 and -1 in every other number.
    ItemInfo getItemInfo(int id);
    // Items already looked up by id come first, in id order. An unknown name gives id 0 and -1 in every other number.
    ItemInfo getItemInfoByName(std::string name);
    // The items looked up so far.
    const std::map<int, ItemInfo>& getItemList() const { return items_.all(); }

    // Gear of which the party may wear one piece only, and gear of which it may wear one of each group.
    bool isOnlyEq(int id) const;
    bool isOnlyEq2(int id) const;
    bool onlyEq2GroupSame(int a, int b) const;
    // The only fighter who may wear the artefact, -1 for any.
    int getShenQiRestrictSanXianId(int itemId);

private:
    TableReader file_{"config/item_new.xml"};
    TableReader owners_{"config/ShenQiRestrictSanXianIdConfig.xml"};
    CachedTable<ItemInfo> items_;
    std::map<std::string, int> idsByName_;
    std::set<int> single_;
    std::map<int, int> groups_;
};

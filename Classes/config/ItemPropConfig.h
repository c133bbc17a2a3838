#pragma once
#include <array>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// How an attribute's value counts.
enum ATTRIBUTE_VALUE_TYPE : int {
    ATTRIBUTE_VALUE_UNKNOWN = 0,
    ATTRIBUTE_VALUE_PLAIN = 1,
    ATTRIBUTE_VALUE_PERCENT = 2,  // stored as a fraction
};

namespace qv {
// The places of the attributes in an attribute set and in a mind art's effect. ItemPropConfig.cpp has their names on
// the screen.
enum BASIC_ATTRIBUTE_TYPE : int {
    STR,
    VIT,
    AGI,
    INT,
    WP,
    PS,
    MP,
    MAX_MP,
    ATK,
    M_ATK,
    DEF,
    M_DEF,
    HP,
    TEN,
    SPD,
    HIT,
    EVD,
    CRT,
    CRT_ATK,
    AAD,
    CATT,
    SR,
    BASIC_ATTRIBUTE_COUNT,
};
}  // namespace qv

struct ItemPropInfo {
    ItemPropInfo() { valueTypes.fill(ATTRIBUTE_VALUE_PLAIN); }

    int SKILL = 0;
    std::array<float, qv::BASIC_ATTRIBUTE_COUNT> values{};
    std::array<ATTRIBUTE_VALUE_TYPE, qv::BASIC_ATTRIBUTE_COUNT> valueTypes;
};

// One attribute ready to be shown.
struct BasicAttrib {
    float value = 0;
    std::string label;
    ATTRIBUTE_VALUE_TYPE valueType = ATTRIBUTE_VALUE_UNKNOWN;
};

class ItemPropConfig : public Config {
public:
    ItemPropInfo getItemPropInfo(int id);
    // "12.5%" is the fraction 0.125, "30" the plain value 30.
    static void parseAttribute(std::string text, float& value, ATTRIBUTE_VALUE_TYPE& type);
    static BasicAttrib getBasicAttribByType(const ItemPropInfo& info, qv::BASIC_ATTRIBUTE_TYPE type);

private:
    TableReader file_{"config/itemProp2.xml"};
    CachedTable<ItemPropInfo> sets_;
};

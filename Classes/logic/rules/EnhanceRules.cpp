#include "logic/rules/EnhanceRules.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "logic/records/ItemKinds.h"

namespace {

constexpr float ratios[] = {0.05f, 0.05f, 0.1f, 0.16f, 0.23f, 0.31f, 0.4f, 0.51f, 0.64f, 0.8f, 1, 1.25f, 1.51f};
constexpr float hpRatios[] = {0, 1, 1.2f, 1.6f, 2.2f, 3, 4, 5.2f, 6.6f, 8.2f, 10, 12, 14.2f};

constexpr int bands = 39;
// By vocation of the wearer, 1 to 3; the last row is for everybody else.
constexpr float initialHps[4][bands] = {
    {37.5f,    75,       112.5f,   150,     168.75f,  187.5f,   213.75f,  225,      251.25f,  275.63f,
     303.19f,  345,      375.19f,  438.75f, 472.88f,  562.5f,   601.88f,  721.88f,  767.81f,  922.5f,
     976.31f,  999.38f,  1053.19f, 1107,    1160.81f, 1214.62f, 1268.43f, 1322.24f, 1376.05f, 1429.86f,
     1483.67f, 1537.48f, 1591.29f, 1645.1f, 1698.91f, 1752.72f, 1806.53f, 1860.34f, 1914.15f},
    {40,   80,      120,     160,     180,     200,  228,     240,     268,     294,     323.4f,  368,     400.2f,
     468,  504.4f,  600,     642,     770,     819,  984,     1041.4f, 1066,    1123.4f, 1180.8f, 1238.2f, 1295.6f,
     1353, 1410.4f, 1467.8f, 1525.2f, 1582.6f, 1640, 1697.4f, 1754.8f, 1812.2f, 1869.6f, 1927,    1984.4f, 2041.8f},
    {42.5f,    85,       127.5f,   170,      191.25f,  212.5f,   242.5f,   255,      284.75f,  312.38f,
     343.61f,  391,      425.21f,  497.25f,  535.93f,  637.5f,   682.13f,  818.13f,  870.19f,  1045.5f,
     1106.49f, 1132.63f, 1193.61f, 1254.59f, 1315.57f, 1376.55f, 1437.53f, 1498.51f, 1559.49f, 1620.47f,
     1681.45f, 1742.43f, 1803.41f, 1864.39f, 1925.37f, 1986.35f, 2047.33f, 2108.31f, 2169.29f},
    {40,   80,      120,     160,     180,     200,  228,     240,     268,     294,     323,     368,     400,
     468,  504,     600,     642,     770,     819,  984,     1041,    1066,    1123.4f, 1180.8f, 1238.2f, 1295.6f,
     1353, 1410.4f, 1467.8f, 1525.2f, 1582.6f, 1640, 1697.4f, 1754.8f, 1812.2f, 1869.6f, 1927,    1984.4f, 2041.8f}};

// Bands of ten levels up to 40, of five up to 50, and then of seven and three in turn.
// Any other level, also a negative one, has the last band.
int band(int level) {
    if (level < 0 || level > 210) return bands - 1;
    if (level <= 40) return std::max(level - 1, 0) / 10;
    if (level <= 50) return level <= 45 ? 4 : 5;
    return 6 + (level - 51) / 10 * 2 + ((level - 51) % 10 >= 7);
}

// Level 0 gives nothing, although the table has an entry for it.
float multiplier(int level) {
    return level > 0 ? 1 + EnhanceRules::ratio(level) : 1;
}

}  // namespace

float EnhanceRules::ratio(int level) {
    return level < 0 || level > topLevel ? 0 : ratios[level];
}

float EnhanceRules::hpRatio(int level) {
    return level < 0 || level > topLevel ? 0 : hpRatios[level];
}

float EnhanceRules::initialHp(int fighterId, const ItemInfo& item) {
    int row = 3;
    if (fighterId > 0) {
        const auto vocation = tables().getFighterConfig()->getFighterInfo(fighterId).type;
        if (vocation >= 1 && vocation <= 3) row = int(vocation) - 1;
    }
    return initialHps[row][band(item.level)];
}

EnhanceRules::Materials EnhanceRules::materials(int itemType) {
    return ItemType::isCarriedTrump(itemType) ? Materials{514, 515} : Materials{502, 503};
}

int EnhanceRules::maxLevel(int itemType, int vipLevel) {
    if (ItemType::isCarriedTrump(itemType)) return topTrumpLevel;
    return std::clamp(vipLevel + 4, 10, topLevel);
}

EnhanceRules::Shown EnhanceRules::shownAttribute(float base, int level) {
    return {int(base * multiplier(level)), int(base * multiplier(level + 1))};
}

// The next value is the finer product: a level may show one point less before it is reached. It came with the game.
EnhanceRules::Shown EnhanceRules::shownHp(int wearerId, const ItemInfo& item, int level) {
    const float initial = initialHp(wearerId, item);
    return {int(initial * hpRatio(level)), int(double(initial) * hpRatio(level + 1))};
}

#pragma once
#include "UI/common/base/Palette.h"
#include "base/Geometry.h"
#include "logic/rules/ShopRules.h"

class Dialog;

// The two charms for the idle fight that are on sale. What they do is in CharmRules.
struct SpeedCharm {
    int itemId;
    const char *name, *speed;
    Colour colour;
    int shopType;
    int price;

    bool costsGold() const { return shopType == ShopRules::goldShop; }
};
inline constexpr SpeedCharm advancedCharm{56, "高级加速符", "加速50%", palette::green, ShopRules::goldShop, 10};
inline constexpr SpeedCharm basicCharm{55, "初级加速符", "加速20%", palette::yellow, ShopRules::silverShop, 400};

// Uses one, unless its buff has as many hours as it can hold: then the player is told, and the result is false.
bool useSpeedCharm(int itemId);

// In its frame, for the two dialogs of the charms.
void putCharmIcon(Dialog* dialog, const SpeedCharm& charm, Point place);

#pragma once
#include <string>

#include "UI/common/base/Palette.h"
#include "base/Geometry.h"

struct Fighter;

// The words, colours and pictures of the fighter dialog that depend on numbers of the server.
namespace fighter {

using palette::beige, palette::green, palette::blue, palette::purple, palette::orange, palette::red;
constexpr Colour brown{83, 61, 23};

Colour nameColour(float potential);
// "ru", "shi" or "dao", as pictures are named; empty for any other vocation.
std::string vocationName(int fighterId);
// Empty for an unknown type.
std::string talentName(int type);
// "+12.3%" for 1230.
std::string talentBonus(int value);

// Classes 4 to 6 look like class 1, 7 to 9 like 2, and 10 to 12 like 3.
std::string soulPicture(int soulClass);
Colour soulColour(int soulClass);
// "#FF8000"
Colour parseSoulStrengthColor(const std::string& text);

// What a fighter brings to a row of the inheritance page, in one line or two.
enum InheritRow { LevelRow, PotentialRow, SoulRow, PillsRow, inheritRows };
struct TwoLines {
    std::string upper, lower = {};
};
TwoLines inheritance(const Fighter& fighter, InheritRow row);
// Why these two cannot exchange a row, or null.
const char* inheritRefusal(const Fighter& left, const Fighter& right, InheritRow row);

}  // namespace fighter

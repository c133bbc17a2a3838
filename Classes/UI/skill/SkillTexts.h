#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Palette.h"
#include "base/Geometry.h"

struct CittaEffectInfor;

// The words, colours and pictures of the skill dialog that come from the tables.
namespace skill {

using palette::beige, palette::green, palette::blue, palette::purple, palette::red;
constexpr Colour gold = palette::yellow;

// The item that teaches a mind art, and the colour of its name.
int bookOf(int cittaId);
Colour colourOfCitta(int cittaId);
// The name of its skill, with the level, or else its own.
std::string titleOfCitta(int cittaId);
std::string skillPicture(int skillId);

// "+5 力量 +1.50% 暴击伤害 "
std::string editPassiveCittaInfo(const CittaEffectInfor& effect);

struct Paragraph {
    std::string text;
    Colour colour;
};
// What a skill does at its level, in up to three paragraphs.
std::vector<Paragraph> description(int skillId);

}  // namespace skill

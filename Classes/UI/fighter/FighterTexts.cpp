/*
 * Maps the numbers of fighters and their souls to display strings, picture paths and colours. A
 * soul's class goes through soulFamily for both its picture and its colour, so the two agree. The
 * inheritance functions work on one row at a time: one describes what a fighter has there, the
 * other tells why two fighters cannot exchange it. Both count a soul as open only when openSoul
 * returns one.
 */
#include "UI/fighter/FighterTexts.h"

#include <array>
#include <cctype>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ScreenTables.h"
#include "config/SoulStrengthConfig.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/records/Fighter.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/SoulRules.h"

namespace fighter {
using ScreenTables::at;

namespace {

// 0 to 2, or -1 for a class that should not be. A soul opens in class 1, 2 or 3.
int soulFamily(int soulClass) {
    // Classes 4 to 12 fall into groups of three: 4 gives 0 / 3 = 0, 9 gives 5 / 3 = 1 and 12 gives
    // 8 / 3 = 2.
    if (soulClass < 1 || soulClass > 12) return -1;
    return soulClass <= 3 ? soulClass - 1 : (soulClass - 4) / 3;
}

const SoulInfor* openSoul(int fighterId) {
    // An entry whose class is 0 counts as not opened. The result points into the model's map, so
    // use it at once and do not keep it.
    const auto found = model().getSoulInforMap().find(std::uint16_t(fighterId));
    return found != model().getSoulInforMap().end() && found->second._class ? &found->second : nullptr;
}

}  // namespace

Colour nameColour(float potential) {
    return at(std::array{green, blue, purple, orange, brown}, FighterLook::potentialClass(potential));
}

std::string vocationName(int fighterId) {
    return at(std::array{"", "ru", "shi", "dao"}, tables().getFighterConfig()->getFighterInfo(fighterId).type);
}

std::string talentName(int type) {
    static constexpr std::array names{"",       "力 量",  "耐 力",  "敏 捷",    "智 力",  "意 志", "坚 韧",   "身 法",
                                      "命中值", "闪避值", "暴击值", "暴击伤害", "破击值", "反 击", "法术抵抗"};
    return at(names, type);
}

std::string talentBonus(int value) {
    return format("+%.1f%%", float(value) / 100);
}

std::string soulPicture(int soulClass) {
    // Family 2 and the -1 of a wrong class share the last picture.
    const int family = soulFamily(soulClass);
    return format("soulSystem/%s.jpg", family == 0 ? "qinglong" : family == 1 ? "zhuque" : "xuanwu");
}

Colour soulColour(int soulClass) {
    // The shift by one moves the -1 of a wrong class to beige at slot 0. Class 5 is family 0 and
    // takes slot 1, green.
    return at(std::array{beige, green, red, blue}, soulFamily(soulClass) + 1);
}

Colour parseSoulStrengthColor(const std::string& text) {
    // The '#' and six digits must be there, as the reads below go up to index 6.
    if (text.size() < 7) return beige;
    auto digit = [&text](std::size_t i) {
        // tolower needs a value in the range of unsigned char, and a plain char may be negative. A
        // character that is no hex digit counts as 0.
        const int c = std::tolower(static_cast<unsigned char>(text[i]));
        return !std::isxdigit(c) ? 0 : c <= '9' ? c - '0' : c - 'a' + 10;
    };
    auto byte = [&](std::size_t i) { return digit(i) * 16 + digit(i + 1); };
    // Index 0 is the '#'. "#FF8000" gives 15 * 16 + 15 = 255, then 8 * 16 = 128, then 0.
    return {byte(1), byte(3), byte(5)};
}

TwoLines inheritance(const Fighter& fighter, InheritRow row) {
    if (row == LevelRow) return {format("%d级", fighter.level)};
    if (row == PillsRow) return {format("%d颗", FighterRules::eatenInAll(fighter))};
    if (row == PotentialRow)
        return {format("潜力%g、资质%g", fighter.potential_1, fighter.potential_2),
                format("天赋%d种", FighterRules::talentCount(fighter))};
    const SoulInfor* soul = openSoul(fighter.id);
    if (!soul) return {"元神(未开启)", "星宿(无)"};
    const auto tier = tables().getSoulStrengthConfig()->getSoulStrengthConfigInforByNeed(soul->state_exp, /*next*/ 0);
    return {format("%s %d级", tier.title.c_str(), soul->practice_level),
            "星宿:" + SoulRules::constellationName(soul->skill2)};
}

const char* inheritRefusal(const Fighter& left, const Fighter& right, InheritRow row) {
    if (row == LevelRow && left.level == right.level) return "散仙等级相同";
    // A soul is needed on both sides, while pills on one side are enough for an exchange. The
    // potential row is never refused.
    if (row == SoulRow && !(openSoul(left.id) && openSoul(right.id))) return "双方必须都开启元神";
    if (row == PillsRow && !FighterRules::eatenInAll(left) && !FighterRules::eatenInAll(right)) return "散仙都没有仙丹";
    return nullptr;
}

}  // namespace fighter

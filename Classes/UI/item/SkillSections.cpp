/*
 * Turns the rows of the skill tables into the coloured lines of text that the lists show.
 * Sentences and numbers lie in separate tables under the same id, and editCittaInfo joins a
 * sentence with its values. A skill's id carries its layer in the last digit, whereas a rune's id
 * is made from the skill class and the tier. The functions keep no state.
 */
#include "UI/item/SkillSections.h"

#include "base/Log.h"
#include "base/Numbers.h"
#include "config/CittaEffectConfig.h"
#include "config/ConfigManager.h"
#include "config/ListText.h"
#include "config/SkillConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SkillFuWenConfig.h"
#include "config/SkillLevelConfig.h"
#include "logic/records/Skill.h"
#include "logic/rules/SkillRules.h"

namespace SkillSections {

using SkillRules::editCittaInfo;

bool isGiven(const std::string& text) {
    return !text.empty() && text != "NaN";
}

// Gives no buffs for ids below 1, for an empty field and for a field that starts with "0".
std::vector<int> buffs(int skillId) {
    const auto texts = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId).specialbuff;
    if (skillId < 1 || texts.empty() || texts.front() == "0") return {};
    std::vector<int> ids;
    for (const std::string& text : texts) ids.push_back(ListText::integer(text));
    return ids;
}

// The main sentence is shown as it stands when it has no values, but the further one is left out
// then.
static DetailLines effectOf(int skillId) {
    const SkillDataInfo skill = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId);
    const SkillLevelInfo values = tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(skillId);
    DetailLines lines;
    if (!skill.mainInfo.empty())
        lines.push_back({.text = isGiven(values.main) ? editCittaInfo(skill.mainInfo, values.main) : skill.mainInfo,
                         .colour = ink::light,
                         .size = 8});
    if (!skill.moreInfo.empty() && isGiven(values.more))
        lines.push_back({editCittaInfo(skill.moreInfo, values.more), ink::orange});
    return lines;
}

// Skill 1203 is layer 3: it gets its cooldown and its own effect, then the effect of 1204 under
// the heading of layer 4. At the top layer a closing remark replaces that second block.
DetailLines layers(int skillId, Colour bookColour) {
    if (skillId < 1) return {};
    const std::string name = tables().getSkillConfig()->getSkillInfo(skillId).baseName;
    const int layer = skillId % 10;
    DetailLines lines{
        {format("冷却时间：%d回合", tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(skillId).cool)},
        {.text = format("%s 第%d层：", name.c_str(), layer), .colour = bookColour, .size = 11}};
    lines += effectOf(skillId);
    if (layer == SkillRules::topLayer) {
        lines.push_back({"当前已经达到最高层数", ink::green});
    } else {
        lines.push_back(
            {.text = format("下一层 %s 第%d层：", name.c_str(), layer + 1), .colour = bookColour, .size = 11});
        // The sum is made in 64 bits, so the largest id cannot overflow before it is cut to an
        // int.
        lines += effectOf(saturated(skillId + std::int64_t(1)));
    }
    const std::string exclusive = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId).exclusiveInfo;
    if (!exclusive.empty()) lines.push_back({exclusive, ink::red});
    return lines;
}

// Gives no lines for a class that takes no rune. A tier of 0 is replaced by that of the fighter's
// own rune; if it is still 0, the heading announces tier 1 as the next.
DetailLines rune(int skillClass, int fighterId, int tier, Colour textColour) {
    if (!tables().getSkillFuWenConfig()->isSkillCanEmbedFuWen(skillClass)) return {};
    if (const FuWenInfo* owned = SkillRules::findFuWenInfo(fighterId, skillClass); owned && !tier) tier = owned->flagA;
    DetailLines lines{{tier ? format("符文阶数:%d", tier) : "下一级符文阶数:1", ink::purple}};

    // Class 12 with tier 3 gives row 1203, and without a tier row 1201.
    const int id = saturated(std::int64_t(100) * skillClass + (tier ? tier : 1));
    const std::string text = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(id).rateInfo;
    const std::string values = tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(id).rate;
    if (isGiven(text)) lines.push_back({editCittaInfo(text, values), textColour});
    return lines;
}

DetailLines gains(const CittaEffectInfor& effect) {
    // The order must match the attribute numbers, since the same index picks the value and its
    // name.
    static constexpr const char* names[qv::BASIC_ATTRIBUTE_COUNT] = {
        "力量", "耐力", "敏捷", "智力", "意志",   "元神",   "灵气",   "最大灵气",  "物攻",   "法攻", "物防",
        "法防", "生命", "坚韧", "身法", "命中值", "闪避值", "暴击值", "%暴击伤害", "破击值", "反击", "法术抵抗"};
    DetailLines lines;
    for (std::size_t i = 0; i < effect.values.size(); ++i) {
        const float value = effect.values[i];
        // Attributes that are zero or negative get no line.
        if (value <= 0) continue;
        lines.push_back(
            {i == qv::CRT_ATK ? format("+%.2f%s", value, names[i]) : format("+%d%s", saturated(value), names[i])});
    }
    return lines;
}

}  // namespace SkillSections

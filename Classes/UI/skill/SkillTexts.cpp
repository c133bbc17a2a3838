/*
 * Turns table rows about skills and mind arts into what the skill dialog shows: names, colours,
 * picture paths and paragraphs. The functions keep no state and look their rows up again at each
 * call, so they can be called in any order.
 */
#include "UI/skill/SkillTexts.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/SkillSections.h"
#include "base/Log.h"
#include "config/CittaEffectConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/SkillConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SkillLevelConfig.h"
#include "files/Files.h"
#include "logic/rules/SkillRules.h"

namespace skill {

int bookOf(int cittaId) {
    return int(getItemIDFromCittaID(unsigned(cittaId)));
}

Colour colourOfCitta(int cittaId) {
    return ui().getColorByItemColorType(tables().getItemConfig()->getItemInfo(bookOf(cittaId)).color);
}

std::string titleOfCitta(int cittaId) {
    // A result of 0 means that the mind art has no skill, and its own name is used.
    if (const int skillId = SkillRules::skillOfCitta(cittaId))
        return tables().getSkillConfig()->getSkillInfo(skillId).name;
    return tables().getCittaNewConfig()->getCittaNewInforById(cittaId).name;
}

std::string skillPicture(int skillId) {
    const std::string picture = format("pskill/%d.jpg", SkillRules::classOf(skillId));
    // Not every class of skill needs a picture of its own; one general picture stands in for a
    // missing file.
    return files::exists(picture) ? picture : "item/g0000.jpg";
}

std::string editPassiveCittaInfo(const CittaEffectInfor& effect) {
    // The index of a value also picks its name, so this order must stay that of the attribute
    // numbers in qv, and values may not be longer than this list.
    static constexpr const char* names[qv::BASIC_ATTRIBUTE_COUNT] = {
        "力量", "耐力", "敏捷", "智力", "意志",   "元神",   "灵气",   "最大灵气", "物攻",   "法攻", "物防",
        "法防", "生命", "坚韧", "身法", "命中值", "闪避值", "暴击值", "暴击伤害", "破击值", "反击", "法术抵抗"};
    std::string text;
    for (std::size_t i = 0; i < effect.values.size(); ++i) {
        const float value = effect.values[i];
        if (value == 0) continue;
        // Only critical damage keeps its decimals and gets a percent sign: 1.5 becomes "+1.50%",
        // while 5.0 of another attribute becomes "+5". Each entry ends in a space, which parts it
        // from the next.
        text += i == qv::CRT_ATK ? format("+%.02f%% %s ", value, names[i]) : format("+%d %s ", int(value), names[i]);
    }
    return text;
}

std::vector<Paragraph> description(int skillId) {
    const SkillDataInfo texts = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId);
    const SkillLevelInfo values = tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(skillId);
    std::vector<Paragraph> paragraphs;
    auto add = [&](const std::string& text, const std::string& fields, Colour colour) {
        // A text that is missing in the table leaves no empty paragraph, so the result may have
        // fewer than three entries, or none.
        if (text.empty()) return;
        paragraphs.push_back({SkillSections::isGiven(fields) ? SkillRules::editCittaInfo(text, fields) : text, colour});
    };
    add(texts.mainInfo, values.main, beige);
    add(texts.moreInfo, values.more, gold);
    add(texts.exclusiveInfo, "", red);
    return paragraphs;
}

}  // namespace skill

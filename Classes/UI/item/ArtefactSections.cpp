/*
 * Turns an item's config and the state of one piece into the lines of its information window.
 * piece() chooses between artefact() and trump(), which join smaller lists in the order in which
 * they appear on screen, while preview() builds its list from the config alone. Sections such as
 * artefactSkill() and seals() come back empty when they have nothing to show, so they can be
 * joined without a check. Both kinds of item find their skill by adding a level to SKILL, the id
 * of the skill's first level.
 */
#include "UI/item/ArtefactSections.h"

#include <algorithm>

#include "UI/item/EquipmentSections.h"
#include "UI/item/ItemTexts.h"
#include "UI/item/SkillSections.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SkillLevelConfig.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/EnhanceRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/SealRules.h"
#include "logic/rules/SkillRules.h"

namespace {

using ItemTexts::heading, SkillRules::editCittaInfo, SkillSections::isGiven;

// Gives a copy, which meltedAttributes() relies on: it scales the attributes in place.
ItemPropInfo propOf(const ItemInfo& item) {
    return tables().getItemPropConfig()->getItemPropInfo(item.propId);
}

std::string cooldown(int skillId) {
    return format("冷却时间：%d回合", tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(skillId).cool);
}

// The first two texts are templates that editCittaInfo() completes with the values of this skill
// level; the exclusive one is shown as it stands. A text that isn't given takes no line.
DetailLines description(int skillId) {
    const SkillDataInfo skill = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId);
    const SkillLevelInfo values = tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(skillId);
    DetailLines lines;
    if (isGiven(skill.mainInfo)) lines.push_back({editCittaInfo(skill.mainInfo, values.main)});
    if (isGiven(skill.moreInfo)) lines.push_back({editCittaInfo(skill.moreInfo, values.more), ink::yellow});
    if (isGiven(skill.exclusiveInfo)) lines.push_back({skill.exclusiveInfo, ink::red});
    return lines;
}

DetailLine price(const ItemInfo& item) {
    return {format("售价 : %d银币", item.price)};
}

// --- Trumps

DetailLines meltedAttributes(const Equipment& piece, const ItemInfo& item) {
    const int level = MeltRules::level(piece, item);
    ItemPropInfo prop = propOf(item);
    // Has to happen before the attributes are turned into text, or the list would show those of an
    // unmelted trump.
    MeltRules::scale(prop, level, item.color);
    const DetailLines attributes = ItemTexts::attributes(prop, DetailLine::indent);

    // The level reached by melting, of those that the trump's rank has opened.
    DetailLines lines{heading(format("法宝阶数：%d/%d", level, piece.trump.currentLevel))};
    lines += attributes;
    // Without factors for this level and colour the aura line is left out. Passive trumps show the
    // factor for the greatest aura, the others the one for the aura on entering.
    if (const auto* factors = MeltRules::factors(level, item.color)) {
        const std::string aura = item.type == ItemType::PassiveTrump
                                     ? format("最大灵气:%d", int((*factors)[qv::MAX_MP]))
                                     : format("入场灵气:%d", int((*factors)[qv::MP]));
        lines.push_back({.text = aura, .x = DetailLine::indent});
    }
    // The gap goes below the last line, whichever that is, and only if there are attributes.
    return attributes.empty() ? lines : setOff(lines);
}

DetailLines trumpSkill(const ItemInfo& item, int enhanceLevel) {
    // Enhancement counts from 0 and the shown level from 1. With a SKILL of 300, enhancement 7
    // shows level 8 and uses skill 307; enhancement 8 still shows level 8 but uses skill 308.
    DetailLines lines{{format("%s %d级", item.name.c_str(), std::min(enhanceLevel + 1, EnhanceRules::topTrumpLevel)),
                       ItemTexts::colourOf(item)}};
    if (item.type == ItemType::PassiveTrump) lines.push_back({"被动技能", ink::purple});
    if (item.type == ItemType::UniqueTrump) lines.push_back({"无双技能", ink::purple});
    // The last enhancement still raises the skill. That the shown level stays at 8 came with the game.
    const int skillId = propOf(item).SKILL + std::min(enhanceLevel, EnhanceRules::topTrumpLevel);
    if (skillId <= 0) return lines;
    lines.push_back({.text = cooldown(skillId), .size = 11});
    return lines += description(skillId);
}

DetailLines worth(int meltValue, const ItemInfo& item) {
    return {{format("熔炼值 : %d", meltValue)}, price(item)};
}

// Two separate levels are at work here: melting decides the attributes and the melt value,
// enhancement decides the skill.
DetailLines trump(const Equipment& piece, const ItemInfo& item) {
    DetailLines lines = meltedAttributes(piece, item);
    lines += EquipmentSections::extra(piece, item);
    lines += EquipmentSections::enhancement(piece, item, propOf(item), /*fighterId, for accessories only*/ 0);
    lines += trumpSkill(item, piece.enhanceLevel);
    lines += worth(int(MeltRules::value(piece, item)), item);
    return lines;
}

// --- Artefacts

DetailLines grownAttributes(const god_weapon_info& weapon, const ItemInfo& item) {
    const double growth = ArtefactRules::growth(weapon, item.color);
    const ItemPropInfo prop = propOf(item);
    // currentLevel counts from 0, so a new artefact shows level 1.
    DetailLines lines{{format("神器等级：%d", weapon.currentLevel + 1), ink::light}};
    for (int type = 0; type < qv::BASIC_ATTRIBUTE_COUNT; ++type) {
        const auto [base, name, valueType] = ItemPropConfig::getBasicAttribByType(prop, qv::BASIC_ATTRIBUTE_TYPE(type));
        // A base of 0 is skipped because growth only multiplies: it would stay 0 at every level.
        if (valueType == ATTRIBUTE_VALUE_UNKNOWN || base == 0) continue;
        const float value = float(base * (1 + growth));
        // With a growth of 0.25, a plain base of 130 becomes 162.5 and is cut to "+162", while a
        // percentage is kept as a fraction: 0.1 becomes 0.125 and shows as "+12.50%".
        lines.push_back({.text = valueType == ATTRIBUTE_VALUE_PLAIN ? format("+%d %s", int(value), name.c_str())
                                                                    : format("+%.2f%% %s", value * 100, name.c_str()),
                         .x = DetailLine::indent});
    }
    // The heading is always there, so only a second line means that an attribute was listed.
    return lines.size() > 1 ? setOff(lines) : lines;
}

DetailLines artefactSkill(const god_weapon_info& weapon, const ItemInfo& item) {
    const int firstLevel = propOf(item).SKILL;
    // Checked before the level is added, since the sum could be positive even without a skill.
    if (firstLevel <= 0) return {};
    // Each level has an id of its own: with a first id of 200, a current level of 2 gives skill
    // 202, shown as level 3.
    const int skillId = firstLevel + weapon.current_skill_Level;
    const std::string name = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId).name;
    DetailLines lines{{format("%s(%d级)", name.c_str(), weapon.current_skill_Level + 1), ink::light},
                      {"    被动技能", ink::purple},
                      {"    " + cooldown(skillId)}};
    return lines += description(skillId);
}

DetailLines seals(const god_weapon_info& weapon) {
    // Without seals not even the heading appears.
    if (weapon.mosaicInfos.empty()) return {};
    DetailLines lines{{"封灵属性：", ink::light}};
    for (const mosaic_info_type& seal : weapon.mosaicInfos) {
        lines.push_back({"    [" + tables().getItemConfig()->getItemInfo(int(seal.mosaicId)).name + "]", ink::blue});
        // A seal may also lower an attribute; values of 0 or less are red.
        for (const attrib_info_type& attribute : seal.attribs)
            lines.push_back(
                {"        " + SealRules::attributeText(attribute), attribute.attribValue > 0 ? ink::green : ink::red});
    }
    return lines;
}

DetailLines artefact(const god_weapon_info& weapon, const ItemInfo& item) {
    DetailLines lines = grownAttributes(weapon, item);
    lines += artefactSkill(weapon, item);
    lines += seals(weapon);
    lines.push_back(price(item));
    return lines;
}

}  // namespace

namespace ArtefactSections {

// The item's type decides which part of the piece is read, so item must be the config entry of
// this very piece.
DetailLines piece(const Equipment& piece, const ItemInfo& item) {
    return item.type == ItemType::Artefact ? artefact(piece.god_weapon, item) : trump(piece, item);
}

DetailLines rune(const ItemInfo& item, int fighterId) {
    if (item.type == ItemType::Artefact) return {};
    // The division drops the last two digits, so 1203 and 1208 both belong to class 12 and share a
    // rune.
    const int skillClass = propOf(item).SKILL / 100;
    return SkillSections::rune(skillClass, fighterId, /*tier: his own*/ 0, Colour::white);
}

DetailLines preview(const ItemInfo& item) {
    DetailLines lines{heading(item.type == ItemType::Artefact ? "神器等级：0/0" : "法宝阶数：0/0")};
    lines += ItemTexts::attributes(propOf(item), DetailLine::indent);
    lines += trumpSkill(item, 0);
    // There is no piece to work out a melt value from, so the item's own trumpExp stands in for
    // MeltRules::value().
    lines += worth(item.trumpExp, item);
    return lines;
}

std::vector<int> buffs(const ItemInfo& item) {
    // Taken from the skill's first level, whatever the enhancement of a piece.
    return SkillSections::buffs(propOf(item).SKILL);
}

}  // namespace ArtefactSections

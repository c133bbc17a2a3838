/*
 * Turns a piece of equipment and its table records into coloured text lines for the scrolling list
 * of an information window. all() looks up the attribute record once and joins the sections from
 * top to bottom: attributes, extra attributes, enhancement, souls, gems, set. The sections are put
 * together from small helpers that make one entry at a time, and under() drops a title without
 * entries, so extra attributes, souls and gems vanish along with their headings. The rules classes
 * supply maxima, ratios and names; the code here picks units, colours and what is left out.
 */
#include "UI/item/EquipmentSections.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/item/ItemTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/EqSoulConfig.h"
#include "config/EquipSuitConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "config/SkillConfig.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/EnhanceRules.h"
#include "logic/rules/EquipSoulRules.h"
#include "logic/rules/GemRules.h"
#include "logic/rules/PurifyRules.h"
#include "logic/rules/SetRules.h"

namespace {

using ItemTexts::colourOf, ItemTexts::heading;

DetailLine entry(const std::string& text, Colour colour) {
    return {.text = text, .colour = colour, .x = DetailLine::indent};
}

// Takes the entries by value, so the title goes into a copy and the caller's list stays as it was.
// An empty list comes back empty, without the title.
DetailLines under(const DetailLine& title, DetailLines entries) {
    if (!entries.empty()) entries.insert(entries.begin(), title);
    return entries;
}

ItemPropInfo propOf(int propId) {
    return tables().getItemPropConfig()->getItemPropInfo(propId);
}

// By how much of its range an extra attribute fills. That 0 looks like the best came with the game.
Colour fillColour(float fill) {
    // Limits belong to the lower colour: 0.4 is still green, 0.7 still blue and 0.9 still purple,
    // while 0.95 is yellow.
    if (fill <= 0 || fill > 0.9f) return ink::yellow;
    return fill <= 0.4f ? ink::green : fill <= 0.7f ? ink::blue : palette::purple;
}

// Scales the stored number first, so that the value and the range printed beside it share a unit.
// A stored 250 reads as 250.0 for types 1 and 2 and as 25.0 for the others. With a rules' maximum
// of 5 the range ends at 500 for the former and at 50 for the latter.
DetailLine extraEntry(const ExProp& attribute, const Equipment& piece, const ItemInfo& item) {
    const int type = attribute.type;
    const bool inPoints = type == 1 || type == 2;  // the others are stored in tenths
    const float value = inPoints ? attribute.exValue : attribute.exValue / 10.0f;
    // The rules' maximum is a hundredth of the highest stored value. An artefact has the range of a trump and the
    // colours of equipment.
    const float most = (inPoints ? 100 : 10) * (ItemType::isGear(item.type) ? PurifyRules::maximum(type, piece)
                                                                            : PurifyRules::trumpMaximum(type, piece));
    const float fill = ItemType::isTrump(item.type) ? PurifyRules::trumpFill(value, type, piece)
                                                    : PurifyRules::fill(value, type, piece);
    // The lowest is a percentage of the highest, by the item's colour.
    const float least = float(PurifyRules::minimum(most / 100, item));
    return entry(format("+%.1f %s(%.1f~%.1f)", value, PurifyRules::name(type).c_str(), least, most), fillColour(fill));
}

// Picks what grows by the kind of item: both attacks, both defences, hit points or the level of a
// skill. The case ranges are a compiler extension and include both ends, so a change in the order
// of the ItemType enumerators changes which kinds land here.
DetailLines enhancementEntries(int level, const ItemInfo& item, const ItemPropInfo& prop, int fighterId) {
    // The cast cuts the fraction off: a gain of 12.9 is printed as +12.
    auto gain = [](float value, const char* name) { return entry(format("+%d %s", int(value), name), ink::purple); };
    const float ratio = EnhanceRules::ratio(level);
    switch (item.type) {
        case ItemType::Weapon:
            return {gain(prop.values[qv::ATK] * ratio, "物理攻击"), gain(prop.values[qv::M_ATK] * ratio, "法术攻击")};
        case ItemType::Head... ItemType::Legs:
            return {gain(prop.values[qv::DEF] * ratio, "物理防御"), gain(prop.values[qv::M_DEF] * ratio, "法术防御")};
        case ItemType::Necklace:
        case ItemType::Ring:
            return {gain(EnhanceRules::initialHp(fighterId, item) * EnhanceRules::hpRatio(level), "生 命")};
        case ItemType::UniqueTrump... ItemType::Implement: {
            // No skill to look up; enhancement() then shows its heading alone.
            if (prop.SKILL < 1) return {};
            const std::string skill = tables().getSkillConfig()->getSkillInfo(prop.SKILL).baseName;
            // The skill is one level ahead of the enhancement, so enhancement level 3 reads 4级,
            // until topTrumpLevel caps it.
            return {entry(format("%s %d级", skill.c_str(), std::min(level + 1, EnhanceRules::topTrumpLevel)),
                          colourOf(item))};
        }
        default:
            return {};
    }
}

// Destruction is a percentage with one decimal; the other types are whole numbers with the
// fraction cut. A value of 7.8 thus reads 7.8% for the one and 7 for the others.
DetailLine soulEntry(EquipSoulRules::Type type, int level) {
    const std::string name = EquipSoulRules::name(type);
    const float value = EquipSoulRules::value(type, tables().getEqSoulConfig()->getEqSoulInforByLevel(level));
    const std::string gain = type == EquipSoulRules::Destruction ? format("%.1f%% 暴击伤害", value)
                                                                 : format("%d %s", int(value), name.c_str());
    return entry(format("%s魂力 %d级: +%s", name.c_str(), level, gain.c_str()), ink::orange);
}

}  // namespace

namespace EquipmentSections {

DetailLines basic(const ItemPropInfo& prop) {
    return setOff(ItemTexts::attributes(prop, DetailLine::margin));
}

DetailLines extra(const Equipment& piece, const ItemInfo& item) {
    DetailLines entries;
    for (const ExProp& attribute : piece.exProps) entries.push_back(extraEntry(attribute, piece, item));
    return setOff(under(heading("附加属性："), entries));
}

// Level 0 gives no lines. Above that the heading carries the level itself, so it stands even when
// the item has no entries and does not go through under().
DetailLines enhancement(const Equipment& piece, const ItemInfo& item, const ItemPropInfo& prop, int fighterId) {
    if (!piece.enhanceLevel) return {};
    DetailLines lines{heading(format("强化等级：%d", piece.enhanceLevel))};
    return setOff(lines += enhancementEntries(piece.enhanceLevel, item, prop, fighterId));
}

DetailLines souls(const Equipment& piece, const ItemInfo& item) {
    constexpr int leastColour = 5;
    if (item.color < leastColour) return {};
    const int levels[] = {piece.soul.soul1, piece.soul.soul2, piece.soul.soul3, piece.soul.soul4};
    DetailLines entries;
    // The index is the slot number that slotType() takes, so soul1 to soul4 must keep this order
    // in the array. A slot is left out if its level is 0 or if this kind of item has no soul type
    // there.
    for (int slot = 0; slot < int(std::size(levels)); ++slot) {
        const EquipSoulRules::Type type = EquipSoulRules::slotType(item.type, slot);
        if (levels[slot] && type != EquipSoulRules::None) entries.push_back(soulEntry(type, levels[slot]));
    }
    return under(heading("装备注灵:"), entries);
}

DetailLines gems(const Equipment& piece) {
    DetailLines entries;
    // An id of 0 is skipped before it can become an entry, which also keeps it out of the count in
    // the heading: ids 11, 0, 12 give 2/6. With no gems at all the heading goes too, so 0/6 does
    // not appear.
    for (int id : piece.jewelIds) {
        if (!id) continue;
        const ItemInfo gem = tables().getItemConfig()->getItemInfo(id);
        const char* unit = GemRules::isPercent(id, propOf(gem.propId)) ? "%" : "";
        entries.push_back(
            entry(format("%s：+%.1f%s %s", gem.name.c_str(), GemRules::value(id), unit, GemRules::name(id).c_str()),
                  colourOf(gem)));
    }
    return under(heading(format("宝石镶嵌:(%zu/6)", entries.size())), entries);
}

// The set is found by the kind of item, eqId, but the wearer by the single piece, itemId. The
// count is then that of the wearer's pieces.
DetailLines set(const Equipment& piece, const ItemInfo& item) {
    const EquipSuitInfor suit = tables().getEquipSuitConfig()->getEquipSuitInforByEqId(piece.eqId);
    if (suit.id <= 0) return {};
    const int wearer = GameLogic::sharedGameLogic()->isItemEquiped(int(piece.itemId));
    const int worn = SetRules::wornPieces(suit, wearer);
    DetailLines lines{{.text = format("%s:(%d/%zu)", suit.name.c_str(), worn, suit.idList.size()),
                       .colour = colourOf(item),
                       .size = 11}};
    // Pairs of the pieces needed and the id of the bonus's attribute record; an id of 0 or less
    // has no line. With 5 pieces worn the bonuses for 2 and 4 take the item's colour, and those
    // for 6 and 8 are grey.
    for (auto [pieces, bonus] : {std::pair{2, suit.adds2}, {4, suit.adds4}, {6, suit.adds6}, {8, suit.adds8}}) {
        const std::string text = bonus > 0 ? SetRules::bonusText(pieces, propOf(bonus)) : "";
        if (!text.empty()) lines.push_back(entry(text, worn < pieces ? Colour::grey : colourOf(item)));
    }
    return lines;
}

// The order of the calls is the order in the list. fighterId matters to the enhancement alone, and
// there to the hit points of a necklace or ring.
DetailLines all(const Equipment& piece, const ItemInfo& item, int fighterId) {
    const ItemPropInfo prop = propOf(item.propId);
    DetailLines lines = basic(prop);
    lines += extra(piece, item);
    lines += enhancement(piece, item, prop, fighterId);
    lines += souls(piece, item);
    lines += gems(piece);
    lines += set(piece, item);
    return lines;
}

}  // namespace EquipmentSections

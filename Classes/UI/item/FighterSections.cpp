/*
 * Writes the attributes of a fighter as text lines, from two records that differ in names and
 * scales. own() sorts the values of a player's fighter under group headings, while flaunted()
 * turns the record shown in chat into one flat list. Both use add() to give a run of texts the
 * same indent, and small local formatters that fix the number of decimals.
 */
#include "UI/item/FighterSections.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"

namespace FighterSections {

static void add(DetailLines& lines, float x, std::initializer_list<std::string> texts) {
    for (const std::string& text : texts) lines.push_back({.text = text, .x = x});
}

const char* vocation(int fighterId) {
    static constexpr const char* names[] = {"无", "儒", "释", "道"};
    // Unsigned on purpose of the check below: a negative type would become a huge number and fail
    // it just as 4 does, and both give "无".
    const std::uint32_t type = tables().getFighterConfig()->getFighterInfo(fighterId).type;
    return names[type < std::size(names) ? type : 0];
}

DetailLines own(const Fighter& fighter, const AttributeInfo& a, float maxAura) {
    DetailLines lines;
    // Headings stand at one indent and their values at two, which is what shows the grouping.
    auto group = [&](const char* heading, std::initializer_list<std::string> texts) {
        lines.push_back({.text = heading, .colour = ink::light, .size = 11, .x = DetailLine::indent});
        add(lines, 2 * DetailLine::indent, texts);
    };
    auto whole = [](const char* name, float value) { return format("%s%d", name, int(value)); };
    auto tenths = [](const char* name, float value) { return format("%s%.1f", name, value); };

    add(lines, DetailLine::indent,
        {format("潜力:%.2f", fighter.potential_1), format("资质:%.2f", fighter.potential_2)});
    group("基础属性", {format("生命：%u", a.hp), whole("力量：", a.strength), whole("耐力：", a.vitality),
                       whole("敏捷：", a.agility), whole("智力：", a.intelligence), whole("意志：", a.will),
                       whole("身法：", a.bodyMove)});
    // criticalDamage is a factor, so 1.5 is shown as 150.0%. The aura before the slash is a fixed
    // 0 in the text.
    group("攻击属性", {whole("物攻:", a.atk), whole("法攻:", a.magatk), tenths("暴击:", a.critical),
                       tenths("暴伤:", a.criticalDamage * 100) + "%", tenths("破击:", a.pierce), tenths("命中:", a.hit),
                       tenths("反击:", a.counter), whole("灵气:0/", maxAura)});
    group("生存属性", {whole("物防:", a.def), whole("法防:", a.magdef), tenths("法抗:", a.magicResist),
                       tenths("躲避:", a.evade), tenths("坚韧:", a.tough)});
    return lines;
}

// In this record `power` is 力量, and `strength` 耐力.
DetailLines flaunted(const ChatFlauntFighter& f) {
    auto whole = [](const char* name, int value) { return format("%s: %d", name, value); };
    // These values are hundredths of a percent: 1234 is shown as 12.3%. Dividing by 100.0, not
    // 100, keeps the decimal.
    auto percent = [](const char* name, int value) { return format("%s: %.1f%%", name, value / 100.0); };
    DetailLines lines;
    // hp fills both sides of the slash, so the fighter is shown at full health.
    add(lines, DetailLine::indent,
        {format("等级: %d级", f.level), format("职业: %s", vocation(f.id)), format("体力: %u/%u", f.hp, f.hp),
         whole("力量", f.power), whole("耐力", f.strength), whole("敏捷", f.agility), whole("智力", f.intelligence),
         whole("意志", f.will), whole("物理攻击", f.ap), whole("法术攻击", f.magic_ap), whole("物理防御", f.def),
         whole("法术防御", f.magic_def), percent("法术抵抗", f.magic_dodge), percent("命中", f.hit),
         percent("躲避", f.dodge), percent("暴击", f.critical), percent("坚韧", f.touch), percent("反击", f.repel),
         percent("破击", f.pierce)});
    return lines;
}

}  // namespace FighterSections

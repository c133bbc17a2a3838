/*
 * Shows the tier, level, attributes and skills of an opened soul and starts what can be done with
 * them. Everything is drawn once in init, from the page's copies of the fighter and the soul. The
 * tier found by tierOf supplies the texts at the top as well as the factor for the attributes.
 * Devouring and filling an empty skill slot are passed to the delegate, while levelling,
 * replenishing and taking off a skill lead to requests from here.
 */
#include "UI/fighter/SoulInforPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/fighter/Replenish.h"
#include "UI/item/ItemInforSoulSkillView.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/SoulConfig.h"
#include "config/SoulSkillConfig.h"
#include "config/SoulStrengthConfig.h"

using namespace fighter;

// With next 0 this is the tier the soul's state_exp has reached, with 1 the one after it.
static SoulStrengthConfigInfor tierOf(const SoulInfor& soul, int next = 0) {
    return tables().getSoulStrengthConfig()->getSoulStrengthConfigInforByNeed(soul.state_exp, next);
}

void SoulInforPage::init() {
    ui().drawFrame(this);
    for (auto [name, y] : {std::pair{"jingjie", 89.f}, {"shuxing", 63}, {"qishu", 37}, {"xianshu", 11}})
        putPicture(this, format("soulSystem/%s_word.png", name), {6, y});
    for (float y : {77.f, 50.f, 23.f}) putPicture(this, "soulSystem/line1.png", {50, y});
    addTier();
    addLevel();
    addAttributes();
    // The first argument is a row as SoulRules::skillRow counts them, the second its height on the
    // page.
    drawSoulSkill(0, 106);
    drawSoulSkill(1, 34);
}

void SoulInforPage::addTier() {
    auto effect = [](const SoulStrengthConfigInfor& tier) {
        return format("元神力上限 + %d    元神属性 + %d%%", tier.power, int(tier.addition * 100));
    };
    const SoulStrengthConfigInfor tier = tierOf(soul_);
    putLine(tier.title, at(44, 264), 11);
    putLine("下一阶段: ", at(44, 246), 11);
    // A tier without power hides the next one, too. It came with the game.
    if (tier.power != 0) {
        putLine(effect(tier), at(110, 264), 11);
        // The following tier is looked up only below the top.
        putLine(SoulRules::isTopStrength(soul_.state_exp) ? "无" : effect(tierOf(soul_, 1)), at(110, 246), 11);
    }
    putButton(this, "元神吞噬", {delegate_, &SoulInforPageDelegate::onBtnSoulEnhancePageOpen}, {90, 89});
}

void SoulInforPage::addLevel() {
    const SoulConfig* souls = tables().getSoulConfig();
    // A cost of 0 means that there is no further level to pay for, and is shown as "无".
    const int cost = souls->getLevelupValueByLevel(soul_.practice_level);
    putAfter(putLine(format("元神等级: %d", soul_.practice_level), at(44, 213), 11),
             "(" + souls->getSoulConfigAttributeByClass(soul_._class).name + ")", soulColour(soul_._class), 11);
    // The table ends with the level before the highest.
    putLine("升级消耗修为: " + (cost ? std::to_string(cost) : "无"), at(200, 213), 11);
    putLine("修为: ", at(44, 198), 11);
    putBar(fighter_.practiceExp, fighter_.practiceExpMax, at(196, 198), {.stretch = 1.5f});
    // With 300 practiceExp and a cost of 500 the button is disabled. The fighter's level is
    // checked only on the click.
    putButton(this, "升 级", {this, &SoulInforPage::onBtnSoulLevelupClick}, {90, 70})
        ->setDisable(fighter_.practiceExp < std::uint32_t(cost));
    putButton(this, "补 充", [id = fighter_.id] { askReplenish(id); }, {90, 59});
}

void SoulInforPage::addAttributes() {
    const SoulConfigAttribute growth = tables().getSoulConfig()->getSoulConfigAttributeByClass(soul_._class);
    const float addition = tierOf(soul_).addition;
    auto add = [&](int attribute, const char* name, int perLevel, Point place) {
        // Fractions are cut off twice. With 3 per level, level 7 and an addition of 0.5, the value
        // is 10.5, cut to 10. A skill bonus of 0.25 then counts from that 10 and gives 2. The
        // bonus stands in brackets and is not added to the value.
        const int value = int(addition * float(perLevel * soul_.practice_level));
        const int bonus = int(getExtraSoulAttributeFromSoulSkill(attribute, soul_.skillDataList) * float(value));
        putAfter(putLine(format("%s: %d", name, value), place, 11), format("(%d)", bonus), green, 11);
    };
    // The first number is the attribute as the skill bonus knows it. The order of the calls is
    // only that of the places on the page, so 2 can come last.
    add(1, "力量", growth.li, at(44, 183));
    add(3, "敏捷", growth.min, at(200, 183));
    add(4, "智力", growth.zhi, at(44, 169));
    add(5, "意志", growth.yi, at(200, 169));
    add(2, "耐力", growth.nai, at(44, 155));
    putLine("星宿: " + SoulRules::constellationName(soul_.skill2), at(200, 155), 11, blue);
}

void SoulInforPage::drawSoulSkill(int row, float y) {
    std::vector<int> items;
    for (const SoulSkillData& skill : soul_.skillDataList) {
        const int item = tables()
                             .getSoulSkillConfig()
                             ->getSoulSkillConfigInforByIdAndLevel(skill.skill_id, skill.skill_level)
                             .itemid;
        // Skills of the other row are left out here and drawn by the other call.
        if (SoulRules::skillRow(tables().getItemConfig()->getItemInfo(item).type) == row) items.push_back(item);
    }
    constexpr std::size_t usualSlots = 5;
    // Filling up adds zeros, and an item of 0 stands for an empty slot below. Two skills give
    // three empty slots. There are at least five entries, so the division by size - 1 cannot meet
    // a zero.
    items.resize(std::max(items.size(), usualSlots));
    // More than the usual ones move closer together.
    const float pitch = std::min(68.f, 300 / float(items.size() - 1));
    // Five slots would allow 300 / 4 = 75, so the pitch stays at 68. Seven slots get 50, and their
    // cells shrink from 52 to 50 so that they do not overlap.
    for (float x = 70; const int item : items) {
        const Press choose(delegate_, [row, delegate = delegate_] { delegate->onBtnSoulSkillPageOpen(row); });
        const Press show(this, [this, item] { onBtnSoulSkillUploadClick(item); });
        // A filled slot shows its skill, an empty one opens the choice of skills for this row.
        ItemCell* cell = putControl(
            this, ItemCell::create(item, {.size = ui().getSize(std::min(52.f, pitch)), .press = item ? show : choose}),
            at(x, y));
        cell->setTag(item);
        if (!item) putText(cell, "选择技能", {0, 0}, {.width = 30, .z = 10});
        x += pitch;
    }
}

void SoulInforPage::onBtnSoulLevelupClick() {
    // The soul has to be below its fighter's level: at level 10 for both, no request is sent.
    if (soul_.practice_level >= fighter_.level) return notice("散仙等级必须大于元神等级时才能提升元神等级");
    requestSoulLevelUp(fighter_.id);
}

// Sends nothing by itself. The request goes out when the view runs the callback, which holds just
// the two ids.
void SoulInforPage::onBtnSoulSkillUploadClick(int itemId) {
    ItemInforSoulSkillView::create(getParent(), itemId,
                                   [itemId, id = fighter_.id] { requestSoulSkillOff(id, itemId); });
}

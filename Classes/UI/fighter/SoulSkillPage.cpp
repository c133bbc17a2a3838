/*
 * Lists the skill items in the bag that fit one row of a soul, in a grid of six columns. The cells
 * are gathered once in init. A tap goes through askPutOn, which sends the request only after a
 * yes. The other way out, composing, replaces the whole dialog.
 */
#include "UI/fighter/SoulSkillPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/pack/ComposeDlg.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Pack.h"
#include "logic/rules/SoulRules.h"

using namespace fighter;

static std::vector<Bag::Cell> skillsOfRow(int row) {
    std::vector<Bag::Cell> cells;
    // A matching stack adds as many entries as Bag::cells makes of it, so one item may appear more
    // than once.
    for (const auto& [id, stack] : model().getItems())
        if (SoulRules::skillRow(tables().getItemConfig()->getItemInfo(id).type) == row)
            std::ranges::copy(Bag::cells(stack), std::back_inserter(cells));
    return cells;
}

// Warns of binding only for an unbound skill. The yes handler copies the cell, because the answer
// comes after the caller's own cell may be gone.
static void askPutOn(int fighterId, const Bag::Cell& skill) {
    ask({.title = "提示",
         .text = skill.bound ? "确定装备该技能吗？"
                             : "该心法目前是未绑定状态，装备后可能会变成绑定状态而无法交易，确定装备吗?",
         .yes = [=] { requestSoulSkillOn(fighterId, skill.itemId, skill.bound); },
         .closeButton = true});
}

void SoulSkillPage::init() {
    ui().drawFrame(this);
    auto* grid = RowList::create(
        this, {.size = ui().getSize(384, 232), .cell = ui().getSize(59, 80), .columns = 6, .gap = ui().getSize(6)});
    grid->setPosition(ui().getSize(8), ui().getSize(48));
    const std::vector<Bag::Cell> skills = skillsOfRow(row_);
    // The callback holds its own copy of the skills and the fighter's id, so it does not depend on
    // this method's locals.
    grid->setRows(int(skills.size()), [grid, skills, id = fighter_.id](Node* cell, int index) {
        const Bag::Cell skill = skills[std::size_t(index)];
        ui().drawFrame(cell);
        const ItemCellLook look{.count = skill.count, .bound = skill.bound, .press = [=] { askPutOn(id, skill); }};
        grid->putControl(cell, ItemCell::create(skill.itemId, look), {50, 63})->setTag(skill.itemId);
        putText(cell, tables().getItemConfig()->getItemInfo(skill.itemId).name, {50, 16},
                {.size = 10, .colour = beige, .width = 54});
    });
    putButton(this, "合 成", {this, &SoulSkillPage::onBtnCombineClick}, {20, 9});
    putButton(this, "返 回", {delegate_, &SoulSkillPageDelegate::onBtnSoulSkillPageReturnClick}, {80, 9});
}

void SoulSkillPage::onBtnCombineClick() {
    // The new dialog hangs on the parent of this one, or it would be removed along with it. The
    // removal comes last because this page is a child of the dialog that goes.
    Node* dialog = getParent();
    ComposeDlg::create(dialog->getParent(), eComposeType_YuanShen);
    dialog->removeFromParent();
}

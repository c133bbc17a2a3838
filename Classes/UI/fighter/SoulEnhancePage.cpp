/*
 * Shows a soul's strength and its next tier on the left, and the items it can devour on the right.
 * Both halves are drawn once in init, from the soul copied at construction and from the bag as it
 * is then. A tap on a material opens a dialog for the count, and the confirmed count goes to
 * requestDevour with the fighter, the item and whether it is bound.
 */
#include "UI/fighter/SoulEnhancePage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/fighter/SoulEnhanceSelectDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/SoulStrengthConfig.h"
#include "logic/DataManager.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"
#include "logic/rules/SoulRules.h"

using namespace fighter;

// A row for each half of a stack, however large.
static std::vector<Bag::Cell> materials() {
    // A stack of 3 unbound and 2 bound gives two rows, the unbound one first. An empty half gives
    // none.
    std::vector<Bag::Cell> rows;
    for (const auto& [id, stack] : model().getItems()) {
        if (tables().getItemConfig()->getItemInfo(id).type != ItemType::MonsterSpirit) continue;
        if (stack.unbindingNum > 0) rows.push_back({id, stack.unbindingNum, false});
        if (stack.bindingNum > 0) rows.push_back({id, stack.bindingNum, true});
    }
    return rows;
}

void SoulEnhancePage::init() {
    ui().drawFrameInRect(this, ui().getSize(0, 10, 190, 272));
    ui().drawFrameInRect(this, ui().getSize(25, 88, 140, 186));
    putPicture(this, soulPicture(soul_._class), at(95, 181))->setScale(0.92f);
    addStrength();

    ui().drawFrameInRect(this, ui().getSize(196, 10, 200, 272));
    putText(this, "选择需要吞噬的元神", {74, 91}, {.colour = beige});
    for (float y : {17.f, 85.f}) putPicture(this, "soulSystem/line0.png", {74, y});
    addMaterials();
    putButton(this, "返 回", {delegate_, &SoulEnhancePageDelegate::onBtnSoulEnhancePageReturnClick}, {74, 10.5f});
}

void SoulEnhancePage::addStrength() {
    const SoulStrengthConfig* tiers = tables().getSoulStrengthConfig();
    // The last argument picks the tier: 0 for the one that state_exp has reached, 1 for the one
    // after it.
    const auto now = tiers->getSoulStrengthConfigInforByNeed(soul_.state_exp, 0);
    const auto next = tiers->getSoulStrengthConfigInforByNeed(soul_.state_exp, 1);
    const bool top = SoulRules::isTopStrength(soul_.state_exp);

    putLine("元神强度", at(12, 74));
    // The bar counts from the start of the current tier. With tiers at 100 and 300, a state_exp of
    // 150 shows 50 of 200. At the top both numbers are topStrength, so the bar is full and the
    // next tier is not used.
    putBar(top ? SoulRules::topStrength : std::int64_t(soul_.state_exp) - now.need,
           top ? SoulRules::topStrength : next.need - now.need, at(122, 74), {.stretch = 0.7f});

    // Writes "from -> to" behind a caption, each label placed after the one before it. At the top
    // only the first value is written, so whatever the next tier holds stays hidden.
    auto step = [&](Label* line, const std::string& from, const std::string& to, Colour first = beige,
                    Colour second = beige) {
        line = putAfter(line, from, first);
        if (!top) putAfter(putAfter(line, " -> ", green), to, second);
    };
    step(putLine("元神境界:", at(12, 57), 12, green), top ? "已经达到最高境界" : now.title, next.title,
         top ? green : parseSoulStrengthColor(now.color), parseSoulStrengthColor(next.color));
    step(putLine("元神力上限: ", at(12, 41)), format("+%d", now.power), format("+%d", next.power));
    // The addition is a fraction: 0.25 is shown as +25%. The cast cuts off what is left of a
    // percent.
    step(putLine("元神属性: ", at(12, 25)), format("+%d%%", int(now.addition * 100)),
         format("+%d%%", int(next.addition * 100)));
}

void SoulEnhancePage::addMaterials() {
    const std::vector<Bag::Cell> rows = materials();
    // Taps come after this method has returned, so the handler keeps its own copy of the rows. An
    // index then still means the row that was drawn, even if the bag has changed.
    auto choose = [this, rows](int index) {
        const Bag::Cell cell = rows[std::size_t(index)];
        // The inner callback holds the cell and the fighter's id but not the page, so it does not
        // depend on the page when the count is confirmed.
        SoulEnhanceSelectDlg::create(getParent(), cell, [cell, id = fighter_.id](int count) {
            requestDevour(id, cell.itemId, count, cell.bound);
        });
    };
    auto* list =
        RowList::create(this, {.size = ui().getSize(184, 188), .cell = {0, ui().getSize(60)}, .gap = ui().getSize(4)});
    list->setPosition(ui().getSize(204), ui().getSize(53));
    list->onTap = {this, choose};
    list->setRows(int(rows.size()), [=, this](Node* row, int index) {
        const Bag::Cell& cell = rows[std::size_t(index)];
        const ItemInfo item = tables().getItemConfig()->getItemInfo(cell.itemId);
        ui().drawFrame(row);
        // The icon takes presses of its own, so it is given the same action as the row around it.
        list->putControl(row,
                         ItemCell::create(cell.itemId, {.bound = cell.bound, .press = {this, [=] { choose(index); }}}),
                         {18, 50});
        putText(row, item.name, {38, 76}, {.colour = ui().getColorByItemColorType(item.color), .align = Align::Left});
        putText(row, format("持有数:%d", cell.count), {38, 50}, {.size = 11, .colour = beige, .align = Align::Left});
        putText(row, "点击选择吞噬", {38, 24}, {.size = 11, .colour = beige, .align = Align::Left});
    });
}

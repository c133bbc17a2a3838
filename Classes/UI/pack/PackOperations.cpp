/*
 * Carries one cell, or a batch, from the player's choice to the request. operate() describes the
 * cell to the count dialog, whose answer brings the number chosen; carryOut() then picks using,
 * selling, burning or splitting, the first three with checks and questions of their own. submit()
 * takes the batch way, without count or question. The ids handed in stand in a list in the model,
 * which is written before the request goes out.
 */
#include "UI/pack/PackOperations.h"

#include <algorithm>

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/dialogs/ItemHandleDlg.h"
#include "UI/common/dialogs/ItemInputDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemInfor.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/rules/CharmRules.h"
#include "logic/rules/ChatRules.h"

using PackRules::Cell;
using PackRules::Risk;

namespace {

// Using a loudspeaker means writing its message.
bool carriesMessage(int itemId) {
    return std::ranges::count(ChatRules::loudspeakers, itemId, &ChatRules::Loudspeaker::item) > 0;
}

// --- Using

void useCharms(const CharmRules::Charm& charm, const Cell& cell, int fighterId) {
    const char* name = CharmRules::buffName(charm.buff);
    // What usable() allows caps the count: with 10 chosen and 6 allowed, a notice appears and 6
    // are used; with 0 allowed, nothing is sent.
    const int count = CharmRules::usable(charm, cell.count, model().buffSecondsLeft(charm.buff));
    if (count == 0) {
        ChoiceDlg::createForPrompt(format("当前%s符的使用数量，已经超出叠加上限，无法使用", name));
        return;
    }
    if (count < cell.count) notice(format("使用数量超出叠加上限，仅能使用%d个%s符", count, name));
    Bag::useItem(cell.itemId, cell.bound, count, fighterId);
}

void use(const Cell& cell, int fighterId) {
    const CharmRules::Charm* charm = CharmRules::find(cell.itemId);
    if (!charm) return Bag::useItem(cell.itemId, cell.bound, cell.count, fighterId);
    // The first active conflict asks, and the return keeps the charms from being used before the
    // answer. A yes goes straight to useCharms(), so further conflicts raise no second question.
    for (int buff : charm->conflicts) {
        if (!model().getUserBuffList().count(buff)) continue;
        // The cell is copied but the charm is held by pointer, so its entry must outlive the
        // question.
        ask(format("您当前已使用%s,  继续使用将会覆盖效果,  确定使用吗?", CharmRules::buffName(buff)),
            [=] { useCharms(*charm, cell, fighterId); });
        return;
    }
    useCharms(*charm, cell, fighterId);
}

// --- Selling and burning

// Scripts can ask what has been handed in, until the cauldron has answered.
void noteHandedIn(const pack::Cells& cells) {
    auto& ids = model().getReadyToInBoxList();
    ids.clear();
    for (const Cell& cell : cells) ids.push_back(cell.id());
}

void burn(const pack::Cells& cells) {
    noteHandedIn(cells);
    pack::requestIntoCauldron(cells);
}

void partWith(const Cell& cell, void (*request)(const pack::Cells&)) {
    // Copies both the cell and the request, since the answer to a question can come after this
    // function has returned.
    const auto send = [=] { request({cell}); };
    switch (PackRules::riskOf(cell)) {
        case Risk::None:
            send();
            break;
        // The one risk that the player cannot confirm away: nothing is sent.
        case Risk::HighGems:
            notice("所选装备上尚有高级宝石未拆下，请先拆除宝石!");
            break;
        case Risk::EnhancedGear:
            ask(" 所选装备经过了强化，是否确认入鼎（卖出）?", send);
            break;
        case Risk::Gems:
            ask("所选装备上尚有宝石未拆下，如果入鼎（卖出）后将无法恢复，是否确认?", send);
            break;
        case Risk::EnhancedTrump:
            ask(" 所选法宝经过了强化，是否确认入鼎（卖出）?", send);
            break;
        case Risk::Artefact:
            ask(" 是否确认要将神器入鼎（卖出）?", send);
            break;
    }
}

void carryOut(const Cell& cell, int function, int fighterId) {
    switch (function) {
        case ItemInfor::IntoCauldron:
            return partWith(cell, burn);
        case ItemInfor::Sell:
            return partWith(cell, pack::requestSell);
        case ItemInfor::Use:
            return use(cell, fighterId);
        case ItemInfor::Decompose:  // only souls offer it; gear is taken apart in a batch
            return pack::requestSplitSouls(cell);
    }
}

// As the count dialog and the input dialog want it.
Pair describe(const Cell& cell, int function) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(cell.itemId);
    Pair pair;
    // The keys are easily mistaken: the item's id goes under eqId, while itemId carries the number
    // of the single piece.
    pair.set("eqId", cell.itemId);
    pair.set("curPile", cell.count);
    pair.set("itemId", int(cell.number));
    pair.set("binding", int(cell.bound));
    pair.set("itemType", item.type);
    pair.set("title", item.name);
    pair.set("color", item.color);
    pair.set("type", function == ItemInfor::Decompose ? ItemHandleDlg::Decomposes : ItemHandleDlg::Confirms);
    pair.set("op_mode", function);
    return pair;
}

}  // namespace

void pack::operate(Node* bag, const Cell& cell, int function) {
    Pair item = describe(cell, function);
    // A loudspeaker leaves here without the callback, so carryOut() is not reached for it.
    if (function == ItemInfor::Use && carriesMessage(cell.itemId)) {
        ItemInputDlg::create(bag, item);
        return;
    }
    const Callback counted = [cell, function](Pair& answer) {
        Cell chosen = cell;
        // From here on the count means how many to act on, no longer the size of the pile.
        chosen.count = answer.getInt("choseNum");
        carryOut(chosen, function, answer.getInt("fighterId"));
    };
    CommonUI::sharedCommonUI()->showItemHandleDlg(item, counted, {}, {});
}

void pack::submit(PackRules::Tab tab, Mode mode, const Cells& selection) {
    // Emptied before the early returns, so that a refused batch does not leave the ids of an
    // earlier one standing.
    noteHandedIn({});
    if (selection.empty()) return;
    if (tab == PackRules::Tab::Artefacts) return notice(" 神器无法进行批量操作");
    // What is left out does not stop the rest: of three cells with one enhanced, that one brings a
    // notice and two are sent.
    const auto [cells, leftOut] = PackRules::batch(selection);
    if (leftOut == Risk::EnhancedGear) notice(" 经过了强化的装备只能进行单个操作");
    if (leftOut == Risk::EnhancedTrump) notice(" 经过了强化的法宝只能进行单个操作");
    if (leftOut == Risk::Gems || leftOut == Risk::HighGems) notice(" 带有宝石的装备只能进行单个操作");
    if (cells.empty()) return;
    noteHandedIn(cells);
    if (mode == Mode::IntoCauldron) requestIntoCauldron(cells);
    if (mode == Mode::Sell) requestSell(cells);
    if (mode == Mode::Decompose) requestDecompose(cells);
}

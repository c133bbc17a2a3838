/*
 * Lists the bag's fragment stacks and sends a chosen number of them to be smelted. A row's button
 * opens the count dialog, its answer becomes the request, and a success rebuilds head and rows
 * through displaySelectItem.
 */
#include "UI/shenqi/ShenQiSmeltPage.h"

#include "UI/shenqi/SelectCountDlg.h"
#include "base/Log.h"
#include "logic/rules/ArtefactRules.h"

void ShenQiSmeltPage::displaySelectItem() {
    // Without an artefact a default Equipment stands in, so the head keeps its three lines.
    const Equipment shown = artefact() ? *artefact() : Equipment();
    showHead({tables().getItemConfig()->getItemInfo(shown.eqId).name,
              format("熔炼等级：%d", shown.god_weapon.currentLevel + 1),
              format("熔炼值：%u", shown.god_weapon.currentExp)});
    const std::vector<Bag::Cell> stacks = ArtefactRules::fragments();
    list_->setRows(int(stacks.size()), [this, stacks](Node* row, int index) { drawFragments(row, stacks[index]); });
}

void ShenQiSmeltPage::drawFragments(Node* row, const Bag::Cell& fragments) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(fragments.itemId);
    beginRow(row, fragments.itemId, fragments.count);
    putTwoLines(row, item.name, format("熔炼值:%d", item.trumpExp));
    list_->putButton(row, "熔炼", {this, [this, fragments] { onSmeltClick(fragments); }}, {85, 50})
        ->setDisable(!artefact());
}

void ShenQiSmeltPage::onSmeltClick(const Bag::Cell& fragments) {
    if (!artefact()) return;
    Pair limits;
    limits.set("maxCount", fragments.count);
    // The piece is taken now, so the answer concerns the artefact chosen when the dialog opened.
    // The picked count replaces that of the stack: 7 out of 20 sends 7, with the same item and
    // bound flag.
    SelectCountDlg::create(getParent(), limits, [piece = selected(), fragments](Pair& answer) {
        shenqi::requestSmelt(piece, {fragments.itemId, answer.getInt("count"), fragments.bound});
    });
}

void ShenQiSmeltPage::onResult(const std::string& type, int result) {
    // That a success is only told while an artefact is chosen came with the game.
    if (type != "upgrade_result" || (result == 0 && !artefact())) return;
    noticeResult(result, {"升级神器成功！", "升级神器失败", "玩家等级不足", "材料是付费道具想升级请付费"});
    if (result == 0) displaySelectItem();
}

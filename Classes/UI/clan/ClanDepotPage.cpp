/*
 * Shows the depot's items as a grid of cards with the used space below, and lets the leader press
 * a card to hand the item out. init only asks for the data; the depot's events fill the page
 * later, and their type tells whether the space or the items are to be redrawn.
 */
#include "UI/clan/ClanDepotPage.h"

#include "UI/clan/ClanRequests.h"
#include "UI/clan/DepotAllocDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/rules/ClanRules.h"

void ClanDepotPage::init() {
    clan::drawFrame(this, {10, 43, 459, 238});
    grid_ = clan::putList(this, {459, 238}, 92.5f, {2, 15.17f}, /*columns*/ 6);
    capacity_ = putText(this, "", {5.9f, 8.3f}, clan::leftAligned(13));
    putButtonTo(ClanDlg::DepotLog, "发放纪录", {85.9f, 8.3f});

    clan::requestDepotLog(1);  // the log page will want to know how long it is
    clan::requestDepotState();
    clan::requestDepotItems();
    clan::requestMembers();  // to choose from
}

void ClanDepotPage::showItems() {
    clan::showRows(grid_, model().getClanDepotItemList().Items, [this](Node* cell, const auto& entry) {
        // The press takes a copy of the id, as it may come long after the entry was drawn.
        const int id = entry.second.itemID;
        clan::putCard(grid_, cell,
                      {.picture = GameLogic::sharedGameLogic()->getItemFile(id),
                       .shrink = 0.2f,
                       .name = tables().getItemConfig()->getItemInfo(id).name,
                       .number = format("x %d", entry.second.itemNum),
                       .press = {this, [this, id] { chooseItem(id); }}});
    });
}

void ClanDepotPage::chooseItem(int itemId) {
    // Every member sees the same cards. The post is checked at the press, so a change of leader
    // needs no redraw.
    if (model().getClanSelfInfo().pos != ClanRules::Leader)
        return clan::prompt("抱歉，只有帮主，才可以对帮派仓库中的奖励物品进行分配 !");
    DepotAllocDlg::create(dialog(), itemId);
}

void ClanDepotPage::onEventFired(EventType, IPair* payload) {
    // The payload's type: 0 for the state, 1 and 2 for items. A single changed item redraws the
    // whole grid too.
    enum { State, AllItems, OneItem };
    const ClanDepotBase& depot = model().getClanDepotBase();
    const int what = payload->getInt("type");
    if (what == State) capacity_->setString(format("仓库空间 : %d / %d", depot.packCurr, depot.packMax));
    if (what == AllItems || what == OneItem) showItems();
}

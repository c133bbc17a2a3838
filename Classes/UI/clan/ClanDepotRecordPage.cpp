/*
 * Lists who was given which item from the depot and when, a row to each record. init asks for the
 * whole log, using the length that the model already knows, and the answer's event redraws all
 * rows.
 */
#include "UI/clan/ClanDepotRecordPage.h"

#include "UI/clan/ClanRequests.h"
#include "UI/clan/ClanTexts.h"
#include "UI/common/kit/CutLine.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"

void ClanDepotRecordPage::init() {
    clan::drawFrame(this, {10, 43, 459, 238});
    list_ = clan::putList(this, {459, 238}, 27, {2, 15.17f});
    putText(this, "纪录将保存一个月", {5.9f, 8.3f}, clan::leftAligned(13));
    putButtonTo(ClanDlg::Depot, "库存信息", {85.9f, 8.3f});
    // All lines: the depot's page has asked how many there are.
    clan::requestDepotLog(model().getClanDepotRecords().all_len);
}

static void drawLine(Node* row, const ClanDepotRecordItem& line) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(line.itemID);
    // A long name is cut to a width of 110, so that it doesn't run into the words after it.
    put(row, cutLine(line.playerName, ui().getSize(110), ui().getSize(11), UIAdapter::light), {8.16f, 50});
    putText(row, "获得了", {33.1f, 50}, clan::leftAligned(11));
    putText(row, format("[%s] x %d", item.name.c_str(), line.itemNum), {41.5f, 50},
            clan::leftAligned(11, ui().getColorByItemColorType(item.color)));
    putText(row, clan::logTimeText(line.time), {75.16f, 50}, clan::leftAligned(11));
    clan::putRule(row, "copy/line1.png", {50, 0}, 420);
}

void ClanDepotRecordPage::onEventFired(EventType, IPair*) {
    // The event isn't looked at: create() names only one type, so each event means that the log
    // has arrived.
    clan::showRows(list_, model().getClanDepotRecords().Records, drawLine);
}

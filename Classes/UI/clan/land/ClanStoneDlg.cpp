/*
 * Lets the player harvest his own stones singly or together, pay to end a countdown, and unlock
 * further stones. init() asks for the records, and their arrival makes the base class draw the
 * stones again. A tap unlocks, explains or harvests, depending on whether the stone is locked,
 * waiting or ripe.
 */
#include "UI/clan/land/ClanStoneDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/land/LandRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Player.h"

using namespace clanLand;

ClanStoneDlg* ClanStoneDlg::create(Node* parent) {
    auto* dialog = autoreleased(
        new ClanStoneDlg(parent, {EventType_LandStoneSelfInfoArrival, Countdown_FirstOwnStone, "参悟时间 "}));
    dialog->init();
    return dialog;
}

void ClanStoneDlg::init() {
    StonesDlg::init();
    putButton(this, "一键参悟", {this, &ClanStoneDlg::harvestAll}, {50, 7});
    requestOwnStones();
}

bool ClanStoneDlg::isUnlocked(int stone) const {
    return model().getClanStone().selfStoneInfoes.contains(stone);
}

void ClanStoneDlg::decorate(Node* layer, int stone, float x) {
    const Press press(this, [this, stone] { askToRipen(stone); });
    putControl(this, layer, SpriteButton::buttonWithSingleFile(press, "clanLand/stoneI2.png"), {x + 9, 26});
}

static void askToUnlock() {
    const ClanStone& stones = model().getClanStone();
    if (model().getUser().vipLevel < stones.up_level_vip)
        return clan::prompt(
            format("您的VIP等级不足，无法解锁龙魂石，请先升级到%d级VIP才可以解锁下一级龙魂石", stones.up_level_vip));
    ask(format("您是否确定要消耗%d仙石解锁下一级龙魂石 ?", stones.up_level_money), requestUnlock);
}

void ClanStoneDlg::onStoneClicked(int stone) {
    if (!isUnlocked(stone)) return askToUnlock();
    if (!isRipe(stone)) return notice("该龙魂石正处在参悟时间中，目前无法进行收获");
    harvest(ownStones, stone);
}

void ClanStoneDlg::harvestAll() {
    // Sends one request per ripe stone and skips the glow of harvest(); isRipe() already leaves
    // out locked stones.
    for (int stone = 0; stone < stoneCount; ++stone)
        if (isRipe(stone)) requestHarvest(ownStones, stone);
}

void ClanStoneDlg::askToRipen(int stone) {
    // The picture button is there on ripe stones too, so they are turned away here, before a price
    // is asked for a wait that is over. The test also makes sure that the lookup below finds an
    // existing entry.
    if (!isUnlocked(stone) || isRipe(stone)) return;
    const int price = int(model().getClanStone().selfStoneInfoes[stone].cd_money);
    ask(format("您是否要消耗%d仙石清除该龙魂石碑的参悟时间 ?", price), [stone] { requestRipen(stone); });
}

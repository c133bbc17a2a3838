/*
 * Starts, resumes, stops and finishes automatic runs through a dungeon or a formation, which share
 * one flow and differ in message number, map source and panel. A start goes from the price offer
 * to the check of free bag slots and then to begin, which changes the scene, puts up the panel and
 * tells the server. resumeAutoRun puts the panel of a run still going into a given scene.
 */
#include "UI/travel/AutoRun.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/AutoFightPanel.h"
#include "UI/panels/CopyAutoFightPanel.h"
#include "UI/panels/FormationAutoFightPanel.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "core/SendRequest.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Map.h"
#include "logic/records/Player.h"

namespace {
constexpr int slotsNeeded = 4, slotsAdvised = 20;

enum Action : std::uint8_t { Begin = 0, Stop = 1, Finish = 2 };

// A payment below 0 means none: the message then ends after the map, as it does for stopping and
// finishing.
void request(AutoRun run, Action action, int map, int payment = -1) {
    const int id = run == AutoRun::Dungeon ? 150 : 152;
    if (payment < 0) return sendRequest(id, u8(action), u8(map));
    sendRequest(id, u8(action), u8(map), u8(payment));
}

void begin(AutoRun run, int payment) {
    const bool isDungeon = run == AutoRun::Dungeon;
    const int map = isDungeon ? model().getCurrentCopyInfo().copyId : model().getFormationInfo().formationID;
    // The page that sent the player here comes back after the run, not at once.
    Pair* page = model().getActPair();
    if (isDungeon && page->getInt("result")) page->set("result", 2);

    CommonUI* ui = CommonUI::sharedCommonUI();
    // The home scene comes first, because the panel is attached to whatever scene is current.
    ui->enterScene(SceneType_Home);
    if (isDungeon)
        CopyAutoFightPanel::create(ui->getCurrentScene(), 1);
    else
        FormationAutoFightPanel::create(ui->getCurrentScene(), 1);
    request(run, Begin, map, payment);
}
}  // namespace

void offerAutoRun(AutoRun run, Node* parent) {
    constexpr int finishingPrice = 10, rankDiscount = 1000;
    const bool isDungeon = run == AutoRun::Dungeon;
    const int cost =
        isDungeon ? tables().getCopyConfig()->GetCopyInfoById(model().getCurrentCopyInfo().copyId).autocost
                  : tables().getFormMapConfig()->GetFormMapInfById(model().getFormationInfo().formationID).autocost;
    const bool isHighRank = model().getUser().vipLevel >= (isDungeon ? 4 : 5);
    // With a cost of 1500 a high rank pays 500; with 800 the price stops at 0, and the run starts
    // without the payment dialog.
    const int price = isHighRank ? std::max(cost - rankDiscount, 0) : cost;
    if (price)
        open(isDungeon ? "CopyPayChoiceDlg" : "FormationPayChoiceDlg", parent, price, finishingPrice);
    else
        startAutoRun(run);
}

void startAutoRun(AutoRun run, int payment) {
    const int slots = Bag::freeSlots();
    // With 3 free slots nothing starts, with 4 to 19 the player is asked first, and from 20 on the
    // run begins at once. The texts spell out both limits, so they must change together with the
    // constants.
    if (slots < slotsNeeded)
        ChoiceDlg::createForPrompt("您的背包空间不足, 无法进行自动战斗, 最少需要留出4个空位");
    else if (slots < slotsAdvised)
        ask("您的背包空间不足, 可能会自动停止战斗, 推荐至少留出20个空位, 确定继续吗?",
            [run, payment](Pair&) { begin(run, payment); });
    else
        begin(run, payment);
}

void resumeAutoRun(Node* scene) {
    // The hook may have ended while the player was elsewhere.
    if (!model().getHookInfo().time) model().getIsHooking() = false;
    // At most one panel is shown: hooking goes before a dungeon run, and that before a formation.
    if (model().getIsHooking())
        AutoFightPanel::create(scene, NpcObject::fromMonster(model().getHookInfo().npcId));
    else if (model().getIsCopyHooking())
        CopyAutoFightPanel::create(scene, 2);
    else if (model().getIsFormationing())
        FormationAutoFightPanel::create(scene, 2);
}

void requestStopRun(AutoRun run, int map) {
    request(run, Stop, map);
}

void requestFinishRun(AutoRun run, int map) {
    request(run, Finish, map);
}

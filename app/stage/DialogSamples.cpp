/*
 * Gives the widget stage a set of buttons, each of which brings up one of the game's notices,
 * dialogs or animations with sample content. Most go through the shared CommonUI; some need the
 * scene, as a parent or to run a timer. Where a dialog takes callbacks, they answer with a notice,
 * so that one sees which choice has come back.
 */
#include "UI/common/dialogs/ItemInputDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/AddItemNode.h"
#include "app/stage/WidgetStage.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/GameLogic.h"

namespace {

CommonUI* ui() {
    return CommonUI::sharedCommonUI();
}

// The samples share a pile of 20 and a title, and differ in the id and the two kinds passed in.
Pair itemPair(int itemId, int buttons, int itemType) {
    Pair item;
    item.set("eqId", itemId);
    item.set("curPile", 20);
    item.set("type", buttons);
    item.set("itemType", itemType);
    item.set("title", "物品");
    return item;
}

// They register themselves with the widget stage.
const StageButton dialogs[] = {
    {"飘字", [](Node*) { notice("恭喜获得一件法宝"); }},
    {"提问", [](Node*) { ask("确定取出该物品？", [] { notice("已确定"); }); }},
    {"带框提问",
     [](Node*) {
         ask({.title = "提 示",
              .text = "确定花费20仙石刷新？",
              .yes = [](Pair&) { notice("已确定"); },
              .no = [](Pair&) { notice("已取消"); },
              .runs = {{"20仙石", Colour::yellow}},
              .closeButton = true});
     }},
    {"消息框", [](Node*) { ui()->showMsgDlg("背包已满，请先整理。"); }},
    {"长消息框", [](Node*) { ui()->showExtendedMsgDlg("每日可挑战三次。\n胜利可得奖励。", "", 300, 200, 12); }},
    {"物品消息",
     [](Node*) {
         Pair content;
         content.set("name", "飞剑");
         content.set("infor", "锋利无比");
         content.set("confirmText", "装 备");
         ui()->showMsgDlgTypeOne(
             "common/img_miss.jpg", [](Pair&) { notice("装备"); }, content);
     }},
    {"顶部提示", [](Node*) { ui()->showTopLog("网络已恢复"); }},
    {"等待",
     [](Node* scene) {
         // Without an answer the game would start anew.
         ui()->showPending(EventType_Connect, /*delay*/ 0.2f);
         // The closing event comes from this timer after four seconds, in place of a real reply.
         scene->scheduleOnce("answer", 4,
                             [](float) { EventManager::sharedEventManager()->fire(EventType_PendingClose); });
     }},
    {"物品数量",
     [](Node*) {
         // With all three buttons, and for one of the fighters.
         Pair item = itemPair(502, 4, 21);
         // One callback serves all three buttons and reads the chosen number from the pair it is
         // handed.
         Callback answer = [](Pair& pair) { notice(format("数量：%d", pair.getInt("choseNum"))); };
         ui()->showItemHandleDlg(item, answer, answer, answer);
     }},
    {"喇叭", [](Node* scene) { ItemInputDlg::create(scene, itemPair(440, 0, 0)); }},
    {"升级", [](Node*) { ui()->playCommonAction("levelup"); }},
    {"战力变化", [](Node*) { ui()->playPowerAnimation(1000, 1234); }},
    {"获得物品",
     [](Node* scene) {
         // Where the bag's button would stand.
         GameLogic::sharedGameLogic()->setBtnPackRect({700, 30, 60, 60});
         // create may give null, and then nothing is added.
         if (auto* items = AddItemNode::create(scene)) items->addItem(2200);
     }},
};

}  // namespace

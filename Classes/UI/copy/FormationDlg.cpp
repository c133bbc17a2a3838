/*
 * Runs the entrance of a formation map, from the remaining entries on show to the change of scene.
 * Each button reads the map's record from the shared model when pressed; enter then sends the
 * request, offers a paid entry or refuses. A sent request does not change the scene: that waits
 * for the event registered in init.
 */
#include "UI/copy/FormationDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/FindChild.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/copy/CopyPieces.h"
#include "UI/copy/CopyRequests.h"
#include "UI/copy/DropDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormMapConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"
#include "logic/records/Player.h"
#include "logic/rules/CopyRules.h"

static int levelNeeded(int mapId) {
    return tables().getFormMapConfig()->GetFormMapInfById(mapId).enterlevel;
}

FormationDlg* FormationDlg::create(Node* parent) {
    // Each tap on the entrance asks, and each answer leads here.
    if (auto* open = findChild<FormationDlg>(parent)) {
        // The same map keeps its window, another map replaces it. With the window open for map 2,
        // an answer naming map 3 closes it and builds a new one.
        if (open->mapId_ == model().getFormationInfo().formationID) return open;
        open->close();
    }
    auto* dialog = autoreleased(new FormationDlg(parent));
    dialog->init();
    return dialog;
}

void FormationDlg::init() {
    registerEvent(EventType_FormationEnter);
    const FormationInfo& map = model().getFormationInfo();
    // The record is shared and the next answer may name another map, so the dialog remembers which
    // one it was built for. create compares against this number.
    mapId_ = map.formationID;
    dungeon::putBackdrop(this, format("formMap/fmap%d.jpg", map.formationID), "formMap/fmap1.jpg");

    const TextLook entries{.size = 9, .colour = UIAdapter::light, .align = Align::Left, .outline = true};
    putText(this, format("今日免费次数剩余 : %d", map.leftTime_free), {78.6f, 92.3f}, entries)->setAnchor({});
    putText(this, format("今日付费次数剩余 : %d", map.leftTime_pay), {78.6f, 87.5f}, entries)->setAnchor({});

    putButton(this, "破  阵", {this, &FormationDlg::enter}, {50, 9.68f});
    putButton(this, "重置阵图", {this, &FormationDlg::reset}, {90.8f, 28.1f});
    putButton(this, "掉落信息", {this, [this] { DropDlg::creat(this, DropType::Formation); }}, {90.8f, 18.4f});
    putButton(this, "离 开", {this, &Dialog::close}, {90.8f, 9.37f});
}

void FormationDlg::enter() {
    const FormationInfo& map = model().getFormationInfo();
    const int level = GameLogic::sharedGameLogic()->getPlayerLevel(), needed = levelNeeded(map.formationID);
    // A run that has begun goes on whatever the counts say: with len at 4 and both counts at 0 the
    // request is still sent. With len at 0, free entries are used before paid ones are offered.
    const bool isBegun = map.len != 0;
    if (level < needed)
        ChoiceDlg::createForPrompt(format("等级未到, 当前等级%d, 需要等级%d", level, needed));
    else if (isBegun || map.leftTime_free)
        dungeon::requestEnterFormation(map.formationID);
    else if (map.leftTime_pay)
        offerPaidEntry(map.formationID, CopyRules::formationPrice(int(model().getUser().vipLevel), map.leftTime_pay));
    else
        ChoiceDlg::createForPrompt("今日进入阵图次数已满!");
}

// The price is the client's guess, so only who cannot pay the lowest is stopped here.
void FormationDlg::offerPaidEntry(int mapId, int gold) {
    const Handler<> pay(this, [mapId] {
        if (model().getUser().gold < unsigned(CopyRules::dailyPrices[0])) return dungeon::promptForGold();
        dungeon::requestEnterFormation(mapId);
    });
    ask(format("今日免费阵图次数已满, 是否花费%d仙石再次进入?", gold), pay);
}

void FormationDlg::reset() {
    const int mapId = model().getFormationInfo().formationID;
    if (GameLogic::sharedGameLogic()->getPlayerLevel() < levelNeeded(mapId)) return;
    // The map's id is fixed when the question is asked, so a newer answer cannot redirect the
    // reset. Closing matters too: create would otherwise hand back this window with its old
    // counts.
    const Handler<> yes(this, [this, mapId] {
        dungeon::requestResetFormation(mapId);
        close();
    });
    ask("确定要重置阵图吗?", yes);
}

void FormationDlg::onEventFired(EventType, IPair*) {
    // One event is registered, so its type needs no check.
    CommonUI::sharedCommonUI()->enterScene(SceneType_Formation);
}

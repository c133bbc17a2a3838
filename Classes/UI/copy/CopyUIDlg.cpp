/*
 * Builds the window for one dungeon and takes the player from a button to the entry request. A
 * press on an entry button only asks for the player's state; the answer comes back through
 * onEventFired, and onArrival then checks level, team wish and remaining entries, in that order,
 * before anything is sent. The wish for a team has to survive from press to answer, so it waits in
 * wantsTeam_. A second event carries the result of entering and goes on to enterCopy.
 */
#include "UI/copy/CopyUIDlg.h"

#include <utility>

#include "UI/Scene/CopyEntry.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/copy/CopyRequests.h"
#include "UI/team/TeamDlg.h"
#include "UI/team/TeamHallDlg.h"
#include "UI/team/TeamRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/CopyLangConfig.h"
#include "core/Lang.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Copy.h"
#include "logic/records/Player.h"
#include "logic/rules/CopyRules.h"

void CopyUIDlg::init() {
    registerEvent(EventType_CopyArrival);
    registerEvent(EventType_CopyInfo);
    DialogFrame::small(this, {.size = {333, 198}, .closeButton = false});

    const CopyInfo copy = tables().getCopyConfig()->GetCopyInfoById(copyId_);
    const auto text = [](int id) { return tables().getCopyLangConfig()->GetCopyLangInfoById(id).txt; };
    putPicture(this, "copy/copyTitle.png", {50, 105}, 2);
    putText(this, text(copy.name), {50, 103}, {.size = 17, .colour = UIAdapter::light, .outline = true, .z = 3});
    putText(this, text(copy.info), {50, 92.5f},
            {.size = 10, .colour = UIAdapter::light, .width = 311, .height = 75, .align = Align::Left, .outline = true})
        ->setAnchor({0.5f, 1});
    showDrops(CopyRules::drops(copy.goods5Values));

    // Builds a press handler that holds the id by value, so the two star buttons can ask about
    // different dungeons: the normal one about copyId_, the hard one about hardModeOf(copyId_).
    const auto alone = [](int id) { return [id] { dungeon::requestState(id); }; };
    if (CopyRules::isStar(copyId_)) {
        putPictureButton(this, "copy/normal_star.png", alone(copyId_), {25, 13});
        putPictureButton(this, "copy/hard_star.png", alone(CopyRules::hardModeOf(copyId_)), {75, 13});
    } else {
        putPictureButton(this, "copy/danren.png", alone(copyId_), {25, 13});
        putPictureButton(this, "copy/duoren.png", {this, &CopyUIDlg::chooseTeam}, {75, 13});
    }
    putPictureButton(this, "copy/copyLeave.png", {this, [this] { getParent()->removeFromParent(); }}, {113, 115});

    // The flag is read and cleared in one step, so a chat link is followed once and the next
    // dungeon window opens normally.
    if (std::exchange(model().getChat_CopyRoomEnable(), false)) followChatLink();
}

void CopyUIDlg::showDrops(const std::vector<int>& items) {
    putPicture(this, "copy/copydropbg1.png", {50, 23})->setAnchor({0.5f, 0});
    RowList* strip =
        RowList::create(this, {.size = ui().getSize(244, 56), .cell = ui().getSize(58.5f, 56), .strip = true});
    ui().setPosition(strip, 20.87f, 25.4f);
    // The callback keeps its own copy of the items, because the vector passed in is a temporary
    // that ends with the call in init.
    strip->setRows(int(items.size()), [strip, items](Node* cell, int index) {
        strip->putControl(cell, ItemCell::create(items[index], {.frame = "task/headframe2.png", .animated = true}),
                          {40, 50});
    });
}

void CopyUIDlg::followChatLink() {
    const int copyId = model().getChat_CopyID();
    // The difficulty goes into the shared model first, as the hall request reads it back from
    // there. The hall is asked for and opened before the join is sent, and its dungeon comes from
    // the chat link, not from copyId_.
    model().getTeamDifficulty() = model().getChat_CopyDiff();
    team::requestEnterHall(copyId, model().getTeamDifficulty());
    TeamHallDlg::creat(this, copyId);
    team::requestJoin(model().getChat_RoomID(), model().getChat_Password());
}

void CopyUIDlg::chooseTeam() {
    wantsTeam_ = true;
    dungeon::requestState(copyId_);
}

void CopyUIDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_CopyArrival) return onArrival();
    enterCopy(payload->getInt("copyId"), payload->getInt("result"));
}

// The answer names the dungeon that counts: a hard mode is not this dialog's.
void CopyUIDlg::onArrival() {
    const CurrentCopyInfo state = model().getCurrentCopyInfo();
    // Cleared before the level check, so a team press that is refused for level does not turn a
    // later solo answer into a team one.
    const bool wantsTeam = std::exchange(wantsTeam_, false);
    const int level = GameLogic::sharedGameLogic()->getPlayerLevel();
    const int needed = tables().getCopyConfig()->GetCopyInfoById(state.copyId).enterlevel;
    if (level < needed) {
        ChoiceDlg::createForPrompt(format("您当前等级不够进入该副本, 当前等级%d, 需要等级%d", level, needed));
        return;
    }
    // A team leaves here, so nextEntry with its free and paid entries is weighed for solo players
    // alone.
    if (wantsTeam) {
        TeamDlg::creat(this, state.copyId);
        return;
    }

    using CopyRules::Entry;
    switch (const Entry entry = CopyRules::nextEntry(state); entry.kind) {
        case Entry::Free:
            return dungeon::requestEnter(state.copyId);
        case Entry::Paid:
            return offerPaidEntry(state.copyId, entry.gold);
        case Entry::NormalFirst:
            return notice("请先通关普通副本");
        case Entry::UsedUp:
            ChoiceDlg::createForPrompt(CopyRules::isWeekly(state.copyId)
                                           ? "抱歉，您本周进入副本的次数已满!\n\n每周一00:00刷新次数"
                                           : "抱歉，您今日进入副本的次数已满!");
            return;
        case Entry::Unpriced:
            return;
    }
}

void CopyUIDlg::offerPaidEntry(int copyId, int gold) {
    // Without this dialog nobody would lead the player in for his gold.
    const Handler<> pay(this, [copyId, gold] {
        if (model().getUser().gold >= unsigned(gold)) return dungeon::requestEnter(copyId);
        ChoiceDlg::createForPrompt(Lang::sharedLang()->convertTaiwanWord("您当前拥有的仙石不足,  请先充值."));
    });
    ask(format("%s免费的副本次数已满, 是否花费%d仙石再次进入?", CopyRules::isWeekly(copyId) ? "本周" : "今日", gold),
        pay);
}

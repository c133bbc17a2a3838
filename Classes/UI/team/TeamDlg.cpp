/*
 * Leads from the choice of a difficulty into the team hall. A tap is first checked against the
 * player's progress; if it passes, the request to enter goes out, the answer to it triggers the
 * request for the first page of rooms, and the answer to that opens TeamHallDlg and closes this
 * dialog. The steps are tied together by events alone.
 */
#include "UI/team/TeamDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/team/TeamHallDlg.h"
#include "UI/team/TeamRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Copy.h"
#include "logic/rules/CopyRules.h"

// Why the player may not enter the hall, or null.
static const char* refusal(int copyId, int difficulty) {
    const auto& known = model().getCurrentCopyProgressInfo().ProgressInfos;
    // A dungeon without a record is judged by a default one, as at() must not be asked for a
    // missing key.
    const CopyProgressInfo progress = known.contains(copyId) ? known.at(copyId) : CopyProgressInfo();
    if (difficulty == CopyRules::Normal) {
        if (!progress.isPass0) return "请先通关单人挑战!";
        return progress.pass1 == 1 ? "今日组队简单副本, 次数已满!" : nullptr;
    }
    if (!progress.isPass1) return "请先通关普通挑战!";
    return progress.pass2 == 1 ? "今日组队困难副本, 次数已满!" : nullptr;
}

void TeamDlg::init() {
    for (EventType type : {EventType_CopyGroupHallEnter, EventType_CopyGroupHallRoomList}) registerEvent(type);
    DialogFrame::ruled(this, "请选择难度");
    putPictureButton(this, "copy/normal.png", {this, [this] { choose(CopyRules::Normal); }}, {25, 50});
    putPictureButton(this, "copy/hard.png", {this, [this] { choose(CopyRules::Hard); }}, {75, 50});
}

void TeamDlg::choose(int difficulty) {
    if (const char* why = refusal(copyId_, difficulty)) {
        ChoiceDlg::createForPrompt(why);
        return;
    }
    team::requestEnterHall(copyId_, difficulty);
    // TeamHallDlg reads this in its constructor, so it has to be stored before the rooms arrive.
    model().getTeamDifficulty() = difficulty;
}

void TeamDlg::onEventFired(EventType type, IPair*) {
    if (type == EventType_CopyGroupHallEnter) return team::requestRooms(/*page*/ 1);
    // The same answer goes on to announce the page, which the hall is there to hear.
    TeamHallDlg::creat(getParent(), copyId_);
    close();
}

/*
 * Shows the player's current room and keeps it in step with the server. Each room info event leads
 * to refresh, which settles whether the player is captain, rebuilds the controls if his role
 * changed, and makes all slot pages anew. For a captain it also judges whether the battle can
 * start, which may set off a countdown that ends in the battle request. Swaps, readiness and
 * recruiting send their requests from here, while the slots change their members only with the
 * next room info.
 */
#include "UI/team/CurrentRoomDlg.h"

#include <algorithm>

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/kit/TickBox.h"
#include "UI/team/RoomMemberPage.h"
#include "UI/team/TeamHallDlg.h"
#include "UI/team/TeamPieces.h"
#include "UI/team/TeamRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/CopyLangConfig.h"
#include "logic/ChatLink.h"
#include "logic/DataManager.h"
#include "logic/records/Team.h"
#include "logic/rules/ChatRules.h"
#include "scene/Motions.h"

constexpr int secondsToBattle = 5, secondsBetweenAdverts = 30;

CurrentRoomDlg::CurrentRoomDlg(TeamHallDlg* hall, int copyId)
    : Dialog(hall, Level::team), hall_(hall), copyId_(copyId) {}

void CurrentRoomDlg::init() {
    for (EventType type : {EventType_CopyGroupGetRoomInfo, EventType_CopyGroupHallQuit, EventType_CopyGroupRoomQuit})
        registerEvent(type);
    panel_ = team::putPanel(this, "当 前 队 伍");
    ui().drawFrameInRect(panel_, ui().getSize(4, 40, 471, 249));
    putControl(this, panel_, ui().createCommonButton("退出房间", team::requestLeaveRoom), {84.1f, 6.25f});
    // A countdown of zero seconds has no rest, so the first call of recruit is let through.
    recruitPause_ = Countdown::create(this, 0, {});
}

void CurrentRoomDlg::onEventFired(EventType type, IPair*) {
    if (type == EventType_CopyGroupGetRoomInfo) return refresh();
    // The join index is reset for both ways of quitting. Leaving the hall closes the hall dialog
    // without sending another request, while leaving just the room closes this dialog alone.
    model().getCopyRoomsJoinIndex() = 0;
    if (type == EventType_CopyGroupHallQuit) return hall_->closeWithoutRequest();
    model().getCopyRoomIsPassWard() = model().getCopyRoomIsCaptain() = false;
    close();
}

void CurrentRoomDlg::refresh() {
    const bool isCaptain = model().getCopyCurrentRoomInfo().leaderId == model().ownPlayerId();
    // This must be stored before showSlots, because RoomMemberPage reads it to decide on arrows
    // and kick buttons.
    model().getCopyRoomIsCaptain() = isCaptain;
    // With an unchanged role the controls stay, and so do the ready state and the tick. The role
    // starts as Unknown, so the first room info always builds them.
    if (const Role role = isCaptain ? Role::Captain : Role::Member; role != controls_.role) {
        panel_->removeChild(controls_.layer);
        // The fields not named here fall back to their defaults: not ready, automatic start
        // ticked, no countdown. The old countdown was a child of the removed layer, so its pointer
        // must not survive.
        controls_ = {.role = role, .layer = put(panel_, Node::create(), {})};
        controls_.layer->setContentSize(panel_->getContentSize());
        isCaptain ? showCaptainControls() : showMemberControls();
    }
    // The button, box and hint have to exist by now, since setStart writes to them. As this runs
    // on each room info, a countdown that still applies starts again from the full time.
    if (isCaptain) judgeStart();
    showSlots();
}

// --- The slots

// A swap that is under way goes with its pages.
void CurrentRoomDlg::showSlots() {
    constexpr float gap = 33, raise = 10;  // points
    const Size window = getContentSize(), cell = ui().getSize(126, 218);
    // Removing a page also ends its motion, so the call in swap that clears this flag would never
    // come and later swaps would be blocked.
    isSwapping_ = false;
    for (int slot = 0; slot < CopyRules::seats; ++slot) {
        removeChild(slots_[slot]);
        slots_[slot] = RoomMemberPage::create(this, slot);
        // Slot 1 is centred and the others stand one cell and one gap to its sides. With a window
        // 800 wide and a cell of 126, the slots begin at 178, 337 and 496.
        slots_[slot]->setPosition((window.width - cell.width) / 2 + (cell.width + gap) * float(slot - 1),
                                  (window.height - cell.height) / 2 + raise);
    }
}

void CurrentRoomDlg::swap(int slot, int otherSlot) {
    // The exchange sets the flag and returns its former value, so a second tap during the motion
    // is ignored.
    if (std::exchange(isSwapping_, true)) return;
    const auto moveTo = [this](int to) { return Ease::backIn(MoveTo::create(0.4f, slots_[to]->getPosition())); };
    const auto tell = [this, slot, otherSlot] {
        isSwapping_ = false;
        team::requestSwap(slot, otherSlot);
    };
    // Only this motion carries the call, so a swap sends one request. slots_ keeps its order here;
    // showSlots fills the slots from the model afterwards.
    slots_[slot]->runMotion(Sequence::create({moveTo(otherSlot), Call::create({this, tell})}));
    slots_[otherSlot]->runMotion(moveTo(slot));
}

void CurrentRoomDlg::recruit() {
    if (recruitPause_->getRest()) {
        ChoiceDlg::createForPrompt("您刚刚发送过了组队招募信息，请稍等一会再继续发送 !");
        return;
    }
    const CopyCurrentRoomInfo& room = model().getCopyCurrentRoomInfo();
    const int nameId = tables().getCopyConfig()->GetCopyInfoById(copyId_).name,
              difficulty = model().getTeamDifficulty();
    const std::string name = tables().getCopyLangConfig()->GetCopyLangInfoById(nameId).txt;
    const char* mode = difficulty == CopyRules::Hard ? "困难" : "普通";
    const std::string line = ChatLink::recruitment({.roomId = room.roomId,
                                                    .copyId = copyId_,
                                                    .difficulty = difficulty,
                                                    .title = name + mode,
                                                    .hasPassword = model().getCopyRoomIsPassWard(),
                                                    .level = room.st});
    // The lambda holds its own copy of the finished line, so the advert does not depend on what
    // the model contains when the player answers.
    ask(format("%s (%s) 火爆招人中, %d级请进! 立刻加入", name.c_str(), mode, room.st),
        [line] { ChatRules::requestLine(ChatChannel::Dungeon, line); });
    // That the pause begins with the question, whatever the answer, came with the game.
    recruitPause_->restart(secondsBetweenAdverts);
}

// --- A member's controls

void CurrentRoomDlg::showMemberControls() {
    controls_.button = ui().createCommonButton("准备战斗", {this, &CurrentRoomDlg::toggleReady});
    putControl(this, controls_.layer, controls_.button, {60.4f, 6.25f});
}

void CurrentRoomDlg::toggleReady() {
    controls_.isReady = !controls_.isReady;
    team::requestReady(controls_.isReady);
    // The wording names what the next tap will do. It changes at once, without waiting for the
    // server.
    controls_.button->setText(controls_.isReady ? "取消准备" : "准备战斗");
}

// --- The captain's

void CurrentRoomDlg::showCaptainControls() {
    // A tick only stores the choice; it takes effect when judgeStart runs next, not at the tap.
    SpriteButton* box = tickBox(controls_.autoStart, {this, [this](bool on) { controls_.autoStart = on; }});
    controls_.autoStartBox = putControl(this, controls_.layer, box, {10.2f, 6.25f});
    controls_.hint = putText(controls_.layer, "", {13, 6.25f}, {.colour = UIAdapter::light, .align = Align::Left});
    controls_.button = ui().createCommonButton("开始战斗", {this, &CurrentRoomDlg::onStartClick});
    putControl(this, controls_.layer, controls_.button, {60.4f, 6.25f});
}

// While the seconds run, the button cancels. That a full room with a ticked box then counts anew came with the game.
void CurrentRoomDlg::onStartClick() {
    // A start by hand goes through the same countdown as an automatic one. In the Waiting state
    // neither line applies, so a tap has no effect.
    if (controls_.start == Start::Possible) return setStart(Start::Counting);
    if (controls_.start == Start::Counting) judgeStart();
}

void CurrentRoomDlg::judgeStart() {
    const CopyCurrentRoomInfo& room = model().getCopyCurrentRoomInfo();
    if (!CopyRules::isEverybodyReady(room)) return setStart(Start::Waiting);
    // With everybody ready, two members in three seats make the start possible but leave it to the
    // captain. A full room counts down by itself if the box is ticked.
    setStart(room.count == CopyRules::seats && controls_.autoStart ? Start::Counting : Start::Possible);
}

void CurrentRoomDlg::setStart(Start start) {
    constexpr const char* buttonTexts[] = {"等待准备", "开始战斗", "取消战斗"};
    controls_.start = start;
    // The texts are picked by the state's number, so they must stand in the order of the Start
    // enum.
    controls_.button->setText(buttonTexts[int(start)]);
    controls_.autoStartBox->setVisible(start != Start::Counting);
    controls_.hint->setString("人满后自动开战");
    // An old countdown goes on every change of state, so a cancelled one cannot send the battle
    // request. Clearing the pointer in the same step keeps it from being removed twice.
    controls_.layer->removeChild(std::exchange(controls_.countdown, nullptr));
    if (start != Start::Counting) return;

    // The text stops at 1 second, so a tick with a rest of 0 does not announce zero.
    const auto tick = [this](int rest) { controls_.hint->setString(format("%d秒后自动开始战斗!", std::max(rest, 1))); };
    controls_.countdown = Countdown::create(controls_.layer, secondsToBattle, {this, tick}, team::requestBattle);
}

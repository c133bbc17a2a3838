/*
 * Runs the hall where rooms are listed, joined and created. Buttons send requests, and the answers
 * come back through onEventFired, which reads the outcome from the shared model. Turning a page
 * moves askedPage_ at once, while shownPage_ follows when the rooms arrive; the difference between
 * them tells showPage whether to refresh the list or slide in a new one. Joining, quick joining
 * and creating all end in openRoom when they succeed. Leaving is reported from onExit, unless
 * closeWithoutRequest has cleared isInside_.
 */
#include "UI/team/TeamHallDlg.h"

#include <algorithm>
#include <utility>

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/team/CreateRoomDlg.h"
#include "UI/team/CurrentRoomDlg.h"
#include "UI/team/RoomListLayer.h"
#include "UI/team/RoomPasswordDlg.h"
#include "UI/team/TeamPieces.h"
#include "UI/team/TeamRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Team.h"
#include "scene/Motions.h"

// Over the choice that it replaces.
TeamHallDlg::TeamHallDlg(Node* parent, int copyId)
    : Dialog(parent, Level{.z = 102, .priority = Level::team.priority}),
      copyId_(copyId),
      difficulty_(model().getTeamDifficulty()) {}

void TeamHallDlg::init() {
    for (EventType type : {EventType_CopyGroupHallEnter, EventType_CopyGroupHallRoomList_Update,
                           EventType_CopyGroupJoinRoom, EventType_CopyGroupAutoJoinRoom, EventType_CopyGroupCreateRoom})
        registerEvent(type);

    Sprite* panel = team::putPanel(this, "组 队 大 厅");
    ui().drawFrameInRect(panel, ui().getSize(4, 32, 471, 258));
    // The stage has the panel's size and clips, so a list sliding out or waiting at the side is
    // not drawn beyond the panel.
    stage_ = put(panel, Node::create(), {});
    stage_->setContentSize(panel->getContentSize());
    stage_->setClipping(true);

    const auto pictureButton = [&](const char* picture, Press press, Point place) {
        return putControl(this, panel, SpriteButton::buttonWithSingleFile(std::move(press), picture), place, 10);
    };
    ui().dock(pictureButton("common/btn_close.png", {this, &Dialog::close}, {}), 0, 0, DockType_CornerTR);
    const Press create(this, [this] { CreateRoomDlg::create(this, copyId_); });
    putControl(this, panel, ui().createCommonButton("创建房间", create), {19.58f, 6});
    putControl(this, panel, ui().createCommonButton("快速加入", team::requestQuickJoin), {80.8f, 6});

    // Both arrows count from the page asked for, not the one in sight, and turnTo rejects what is
    // out of range.
    pictureButton("common/page_pre.png", {this, [this] { turnTo(askedPage_ - 1); }}, {41.6f, 6});
    putPicture(panel, "copy/num_input.png", {50, 6})->setScaleX(1.9f);
    pageLabel_ = putText(panel, "1", {48.1f, 6}, {.size = 10});
    putText(panel, "/", {50, 6}, {.size = 10});
    countLabel_ = putText(panel, "1", {51.9f, 6}, {.size = 10});
    pictureButton("common/page_next.png", {this, [this] { turnTo(askedPage_ + 1); }}, {58.5f, 6});
}

void TeamHallDlg::onEventFired(EventType type, IPair*) {
    switch (type) {
        // Only a chat link opens the hall so early; otherwise the choice of difficulty has asked for the first page.
        case EventType_CopyGroupHallEnter:
            return team::requestRooms(askedPage_);
        case EventType_CopyGroupHallRoomList_Update:
            return showPage();
        case EventType_CopyGroupJoinRoom:
            if (model().getCopyRoomsJoinIndex()) return openRoom();
            // RoomPasswordDlg has set this to true before the answer, so a refusal must take it
            // back.
            model().getCopyRoomIsPassWard() = false;
            ChoiceDlg::createForPrompt("抱歉，您来晚了，该队伍已经进入了战斗 !");
            return;
        case EventType_CopyGroupAutoJoinRoom:
            if (model().getCopyRoomsAutonJoinState()) return openRoom();
            ChoiceDlg::createForPrompt("未找到符合条件的房间");
            return;
        case EventType_CopyGroupCreateRoom:
            if (model().getCopyRoomsCreateIndex()) return openRoom();
            model().getCopyRoomIsPassWard() = false;
            return;
        default:
            return;
    }
}

// --- Pages

void TeamHallDlg::turnTo(int page) {
    // Back also from beyond the last page, where a hall that empties leaves the player.
    if (isTurning_ || page < 1 || page > std::max(pageCount_, askedPage_)) return;
    // Until the first rooms come, pageCount_ is 0 and askedPage_ is 1, so the test above refuses
    // pages 0 and 2 alike. With five asked for and two left, page 4 still passes.
    isTurning_ = true;
    team::requestRooms(askedPage_ = page);
}

void TeamHallDlg::showPage() {
    const std::uint32_t rooms = model().getCopyHallRoomsInfo().max;
    // Rounds up: 12 rooms at 6 a page give 11 / 6 + 1 = 2 pages, 13 give 3. Zero is taken apart
    // because the unsigned rooms - 1 would wrap; an empty hall has one page.
    pageCount_ = rooms ? int((rooms - 1) / team::roomsOnPage + 1) : 1;
    countLabel_->setString(std::to_string(pageCount_));
    pageLabel_->setString(std::to_string(askedPage_));
    if (!list_) return addList(0);
    // No turn is under way, so the rooms of the page in sight are refreshed in place.
    if (shownPage_ == askedPage_) return list_->UpdateRoomShow();
    // exchange returns the old page while storing the new one: from 2 to 3 it compares 2 < 3 and
    // slides forward.
    slide(std::exchange(shownPage_, askedPage_) < askedPage_);
}

// x is a percent of the stage: 0 is the resting place, 100 or -100 a full width to the side. list_
// is overwritten, so the caller must already have seen to the old list.
void TeamHallDlg::addList(float x) {
    list_ = putControl(this, stage_, RoomListLayer::creat({this, &TeamHallDlg::join}), {x, 10.3f});
}

void TeamHallDlg::slide(bool forward) {
    // Taken from the old list before addList replaces list_. It is the resting place, because
    // isTurning_ keeps a second turn from starting during a slide.
    const Point home = list_->getPosition();
    const float side = forward ? 1 : -1, width = list_->getContentSize().width;
    // The old list removes itself once it is out of sight; nothing else holds on to it after
    // addList.
    list_->runMotion(Sequence::create({MoveTo::create(0.2f, {-side * width, home.y}), RemoveSelf::create()}));
    addList(side * 100);
    // The new list takes longer than the old one, so turning is allowed again only after its
    // motion ends.
    list_->runMotion(Sequence::create(
        {Ease::backOut(MoveTo::create(0.3f, home)), Call::create({this, [this] { isTurning_ = false; }})}));
}

// --- Into a room, and out of the hall

void TeamHallDlg::join(const RoomInfo& room) {
    if (room.hasPWD) {
        // Kept so that openRoom can close the dialog if it is still open when the player gets into
        // a room another way.
        password_ = RoomPasswordDlg::creat(this, room.roomId);
        return;
    }
    team::requestJoin(room.roomId, "");
    model().getCopyRoomIsPassWard() = false;
}

void TeamHallDlg::openRoom() {
    // Hidden under the room, it would still be served first.
    if (password_) password_->close();
    // A room dialog still on screen is reused, so a second successful answer does not stack
    // another on top. The details are requested in either case.
    if (!room_ || !room_->getParent()) room_ = CurrentRoomDlg::creat(this, copyId_);
    team::requestDetails();
}

void TeamHallDlg::closeWithoutRequest() {
    // Must come before close(), or onExit would send a leave request for a hall that the player is
    // already out of.
    isInside_ = false;
    close();
}

void TeamHallDlg::onExit() {
    // exchange clears the flag as it is read, so the request goes out at most once even if onExit
    // runs again. The difficulty is the one stored on opening, whatever the model holds by now.
    if (std::exchange(isInside_, false)) team::requestLeaveHall(copyId_, difficulty_);
    Dialog::onExit();
}

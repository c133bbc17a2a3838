/*
 * Runs the window of one office, which offers daily tasks on cards and counts what was finished
 * and refreshed today. Its frame and clerk are built at once, but cards and counters are filled
 * only when an EventType_DailyTask answer for this office arrives. Accepting and refreshing check
 * the limits here and then send a request; the window itself changes with the next answer. It
 * slides in on creation and slides out before it closes.
 */
#include "UI/task/TaskOfficeDlg.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/guide/IdlePointer.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/task/TaskBook.h"
#include "UI/task/TaskOfficeTitle.h"
#include "UI/task/TaskRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapObjectConfig.h"
#include "config/NPCDialogConfig.h"
#include "config/TaskConfig.h"
#include "core/Lang.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Task.h"
#include "logic/rules/TaskOffice.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

namespace {

constexpr float slideSeconds = 0.6f;
constexpr TextLook counter{.size = 10, .colour = UIAdapter::light, .align = Align::Left};

const char* nameOf(int office) {
    return office == TaskOffice::Sect ? "师门" : "衙门";
}

}  // namespace

TaskOfficeDlg* TaskOfficeDlg::create(Node* parent, int office) {
    auto* dialog = autoreleased(new TaskOfficeDlg(parent, office));
    dialog->init();
    ui().setPosition(dialog, 0, -70);
    // The dialog has just been placed below the screen's origin, and this motion brings it up to
    // rest at zero. It must start after init, which gives the dialog its size and content.
    dialog->runMotion(Ease::backOut(MoveTo::create(slideSeconds, {0, 0})));
    return dialog;
}

void TaskOfficeDlg::init() {
    registerEvent(EventType_DailyTask);
    // The size has to be known before showClerk, because putBand stretches its pictures to this
    // width.
    setContentSize({Stage::get().getSize().width, ui().getSize(320)});
    showClerk();
    putBand("taskOffice/tasksBg.png", 11);
    putBand("taskOffice/freeBg.png", 0);
    finished_ = putText(this, "", {2.5f, 5.7f}, counter);
    freeRefreshes_ = putText(this, "", {43, 5.7f}, counter);
    refresh_ = putButton(this, "免费刷新", {this, &TaskOfficeDlg::refresh}, {90.2f, 5.6f});
}

void TaskOfficeDlg::showClerk() {
    // The clerk is the NPC whose talk the model holds as started, so that record must be filled
    // before the dialog is created.
    const MapObjectInfo clerk = tables().getMapObjectConfig()->GetMapObjectInfoById(model().getNpcDialog_Start().npcId);
    const NPCDialogInfo talk = tables().getNPCDialogConfig()->GetNPCDialogInfoById(clerk.id);
    putBand("buildDlg/build_bg.png", 69.5f)->setScaleY(0.82f);
    Sprite* plate = putPicture(this, "buildDlg/build_bg_item3.png", {27.2f, 90});
    putText(plate, clerk.name, {50, 50}, {.size = 11, .colour = palette::orange});
    Sprite* frame = putPicture(this, "copy/headframe3.png", {8.4f, 82});
    frame->setScale(1.3392f);
    if (talk.id) putPicture(frame, GameLogic::sharedGameLogic()->getHeadFile(talk.headImg), {50, 50})->setScale(1.16f);
    putText(this, talk.dialog, {20, 77.8f},
            {.size = 10, .colour = UIAdapter::light, .width = 370, .height = 40, .align = Align::Left})
        ->setAnchor({0, 0.5f});
    putPictureButton(this, "buildDlg/leave.png", {this, &TaskOfficeDlg::leave}, {92.7f, 89.5f});
}

// Stretches a picture over the whole width and leaves its height alone: one 480 wide in a dialog
// of 960 gets a horizontal scale of 2. The anchor at the bottom centre makes y the lower edge, so
// a later vertical scale, as in showClerk, grows or shrinks it from there.
Sprite* TaskOfficeDlg::putBand(const char* picture, float y) {
    Sprite* band = putPicture(this, picture, {50, y});
    band->setAnchor({0.5f, 0});
    band->setScaleX(getContentSize().width / band->getContentSize().width);
    return band;
}

void TaskOfficeDlg::onEventFired(EventType, IPair*) {
    // The task tracker asks both offices by itself, also while this one is open.
    const DailyTask& answer = model().getDailyTask();
    if (answer.cyc != office_) return;
    finishedToday_ = answer.finishCount;
    refreshesUsed_ = answer.leftCount;  // used, in spite of its name

    showOffers();
    // When more refreshes were used than are free, the rest stays at zero instead of going
    // negative. Zero also switches the button's wording at the same point where refresh turns to
    // the paid request.
    const int left = std::max(0, TaskOffice::freeRefreshes - refreshesUsed_);
    finished_->setString(format("今日已完成%s任务 : %d / %d", nameOf(office_), finishedToday_, TaskOffice::tasksOfDay));
    freeRefreshes_->setString(format("今日剩余免费刷新次数 : %d", left));
    refresh_->setText(left ? "免费刷新" : "手动刷新");
}

void TaskOfficeDlg::showOffers() {
    for (const auto& [slot, offer] : model().getDailyTask().Tasks) {
        // The reference reaches into cards_, where a slot met for the first time starts as null.
        // Its card is then made once and reused for later answers, so show can tell whether the
        // offer has changed. A slot that is not in the answer keeps its card as it is.
        TaskOfficeTitle*& card = cards_[slot];
        if (!card) {
            card = TaskOfficeTitle::create(this, office_, {this, &TaskOfficeDlg::accept});
            // Three cards stand in a row: slot 4 is column 1 of row 1, which puts it at 50 across
            // and 26.4 up.
            ui().setLayerPosition(card, 16.67f + 33.33f * float(slot % 3), 54.6f - 28.2f * float(slot / 3));
        }
        card->show(offer.tId, offer.color);
    }
}

void TaskOfficeDlg::accept(std::uint32_t taskId) {
    const DailyData& day = model().getDailyData();
    // Tasks of this office that are still under way use up the day's limit just like finished
    // ones. With 3 under way and 7 finished, a limit of 10 is reached and no request goes out.
    const auto underWay = std::ranges::count(model().getTasks(), TaskOffice::taskType(office_),
                                             [](const Task& task) { return task::info(int(task.taskId)).type; });
    if (underWay + finishedToday_ >= (office_ == TaskOffice::Sect ? day.cycTaskMax4 : day.cycTaskMax5))
        ChoiceDlg::createForPrompt(format("今日可接%s任务已满 !", nameOf(office_)));
    else
        task::requestAccept(taskId);
}

void TaskOfficeDlg::refresh() {
    // Free refreshes are used up first, and gold matters only after that. The count is not raised
    // here; it changes when the answer arrives.
    if (refreshesUsed_ < TaskOffice::freeRefreshes)
        TaskOffice::requestTaskOffice(office_, TaskOffice::FreeRefresh);
    else if (model().getUser().gold < TaskOffice::refreshPrice)
        ChoiceDlg::createForPrompt(Lang::sharedLang()->convertTaiwanWord("您的仙石不足,  请充值"));
    else
        TaskOffice::requestTaskOffice(office_, TaskOffice::PaidRefresh);
}

void TaskOfficeDlg::leave() {
    // Touches are dropped first, so that no button can be pressed while the window slides away.
    // Stopping the motions keeps an entrance that is still running from pulling against the exit.
    // The window closes only at the end of the sequence.
    clearTouchList();
    stopAllMotions();
    runMotion(Sequence::create({Ease::backIn(MoveTo::create(slideSeconds, {0, -getContentSize().height})),
                                Call::create({this, &TaskOfficeDlg::onRemoveOverFunc})}));
}

void TaskOfficeDlg::onRemoveOverFunc() {
    close();
    moveIdlePointer(IdlePointer::Tracker);
}

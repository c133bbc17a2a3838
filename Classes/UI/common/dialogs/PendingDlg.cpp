/*
 * Puts up dialogs that hold the screen until an event comes or a time has passed. The PendingDlg
 * that waits for an event adds its spinner by a motion and counts its patience in update;
 * whichever registered closing event comes first ends it. The one without an awaited event closes
 * by a motion after its delay. TimeoutPendingDlg listens to no events and counts its seconds in
 * update.
 */
#include "UI/common/dialogs/PendingDlg.h"

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Complain.h"
#include "core/Network.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "core/TimeSchedule.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "scene/Motions.h"

// In seconds, compared with the real time that update adds up.
constexpr float patience = 15;

// PendingDlg::create has two overloads, so its bare address would not say which is meant. The
// lambdas choose one by their arguments; the single create of TimeoutPendingDlg needs none.
static const Fill waiting(openers::pendingDlg, [](Node* parent, EventType event, float delay, bool expire) -> Node* {
    return PendingDlg::create(parent, event, delay, expire);
});
static const Fill blocking(openers::pendingDlgWithoutEvent,
                           [](Node* parent, float delay) -> Node* { return PendingDlg::create(parent, delay); });
static const Opens<&TimeoutPendingDlg::create> timeout(openers::timeoutPendingDlg);

static Sprite* spinner() {
    return playFrames({.sheet = "zzz/pending.plist", .format = "pending_%04d.png", .last = 10}, {.times = forever});
}

// Waiting counts in real time, also while a battle runs at triple speed. Another clock drops the timer that would have
// shown the dialog, so it is shown here.
static void countRealTime(Dialog* dialog) {
    dialog->setScheduler(realTime());
    dialog->setVisible(true);
    // Comes after the change of clock, which would drop it. Without it update would not run, and
    // neither the patience nor the timeout would ever end.
    dialog->scheduleUpdate();
}

PendingDlg::PendingDlg(Node* parent, Level level) : Dialog(parent, level, /*sound*/ false) {
    restsUnderFinger_ = false;
}

PendingDlg* PendingDlg::create(Node* parent, EventType event, float delay, bool expire) {
    auto* dialog = autoreleased(new PendingDlg(parent, Level::overlay));
    for (EventType type : {event, EventType_PendingClose, EventType_QueryUIObject}) dialog->registerEvent(type);
    dialog->awaited_ = event;
    dialog->expire_ = expire;
    countRealTime(dialog);
    // The dialog is there from the start and only the spinner waits, so an answer that comes
    // within the delay shows no spinner.
    dialog->runMotion(
        Sequence::create({Delay::create(delay), Call::create({dialog, &PendingDlg::onLoadingDelayTime})}));
    return dialog;
}

PendingDlg* PendingDlg::create(Node* parent, float delay) {
    // Motions go with the speed of a battle. That this one closes by a motion came with the game.
    auto* dialog = autoreleased(new PendingDlg(parent, Level::overChat));
    for (EventType type : {EventType_PendingClose, EventType_QueryUIObject}) dialog->registerEvent(type);
    dialog->runMotion(Sequence::create({Delay::create(delay), Call::create({dialog, &PendingDlg::closeClick})}));
    return dialog;
}

void PendingDlg::onLoadingDelayTime() {
    put(this, spinner(), {50, 50});
}

// Apart from the query, each registered event closes the dialog, be it the awaited one or
// EventType_PendingClose. A query leaves it open and is answered through a flag in GameLogic, and
// only if the payload names "PendingDlg".
void PendingDlg::onEventFired(EventType type, IPair* payload) {
    if (type != EventType_QueryUIObject) return close();
    if (payload && payload->getString("object") == "PendingDlg")
        GameLogic::sharedGameLogic()->setTempQueryBoolData("PendingDlg", true);
}

void PendingDlg::update(float dt) {
    elapsed_ += dt;
    // Without expire_ the dialog waits for its events however long they take. With it, exactly 15
    // seconds are still allowed and the first update beyond them ends the wait.
    if (!expire_ || elapsed_ <= patience) return;
    complain("The waiting indicator ran out: event %s did not come.", eventName(awaited_));
    close();
    // Silence is reported as a connection result, so the listeners of EventType_Connect can treat
    // it like other connection results. The dialog has been told to close before they run.
    Pair payload;
    payload.set("result", Network::NoAnswer);
    EventManager::sharedEventManager()->fire(EventType_Connect, payload);
}

TimeoutPendingDlg::TimeoutPendingDlg(Node* parent, float seconds) : Dialog(parent, Level::overlay), timeout_(seconds) {
    restsUnderFinger_ = false;
}

TimeoutPendingDlg* TimeoutPendingDlg::create(Node* parent, float seconds) {
    auto* dialog = autoreleased(new TimeoutPendingDlg(parent, seconds));
    countRealTime(dialog);
    return dialog;
}

// Closes at the first update past the limit, so the real wait can be longer than timeout_ by up to
// one frame.
void TimeoutPendingDlg::update(float dt) {
    elapsed_ += dt;
    if (elapsed_ > timeout_) close();
}

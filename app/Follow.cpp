/*
 * Plays the tutorial by tapping where it points, until a goal given by a tour step is reached.
 * followUntil() is the loop behind the three "follow" steps: in each frame it compares scene,
 * front dialog, pointer and battle state with the frame before, and acts only once they have
 * rested. It also checks that sword and bubble are placed where a player can use them. Where
 * nothing points, it taps stories and result pages away. Whatever goes wrong ends in StepFailed,
 * with the tutorial's step and task in the message.
 */
#include "app/Follow.h"

#include <functional>
#include <tuple>
#include <utility>

#include "UI/Scene/FlyingPlayer.h"
#include "UI/battle/BattleDlg.h"
#include "UI/battle/ResultPage.h"
#include "UI/common/guide/NewbieStoryDlg.h"
#include "UI/story/AnimationEffectScene.h"
#include "app/Hand.h"
#include "app/Sight.h"
#include "app/Tour.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

namespace {

using Pointer = NewbieDlg::Pointer;

// Seconds of the game
constexpr float reaction = 0.5f, patience = 8, longestBattle = 180;
// No task takes so many.
constexpr int mostTaps = 200;

NewbieLogic& guide() {
    return *NewbieLogic::sharedNewbieLogic();
}

// No deeper than the scene's children's children, where overlay, battle and avatar are.
template <class T>
T* onStage() {
    // Null without a scene. A child is tested before its own children, and the first match wins.
    const Scene* scene = Stage::get().getScene();
    if (!scene) return nullptr;
    for (const auto& child : scene->getChildren()) {
        if (auto* found = dynamic_cast<T*>(child.get())) return found;
        for (const auto& inner : child->getChildren())
            if (auto* found = dynamic_cast<T*>(inner.get())) return found;
    }
    return nullptr;
}

bool isFlyingOrFighting() {
    const FlyingPlayer* avatar = onStage<FlyingPlayer>();
    return (avatar && avatar->getIsFlying()) || onStage<BattleDlg>();
}

[[noreturn]] void fail(const std::string& why) {
    throw StepFailed(format("%s (step %d, task %d)", why.c_str(), guide().getPointerID(), model().getCurrentTaskId()));
}

void check(const Pointer& pointer) {
    const Rect window({}, Stage::get().getSize());
    // The centre is what gets tapped, so it has to be within reach.
    if (!window.contains(pointer.place.centre())) fail("the sword points out of the window");
    if (!window.contains(pointer.sword)) fail("the sword is outside the window");
    // A width of 0 means that there is no bubble to check.
    if (pointer.bubble.width == 0) return;
    // One unit is allowed for rounding: of a bubble 200 wide, 199.5 inside the window will do and
    // 198.5 will not. Likewise bubble and place may touch, and count as overlapping only when they
    // share more than 1 both ways.
    const Rect inside = pointer.bubble.common(window), hidden = pointer.bubble.common(pointer.place);
    if (inside.width < pointer.bubble.width - 1 || inside.height < pointer.bubble.height - 1)
        fail("the bubble leaves the window");
    if (hidden.width > 1 && hidden.height > 1) fail("the bubble covers the place");
}

bool isStory(Node* front) {
    return dynamic_cast<NewbieStoryDlg*>(front) || sight::enclosing<AnimationEffectScene>(front);
}

// With any other dialog in front nothing is tapped, and followUntil() gives up when its patience
// runs out.
void tapThrough(Node* front) {
    if (sight::enclosing<AnimationEffectScene>(front))
        hand::tap("battle/back.png");
    else if (isStory(front) || dynamic_cast<ResultPage*>(front))
        hand::tap(Point(100, 100));
}

// The goal is asked in every frame outside a story, and told the pointer once that has come to rest.
void followUntil(const std::function<bool(const Pointer* resting)>& isReached) {
    // The nodes are only compared.
    std::tuple<const Node*, const Node*, std::optional<Pointer>, bool> before;
    // "unchanged" runs since the picture last changed and goes on through taps, which shows that
    // they have no effect. "sinceTap" starts again at a tap as well, and so keeps taps half a
    // second apart.
    float unchanged = 0, sinceTap = 0;
    for (int taps = 0, task = 0; !FrameLoop::get().hasEnded(); hand::wait(1)) {
        Node* front = sight::topDialog();
        const std::optional<Pointer> pointer = follow::pointer();
        const bool isBusy = isFlyingOrFighting();
        if (const decltype(before) now{Stage::get().getScene(), front, pointer, isBusy}; now != before) {
            before = now;
            unchanged = sinceTap = 0;
        }
        unchanged += FrameLoop::get().getInterval();
        sinceTap += FrameLoop::get().getInterval();

        // A pointer that still moves differs from frame to frame and keeps setting sinceTap to 0,
        // so it is neither checked nor tapped.
        const Pointer* resting = pointer && sinceTap >= reaction ? &*pointer : nullptr;
        if (resting) check(*resting);
        // Asked before the tap, so a goal that is reached leaves the pointer untouched for the
        // next step of the tour.
        if (!isStory(front) && isReached(resting)) return;
        // A flight or battle may look the same for 180 seconds, anything else for 8.
        if (unchanged > (isBusy ? longestBattle : patience)) fail(pointer ? "taps do nothing" : "nothing leads on");
        if (sinceTap < reaction) continue;

        sinceTap = 0;
        if (!resting) {
            tapThrough(front);
            continue;
        }
        // exchange() returns the task of the last tap, so the count starts again with each new
        // task. This catches a tutorial that keeps changing but never gets on, which "unchanged"
        // cannot see.
        if (std::exchange(task, guide().getOpenID()) != guide().getOpenID()) taps = 0;
        if (++taps > mostTaps) fail("the tutorial goes in circles");
        const Point at = resting->place.centre();
        // Step 0 is the idle sword, which is tapped but not logged.
        if (resting->step) logLine("Following step %d to %.0f %.0f", resting->step, at.x, at.y);
        hand::tap(at);
    }
    fail("the program has ended");
}

int number(const std::string& rest) {
    return int(tour::numbers(rest, 1)[0]);
}

void followToTask(const std::string& rest) {
    followUntil([task = number(rest)](const Pointer*) { return guide().isTaskUsable(task); });
}

void followToStep(const std::string& rest) {
    // Needs a resting pointer, so the step's placement has been checked by the time this succeeds.
    followUntil([step = number(rest)](const Pointer* resting) { return resting && resting->step == step; });
}

// Step n of progress p has the id 100 p + n. A progress is "done" from its first step on.
void followToEnd(const std::string& rest) {
    // Being done is not enough, as that is already so at the first step. With progress 3, id 305
    // gives 305 / 100 = 3 and goes on; 401 gives 4 and ends.
    followUntil([progress = number(rest)](const Pointer*) {
        return guide().getProgressDone(progress) && guide().getPointerID() / 100 != progress;
    });
}

// For those that no rule starts; as NewbieDlg begins the others.
void startProgress(const std::string& rest) {
    const int progress = number(rest);
    EventManager::sharedEventManager()->fire(EventType_Expand);  // opens the menu, for its buttons to be in sight
    // Progress 3 starts at id 301.
    guide().setPointerID(progress * 100 + 1);
    guide().setProgressDone(progress);
}

void expectNoPointer(const std::string&) {
    if (follow::pointer()) fail("a sword still points");
}

const TourStep steps[] = {{"no pointer", expectNoPointer},
                          {"start progress", startProgress},
                          {"follow task", followToTask},
                          {"follow step", followToStep},
                          {"follow end", followToEnd}};

}  // namespace

std::optional<Pointer> follow::pointer() {
    const NewbieDlg* overlay = onStage<NewbieDlg>();
    const std::optional<Pointer> shown = overlay ? overlay->getPointer() : std::nullopt;
    // The idle sword lies under the dialogs.
    if (shown && !shown->step && sight::enclosing<Dialog>(sight::topDialog())) return {};
    return shown;
}

#include "UI/common/guide/NewbieDlg.h"

#include <algorithm>
#include <utility>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/guide/GuideRequests.h"
#include "UI/common/guide/NewbieHelperDlg.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Complain.h"
#include "config/ConfigManager.h"
#include "config/NewbieConfig.h"
#include "config/StoryAnimationConfig.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "core/TimeSchedule.h"
#include "draw/Sprite.h"
#include "files/Files.h"
#include "input/TouchDelegate.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Scene.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

static const Opens<&NewbieDlg::create> newbieDlg(openers::newbieDlg);

// Above the dialogs while it points at something, below them while it does not.
constexpr int pointingZ = 110, idleZ = 97;
// The one step that passes by itself.
constexpr int stepWithoutTap = 1501;
// Seconds for which a step without a control may swallow the touches.
constexpr float patience = 10;
constexpr Size firstSize{100, 100};

static NewbieLogic& guide() {
    return *NewbieLogic::sharedNewbieLogic();
}

// Touches reach it after the chat, battles, questions and waiting indicators (-208 and less), before all other windows.
NewbieDlg::NewbieDlg(Node* parent) : Dialog(parent, Level{.z = pointingZ, .priority = -198}, /*sound*/ false) {
    for (EventType type : {EventType_GetTaskList, EventType_NewbieIdlePointer, EventType_NewbieVisible})
        registerEvent(type);
}

void NewbieDlg::init() {
    const Size window = Stage::get().getSize();
    setContentSize(window);
    setPosition(0, 0);

    hole_ = Layer::create();
    hole_->setContentSize(firstSize);
    hole_->setVisible(false);
    addChild(hole_, 1);
    for (ColourLayer*& mask : masks_) {
        mask = ColourLayer::create({0, 0, 0, 150}, firstSize);
        mask->setVisible(false);
        addChild(mask);
    }
    stepLabel_ = ui().createStrokeLabel("", 60, 12, 12);
    stepLabel_->setPosition(60, window.height - 40);
    stepLabel_->setVisible(slots::getDevMode());
    addChild(stepLabel_, 10);
    sword_ = createSword();
    idleSword_ = createSword();
    bubble_ = Sprite::create("newbie/help.png");
    bubble_->setVisible(false);
    addChild(bubble_, 5);
    help_ = ui().createTextLabel_Lang("", 360, 12, 12);
    bubble_->addChild(help_);
    ui().setPosition(help_, 50, 40);

    updateProgress();
    // In real time, however fast battles play. The timer by which a dialog shows itself goes with the old clock.
    setScheduler(realTime());
    setVisible(true);
    scheduleUpdate();
    showNewbieIdlePointer(IdlePointer::Tracker);
}

Layer* NewbieDlg::createSword() {
    Layer* layer = ui().createLayer(90, 90);
    layer->setVisible(false);
    addChild(layer, 5);
    Sprite* sword = playFrames({.sheet = "zzz/sword.plist", .format = "sword_%04d.png", .last = 5},
                               {.frameTime = 0.15f, .times = forever});
    layer->addChild(sword);
    ui().setPosition(sword, 50, 50);
    return layer;
}

void NewbieDlg::onExit() {
    Dialog::onExit();
    hole_ = nullptr;
}

void NewbieDlg::hideGuide() {
    if (!hole_) return;
    hole_->setVisible(false);
    for (ColourLayer* mask : masks_) mask->setVisible(false);
    bubble_->setVisible(false);
    sword_->setVisible(false);
}

void NewbieDlg::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_GetTaskList:
            if (guide().getPointerID() == 0) updateProgress();
            if (guide().getPointerID() == 0) showNewbieIdlePointer(IdlePointer::Tracker);
            break;
        case EventType_NewbieIdlePointer:
            if (payload) showNewbieIdlePointer(IdlePointer(payload->getInt("id")));
            break;
        case EventType_NewbieVisible:
            if (payload) setVisible(payload->getInt("visible") != 0);
            break;
        default:
            break;
    }
}

void NewbieDlg::update(float dt) {
    updateSword();
    waitForControl(dt);
    if (!hole_) return;
    if (guide().getPointerID() != 0) idleSword_->setVisible(false);
    updateZOrder();
}

// The control comes with its screen, or with an answer of the server. It may never: the bag is empty, the answer is no.
void NewbieDlg::waitForControl(float dt) {
    if (!hole_) return;
    const int step = guide().getPointerID();
    if (step == 0 || hole_->isVisible()) {
        waited_ = 0;
        return;
    }
    const bool isFlying = model().getCity().toLoc != 0;
    if (isFlying || isCovered() || (waited_ += dt) < patience) return;
    complain("The tutorial gives up step %d: its control is not there.", step);
    guide().stopCurProgress();
}

static bool hasDialogBefore(const Node* node, int priority) {
    const auto* dialog = dynamic_cast<const Dialog*>(node);
    if (dialog && dialog->getPriority() < priority) return true;
    return std::ranges::any_of(node->getChildren(),
                               [&](const auto& child) { return hasDialogBefore(child, priority); });
}

bool NewbieDlg::isCovered() const {
    return getParent() && hasDialogBefore(getParent(), getPriority());
}

std::optional<NewbieDlg::Pointer> NewbieDlg::getPointer() const {
    if (!hole_ || !isVisible() || isCovered()) return {};
    if (sword_->isVisible())
        return Pointer{step_, hole_->getWorldBox(), bubble_->isVisible() ? bubble_->getWorldBox() : Rect(),
                       sword_->getWorldBox().centre()};
    if (idleSword_->isVisible()) return Pointer{0, idlePlace_, {}, idleSword_->getWorldBox().centre()};
    return {};
}

void NewbieDlg::updateZOrder() {
    const int z = guide().getPointerID() != 0 ? pointingZ : idleZ;
    if (z != getZ()) setZ(z);
}

// Directions go clockwise from above: 1 above, 3 right, 5 below, 7 left. The sword points at the edge from half its
// size away; on the diagonals it is pulled back a little.
void NewbieDlg::pointAt(Layer* sword, const Rect& rect, int direction) {
    static constexpr Point sides[] = {{0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}};
    const Point side = sides[std::min(direction, 8) - 1];
    const Size size = sword->getContentSize();
    const float reach = side.x != 0 && side.y != 0 ? 0.5f - 0.2f : 0.5f;
    const Point centre = rect.centre() + Point(side.x * (rect.width / 2 + size.width * reach),
                                               side.y * (rect.height / 2 + size.height * reach));
    sword->setVisible(true);
    sword->runMotion(Parallel::create({RotateTo::create(0.4f, 45.0f * (direction - 1)),
                                       MoveTo::create(0.4f, centre - Point(size.width / 2, size.height / 2))}));
}

void NewbieDlg::showNewbieIdlePointer(IdlePointer to) {
    if (!hole_) return;
    if (guide().getPointerID() != 0 || to == IdlePointer::Nowhere) return idleSword_->setVisible(false);
    const Rect rect = guide().getNewbieIdlePointerRect(int(to));
    if (rect.width == 0 || rect.height == 0) return;
    idlePlace_ = rect;
    pointAt(idleSword_, rect, to == IdlePointer::Tracker ? 6 : 1);
}

void NewbieDlg::updateProgress() {
    const int progress = guide().getProgress();
    showStoryCG();
    hideGuide();
    if (progress == 0 || guide().getProgressDone(progress)) return;
    // Unfolds the menu, for the lesson's buttons to be in sight.
    EventManager::sharedEventManager()->fire(EventType_Expand);

    static const std::map<int, const char*> menus{{7, "pack"}, {11, "pvp"}, {17, "lilian"}, {24, "practice"}};
    static const std::map<int, int> stories{{12, 3}, {15, 4}, {25, 5}};
    if (progress == 1 && getParent()) NewbieHelperDlg::create(getParent());
    if (auto menu = menus.find(progress); menu != menus.end())
        CommonUI::sharedCommonUI()->playMenuOpenAction(menu->second);
    if (auto story = stories.find(progress); story != stories.end())
        CommonUI::sharedCommonUI()->showNewbieStoryDlg(story->second);

    // That it is hidden twice came with the game.
    hideGuide();
    guide().setPointerID(progress * 100 + 1);
    guide().setProgressDone(progress);
}

// Cut-scenes that come with a task. Those that replace a story belong to CommonUI::showNewbieStoryDlg.
void NewbieDlg::showStoryCG() {
    auto isDue = [](const StoryAnimationInfo& scene) {
        switch (scene.playCondition) {
            case 1:
                return guide().isTaskUsable(scene.taskId);
            case 2:
                return guide().isTaskAccept(scene.taskId);
            case 3:
                return guide().isTaskSubmit(scene.taskId);
            default:
                return false;
        }
    };
    for (const auto& scene : tables().getStoryAnimationConfig()->GetStoryInfoList()) {
        if (!scene.oldtarge.empty() || scene.taskId < 0) continue;
        const auto script = files::safeRelativePath(scene.script);
        if (!script || script->empty() || !files::exists("scripts/story/" + *script)) continue;
        if (isDue(scene)) openers::animationEffectScene(getParent(), scene.id);
    }
}

void NewbieDlg::updateSword() {
    if (!hole_) return;
    const int step = guide().getPointerID();
    const Rect rect = guide().getNewbiePointerRect(step);
    if (std::exchange(step_, step) != step)
        waited_ = 0;
    else if (hole_->isVisible() && rect == Rect(hole_->getPosition(), hole_->getContentSize()))
        return;
    // A new step, or its control has moved or gone.
    hideGuide();
    if (step == 0 || rect.width == 0 || rect.height == 0) return;
    hole_->setVisible(true);
    hole_->setPosition(rect.origin());
    hole_->setContentSize(rect.size());
    stepLabel_->setString(std::to_string(step));

    const StepInfo info = tables().getNewbieConfig()->getStepInfo(step);
    const Size window = Stage::get().getSize();
    if (info.sword > 0) pointAt(sword_, rect, info.sword);
    if (info.text > 0) {
        const Size size = bubble_->getContentSize();
        Point place = rect.centre();
        if (info.text == 1 || info.text == 5)
            place.y += (info.text == 1 ? 1 : -1) * (rect.height + size.height) / 2;
        else
            place.x += (info.text == 3 ? 1 : -1) * (rect.width + size.width) / 2;
        // The picture is empty along its top, so its middle may come nearer to that edge.
        place.y = std::min(place.y, window.height - ui().getSize(24));
        place.x = std::clamp(place.x, size.width / 2, std::max(size.width, window.width) - size.width / 2);
        bubble_->setPosition(place);
        bubble_->setVisible(true);
        help_->setString(info.help);
    }
    if (info.mask != 0) {
        const Rect dark[] = {{0, 0, rect.x, window.height},
                             {rect.x, rect.top(), rect.width, window.height - rect.top()},
                             {rect.right(), 0, window.width - rect.right(), window.height},
                             {rect.x, 0, rect.width, rect.y}};
        for (int i = 0; i < 4; ++i) {
            masks_[i]->setPosition(dark[i].origin());
            masks_[i]->setContentSize(dark[i].size());
            masks_[i]->setVisible(true);
        }
    }
    if (step == stepWithoutTap) gotoNext();
}

// The control's screen acts inside the event and reports the step; without a report the step stays. The screen may also
// replace the whole scene: the tutorial moves on all the same.
void NewbieDlg::gotoNext() {
    guide().startReport();
    const int step = guide().getPointerID();
    Pair payload;
    payload.set("id", step);
    EventManager::sharedEventManager()->fire(EventType_NewbieTouch, payload);
    // A screen that stops the progress may have started the next.
    if (!guide().HasReport() || guide().getPointerID() != step) return;

    const int next = guide().getNextID(step);
    hideGuide();
    guide().setPointerID(next);
    static const std::map<int, const char*> menus{{501, "fighter"}, {806, "form"}, {2201, "skill"}};
    if (next == 0) showNewbieIdlePointer(IdlePointer::Tracker);
    if (auto menu = menus.find(next); menu != menus.end()) CommonUI::sharedCommonUI()->playMenuOpenAction(menu->second);

    newbie::requestStepNoted(step);
}

bool NewbieDlg::onTouchBegan(Touch&) {
    return guide().getPointerID() != 0;
}

void NewbieDlg::onTouchEnded(Touch& touch) {
    if (hole_ && hole_->isVisible() && Rect(hole_->getPosition(), hole_->getContentSize()).contains(touch.current))
        gotoNext();
}

/*
 * Plays the frame animations of a battle figure, loading an action's frames on first use and
 * keeping them. Both play methods bring the number asked for into the known range, let choose()
 * find the frames and record their action in current_, and hand them to playFrames(). standAt()
 * takes its anchor from current_, so it belongs after the play call, as in putFigure().
 */
#include "UI/common/widgets/FightingPlayer.h"

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "config/ConfigManager.h"
#include "core/DownloadLogic.h"

constexpr int mostFrames = 20;
// Seconds for each frame, by ActionType.
constexpr float delays[] = {0, 0.15f, 0.10f, 0.08f, 0.12f, 0.20f};

// Scripts may ask for any number.
static ActionType known(ActionType action) {
    // The result indexes delays and frames_, both of six entries, so an unknown number must not
    // get past here.
    return action >= ActionType_Defend && action <= ActionType_Ready ? action : ActionType_Ready;
}

FightingPlayer::FightingPlayer(const std::string& model, FightingPlayerDelegate* delegate, bool fromBack)
    : model_(DownloadLogic::sharedDownloadLogic()->getRealPlayerId(model, fromBack)), delegate_(delegate) {
    const Frames& frames = getFrames(ActionType_Ready);
    if (!frames.empty()) setFrame(frames.front());
    // Taken once, so it stays the size of the first Ready frame whatever is played later.
    readySize_ = getContentSize();
}

FightingPlayer* FightingPlayer::create(const std::string& model, Node* parent, FightingPlayerDelegate* delegate,
                                       bool fromBack) {
    auto* figure = autoreleased(new FightingPlayer(model, delegate, fromBack));
    if (parent) parent->addChild(figure, 1);
    return figure;
}

const FightingPlayer::Frames& FightingPlayer::getFrames(ActionType action) {
    Frames& frames = frames_[action];
    // An empty list counts as not loaded yet, so an action without pictures is tried again at each
    // call.
    if (frames.empty())
        frames = loadFrames({.sheet = "zzz/player/" + model_ + ".plist",
                             .format = model_ + "_" + std::to_string(action) + "_%02d.png",
                             .last = mostFrames});
    return frames;
}

const FightingPlayer::Frames& FightingPlayer::choose(ActionType action) {
    current_ = action;
    if (getFrames(current_).empty() && action == ActionType_Magic) current_ = ActionType_Attack;
    // Reached by Magic too when Attack has no frames either. Ready itself may be empty, so callers
    // have to cope with an empty list.
    if (getFrames(current_).empty()) current_ = ActionType_Ready;
    return getFrames(current_);
}

void FightingPlayer::playAction(ActionType action) {
    action = known(action);
    // The frame time is that of the action asked for, even when choose() has put other frames in
    // its place.
    playFrames(this, choose(action), {.frameTime = delays[action], .times = action == ActionType_Ready ? forever : 1});
}

// Without frames the end comes all the same, or a battle would wait for ever.
void FightingPlayer::playActionWithNextId(ActionType action, int nextId) {
    action = known(action);
    stopAllMotions();
    // Set before playing, as the end handler reads it. The earlier run has been stopped by now;
    // its end would otherwise report this id.
    nextId_ = nextId;
    playFrames(this, choose(action), {.frameTime = delays[action], .end = {this, &FightingPlayer::onActionNextId}});
}

void FightingPlayer::onActionNextId() {
    if (FightingPlayerDelegate* delegate = delegate_) delegate->onActionNextId(nextId_);
}

void FightingPlayer::standAt(Point place) {
    // Offsets are percents and anchors are shares: (50, 10) becomes (0.5, 0.1).
    setAnchor(getOffset(current_) * 0.01f);
    ui().setPosition(this, place.x, place.y);
}

Rect FightingPlayer::getFrameRect() {
    const Frames& frames = getFrames(ActionType_Ready);
    return frames.empty() ? Rect() : frames.front()->part;
}

Point FightingPlayer::getOffset(ActionType action) const {
    return tables().getBattleConfig()->getPlayerOffset(model_, action);
}

FightingPlayer* putFigure(Node* parent, const std::string& model, Point place, bool fromBack) {
    auto* figure = FightingPlayer::create(model, parent, nullptr, fromBack);
    figure->playAction(ActionType_Ready);
    figure->standAt(place);
    return figure;
}

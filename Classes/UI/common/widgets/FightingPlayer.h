#pragma once
#include <array>
#include <string>
#include <vector>

#include "config/BattleConfig.h"
#include "draw/Sprite.h"

class FightingPlayerDelegate {
public:
    virtual ~FightingPlayerDelegate() = default;
    virtual void onActionNextId(int id) = 0;
};

// The figure of the player, a fighter, a monster or a boss, with its animations. A model that is still being downloaded
// shows as a default figure.
class FightingPlayer : public Sprite {
public:
    // Joins the parent. A model has its own view; `fromBack` is for the default figure.
    static FightingPlayer* create(const std::string& model, Node* parent, FightingPlayerDelegate* delegate = nullptr,
                                  bool fromBack = false);

    // Once; Ready for ever. Nobody is told of the end.
    void playAction(ActionType action);
    // Once, in place of what runs; then the delegate gets the id.
    void playActionWithNextId(ActionType action, int nextId);
    void onActionNextId();

    // Puts its feet on a place, in percents of the parent. Each action has them elsewhere in its pictures.
    void standAt(Point place);

    ActionType getCurrentActionType() const { return current_; }
    Size getReadySize() const { return readySize_; }
    Rect getFrameRect();
    // The anchor that puts the figure's feet on its position, in percents.
    Point getOffset(ActionType action) const;
    // Kept for scripts.
    Point getOffsetByScale(float) const { return {}; }

private:
    using Frames = std::vector<RefPtr<SpriteFrame>>;
    FightingPlayer(const std::string& model, FightingPlayerDelegate* delegate, bool fromBack);
    const Frames& getFrames(ActionType action);
    // Those to show for an action: its own or the nearest there are. That becomes the current action.
    const Frames& choose(ActionType action);

    std::string model_;
    WeakPtr<FightingPlayerDelegate> delegate_;
    int nextId_ = 0;
    Size readySize_;
    ActionType current_ = ActionType_Ready;
    std::array<Frames, 6> frames_;
};

// A figure that stands ready, with its feet on that place. Scaling it leaves them there.
//   putFigure(this, GameLogic::sharedGameLogic()->getModelID(monsterId, false), {50, 24});
FightingPlayer* putFigure(Node* parent, const std::string& model, Point place, bool fromBack = false);

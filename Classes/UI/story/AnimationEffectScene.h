#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class ColourLayer;
class Sprite;

// Plays a story: a script builds it in these layers, which it finds by their tags, and starts it.
class AnimationEffectScene : public Dialog, public EventHandler {
public:
    static AnimationEffectScene* create(Node* parent, int storyId);
    void init() override;
    // Tells who asks (EventType_QueryUIObject) that a story is playing.
    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;
    // Battles that have arrived meanwhile follow.
    void end();

    Layer* getBackgroundLayer() const { return background_; }
    Layer* getActionLayer() const { return action_; }
    Layer* getMenuLayer() const { return menu_; }
    ColourLayer* getMaskLayer() const { return mask_; }

    void onBtnBackClick();
    void onBtnQuickClick();

private:
    AnimationEffectScene(Node* parent, int storyId)
        : Dialog(parent, Level{.z = 179, .priority = -300}), storyId_(storyId) {}
    void runScript();

    int storyId_;
    int speed_ = 1;
    // Held, since the script may take any of them off the stage.
    RefPtr<Layer> background_, action_, menu_;
    RefPtr<ColourLayer> mask_;
    RefPtr<Sprite> speedIcons_[3];
};

/*
 * Declares a layer with one reusable sprite and its animation frames, both filled in by create,
 * which is the only way in.
 */
#pragma once
#include <vector>

#include "scene/Layer.h"

class Sprite;
class SpriteFrame;

// A small effect wherever the player touches.
class TouchPanel : public Layer {
public:
    static TouchPanel* create(Node* parent);

    bool onTouchBegan(Touch& touch) override;
    void onEnter() override;
    void onExit() override;

private:
    TouchPanel() = default;

    Sprite* pointer_ = nullptr;
    std::vector<RefPtr<SpriteFrame>> frames_;
};

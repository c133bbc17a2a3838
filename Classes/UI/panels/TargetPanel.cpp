#include "UI/panels/TargetPanel.h"

#include "draw/Sprite.h"

TargetPanel* TargetPanel::create(Node* parent, Handler<TargetPanel*> tapped) {
    auto* panel = autoreleased(new TargetPanel(parent, std::move(tapped)));
    panel->setContentSize({});
    return panel;
}

void TargetPanel::setPosition(float, float) {}

void TargetPanel::setSprite(Sprite* sprite) {
    addChild(sprite, 0, 0);
}

void TargetPanel::setFightingPlayer(FightingPlayer*, const std::string&) {}

void TargetPanel::SetOnVisible(bool) {}

bool TargetPanel::onTouchBegan(Touch&) {
    return false;
}

void TargetPanel::onTouchEnded(Touch&) {}

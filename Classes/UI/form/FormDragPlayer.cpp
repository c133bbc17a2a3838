#include "UI/form/FormDragPlayer.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "logic/GameLogic.h"

FormDragPlayer* FormDragPlayer::create(Node* parent, std::uint16_t fighterId, const std::string& name, Colour colour,
                                       FormDragPlayerDelegate* delegate) {
    auto* figure = autoreleased(new FormDragPlayer);
    figure->fighterId_ = fighterId;
    figure->name_ = name;
    figure->nameColour_ = colour;
    figure->delegate_ = delegate;
    figure->setContentSize(ui().getSize(60, 40));
    figure->setVisible(false);
    parent->addChild(figure, 3, fighterId);
    return figure;
}

// Of fifty fighters five are seen, so a model is loaded only when its figure first shows.
void FormDragPlayer::setVisible(bool visible) {
    Layer::setVisible(visible);
    if (visible && !getChildrenCount()) init();
}

void FormDragPlayer::init() {
    // Both times `true` for the view from the back, as the player's own side has in battles.
    FightingPlayer* figure =
        putFigure(this, GameLogic::sharedGameLogic()->getModelID(fighterId_, true), {50, 50}, true);
    Label* name = putText(this, name_, {50, 50}, {.colour = nameColour_, .outline = true, .z = 5});
    const float aboveFeet = (1 - figure->getAnchor().y) * figure->getContentSize().height;
    name->setPositionY(int(name->getPositionY() + aboveFeet + name->getContentSize().height / 2));
}

void FormDragPlayer::setCentre(Point centre) {
    setPosition(centre - getOwnBox().centre());
}

bool FormDragPlayer::onTouchBegan(Touch& touch) {
    const Size reach = inForm_ ? getContentSize() : ui().getSize(38, 38);
    const Point away = convertToNode(touch.current) - getOwnBox().centre();
    if (std::abs(away.x) > reach.width / 2 || std::abs(away.y) > reach.height / 2) return false;
    return delegate_ && delegate_->onFormDragPlayerBegan(fighterId_);
}

// Whole points keep the figure sharp. The way is counted from the start, or the fractions cut off would add up.
void FormDragPlayer::onTouchMoved(Touch& touch) {
    const auto way = [&](Point to) { return Point(int(to.x - touch.start.x), int(to.y - touch.start.y)); };
    setPosition(getPosition() + way(touch.current) - way(touch.previous));
}

void FormDragPlayer::onTouchEnded(Touch& touch) {
    onTouchMoved(touch);
    onTouchCancelled(touch);
}

void FormDragPlayer::onTouchCancelled(Touch&) {
    if (delegate_) delegate_->onFormDragPlayerEndded(fighterId_);
}

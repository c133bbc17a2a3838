/*
 * Shows gained items as icons that jump away from the node, shrink and vanish. An item event leads
 * to addItem(), which starts a burst through runEffect() when the last item is more than three
 * seconds back. update() advances two clocks for it: one spaces out the icons, the other measures
 * the pause.
 */
#include "UI/common/widgets/AddItemNode.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "core/TimeSchedule.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "scene/Motions.h"

static const Opens<&AddItemNode::create> addItemNode(openers::addItemNode);

AddItemNode* AddItemNode::create(Node* parent) {
    const Rect bag = GameLogic::sharedGameLogic()->getBtnPackRect();
    if (!parent || bag.width == 0 || bag.height == 0) return nullptr;
    const UIAdapter& ui = *UIAdapter::sharedUIAdapter();
    auto* node = autoreleased(new AddItemNode);
    parent->addChild(node, 120);
    node->registerEvent(EventType_QueryUIObject);
    node->registerEvent(EventType_AddItem);
    node->setContentSize(ui.getSize(48, 48));
    node->setAnchor({0.5f, 0.5f});
    const float width = parent->getContentSize().width;
    // Positions are percents of the parent. If getSize(100) gives 100, a bag centred at 700 in a
    // parent 800 wide yields (700 - 100) * 100 / 800 = 75. A parent without width would mean a
    // division by zero, so the node is not placed then.
    if (width > 0) ui.setPosition(node, (bag.centre().x - ui.getSize(100)) * 100 / width, 45);
    // The scheduler is set first, so that update() is scheduled on this one.
    node->setScheduler(realTime());
    node->scheduleUpdate();
    return node;
}

void AddItemNode::update(float dt) {
    clock_ += dt;
    quietTime_ += dt;
}

void AddItemNode::onEventFired(EventType type, IPair* payload) {
    if (!payload) return;
    if (type == EventType_AddItem)
        addItem(payload->getInt("id"));
    else if (type == EventType_QueryUIObject && payload->getString("object") == "AddItemNode")
        GameLogic::sharedGameLogic()->setTempQueryBoolData("AddItemNode", true);
}

void AddItemNode::addItem(int itemId) {
    const UIAdapter& ui = *UIAdapter::sharedUIAdapter();
    if (quietTime_ > 3) runEffect();
    quietTime_ = 0;
    ++count_;

    Sprite* ground = Sprite::create("common/item_bk2.png");
    // The order falls with the count, so an earlier icon covers a later one: 499 for the first,
    // 498 for the second.
    addChild(ground, 500 - count_);
    ui.setPosition(ground, 50, 50);
    Sprite* icon = Sprite::create(GameLogic::sharedGameLogic()->getItemFile(itemId));
    ground->addChild(icon);
    ui.setPosition(icon, 50, 50);
    icon->setScale(0.88f * ui.getScaleByContentSize(ground->getContentSize(), icon->getContentSize().width));

    // Those gained while the scene opens leave one after the other. Later ones come one after the other already.
    const float delay = std::max(count_ * 0.2f - clock_, 0.0f);
    // Three items at clock 0.1 wait 0.1, 0.3 and 0.5 seconds; a fourth at clock 10 gets 0.8 - 10,
    // raised to 0. Jump and shrinking are separate motions with equal delay and length, so they
    // run together, and the removal takes the icon along with its ground.
    ground->runMotion(Sequence::create({Delay::create(delay),
                                        JumpBy::create(0.8f, {ui.getSize(120), ui.getSize(-250)}, ui.getSize(100), 1),
                                        RemoveSelf::create()}));
    ground->runMotion(Sequence::create({Delay::create(delay), ScaleTo::create(0.8f, 0.5f)}));
}

void AddItemNode::runEffect() {
    // As many frames as the sheet has, six at most.
    Sprite* burst =
        playFrames({.sheet = "zzz/additem.plist", .format = "additem_%04d.png", .last = 6, .stopsAtGapFrom = 1},
                   {.removeAtEnd = true});
    // 500 lies above the icons, whose orders begin at 499.
    addChild(burst, 500);
    UIAdapter::sharedUIAdapter()->setPosition(burst, 50, 50);
}

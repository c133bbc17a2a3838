/*
 * Lays an outlined text over the middle of its parent, lets it rise and fade, and takes it away
 * again without help from the caller. A static object ties create() to openers::textAction.
 */
#include "UI/common/widgets/TextAction.h"

#include "UI/common/base/UIAdapter.h"
#include "core/Openers.h"
#include "scene/Motions.h"

static const Opens<&TextAction::create> textAction(openers::textAction);

TextAction* TextAction::create(Node* parent, const std::string& text, Colour colour, float fontSize, float, int z) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* action = autoreleased(new TextAction);
    action->setContentSize(ui->getSize(480, fontSize));
    // The fade runs on the layer, not on the label; cascading carries it down to the text.
    action->setCascade(true);
    if (parent) parent->addChild(action, z);
    ui->setLayerPosition(action, 50, 50);

    Label* label = ui->createTextLabel(text, 480, fontSize, fontSize);
    label->setColour(colour);
    label->setOutline(true);  // it passes over other texts
    action->addChild(label);
    ui->setPosition(label, 50, 50);
    // The steps run one after another, so the text rises in full strength and fades only at the
    // top.
    action->runMotion(Sequence::create({MoveBy::create(1.2f, {0, ui->getSize(60)}), FadeTo::create(0.1f, 0),
                                        Call::create({action, &TextAction::onActionEndded})}));
    return action;
}

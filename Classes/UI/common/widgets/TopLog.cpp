/*
 * Shows a line of text at 90 percent of the height, enlarges it and removes it after a pause. A
 * static object ties create() to openers::topLog.
 */
#include "UI/common/widgets/TopLog.h"

#include "UI/common/base/UIAdapter.h"
#include "core/Openers.h"
#include "scene/Motions.h"

static const Opens<&TopLog::create> topLog(openers::topLog);

TopLog* TopLog::create(Node* parent, const std::string& text) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* log = autoreleased(new TopLog);
    log->setContentSize(ui->getSize(480, 12));
    // Without a parent the caller has to add the returned line, which is autoreleased.
    if (parent) parent->addChild(log, 100);
    ui->setLayerPosition(log, 50, 90);

    Label* label = ui->createTextLabel(text, 480, 12, 12);
    label->setColour({0, 0, 255});
    log->addChild(label);
    ui->setPosition(label, 50, 50);
    log->runMotion(
        Sequence::create({ScaleTo::create(2, 1.5f), Delay::create(1), Call::create({log, &TopLog::onActionEndded})}));
    return log;
}

/*
 * Each panel carries one message: init() picks the text and sends it from right to left across a
 * strip at the top, and onActionEnded() closes the panel and creates the next one while there is
 * more to show.
 */
#include "UI/panels/GmPanel.h"

#include "UI/common/kit/ScreenKit.h"
#include "core/Openers.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Panels.h"
#include "scene/Layer.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

static const Opens<&GmPanel::create> opener(openers::gmPanel);

void GmPanel::init() {
    setBlockAll(false);
    registerEvent(EventType_QueryUIObject);
    const GmData& messages = model().getGmData();
    // Kept until the end of the run: a player's message that arrives while the notice is crossing
    // must not be removed unseen.
    isForPlayer_ = !messages.user_msg.empty();
    std::string text = isForPlayer_ ? messages.user_msg.front() : messages.action == 1 ? messages.notify_msg : "";
    if (text.empty()) text += ' ';  // came with the game

    Label* label = ui().createSimpleLabel(text, 12);
    label->setColour(Colour::yellow);
    const Size strip{Stage::get().getSize().width, label->getContentSize().height};
    setContentSize(strip);
    setClipping(true);
    ui().dock(this, 0, 0, DockType_Top);
    addChild(ColourLayer::create({0, 0, 0, 160}, strip));
    addChild(label);

    constexpr float secondsPerUnit = 0.03f;
    const float width = label->getContentSize().width, way = strip.width + width;
    // The position is the label's centre, so it starts just outside the right edge and ends just
    // outside the left one. A strip of 960 and a label of 240 give a start at 1080, a way of 1200,
    // an end at -120 and, at scale 1, 36 seconds.
    label->setPosition(strip.width + width / 2, strip.height / 2);
    label->runMotion(Sequence::create({MoveBy::create(way * secondsPerUnit / ui().getScaleFactor(), {-way, 0}),
                                       Call::create({this, &GmPanel::onActionEnded})}));
}

void GmPanel::onEventFired(EventType, IPair* payload) {
    if (payload->getString("object") == "GmPanel") GameLogic::sharedGameLogic()->setTempQueryBoolData("GmPanel", true);
}

void GmPanel::onActionEnded() {
    // Fetched before close(), as the next panel needs it afterwards.
    Node* parent = getParent();
    close();
    GmData& messages = model().getGmData();
    // A script may have emptied the list meanwhile.
    if (isForPlayer_ && !messages.user_msg.empty()) messages.user_msg.pop_front();
    if (messages.action == 1 || !messages.user_msg.empty()) create(parent);
}

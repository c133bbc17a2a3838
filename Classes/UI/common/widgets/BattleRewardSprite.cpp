/*
 * Creates a line that starts with the first frame of a sheet, waits, adds its label and then plays
 * the frames, a tenth of a second each. create() stores text and colour beforehand, because
 * onDelayInfor() reads them only when the delay is over.
 */
#include "UI/common/widgets/BattleRewardSprite.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "scene/Motions.h"

BattleRewardSprite* BattleRewardSprite::create(const std::string& text, float delay, Colour colour) {
    auto* line = autoreleased(new BattleRewardSprite);
    line->text_ = text;
    line->textColour_ = colour;
    auto frames = loadFrames({.sheet = "zzz/wp.plist", .format = "wp_%04d.png", .last = 5});
    // Without frames there is no first picture, and null stands in for the animation below.
    if (!frames.empty()) line->setFrame(frames.front());
    line->runMotion(Sequence::create({Delay::create(delay), Call::create({line, &BattleRewardSprite::onDelayInfor}),
                                      frames.empty() ? nullptr : Animate::create(frames, 0.1f)}));
    return line;
}

void BattleRewardSprite::onDelayInfor() {
    const UIAdapter& ui = *UIAdapter::sharedUIAdapter();
    Label* label = ui.createTextLabel_Lang(text_, 156, 12, 12, Align::Left);
    label->setColour(textColour_);
    addChild(label);
    ui.setPosition(label, 52, 50);
}

/*
 * Shows a change of power as a timed sequence and then removes itself. create() works out the
 * layout and queues the steps on the node: the word shrinks into place, the new value and then the
 * signed difference slide in beside it, and all of them fade. Each step adds its nodes to fading_,
 * so fadeOut() has to come after them.
 */
#include "UI/common/widgets/PowerSprite.h"

#include <cstdlib>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "scene/Motions.h"

static const Opens<&PowerSprite::create> powerSprite(openers::powerSprite);

constexpr float stepTime = 0.2f;

// One digit's cell.
static float cell() {
    return ui().getSize(14);
}

static DigitLook digitsOf(const std::string& colour, Size size) {
    return {.format = "num_" + colour + "_%d.png", .cell = {cell(), cell()}, .size = size, .showsZero = false};
}

PowerSprite* PowerSprite::create(int oldPower, int newPower) {
    auto* power = autoreleased(new PowerSprite(oldPower, newPower));
    spriteFrames::addSheet("zzz/num.plist");
    power->word_ = Sprite::create("common/power.png");
    power->word_->setVisible(false);
    power->addChild(power->word_);
    power->valueX_ = power->word_->getContentSize().width + ui().getSize(5);
    // The width counts the digits of the new value. The difference has a cell more for its sign
    // and may reach beyond it.
    power->setContentSize({power->valueX_ + cell() * digitCount(newPower), ui().getSize(30)});
    auto step = [power](void (PowerSprite::*act)()) { return Call::create({power, act}); };
    // The word comes at 0 s, the value at 0.5, the difference at 0.7 and the fade at 0.9. Removal
    // follows at 1.9, which leaves the fade its half second.
    power->runMotion(
        Sequence::create({step(&PowerSprite::showWord), Delay::create(0.5f), step(&PowerSprite::showNewValue),
                          Delay::create(stepTime), step(&PowerSprite::showDifference), Delay::create(stepTime),
                          step(&PowerSprite::fadeOut), Delay::create(1), RemoveSelf::create()}));
    return power;
}

void PowerSprite::showWord() {
    const Size size = word_->getContentSize();
    word_->setVisible(true);
    word_->setPosition(size.width / 2, size.height / 2);
    word_->setScale(3);
    word_->runMotion(ScaleTo::create(stepTime, 1));
    fading_.push_back(word_);
}

void PowerSprite::showRow(Layer* row, float from, float to) {
    row->setPosition(valueX_, from);
    addChild(row);
    // Takes the children the row has now, so a sign must be added to it before this call, as
    // showDifference() does.
    for (Node* digit : row->getChildren()) fading_.push_back(digit);
    row->runMotion(MoveTo::create(stepTime, {valueX_, to}));
}

void PowerSprite::showNewValue() {
    showRow(digitRow(new_, digitsOf("yellow", {cell() * digitCount(new_), cell()})), ui().getSize(-5), ui().getSize(2));
}

void PowerSprite::showDifference() {
    // Widened before subtracting, since the result may not fit an int: from -2000000000 to
    // 2000000000 it is 4000000000.
    const long long difference = std::llabs((long long)new_ - old_);
    const bool gained = old_ < new_;
    // From 1234 to 1300 the difference is 66, so the row is three cells wide: two digits and the
    // sign.
    Layer* row =
        digitRow(difference, digitsOf(gained ? "green" : "red", {cell() * (digitCount(difference) + 1), cell()}));
    if (SpriteFrame* frame = spriteFrames::get(gained ? "num_green_add.png" : "num_red_sub.png")) {
        Sprite* sign = Sprite::createWithFrame(frame);
        sign->setPosition(sign->getContentSize().width / 2, sign->getContentSize().height / 2);
        row->addChild(sign);
    }
    showRow(row, getContentSize().height, getContentSize().height - cell());
}

void PowerSprite::fadeOut() {
    // These are plain pointers. They stay valid because the word and the rows remain in the node
    // until it goes.
    for (Node* node : fading_) node->runMotion(FadeOut::create(0.5f));
}

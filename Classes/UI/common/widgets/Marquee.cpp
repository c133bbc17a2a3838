/*
 * Moves texts across a strip one at a time, driven by update() on the real-time scheduler.
 * startScroll() sets up the text at index_; update() moves it by the time elapsed and at its end
 * advances index_ and calls startScroll() again, which also counts the passes and reports the end.
 * On an empty list startScroll() does nothing, so the texts have to come first.
 */
#include "UI/common/widgets/Marquee.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "core/TimeSchedule.h"
#include "scene/Layer.h"

Marquee* Marquee::create(float width, float height, Colour background) {
    auto* strip = autoreleased(new Marquee);
    strip->setContentSize({width, height});
    auto* fill = ColourLayer::create(background, {width, height});
    strip->addChild(fill, /*z*/ 1, /*tag*/ 1);
    fill->setPosition(-width / 2, -height / 2);
    strip->setScheduler(realTime());
    strip->scheduleUpdate();
    return strip;
}

void Marquee::addItem(const std::string& text, Colour colour) {
    items_.push_back({text, colour});
}

void Marquee::startScroll() {
    if (items_.empty() || repeatCount_ == 0) return;
    if (index_ == int(items_.size())) {
        // With three texts and a count of 2, index_ reaches 3 twice: first passes_ becomes 1 and
        // the texts start over, then 2 and the callback runs.
        if (repeatCount_ != -1 && ++passes_ == repeatCount_) {
            state_ = Finished;
            return finished_();
        }
        index_ = 0;
    }
    if (label_) removeChild(label_);
    const marqueeItem& item = items_[index_];
    label_ = UIAdapter::sharedUIAdapter()->createSimpleLabel(item.text, 12);
    label_->setColour(item.colour);
    label_->setAnchor({0, 0.5f});
    addChild(label_, 2);

    elapsed_ = 0;
    textWidth_ = label_->getContentSize().width;
    float width = getContentSize().width;
    // For a strip of 200 and a text of 100, modes 0, 1 and 2 give 300, 200 and 150. The text's
    // left edge thus runs from 100 to -200, -100 or -50.
    if (travelMode == 0) distance_ = textWidth_ + width;
    if (travelMode == 1) distance_ = width;
    if (travelMode == 2) distance_ = (textWidth_ + width) / 2;
    state_ = Scrolling;
    showAt(width / 2);
}

// Only the part of the text that lies on the strip.
void Marquee::showAt(float x) {
    Size strip = getContentSize();
    // With that strip and text, x = -150 gives left = -100 and right = -50: the label shows its
    // part from 50 on, 50 wide.
    float left = std::max(x, -strip.width / 2), right = std::min(x + textWidth_, strip.width / 2);
    label_->setPosition(left, 0);
    label_->setShownPart({left - x, 0, std::max(right - left, 0.0f), strip.height});
}

void Marquee::update(float dt) {
    if (state_ != Scrolling) return;
    elapsed_ += dt;
    float share = duration > 0 ? std::min(elapsed_ / duration, 1.0f) : 1;
    showAt(getContentSize().width / 2 - distance_ * share);
    if (share < 1) return;
    ++index_;
    startScroll();
}

/*
 * Types a label's text out over time and then fades it. create takes the letters out of the label
 * and leaves it empty, start hangs it on the node, and update rebuilds the text from the share of
 * the duration that has passed. The fade takes the last half second.
 */
#include "UI/story/Subtitle.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "draw/Label.h"
#include "scene/Motions.h"

static constexpr float fadeTime = 0.5f;

Subtitle* Subtitle::create(Label* label, float secondsPerLetter, Point place) {
    if (!label) return nullptr;
    // Without a pace the whole text stands there at once.
    const float pace = secondsPerLetter > 0 ? secondsPerLetter : 0;
    auto letters = ui().splitString(label->getString());
    label->setString("");
    return autoreleased(new Subtitle(label, std::move(letters), pace, place));
}

Subtitle::Subtitle(Label* label, std::vector<std::string> letters, float secondsPerLetter, Point place)
    : Motion(fadeTime + secondsPerLetter * float(letters.size())),
      label_(label),
      letters_(std::move(letters)),
      secondsPerLetter_(secondsPerLetter),
      place_(place) {}

void Subtitle::start(Node* node) {
    Motion::start(node);
    if (!node) return;
    node->addChild(label_, 50);
    label_->setPosition(place_);
}

void Subtitle::update(float share) {
    const int last = int(letters_.size()) - 1;
    const float passed = share * duration_;
    const bool typing = passed <= duration_ - fadeTime;
    // At 0.1 seconds a letter, ten letters last 1.5 seconds; a share of 0.3 is 0.45 seconds, so
    // index 4 is due and five letters show.
    const int due = typing && secondsPerLetter_ > 0 ? std::min(int(passed / secondsPerLetter_), last) : last;
    if (due != shown_) {
        shown_ = due;
        std::string text;
        for (int i = 0; i <= due; ++i) text += letters_[size_t(i)];
        label_->setString(text);
    }
    // The flag keeps later updates from starting the fade again.
    if (typing || fading_) return;
    fading_ = true;
    label_->runMotion(FadeOut::create(fadeTime));
}

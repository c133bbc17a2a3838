/*
 * Draws two kinds of progress bar from pictures: one cuts the bar's picture on the right, the
 * other scales it horizontally. Both bring the share into the range 0 to 1 with held() and put the
 * bar inside the background sprite, so that it moves along with it.
 */
#include "UI/common/widgets/ProgressBars.h"

#include <algorithm>

#include "draw/Sprite.h"

static float held(float share) {
    // The comparison is false for NaN, which thus becomes 0 like a negative share; 1.7 becomes 1.
    return share > 0 ? std::min(share, 1.0f) : 0;
}

SimpleProgressBar* SimpleProgressBar::create(const std::string& background, const std::string& bar,
                                             const std::string& overlay) {
    auto* node = autoreleased(new SimpleProgressBar);
    Sprite* ground = Sprite::create(background);
    node->addChild(ground);
    node->bar_ = Sprite::create(bar);
    // Taken before the first cut, so that each setProgress() starts from the whole width.
    node->fullSize_ = node->bar_->getContentSize();
    node->bar_->setAnchor({0, 0});
    const Size size = ground->getContentSize();
    // A bar of 180 on a background of 200 gets x = 10. The anchor at the lower left keeps that
    // edge in place when the picture is cut.
    node->bar_->setPosition((size.width - node->fullSize_.width) / 2, (size.height - node->fullSize_.height) / 2);
    ground->addChild(node->bar_, 1);
    if (!overlay.empty()) node->addChild(Sprite::create(overlay), 2);
    // Until the first setProgress() this bar shows its whole picture.
    return node;
}

void SimpleProgressBar::setProgress(float share) {
    bar_->setTextureRect({0, 0, held(share) * fullSize_.width, fullSize_.height});
}

SimpleProgressBar2* SimpleProgressBar2::create(const std::string& background, const std::string& track,
                                               const std::string& bar, bool, float start, float end, float y) {
    auto* node = autoreleased(new SimpleProgressBar2);
    Sprite* ground = Sprite::create(background);
    const Size size = ground->getContentSize();
    node->setContentSize(size);
    node->setAnchor({0.5f, 0.5f});
    node->addChild(ground);
    ground->setPosition(size.width / 2, size.height / 2);
    // From 0.1 to 0.9 on a background 300 wide, the track is 240 long and begins at x = 30.
    node->length_ = (end - start) * size.width;

    auto add = [&](const std::string& picture, int z) {
        Sprite* sprite = Sprite::create(picture);
        sprite->setAnchor({0, 0.5f});
        sprite->setPosition(size.width * start, size.height * y);
        ground->addChild(sprite, z);
        return sprite;
    };
    if (!track.empty()) {
        Sprite* sprite = add(track, -2);  // under the background, and seen where that is open
        sprite->setScaleX(node->length_ / sprite->getContentSize().width);
    }
    node->bar_ = add(bar, 1);
    // Needs length_ and bar_, so it comes after both.
    node->setProgress(0);
    return node;
}

void SimpleProgressBar2::setProgress(float share) {
    // With a length of 240, a picture 60 wide and a share of 0.5 the scale is 2, so the bar covers
    // 120.
    bar_->setScaleX(held(share) * length_ / bar_->getContentSize().width);
}

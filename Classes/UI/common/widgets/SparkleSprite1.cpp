/*
 * Sets up a sprite that shows its first frame at once, plays a frame animation and then calls the
 * end handler. When it loops, the repeat count is ignored and the end does not come.
 */
#include "UI/common/widgets/SparkleSprite1.h"

#include <algorithm>

#include "UI/common/kit/PlayFrames.h"

SparkleSprite1* SparkleSprite1::create(const std::string& sheet, const std::string& format, int count, bool loop,
                                       int repeat, Node*, Handler<Node*> end, float delay, bool removeAtEnd) {
    auto* sparkle = autoreleased(new SparkleSprite1);
    auto frames = loadFrames({.sheet = sheet, .format = format, .last = count});
    if (!frames.empty()) sparkle->setFrame(frames.front());
    // To play it no times is to end at once.
    if (!loop && repeat <= 0) frames.clear();
    // A repeat of 0 or less becomes one run of an empty list, so that the end is still told.
    playFrames(sparkle, frames,
               {.frameTime = delay,
                .times = loop ? forever : std::max(repeat, 1),
                .end = std::move(end),
                .removeAtEnd = removeAtEnd});
    return sparkle;
}

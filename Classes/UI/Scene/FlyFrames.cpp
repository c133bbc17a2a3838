/*
 * Chooses and plays the pictures of a flying avatar. headingOf reduces a flight to four headings,
 * rowOf maps these to two rows of pictures, and mirroring supplies the other side.
 */
#include "UI/Scene/FlyFrames.h"

#include "UI/common/kit/PlayFrames.h"
#include "base/Log.h"
#include "draw/Sprite.h"

namespace flyFrames {

static int rowOf(int heading) {
    return heading == LeftUp || heading == RightUp ? 2 : 1;
}

Heading headingOf(Point from, Point to) {
    // A level flight counts as down to the left, but as up to the right.
    if (to.x < from.x) return to.y > from.y ? LeftUp : LeftDown;
    return to.y < from.y ? RightDown : RightUp;
}

bool isMirrored(int heading) {
    return heading == RightDown || heading == RightUp;
}

bool isSameRow(int one, int other) {
    return rowOf(one) == rowOf(other);
}

void play(Sprite* avatar, int model, int heading) {
    avatar->stopAllMotions();
    // Model 3 heading RightUp takes the pictures that begin with fly_32_ from fly_3.plist and
    // mirrors them.
    const auto frames = loadFrames({.sheet = format("zzz/fly/fly_%d.plist", model),
                                    .format = format("fly_%d%d_", model, rowOf(heading)) + "%d.png",
                                    .last = 5});
    if (!frames.empty()) avatar->setFrame(frames.front());
    avatar->setFlipX(isMirrored(heading));
    playFrames(avatar, frames, {.frameTime = 0.2f, .times = forever});
}

}  // namespace flyFrames

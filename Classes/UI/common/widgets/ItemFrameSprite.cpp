/*
 * Makes a sprite whose glow frames run in a loop from its creation on.
 */
#include "UI/common/widgets/ItemFrameSprite.h"

#include "UI/common/kit/PlayFrames.h"

ItemFrameSprite* ItemFrameSprite::create(Node*) {
    auto* glow = autoreleased(new ItemFrameSprite);
    playFrames(glow, loadFrames({.sheet = "zzz/rl.plist", .format = "rl_%04d.png", .last = 15}), {.times = forever});
    return glow;
}

/*
 * Gives out one shared helper, made at the first call, that turns a list of frames into an
 * Animate.
 */
#include "UI/common/kit/AnimationHelper.h"

#include "draw/SpriteFrames.h"
#include "scene/Motions.h"

AnimationHelper* AnimationHelper::getSingleton() {
    static auto* const helper = new AnimationHelper;
    return helper;
}

Motion* AnimationHelper::createFramesAction(const std::vector<RefPtr<SpriteFrame>>& frames, float delay) {
    return frames.empty() ? nullptr : Animate::create(frames, delay);
}

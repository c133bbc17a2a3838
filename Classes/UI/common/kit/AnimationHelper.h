#pragma once
#include <vector>

#include "base/RefPtr.h"

class Motion;
class SpriteFrame;

// Frames as a motion, for those who put their sequences together themselves. Others use playFrames().
class AnimationHelper : public Ref {
public:
    static AnimationHelper* getSingleton();
    // Null without frames.
    Motion* createFramesAction(const std::vector<RefPtr<SpriteFrame>>& frames, float delay);
};

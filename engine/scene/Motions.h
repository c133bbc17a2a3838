#pragma once
#include <functional>
#include <vector>

#include "base/Geometry.h"
#include "base/Handler.h"
#include "scene/Motion.h"

class SpriteFrame;

// Places and shapes. Each starts from what the node is when the motion starts; two moves by an amount add up.
struct MoveTo : Motion {
    static MoveTo* create(float seconds, Point to);
};
struct MoveBy : Motion {
    static MoveBy* create(float seconds, Point by);
};
struct JumpBy : Motion {
    static JumpBy* create(float seconds, Point by, float height, int jumps);
};
struct ScaleTo : Motion {
    static ScaleTo* create(float seconds, float scale);
    static ScaleTo* create(float seconds, float x, float y);
};
struct ScaleBy : Motion {
    static ScaleBy* create(float seconds, float factor);
    ScaleBy* reversed() const;
    float factor = 1;
};
// The shorter way round.
struct RotateTo : Motion {
    static RotateTo* create(float seconds, float degrees);
};
struct RotateBy : Motion {
    static RotateBy* create(float seconds, float degrees);
};
struct SkewTo : Motion {
    static SkewTo* create(float seconds, float x, float y);
};
struct FadeTo : Motion {
    static FadeTo* create(float seconds, int opacity);
};
// From nothing to full, whatever the node's opacity was.
struct FadeIn : Motion {
    static FadeIn* create(float seconds);
};
struct FadeOut : Motion {
    static FadeOut* create(float seconds);
};

// Frames of a sprite, one each `delay` seconds. The last one stays.
struct Animate : Motion {
    static Animate* create(std::vector<RefPtr<SpriteFrame>> frames, float delay, int times = 1);
};

// Things done in an instant
struct Show : Motion {
    static Show* create();
};
struct Hide : Motion {
    static Hide* create();
};
struct FlipX : Motion {
    static FlipX* create(bool flipped);
};
struct RemoveSelf : Motion {
    static RemoveSelf* create();
};
struct Call : Motion {
    // Gets the node; a function without arguments will do as well.
    static Call* create(Handler<Node*> function);
};

// Groups. Null members are left out, and what a member leaves of a frame's time goes to the next one.
struct Delay : Motion {
    static Delay* create(float seconds);
};
struct Sequence : Motion {
    static Sequence* create(std::vector<Motion*> members);
};
struct Parallel : Motion {
    static Parallel* create(std::vector<Motion*> members);
};
struct Repeat : Motion {
    static Repeat* create(Motion* motion, int times);
};
struct RepeatForever : Motion {
    static RepeatForever* create(Motion* motion);
};
struct Speed : Motion {
    static Speed* create(Motion* motion, float speed);
};

// Other paces for a motion
struct Ease : Motion {
    // The curve from a share of the time to a share of the way.
    static Ease* create(Motion* motion, std::function<float(float)> curve);
    static Ease* in(Motion* motion, float rate);
    static Ease* out(Motion* motion, float rate);
    static Ease* backIn(Motion* motion);
    static Ease* backOut(Motion* motion);
    static Ease* exponentialOut(Motion* motion);
    static Ease* sineOut(Motion* motion);
};

/*
 * Builds the ready-made motions, from moves and fades to groups and changes of pace. A simple one
 * is a Tween, whose plan reads the node at the start and returns a function that update() calls
 * with a share of the time. Groups are driven by step() instead and hand their members seconds. An
 * ease passes bent shares to its inner motion's update(), where a group turns them back into
 * seconds. A member may stop the whole motion or remove its node, so chains and parallels ask
 * goesOn() after a member has run.
 */
#include "scene/Motions.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "draw/Sprite.h"

namespace {
// What a motion does to its node at a share of its time.
using Way = std::function<void(Node&, float)>;

// A motion told as one function: it reads the node when the motion starts, and gives the way from there.
template <class Kind>
class Tween : public Kind {
public:
    Tween(float seconds, std::function<Way(Node&)> plan) : plan_(std::move(plan)) {
        this->duration_ = std::max(0.0f, seconds);
    }
    void start(Node* node) override {
        Kind::start(node);
        // Planned anew at each start, so a repeated motion goes on from where its last round left
        // the node. The node must not be null here.
        way_ = plan_(*node);
    }
    void update(float share) override {
        if (Node* node = this->node()) way_(*node, share);
    }

private:
    std::function<Way(Node&)> plan_;
    Way way_;
};

template <class Kind>
Kind* tween(float seconds, std::function<Way(Node&)> plan) {
    return autoreleased(new Tween<Kind>(seconds, std::move(plan)));
}

template <class Kind>
Kind* instant(Way deed) {
    return tween<Kind>(0, [deed](Node&) { return deed; });
}

// Exactly `to` at the end.
template <class T>
T between(T from, T to, float share) {
    // At share 1 the first term is 0, so no rounding error remains. Beyond 1 it overshoots: from 0
    // to 10, a share of 1.1 gives 11.
    return from * (1 - share) + to * share;
}

// What others moved meanwhile stays, so several of these add up.
template <class Kind>
Kind* shift(float seconds, std::function<Point(float)> path) {
    return tween<Kind>(seconds, [path](Node& node) -> Way {
        return [path, from = node.getPosition(), last = node.getPosition()](Node& node, float share) mutable {
            // Adds to the starting point what others moved since the last step. On a path of 10,
            // the node is at 5 half way; if another motion puts it at 8, from becomes 3 and the
            // end is 13.
            from = from + (node.getPosition() - last);
            node.setPosition(from + path(share));
            // Read back rather than computed, because setPosition is virtual and may settle
            // elsewhere. The next step would take that difference for a move by others.
            last = node.getPosition();
        };
    });
}
}  // namespace

// --- Places and shapes

MoveTo* MoveTo::create(float seconds, Point to) {
    return tween<MoveTo>(seconds, [to](Node& node) -> Way {
        return [from = node.getPosition(), to](Node& node, float share) { node.setPosition(between(from, to, share)); };
    });
}

MoveBy* MoveBy::create(float seconds, Point by) {
    return shift<MoveBy>(seconds, [by](float share) { return by * share; });
}

JumpBy* JumpBy::create(float seconds, Point by, float height, int jumps) {
    return shift<JumpBy>(seconds, [by, height, jumps](float share) {
        // How much of the current jump is done. With 2 jumps, a share of 0.25 gives 0.5, where 4 *
        // jump * (1 - jump) peaks at 1. At share 1 it is 0 again, so the node lands exactly on the
        // amount.
        float jump = std::fmod(share * float(jumps), 1.0f);
        return by * share + Point(0, height * 4 * jump * (1 - jump));
    });
}

ScaleTo* ScaleTo::create(float seconds, float scale) {
    return create(seconds, scale, scale);
}

ScaleTo* ScaleTo::create(float seconds, float x, float y) {
    return tween<ScaleTo>(seconds, [x, y](Node& node) -> Way {
        return [fromX = node.getScaleX(), fromY = node.getScaleY(), x, y](Node& node, float share) {
            node.setScale(between(fromX, x, share), between(fromY, y, share));
        };
    });
}

ScaleBy* ScaleBy::create(float seconds, float factor) {
    auto* motion = tween<ScaleBy>(seconds, [factor](Node& node) -> Way {
        return [fromX = node.getScaleX(), fromY = node.getScaleY(), factor](Node& node, float share) {
            float now = between(1.0f, factor, share);
            node.setScale(fromX * now, fromY * now);
        };
    });
    motion->factor = factor;
    return motion;
}

ScaleBy* ScaleBy::reversed() const {
    // A factor of 0 has no inverse, so its way back keeps the scale as it is.
    return create(getDuration(), factor == 0 ? 1 : 1 / factor);
}

RotateTo* RotateTo::create(float seconds, float degrees) {
    return tween<RotateTo>(seconds, [degrees](Node& node) -> Way {
        // An angle that looks like the present one but lies within 180 degrees of the goal. From
        // 350 to 10, the remainder of -340 is 20, so the turn runs from -10 to 10.
        float from = degrees - std::remainder(degrees - node.getRotation(), 360.0f);
        return [from, degrees](Node& node, float share) { node.setRotation(between(from, degrees, share)); };
    });
}

RotateBy* RotateBy::create(float seconds, float degrees) {
    return tween<RotateBy>(seconds, [degrees](Node& node) -> Way {
        return
            [from = node.getRotation(), degrees](Node& node, float share) { node.setRotation(from + degrees * share); };
    });
}

SkewTo* SkewTo::create(float seconds, float x, float y) {
    return tween<SkewTo>(seconds, [x, y](Node& node) -> Way {
        return [fromX = node.getSkewX(), fromY = node.getSkewY(), x, y](Node& node, float share) {
            node.setSkew(between(fromX, x, share), between(fromY, y, share));
        };
    });
}

namespace {
template <class Kind>
Kind* fade(float seconds, int to, int from = -1) {
    return tween<Kind>(seconds, [from, to](Node& node) -> Way {
        return [start = float(from < 0 ? node.getOpacity() : from), to](Node& node, float share) {
            node.setOpacity(int(std::lround(between(start, float(to), share))));
        };
    });
}
}  // namespace

FadeTo* FadeTo::create(float seconds, int opacity) {
    return fade<FadeTo>(seconds, opacity);
}
FadeIn* FadeIn::create(float seconds) {
    return fade<FadeIn>(seconds, 255, 0);
}
FadeOut* FadeOut::create(float seconds) {
    return fade<FadeOut>(seconds, 0);
}

Animate* Animate::create(std::vector<RefPtr<SpriteFrame>> frames, float delay, int times) {
    std::erase(frames, nullptr);
    int steps = int(std::min<std::int64_t>(std::ssize(frames) * std::max(times, 0), INT32_MAX / 2));
    return tween<Animate>(float(steps) * delay, [frames, steps](Node&) -> Way {
        return [frames, steps, shown = -1](Node& node, float share) mutable {
            auto* sprite = dynamic_cast<Sprite*>(&node);
            if (!sprite || steps == 0) return;
            // The sum of many frame times may fall a hair short of the next picture's time.
            int step = std::clamp(int(share * float(steps) + 0.001f), 0, steps - 1);
            // Sets a picture only when it changes. With 3 frames shown twice, half way gives step
            // 3, the first frame again; at the end the clamp keeps step 5, the last one.
            if (step == shown) return;
            shown = step;
            sprite->setFrame(frames[size_t(step) % frames.size()]);
        };
    });
}

// --- Things done in an instant

Show* Show::create() {
    return instant<Show>([](Node& node, float) { node.setVisible(true); });
}

Hide* Hide::create() {
    return instant<Hide>([](Node& node, float) { node.setVisible(false); });
}

FlipX* FlipX::create(bool flipped) {
    return instant<FlipX>([flipped](Node& node, float) {
        if (auto* sprite = dynamic_cast<Sprite*>(&node)) sprite->setFlipX(flipped);
    });
}

RemoveSelf* RemoveSelf::create() {
    // Removal from a parent cleans up as well, which stops the node's motions, so members after
    // this one in a sequence don't run.
    return instant<RemoveSelf>([](Node& node, float) { node.removeFromParent(); });
}

Call* Call::create(Handler<Node*> function) {
    return instant<Call>([function](Node& node, float) { function(&node); });
}

// --- Groups

Delay* Delay::create(float seconds) {
    return tween<Delay>(seconds, [](Node&) -> Way { return [](Node&, float) {}; });
}

namespace {
using Members = std::vector<RefPtr<Motion>>;

Members membersOf(const std::vector<Motion*>& motions) {
    Members members(motions.begin(), motions.end());
    std::erase(members, nullptr);
    return members;
}

template <class Kind>
class Group : public Kind {
public:
    // How an ease drives a group, which can only go forwards. At the end it gets a hair more time, so that rounding
    // leaves no member undone.
    void update(float share) override {
        float end = share * this->duration_ + (share >= 1 ? 0.001f : 0);
        // While a curve swings back the group waits, since finished members can't be undone. An
        // endless group has an infinite duration and so no finite end, and an ease doesn't move
        // it.
        if (std::isfinite(end) && end >= this->elapsed_) this->step(end - this->elapsed_);
    }
};

constexpr int endless = -1;

// One member after the other, `steps` in all, beginning again after the last.
template <class Kind>
class Chain : public Group<Kind> {
public:
    // Tests members_ because the parameter has been moved from by then, which relies on members_
    // being declared before steps_. Without members even an endless chain has 0 steps and is done
    // once started.
    Chain(Members members, int steps) : members_(std::move(members)), steps_(members_.empty() ? 0 : steps) {
        float round = 0;
        for (const auto& member : members_) {
            this->holdMember(*member);
            round += member->getDuration();
        }
        this->duration_ = steps_ == endless ? std::numeric_limits<float>::infinity()
                          : steps_ == 0     ? 0
                                            : round * float(steps_) / float(members_.size());
    }

    void start(Node* node) override {
        Kind::start(node);
        // No member starts here. Each starts when its turn comes, and so reads the node as the one
        // before left it.
        done_ = 0;
        begun_ = false;
    }

    void step(float dt) override {
        this->elapsed_ += dt;
        float left = dt;
        while (!isDone()) {
            Motion* member = members_[size_t(done_) % members_.size()];
            if (!begun_) member->start(this->node());
            begun_ = true;
            member->step(left);
            if (!member->isDone()) return;
            member->stop();
            begun_ = false;
            done_ = steps_ == endless ? 0 : done_ + 1;
            // A Call or RemoveSelf may just have ended this run. The counters already point to the
            // next member, so a chain that goes on later doesn't repeat this one.
            if (!Motion::goesOn()) return;
            // An endless animation without length has its turn once a frame.
            if (steps_ == endless && member->getSurplus() >= left) return;
            left = member->getSurplus();
            // After very many short members the rest waits for the next frame.
            if (!isDone() && !Motion::mayBeginMember()) return;
        }
        // Makes getSurplus() give the unused time to an enclosing group. A chain of 0 steps passes
        // on the whole dt.
        this->elapsed_ = this->duration_ + left;
    }

    // Counts finished steps, not time, because members may be put off to a later frame.
    bool isDone() const override { return this->started_ && steps_ != endless && done_ >= steps_; }

private:
    Members members_;
    int steps_;
    int done_ = 0;
    bool begun_ = false;
};

class Together : public Group<Parallel> {
public:
    explicit Together(Members members) : members_(std::move(members)) {
        for (const auto& member : members_) {
            holdMember(*member);
            duration_ = std::max(duration_, member->getDuration());
        }
    }

    void start(Node* node) override {
        Parallel::start(node);
        for (const auto& member : members_) member->start(node);
        running_ = members_;
    }

    void step(float dt) override {
        elapsed_ += dt;
        // A copy, since finished members are erased from running_ inside the loop. Members run
        // side by side, so each gets the full dt.
        for (const auto& member : Members(running_)) {
            member->step(dt);
            if (member->isDone()) {
                member->stop();
                std::erase(running_, member);
            }
            if (!goesOn()) return;
        }
    }

    bool isDone() const override { return started_ && running_.empty(); }

private:
    Members members_, running_;
};

// Holds the motion whose pace is changed.
template <class Kind>
class Wrapper : public Group<Kind> {
public:
    explicit Wrapper(Motion* inner) : inner_(inner ? inner : Delay::create(0)) {
        this->holdMember(*inner_);
        this->duration_ = inner_->getDuration();
    }
    void start(Node* node) override {
        Kind::start(node);
        inner_->start(node);
    }
    void stop() override { inner_->stop(); }

protected:
    RefPtr<Motion> inner_;
};

class Paced : public Wrapper<Speed> {
public:
    Paced(Motion* inner, float speed) : Wrapper(inner), speed_(speed) {
        duration_ = speed > 0 ? duration_ / speed : std::numeric_limits<float>::infinity();
    }
    void step(float dt) override {
        if (speed_ <= 0) return;
        inner_->step(dt * speed_);
        // The inner surplus is in the inner motion's seconds: at speed 2, a surplus of 0.4 there
        // is 0.2 seconds here.
        elapsed_ = inner_->isDone() ? duration_ + inner_->getSurplus() / speed_ : elapsed_ + dt;
    }
    bool isDone() const override { return started_ && inner_->isDone(); }

private:
    float speed_;
};

class Eased : public Wrapper<Ease> {
public:
    Eased(Motion* inner, std::function<float(float)> curve) : Wrapper(inner), curve_(std::move(curve)) {}
    // This motion's own clock decides when it is over; the inner one only gets shares, which can
    // lie below 0 or above 1.
    void update(float share) override { inner_->update(curve_(share)); }

private:
    std::function<float(float)> curve_;
};
}  // namespace

Sequence* Sequence::create(std::vector<Motion*> motions) {
    Members members = membersOf(motions);
    // Counted after the nulls are gone and before the move empties the vector.
    int steps = int(members.size());
    return autoreleased(new Chain<Sequence>(std::move(members), steps));
}

Parallel* Parallel::create(std::vector<Motion*> members) {
    return autoreleased(new Together(membersOf(members)));
}

Repeat* Repeat::create(Motion* motion, int times) {
    // Cut off at 0, because -1 would mean endless. The same motion object starts again each round,
    // so 3 repeats of a move by 10 add up to 30.
    return autoreleased(new Chain<Repeat>(membersOf({motion}), std::max(times, 0)));
}

RepeatForever* RepeatForever::create(Motion* motion) {
    return autoreleased(new Chain<RepeatForever>(membersOf({motion}), endless));
}

Speed* Speed::create(Motion* motion, float speed) {
    return autoreleased(new Paced(motion, speed));
}

// --- Other paces

namespace {
constexpr float halfTurn = 3.14159265f;
// How far the back eases swing beyond the ends.
constexpr float swing = 1.70158f;
}  // namespace

Ease* Ease::create(Motion* motion, std::function<float(float)> curve) {
    return autoreleased(new Eased(motion, std::move(curve)));
}

Ease* Ease::in(Motion* motion, float rate) {
    return create(motion, [rate](float t) { return std::pow(t, rate); });
}

Ease* Ease::out(Motion* motion, float rate) {
    return create(motion, [rate](float t) { return std::pow(t, 1 / rate); });
}

Ease* Ease::backIn(Motion* motion) {
    // Begins backwards: at half the time, 0.25 * (1.351 - 1.702) is about -0.09.
    return create(motion, [](float t) { return t * t * ((swing + 1) * t - swing); });
}

Ease* Ease::backOut(Motion* motion) {
    // The mirror image of backIn: at half the time it is at about 1.09, beyond the goal, and it
    // ends at exactly 1.
    return create(motion, [](float t) { return 1 + (t - 1) * (t - 1) * ((swing + 1) * (t - 1) + swing); });
}

Ease* Ease::exponentialOut(Motion* motion) {
    // The formula alone would end at 1 - 1/1024, just short of the goal, hence the case for the
    // end.
    return create(motion, [](float t) { return t >= 1 ? 1 : 1 - std::pow(2.0f, -10 * t); });
}

Ease* Ease::sineOut(Motion* motion) {
    return create(motion, [](float t) { return std::sin(t * halfTurn / 2); });
}

/*
 * Runs motions on a node of a test stage and steps the time by hand with frame(), reading the
 * node's state between steps. Covered are when the first step comes, the values halfway and at the
 * end, how sequences and repeats pass on time, and what happens when a motion stops or removes its
 * own node. Counting calls stand in for motions where the number or order of steps matters.
 * Lengths are in the same unit as the frame steps, so a motion of 1 is halfway after frame(0.5f).
 */
#include "scene/Motions.h"

#include "draw/Sprite.h"
#include "tests/engine/StageTest.h"

namespace {
class engine_motions : public StageTest {
protected:
    engine_motions() : node(add(Node::create())) {}
    // The motion holds a reference to the counter, so it must not be stepped after the test that
    // owns the counter has ended.
    Motion* count(int& calls) {
        return Call::create([&calls] { ++calls; });
    }

    RefPtr<Node> node;
};

// A motion written outside the engine. It sets the position from the remembered home instead of
// adding to the current one, so steps do not pile up, and stop() puts the node back.
struct Shake : Motion {
    Shake() : Motion(1) {}
    void start(Node* target) override {
        Motion::start(target);
        home = target->getPosition();
    }
    void update(float share) override { node()->setPosition(home + Point(share, 0)); }
    void stop() override { node()->setPosition(home); }
    Point home;
};
}  // namespace

TEST_F(engine_motions, FirstStepComesOnALaterFrameEvenWhenStartedFromATimer) {
    int calls = 0;
    // The motion starts in the middle of a frame. That frame must not step it, or its first step
    // would cover time from before its start.
    node->scheduleOnce("start", 0, [&](float) { node->runMotion(count(calls)); });
    frame(0.1f);
    EXPECT_EQ(calls, 0);
    frame(0.1f);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(node->hasMotions());
}

TEST_F(engine_motions, MovesStartWhereTheNodeIsAndAddUp) {
    node->setPosition(10, 0);
    node->runMotion(MoveBy::create(1, {100, 0}));
    // Both run at once on the same position, so each has to add its own change: halfway that is 10
    // + 50 and 0 + 25. Setting an absolute place would wipe out the other.
    node->runMotion(MoveBy::create(1, {0, 50}));
    frame(0.5f);
    EXPECT_EQ(node->getPosition(), Point(60, 25));
    frame(0.5f);
    EXPECT_EQ(node->getPosition(), Point(110, 50));
    node->runMotion(Ease::backOut(MoveTo::create(1, {210, 50})));
    // This easing shoots past its goal before it settles, hence a place beyond 210.
    frame(0.7f);
    EXPECT_GT(node->getPositionX(), 210);
    // The time is now 1.1, beyond the length, and the node still lands exactly on the goal.
    frame(0.4f);
    EXPECT_EQ(node->getPosition(), Point(210, 50));
}

TEST_F(engine_motions, EveryKindPassesItsMiddleAndEndsWhereItLeads) {
    const Point way(100, 0);
    struct Case {
        const char* what;
        RefPtr<Motion> motion;
        std::function<float(const Node&)> value;
        float middle, end;
    };
    const auto x = [](const Node& node) { return node.getPositionX(); };
    const auto opacity = [](const Node& node) { return float(node.getOpacity()); };
    // The middles follow from the curves at a half: rate 2 gives 0.5² = 0.25, the exponential 1 -
    // 2^-5 = 0.96875, the sine sin 45° = 0.7071, and backIn first swings below zero. From 0 to 350
    // degrees the short way is 10 backwards, so 355 is the middle. The jump is at its full height
    // of 40 halfway. FadeIn begins at 0 even on an opaque node, and 127.5 is rounded to 128.
    for (const Case& it : std::vector<Case>{
             {"scale x", ScaleTo::create(1, 3, 5), [](const Node& node) { return node.getScaleX(); }, 2, 3},
             {"scale y", ScaleTo::create(1, 3, 5), [](const Node& node) { return node.getScaleY(); }, 3, 5},
             {"the shorter way round", RotateTo::create(1, 350), [](const Node& node) { return node.getRotation(); },
              355, 350},
             {"skew", SkewTo::create(1, 20, 0), [](const Node& node) { return node.getSkewX(); }, 10, 20},
             {"fade", FadeTo::create(1, 55), opacity, 155, 55},
             {"fade in", FadeIn::create(1), opacity, 128, 255},
             {"jump", JumpBy::create(1, way, 40, 1), [](const Node& node) { return node.getPositionY(); }, 40, 0},
             {"at a rate", Ease::in(MoveBy::create(1, way), 2), x, 25, 100},
             {"back", Ease::backIn(MoveBy::create(1, way)), x, -8.77f, 100},
             {"exponential", Ease::exponentialOut(MoveBy::create(1, way)), x, 96.88f, 100},
             {"sine", Ease::sineOut(MoveBy::create(1, way)), x, 70.71f, 100}}) {
        // A new node per case, so the values start from scale 1, full opacity and the origin.
        Node* moved = add(Node::create());
        moved->runMotion(it.motion);
        frame(0.5f);
        EXPECT_NEAR(it.value(*moved), it.middle, 0.01) << it.what;
        frame(0.5f);
        EXPECT_NEAR(it.value(*moved), it.end, 0.01) << it.what;
    }
}

TEST_F(engine_motions, AnAnimationStaysOnItsLastFrame) {
    std::vector<RefPtr<SpriteFrame>> frames;
    for (float width : {10, 20, 30}) frames.push_back(autoreleased(new SpriteFrame(nullptr, {0, 0, width, 10})));
    Sprite* sprite = add(Sprite::create());
    sprite->runMotion(Animate::create(frames, 0.1f, 2));
    // The first step already lands on the second picture. Two rounds of three take 0.6, after
    // which 30 stays instead of jumping back to 10.
    for (float width : {20, 30, 10, 20, 30, 30}) {
        frame(0.1f);
        EXPECT_EQ(sprite->getContentSize().width, width);
    }
    EXPECT_FALSE(sprite->hasMotions());
}

TEST_F(engine_motions, SequencesLoseNoTimeBetweenMembersAndSkipMissingOnes) {
    int calls = 0;
    // The first frame of 0.5 spends 0.25 on the delay, passes the call and the hiding, and gives
    // the remaining 0.25 to the move: 25. The next frame ends the move with 0.75 and has time left
    // for the three repeats, so 1 + 3 = 4 calls; a repeat of 0 adds none.
    node->runMotion(Sequence::create({Delay::create(0.25f), nullptr, count(calls), Hide::create(),
                                      Parallel::create({nullptr, MoveBy::create(1, {100, 0})}),
                                      Repeat::create(count(calls), 3), Repeat::create(count(calls), 0)}));
    frame(0.5f);
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(node->isVisible());
    EXPECT_FLOAT_EQ(node->getPositionX(), 25);
    frame(1);
    EXPECT_EQ(calls, 4);
    EXPECT_FALSE(node->hasMotions());
}

TEST_F(engine_motions, EndlessAnimationWithoutLengthDoesNotHang) {
    int calls = 0;
    // A round without length uses up no time, so looping until the time is spent would not end.
    // One round per frame is run instead: 3 calls in 3 frames.
    node->runMotion(RepeatForever::create(count(calls)));
    node->runMotion(RepeatForever::create(nullptr));
    node->runMotion(RepeatForever::create(Animate::create({}, 0.1f)));
    node->runMotion(RepeatForever::create(Sequence::create({Delay::create(0), FadeTo::create(0, 7)})));
    for (int i = 0; i < 3; ++i) frame(0.1f);
    EXPECT_EQ(calls, 3);
    EXPECT_EQ(node->getOpacity(), 7);
}

// A frame takes so many of them and leaves the rest to the next one.
TEST_F(engine_motions, CountlessRoundsWithoutLengthDoNotHang) {
    int calls = 0, inner = 0;
    node->runMotion(Repeat::create(count(calls), 2'000'000'000));
    // Nested, these are 900³ = 729 million rounds. The bounds on inner show that the limit holds
    // for the nest as a whole and not anew at each level.
    node->runMotion(Repeat::create(Repeat::create(Repeat::create(count(inner), 900), 900), 900));
    // At this speed one frame brings enough time for all the rounds at once.
    node->runMotion(Speed::create(Repeat::create(Delay::create(1), 2'000'000'000), 1e30f));
    for (int i = 0; i < 2; ++i) {
        const int before = calls;
        frame(0.1f);
        EXPECT_GT(calls, before);
    }
    EXPECT_GT(inner, 900);
    EXPECT_LT(inner, 90000);
    EXPECT_TRUE(node->hasMotions());
}

TEST_F(engine_motions, NothingFollowsACallThatStopsOrRemovesItsNode) {
    int calls = 0;
    // The call clears the motions while the sequence that holds it is still being stepped.
    node->runMotion(Sequence::create({Call::create([this] { node->stopAllMotions(); }), count(calls)}));
    frame(0.1f);
    WeakPtr<Node> weak = node.get();
    // Drops the fixture's reference first and then the parent's, so the node loses its owners
    // during its own motion. Its other motion must go with it.
    node->runMotion(Sequence::create({Call::create([this](Node* self) {
                                          node = nullptr;
                                          self->removeFromParent();
                                      }),
                                      count(calls)}));
    weak->runMotion(count(calls));
    frame(0.1f);
    frame(0.1f);
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(weak.get(), nullptr);
}

TEST_F(engine_motions, RestOffStageAndGoOnAfterwards) {
    node->runMotion(MoveTo::create(1, {100, 0}));
    frame(0.5f);
    // With false the node keeps its motions. They rest while it is off stage, so the 10 do not
    // count and the move goes on from 50.
    node->removeFromParent(false);
    frame(10);
    EXPECT_EQ(node->getPositionX(), 50);
    Stage::get().getScene()->addChild(node);
    frame(0.25f);
    EXPECT_EQ(node->getPositionX(), 75);
}

TEST_F(engine_motions, OwnMotionsStartRunAndStop) {
    node->setPosition(5, 5);
    // At double speed 0.25 is half the way, so the shift is 0.5. The next 0.25 completes it, and
    // stop() brings the node home.
    node->runMotion(Speed::create(autoreleased(new Shake), 2));
    frame(0.25f);
    EXPECT_EQ(node->getPosition(), Point(5.5f, 5));
    frame(0.25f);
    EXPECT_EQ(node->getPosition(), Point(5, 5));
}

/*
 * Tests how the client tells a press that is meant from one that is not while answers are on their
 * way, and when it gives up waiting. The fixture plays both sides: a touch makes onTouchBegan()
 * send a request and put its answer into a queue, and play() fires that answer some steps later.
 * Time moves only through pass(), so the waits are exact to a step. Later tests use a real
 * Connection to see when the line is declared dead.
 */
#include "core/Answers.h"

#include <gtest/gtest.h>

#include <deque>

#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/MsgCenter.h"
#include "core/SendRequest.h"
#include "input/Touches.h"
#include "tests/core/Connection.h"
#include "time/FrameLoop.h"

namespace {
constexpr int renewal = 211, withdrawal = 135;
constexpr float step = 0.05f;

// Buttons side by side, and a server that answers one request after the other, each after the same time.
struct core_answers : testing::Test, TouchDelegate {
    core_answers() { touches::add(this, 0, true); }
    ~core_answers() override { touches::remove(this); }
    // A second of quiet, so that no press or answer of an earlier test is still recent.
    void SetUp() override { pass(1); }
    void TearDown() override { answers::endAll(); }

    static void fire(EventType event) { EventManager::sharedEventManager()->fire(event); }
    static void pass(float seconds) {
        // Half a step of tolerance takes up the rounding of the repeated subtraction, which could
        // otherwise add a frame.
        for (; seconds > step / 2; seconds -= step) {
            FrameLoop::get().frame(step);
            IntervalManager::sharedIntervalManager()->fire(step);
        }
    }

    // R and S renew the same offer, A and B withdraw different things of one list, L only looks at the offer.
    static RequestId requestOf(char button) {
        switch (button) {
            case 'R':
            case 'S':
                return answeredBy(EventType_HotelList, renewal);
            case 'A':
            case 'B':
                // The letter tells the things of one list apart: A and B share event and number,
                // yet must not hold each other back.
                return answeredBy(EventType_SaleList, withdrawal, std::uint64_t(button));
            default:
                // A bare number names no event to wait for, so L can be sent again and again.
                return renewal;
        }
    }
    static Point placeOf(char button) { return {100 * float(button - 'A'), 0}; }

    bool onTouchBegan(Touch& touch) override {
        const RequestId request = requestOf(char('A' + int(touch.current.x / 100)));
        met_ = sendRequest(request) ? '+' : '-';
        if (met_ == '-') return true;
        // The clock comes just before the list's event, with the same delay. A request that names
        // no answer gets only the event.
        if (request.answer) underWay_.emplace_back(delay_, EventType_GetSvrTime);
        underWay_.emplace_back(delay_, request.number == renewal ? EventType_HotelList : EventType_SaleList);
        return true;
    }

    void onTouchEnded(Touch&) override { ++pressed_; }

    // What went out (+), what was held back (-) and what met nothing (.), with a letter for each 0.05 seconds.
    std::string play(std::string_view presses, int delay) {
        std::string sent;
        delay_ = delay;
        for (char button : presses) {
            if (button != ' ') {
                // Stays a dot if the touch is swallowed before it reaches onTouchBegan().
                met_ = '.';
                touches::began(1, placeOf(button));
                touches::ended(1, placeOf(button));
                sent += met_;
            }
            // The delay is the same throughout a call, so the queue is in order of time and
            // looking at its front is enough. A press comes before the answers due in its step;
            // with a delay of 0 its own answer follows at once.
            for (; !underWay_.empty() && underWay_.front().first <= 0; underWay_.pop_front())
                fire(underWay_.front().second);
            for (auto& [steps, event] : underWay_) --steps;
            pass(step);
        }
        // Answers still on their way when the presses end are dropped, and their requests remain
        // awaited.
        underWay_.clear();
        return sent;
    }

private:
    std::deque<std::pair<int, EventType>> underWay_;
    int delay_ = 0;
    char met_ = '.';

protected:
    int pressed_ = 0;
};
}  // namespace

TEST_F(core_answers, WhatIsMeantGoesOutAndWhatCannotBeMeantDoesNot) {
    // In "R  R" the second press comes three steps, or 0.15 seconds, after the first. With no
    // delay the answer is too fresh to have been seen and the touch is swallowed. With a delay of
    // 10 the request is still awaited and gets held back. Seven steps, or 0.35 seconds, are enough
    // to have seen the answer.
    struct {
        const char* presses;
        int delay;  // of the answers, in steps
        const char *sent, *what;
    } cases[] = {
        {"R  R", 0, "+.", "two quick taps, with the answer between them"},
        {"R  R", 1, "+.", "the same a little later"},
        {"R  R", 10, "+-", "and on a slow line"},
        {"R      R", 0, "++", "who has seen the answer"},
        {"R  A", 0, "++", "everything else works at once"},
        {"R  S", 10, "+-", "unless it waits for the same answer"},
        {"R                      R", 20, "+.", "however long ago the last tap was"},
        {"R                          R", 20, "++", "that answer has been seen"},
        {"A  A", 0, "+.", "the next thing of a list, which has moved under the finger"},
        {"A  B  A", 10, "++-", "another one is meant, the same is not"},
        {"A   B   A", 2, "+++", "rows in turn"},
        {"L   L   L   L   L", 0, "+++++", "a series"},
        {"L   L   L   L   L", 5, "+++++", "a series on a slow line"},
        {"L   R       R", 10, "++-", "an older request has the same event"},
        {"R   L       R    R", 10, "+++-", "and one whose answer comes after the next request"},
    };
    for (const auto& [presses, delay, sent, what] : cases) {
        // Clears the waits and lets the last answer grow old, or one row would change the next.
        answers::endAll();
        pass(1);
        EXPECT_EQ(play(presses, delay), sent) << what;
    }
}

TEST_F(core_answers, APressDuringWhichTheAnswerComesWasMeantForWhatWasThereBefore) {
    const Point renew = placeOf('R'), other = placeOf('A');
    struct {
        Point from, to;
        bool counts;
        const char* what;
    } cases[] = {
        {renew, renew, false, "the second of two quick taps"},
        {other, other, true, "a press elsewhere"},
        {renew, other, true, "a drag"},
    };
    for (const auto& [from, to, counts, what] : cases) {
        // Ends long before the answer is due, so the request is still awaited when the finger goes
        // down again.
        play("R", 10);
        touches::began(1, from);
        fire(EventType_GetSvrTime);
        fire(EventType_HotelList);
        // The press within play() has been counted too.
        pressed_ = 0;
        // The release is dropped only if both ends of the touch lie on the button whose answer
        // came; otherwise it must get through.
        touches::ended(1, to);
        EXPECT_EQ(pressed_, counts) << what;
        answers::endAll();
        pass(1);
    }
}

TEST_F(core_answers, AWaitEndsWithoutItsEventToo) {
    const RequestId request = answeredBy(EventType_HotelList, renewal);
    Pair payload;
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"a refusal", [] { answers::end(EventType_HotelList); }},
        {"a new login", [] { MsgCenter::sharedMsgCenter()->init(); }},
        {"a refusal in silence", [] { pass(2.1f), fire(EventType_GetSvrTime); }},
    };
    for (const auto& [what, end] : cases) {
        sendRequest(request);
        // A clock that comes right after the request proves nothing and leaves the wait alone. The
        // same event after 2.1 seconds, in the last case, ends it.
        fire(EventType_GetSvrTime);
        // Fires the event without taking it for the answer.
        answers::fireBeside(EventType_HotelList, payload);
        EXPECT_TRUE(answers::isAwaited(EventType_HotelList)) << "a choice of the player";
        end();
        EXPECT_FALSE(answers::isAwaited(EventType_HotelList)) << what;
    }
}

TEST_F(core_answers, AScreenHearsOfALostAnswer) {
    RefPtr<Ref> screen = RefPtr<Ref>::adopt(new Ref), closed = RefPtr<Ref>::adopt(new Ref);
    std::string heard;
    // Same screen and same key as the next call, which therefore replaces it. The key 2 further
    // down stands beside them.
    answers::whenLost(screen, [&] { heard += "replaced "; });
    answers::whenLost(screen, [&] { heard += "first "; });
    answers::whenLost(
        screen, [&] { heard += "second "; }, 2);
    answers::whenLost(closed, [&] { heard += "closed "; });
    // The registration does not keep the screen alive, and once it is gone its function is not
    // called.
    closed = nullptr;
    pass(1.5f);
    fire(EventType_GetSvrTime);
    EXPECT_EQ(heard, "") << "told for another reason";
    pass(1);
    // Registered just before the clock comes, so this wait is too young to be called lost, while
    // the older two are 2.5 seconds old.
    answers::whenLost(
        screen, [&] { heard += "later "; }, 3);
    fire(EventType_GetSvrTime);
    EXPECT_EQ(heard, "first second ");
}

TEST_F(core_answers, WhereTheClockIsAskedForInVainTheLineIsDead) {
    Connection connection;
    connection.open();
    sendRequest(answeredBy(EventType_HotelList, renewal));
    // The limit lies between 14.5 and 15.5 seconds without the clock. Reaching it reports result 3
    // and ends the wait for the list as well.
    pass(14.5f);
    EXPECT_TRUE(connection.results.empty() || connection.results.back() == 0);
    EXPECT_TRUE(answers::isAwaited(EventType_HotelList));
    pass(1);
    EXPECT_EQ(connection.results.back(), 3);
    EXPECT_FALSE(answers::isAwaited(EventType_HotelList));
}

TEST_F(core_answers, ADeadLineIsToldToWhoeverHasAsked) {
    Connection connection;
    connection.open();
    // Silence alone is no sign of a dead line as long as no request has gone out.
    pass(20);
    EXPECT_EQ(connection.results.back(), 0) << "nobody has asked";
    sendRequest(renewal);
    pass(3);
    fire(EventType_GetSvrTime);
    pass(20);
    EXPECT_EQ(connection.results.back(), 0) << "the clock was told";
    sendRequest(renewal);
    pass(10);
    // Anything received starts the limit anew: 24.5 seconds after the request the line still
    // counts as alive, because this packet is only 14.5 old.
    MsgCenter::sharedMsgCenter()->processPacketData(0, nullptr, 0);
    pass(14.5f);
    EXPECT_EQ(connection.results.back(), 0) << "the line still moves";
    pass(1);
    EXPECT_EQ(connection.results.back(), 3);
    // What follows a request may come a while after its answer, and the clock that an earlier one has asked for.
    for (const RequestId& last : {RequestId(renewal), groupRequest(4), extendedRequest(300)}) {
        // Covers the 3 of the round before, so that the checks below see only a new report.
        connection.results.push_back(0);
        sendRequest(renewal);
        pass(1.5f);
        sendRequest(last);
        pass(0.6f);
        // Comes 2.1 seconds after the first request but 0.6 after the last, so it answers the
        // first one's question and must not settle the last. That one is given up between 16.6 and
        // 17.6 seconds after it was sent.
        fire(EventType_GetSvrTime);
        pass(16);
        EXPECT_EQ(connection.results.back(), 0);
        pass(1);
        EXPECT_EQ(connection.results.back(), 3);
    }
}

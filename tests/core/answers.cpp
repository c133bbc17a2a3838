#include "core/Answers.h"

#include <gtest/gtest.h>

#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/MsgCenter.h"
#include "core/SendRequest.h"
#include "input/Touches.h"
#include "tests/core/Connection.h"
#include "time/FrameLoop.h"
#include "time/WallClock.h"

namespace {
constexpr int renewal = 211, withdrawal = 135;

struct core_answers : testing::Test {
    void SetUp() override { pass(0); }
    void TearDown() override {
        answers::endAll();
        wallClock::set(0);
    }
    void pass(double seconds) {
        wallClock::set(now_ += seconds);
        FrameLoop::get().frame(0);
        IntervalManager::sharedIntervalManager()->fire(0);
    }

    // What went out (+) and what was held back (-) while the letters happened.
    std::string play(std::string_view letters) {
        std::string sent;
        Pair payload;
        for (char letter : letters) {
            switch (letter) {
                case 'r':  // a renewal
                    sent += sendRequest(answeredBy(EventType_HotelList, renewal)) ? '+' : '-';
                    break;
                case 'w':  // one thing of a list is withdrawn
                    sent += sendRequest(listedBy(EventType_HotelList, withdrawal)) ? '+' : '-';
                    break;
                case 'l':  // a mere look
                    sendRequest(repeatable(EventType_HotelList, renewal));
                    break;
                case 't':  // a finger touches the screen somewhere
                    touches::began(1, {5, 5});
                    touches::ended(1, {5, 5});
                    break;
                case 'A':  // the answer
                    EventManager::sharedEventManager()->fire(EventType_HotelList);
                    break;
                case 'o':  // something else that has its event
                    answers::fireBeside(EventType_HotelList, payload);
                    break;
                case 'a':  // an answer without the event
                    answers::arrived(EventType_HotelList);
                    break;
                case 'x':  // a refusal without an event
                    answers::end(EventType_HotelList);
                    break;
                case 'L':  // a new login
                    MsgCenter::sharedMsgCenter()->init();
                    break;
                case 'c':  // the server's clock
                    EventManager::sharedEventManager()->fire(EventType_GetSvrTime);
                    break;
                case ',':
                    pass(2);
                    break;
                case '.':
                    pass(0.1);
                    break;
                case ':':
                    pass(8);
                    break;
                case '~':
                    pass(15);
                    break;
            }
        }
        return sent;
    }

private:
    double now_ = 1767751200;
};
}  // namespace

TEST_F(core_answers, APressCountsOnceWhileItsAnswerIsOut) {
    struct {
        const char *letters, *sent, *what;
    } cases[] = {
        {"r.A.r.A", "++", "a quick line holds nothing back"},
        {"tr.tr.tr.A", "+--", "the later presses are dropped"},
        {"tr.t.Ar..r..r", "+--+", "who tapped meanwhile looks at the answer first"},
        {"tr.t.A.A.r..r", "+-+", "a second event does not end the pause"},
        {"r.~r", "++", "a lost answer"},
        {"tr.to.r", "+-", "what is no answer"},
        {"r:o:r", "++", "nor does it keep a lost answer's wait alive"},
        {"tr.t.aAr..r..r", "+--+", "an answer that has its event only as a rule"},
        {"r.ar", "++", "and without it"},
        {"r,r.cr", "+-+", "a refusal in silence"},
        {"r.cr", "+-", "a clock told for another reason"},
        {"r,A.r.cr", "++-", "one told after the answer, which was late"},
        {"rxr", "++", "a refusal"},
        {"r.Lr", "++", "a new login"},
        {"tw.tw.tw", "+++", "things of a list follow at once"},
        {"tw.t.AA.w...w", "+-+", "the one that has moved up does not"},
        {"tw.tw.AA...t.AA.w...w", "++-+", "neither after the second answer"},
        {"w.AA.tw.AA.tw", "+++", "a list on a quick line"},
        {"lr.A.r.A.r", "+-+", "the answer to an earlier look"},
        {"r.l.A.r.A.r", "++-", "and to a later one"},
        {"l.~r.A.r", "++", "a look without an answer"},
    };
    for (const auto& [letters, sent, what] : cases) {
        answers::endAll();
        pass(1);
        EXPECT_EQ(play(letters), sent) << what;
    }
}

TEST_F(core_answers, AfterASilenceTheServerIsAskedForItsClockOnce) {
    Connection connection;
    connection.open();
    sendRequest(answeredBy(EventType_HotelList, renewal));
    for (int i = 0; i < 3; ++i) pass(1.5);
    EXPECT_EQ(connection.sent(), "211: 17:01 ");
}

TEST_F(core_answers, AnotherEventHasItsOwnAnswer) {
    EXPECT_TRUE(sendRequest(answeredBy(EventType_HotelList, renewal)));
    EXPECT_TRUE(sendRequest(answeredBy(EventType_SaleList, groupRequest(1))));
    EXPECT_TRUE(answers::isAwaited(EventType_HotelList));
    EventManager::sharedEventManager()->fire(EventType_SaleList);
    EXPECT_TRUE(answers::isAwaited(EventType_HotelList));
    EXPECT_FALSE(answers::isAwaited(EventType_SaleList));
}

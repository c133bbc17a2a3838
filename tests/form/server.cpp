/*
 * Sends paid requests to the server and checks that the purse and the bag in the model lose the
 * price once. The requests of the test follow one another in a single session, so amounts are
 * compared with what was there at the start.
 */
#include "UI/form/FormRequests.h"
#include "UI/hotel/HotelRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "logic/Bag.h"
#include "logic/records/Form.h"
#include "logic/records/Player.h"
#include "tests/server/Played.h"

namespace {
struct form_server : testing::Test, Played {
    void SetUp() override {
        enterAs("tao");
        for (EventType type : {EventType_RankResult, EventType_HotelList, EventType_RetreatOP}) registerEvent(type);
    }
    // Empties the queue after the wait, so that the next call cannot take an old answer for the
    // new one.
    Pair answer(EventType type) {
        Pair payload = next(type);
        events.clear();
        return payload;
    }
};
}  // namespace

TEST_F(form_server, PricesLeaveThePurseOnce) {
    // A copy, because the model's record changes with the payments.
    const User before = model().getUser();
    const int flags = Bag::count(3001);
    // The first request raises formation 101 to 102. The second names 101 again, gets result 0 and
    // must not take another flag.
    for (int result : {1, 0}) {
        form::requestLevelUp(101);
        EXPECT_EQ(answer(EventType_RankResult).getInt("result"), result);
        EXPECT_EQ(model().getForm().id, 102);
        EXPECT_EQ(Bag::count(3001), flags - 1);
    }

    hotel::requestRenewals(3, 50);
    EXPECT_EQ(answer(EventType_HotelList).getInt("refreshCount"), 7);
    EXPECT_EQ(model().getUser().coupon, before.coupon - 140);
    EXPECT_EQ(model().getUser().gold, before.gold);

    practice::requestRetreat(16, 1, 3);
    answer(EventType_RetreatOP);
    EXPECT_EQ(model().getUser().tael, before.tael - 3000);
    // Ending the retreat at once returns the whole 3000 tael.
    practice::requestRetreatEnd(16);
    answer(EventType_RetreatOP);
    EXPECT_EQ(model().getUser().tael, before.tael);
}

/*
 * Drives the hotel dialog, where fighters are offered, recruited and renewed, and checks its
 * requests, pictures and tutorial steps. open creates the dialog, takes its first request out of
 * the record and then plays the server's list through offer. In an offer the id 0 stands for a
 * place whose fighter has been recruited. Renewed cards turn over in time, so tests let seconds
 * pass before they look at the end of the show.
 */
#include "UI/hotel/HotelDlg.h"
#include "UI/hotel/HotelFighterHirePage.h"
#include "UI/hotel/HotelRequests.h"
#include "input/TextField.h"
#include "logic/records/Hotel.h"
#include "tests/form/FormTest.h"

class hotel_dialog : public FormTest {
protected:
    void open(std::initializer_list<std::uint16_t> ids) {
        dialog = HotelDlg::create(current());
        EXPECT_EQ(sent(), "211:00 ");
        offer(ids);
    }
    // The list is replaced before the event is fired, since the dialog reads it from the model.
    void offer(std::initializer_list<std::uint16_t> ids) {
        model.getHotelData().fighters.clear();
        for (std::uint16_t id : ids) model.getHotelData().fighters.push_back({id});
        fire(EventType_HotelList);
    }
    template <class T>
    static T* first(Node* below) {
        // The search goes depth first and begins with the node itself. It returns null when there
        // is no node of the type, and callers here use the result without a check.
        if (auto* found = dynamic_cast<T*>(below)) return found;
        for (Node* child : below->getChildren())
            if (T* found = first<T>(child)) return found;
        return nullptr;
    }

    WeakPtr<Node> dialog;
};

TEST_F(hotel_dialog, TutorialRecruitsTheFirstAndLeaves) {
    guide.setPointerID(803);
    open({10});
    follow(804, "招 募");
    EXPECT_EQ(sent(), "209:00 ");
    offer({0});
    // The first place is already recruited, so the guide has nothing to point at and its rectangle
    // is empty.
    EXPECT_EQ(guide.getNewbiePointerRect(804).width, 0);
    follow(805, "common/btn_close.png");
    EXPECT_FALSE(shows("名册"));
}

TEST_F(hotel_dialog, TutorialRenewsFiftyTimesUnlessThatLosesARareFighter) {
    guide.setPointerID(4302);
    open({10, 14});
    follow(4303, "刷新50次");
    follow(4304, "确 定");
    // 50 is 32 in hex and goes out low byte first as 3200.
    EXPECT_EQ(sent(), "211:02033200 ");
    offer({10, 11});
    EXPECT_TRUE(shows("hotel/cardBack.jpg"));
    pass(6);
    EXPECT_FALSE(model.hotelRefreshPending());

    guide.setPointerID(4303);
    // The offer now holds 11, a rare fighter not yet recruited, whom a renewal would lose. The
    // tutorial ends here instead of asking the question.
    fire(EventType_NewbieTouch, {{"id", 4303}});
    EXPECT_EQ(guide.getPointerID(), 0);
    EXPECT_FALSE(shows("确 定"));
}

TEST_F(hotel_dialog, RenewalQuestionOutlivesItsPageAndHasNoShow) {
    open({0, 11, 52});
    press("免费刷新");
    EXPECT_TRUE(shows("未招募的紫色散仙"));
    // A new list arrives while the question is open and renews the page beneath it. The
    // confirmation must still send its request.
    offer({0, 11, 52});
    press("确 定");
    EXPECT_EQ(sent(), "211:01 ");
    EXPECT_FALSE(model.hotelRefreshPending());
}

TEST_F(hotel_dialog, TheCountdownStaysAtZeroAndAsksForNothing) {
    model.getHotelData().timeLeft = 3;
    open({10});
    // One second longer than the time left: the clock has to stop at zero and not run below it or
    // ask for a new list.
    pass(4);
    EXPECT_TRUE(find("00:00:00") && find("刷新20  "));
    EXPECT_EQ(sent(), "");
}

TEST_F(hotel_dialog, UnknownGeneralsAreShownToTheEnd) {
    // Set before the dialog opens so that the list is shown as turning cards. Ids without a known
    // fighter must not stop the show halfway.
    model.hotelRefreshPending() = true;
    open({999, 0, 65535});
    pass(6);
    EXPECT_FALSE(shows("hotel/cardBack.jpg"));
    EXPECT_TRUE(shows("hotel/has.png"));
}

TEST_F(hotel_dialog, ListReplyTakesTheOpenCardAway) {
    open({10});
    press("潜力1.10");
    press("head/0052.jpg");
    press("上一个");
    EXPECT_TRUE(shows("潜力: 1.90"));
    offer({10});
    EXPECT_FALSE(shows("上一个"));
    press("head/0052.jpg");
    // The card has to go with the dialog that opened it and not stay behind alone.
    dialog->removeFromParent();
    EXPECT_FALSE(shows("上一个"));
}

TEST_F(hotel_dialog, WhoLeafsThroughTheRosterQuicklyTurnsAPageWithEachTap) {
    open({10});
    press("潜力1.10");
    press("head/0052.jpg");
    pass(0.5f);
    const Point next = middleOf(find("下一个"));
    // The point is found once and tapped in quick succession. press would let half a second pass
    // around each tap and could hide one that is lost.
    for (const char* potential : {"潜力: 1.80", "潜力: 1.70", "潜力: 1.60"}) {
        quickTap(next);
        EXPECT_TRUE(shows(potential)) << potential;
        pass(0.1f);
    }
}

TEST_F(hotel_dialog, AutoRefreshHoldsTheCountToThePurse) {
    model.getUser().coupon = 95;
    model.getUser().gold = 130;
    open({10});
    // Coupons and gold count together: 95 + 130 = 225 pays for 11 renewals at 20, sent as 0b00. A
    // number too long for 32 bits is cut to 11 as well, while 4x is sent as 1 and an empty field
    // as 0.
    for (auto [typed, bytes] : {std::pair("40", "211:02040b00 "),
                                {"99999999999", "211:02040b00 "},
                                {"4x", "211:02040100 "},
                                {"", "211:02040000 "}}) {
        first<HotelFighterHirePage>(current())->onBtnAutoRefresh();
        first<TextField>(current())->setString(typed);
        press("hotel/cq.png");
        press("开始刷新");
        EXPECT_EQ(sent(), bytes) << typed;
    }
}

TEST_F(hotel_dialog, WishRequestsAndAnswers) {
    open({10});
    press("祈愿");
    hotel::requestWish(258);
    // 258 is 0102 in hex and shows the byte order: it is sent as 02010000.
    EXPECT_EQ(sent(), "45:00 45:0102010000 ");
    fire(EventType_HotelQiYuan, {{"opcode", 1}, {"ret", 2}});
    EXPECT_TRUE(shows("未知错误"));
}

/*
 * Walks through the practice, retreat and gift dialogs and checks their requests and texts. The
 * tests play the server: they write an answer into the model, through own or listRetreats, and
 * then fire its event, in that order because the dialogs read the model when the event comes.
 * Tutorial steps go through follow, which touches what the guide points at. Since sent() empties
 * the record, a forgotten reading would spill into the next expectation.
 */
#include "logic/records/Practice.h"
#include "UI/pack/PackDlg.h"
#include "UI/practice/PracticeDlg.h"
#include "UI/practice/PracticeOpener.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/practice/PracticingDlg.h"
#include "UI/practice/RetreatMainDlg.h"
#include "UI/practice/RewardDlg.h"
#include "logic/records/Pack.h"
#include "tests/form/FormTest.h"

class form_practice : public FormTest {
protected:
    form_practice() {
        own = {};
        model.getUserBuffList()[201] = 1000;
    }

    void listRetreats(const std::list<CTRetreatHeroInfoStruct>& retreats) {
        model.getCTRetreatHeroInfoData() = retreats;
        fire(EventType_RetreatOP, {{"type", 0}});
    }

    // A reference into the model, so assigning to it changes what the dialogs read. It is bound
    // before the constructor's body runs, which is why the body can already reset it.
    PracticeOccpuyInfo& own = model.getPracticeOccpuyInfo();
};

TEST_F(form_practice, RequestsOnTheWire) {
    using namespace practice;
    requestStop(12), requestSpeedUp(), requestRetreat(16, 1, 3), requestHurry(17), requestGiftClaim();
    // In the first 55 request 01 is the operation, followed by the three arguments: 16 in four
    // bytes, 1 in one byte and 3 in four.
    EXPECT_EQ(sent(), "52:010c000000 54: 55:01100000000103000000 55:02110000000001000000 207:00 ");
}

TEST_F(form_practice, TutorialBeginsPractice) {
    // A second tap has an answer of its own.
    for (int i = 0; i < 2; ++i) showPractice(current(), EventType_PracticeInfo);
    pass(0.4f);
    EXPECT_EQ(count("practice/type6.png"), 1);
    follow(2402, "practice/type6.png");
    EXPECT_EQ(sent(), "51:06000100 ");
    // A result other than 0 is a refusal: the choice stays open and the practising dialog does not
    // appear. The later answer leaves result at 0 and exchanges the two.
    own = {.result = 1, .time = 60};
    fire(EventType_PracticeOccupy);
    showPractice(current(), EventType_PracticeOccupy);
    EXPECT_TRUE(shows("practice/type6.png"));
    EXPECT_EQ(count("加速修炼"), 0);

    // The server may say it twice.
    own = {.time = 60, .type = 9};
    fire(EventType_PracticeOccupy);
    for (int i = 0; i < 2; ++i) showPractice(current(), EventType_PracticeOccupy);
    EXPECT_FALSE(shows("practice/type6.png"));
    EXPECT_EQ(count("加速修炼"), 1);

    guide.setPointerID(2403);
    // Taken before the touch, because the touch moves the tutorial on. It is compared with the
    // stop button afterwards.
    const Point pointed = guide.getNewbiePointerRect(2403).centre();
    fire(EventType_NewbieTouch, {{"id", 2403}});
    EXPECT_TRUE(guide.HasReport());
    EXPECT_EQ(sent(), "52:0001000000 ");
    EXPECT_TRUE(find("停止修炼")->getWorldBox().contains(pointed));
    follow(2404, "common/btn_close.png");
    EXPECT_FALSE(shows("加速修炼"));
}

TEST_F(form_practice, EachAnswerOpensItsDialogOnceWhateverElseIsOpen) {
    own = {.time = 60};
    for (EventType answer : {EventType_PracticeInfo, EventType_PracticeOccupy}) {
        enterScene();
        requestPractice();
        // Opened between the request and its answer, so the answer has to show its dialog although
        // another one is in front.
        PackDlg::create(current());
        for (int i = 0; i < 2; ++i) showPractice(current(), answer);
        EXPECT_EQ(all<PracticeDlg>().size() + all<PracticingDlg>().size(), 1u);
    }
}

TEST_F(form_practice, PagesAskAnewAndAStalePageIsClamped) {
    for (int id = 21; id <= 40; ++id) recruit(id);
    // Page 5 is beyond the end and is cut to 2. There the next button asks for nothing, while the
    // previous one stores 1, sends a new request and takes the dialog away.
    model.practicePage() = 5;
    PracticingDlg::create(current());
    EXPECT_TRUE(shows("第 2/2 页"));
    EXPECT_EQ(count("practice/noBody.png"), 24);
    press("common/page_next.png");
    EXPECT_EQ(sent(), "");
    press("common/page_pre.png");
    EXPECT_EQ(sent(), "48: ");
    EXPECT_EQ(model.practicePage(), 1);
    EXPECT_FALSE(shows("加速修炼"));
}

TEST_F(form_practice, NothingIsAskedForThatHeCannotPay) {
    constexpr unsigned price = 10;  // of each
    own.remainTimes = 1;
    // Sets the purse, presses and returns what was sent. Trying 9 and then 10 shows that the exact
    // price is enough and one less sends nothing.
    const auto tryWith = [this](unsigned gold, const char* button) {
        model.getUser().gold = gold;
        press(button);
        return sent();
    };
    PracticingDlg::create(current());
    EXPECT_EQ(tryWith(price - 1, "加速修炼"), "");
    press("确 定");
    EXPECT_EQ(tryWith(price, "加速修炼"), "54: ");
    fire(EventType_PendingClose);
    press("practice/jia.png");
    EXPECT_EQ(tryWith(price - 1, "购 买"), "");
    press("确 定");
    EXPECT_TRUE(tryWith(price, "购 买").starts_with("221:"));

    enterScene();
    RetreatMainDlg::create(current());
    listRetreats({{12, 0, 9000}});
    // Throws away the list request made when the dialog opened, which would otherwise be counted
    // as an answer to the next press.
    sent();
    EXPECT_EQ(tryWith(price - 1, "突飞猛进"), "");
    EXPECT_TRUE(shows("仙石，无法加速"));
    press("确 定");
    // The result is not compared here, since the press opens a question and the request is
    // expected after its confirmation.
    tryWith(price, "突飞猛进");
    press("确定");
    EXPECT_EQ(sent(), "55:020c0000000001000000 ");
}

TEST_F(form_practice, RefusalsSendNothingAndUsedUpTimeNeedsNoQuestion) {
    // Three obstacles at once: five fighters fill the places there are without VIP, remainTimes
    // was reset to 0, and the 99 hours set below exceed the stacking limit of 98.
    own.fighterNum = 5;
    model.getItems()[57] = {57, 1, 0};
    model.getUserBuffList()[4] = 99 * 3600;
    auto* dialog = PracticingDlg::create(current());
    EXPECT_FALSE(dialog->onPracticeFighter(12));
    press("确 定");
    for (auto [button, refusal] : {std::pair("加速修炼", "次数已满"), {"practice/jia.png", "叠加上限"}}) {
        press(button);
        EXPECT_TRUE(shows(refusal));
        press("确 定");
    }
    EXPECT_EQ(sent(), "");

    model.getUserBuffList() = {{23, 600}};
    fire(EventType_UserBuffUpdate);
    press("practice/jia.png");
    press("确 定");
    // No practice time is left in own, so stopping is sent at once. With time remaining the dialog
    // would ask first.
    press("停止修炼");
    EXPECT_EQ(sent(), "195:390000000101000000000000 53: ");
}

TEST_F(form_practice, TutorialSendsItsPupilIntoRetreat) {
    for (int id : {41, 42, 43, 44, 45, 46, 52}) recruit(id);
    model.getUser().tael = 1000;
    guide.setPointerID(4102);
    Node* dialog = RetreatMainDlg::create(current());
    follow(4103, "head/0052.jpg");
    // The list is long, so the head of 52 has to be brought inside the dialog before the guide can
    // point at it.
    EXPECT_TRUE(dialog->getWorldBox().contains(guide.getNewbiePointerRect(4103).centre()));
    press("确 定");
    EXPECT_TRUE(shows("仙石不足"));
    follow(4104, "普通修炼场");
    // A recruit has level 30, which earns 325 * 1500 = 487500 in an hour on the normal ground. The
    // purse holds exactly the 1000 tael that hour costs.
    EXPECT_TRUE(shows("消耗银币1000，预计获得487500经验"));
    follow(4105, "确 定");
    EXPECT_EQ(sent(), "55:00 55:01340000000101000000 ");
}

TEST_F(form_practice, TutorialEndsWithoutItsPupil) {
    guide.setPointerID(4103);
    RetreatMainDlg::create(current());
    // Fighter 52 was not recruited here, so the tutorial is ended instead of waiting for a head
    // that cannot be touched.
    fire(EventType_NewbieTouch, {{"id", 4103}});
    EXPECT_EQ(guide.getPointerID(), 0);
}

TEST_F(form_practice, RetreatRowsCountOutOfSightAndTheirQuestionsOutliveThem) {
    RetreatMainDlg::create(current());
    // Unknown fighter 999, ground 7, the largest possible time and two equal rows must all be
    // bearable. For 16, 3601 seconds count as two started hours, 2 * 31500 = 63000.
    listRetreats({{16, 1, 3601}, {999, 7, 360000}, {12, 0, UINT32_MAX}, {12, 0, 9000}, {12, 0, 9000}, {13, 0, 2}});
    EXPECT_TRUE(shows("预期获得经验 63000"));
    EXPECT_EQ(sent(), "55:00 ");
    // Four seconds take 16 down to 3597, which is one started hour, and use up the 2 seconds of 13
    // in the last row. That end asks for the list once, even if the row is scrolled out of sight.
    pass(4);
    EXPECT_TRUE(shows("预期获得经验 31500"));
    EXPECT_EQ(sent(), "55:00 ");

    listRetreats({{16, 1, 3601}});
    press("提前出关");
    // The row is removed while its question is still open. Confirming must send the request for 16
    // all the same, so the question cannot depend on the row.
    listRetreats({});
    press("确定");
    EXPECT_EQ(sent(), "55:02100000000100000000 ");
}

TEST_F(form_practice, EachAnswerReplacesTheGift) {
    RewardDlg::create(current());
    model.getRewardData() = {2, {{14, 1}, {31, 2}}};
    // The second answer has to replace the pictures of the first; adding to them would show four.
    for (int i = 0; i < 2; ++i) fire(EventType_RewardDraw);
    pass(0.4f);
    EXPECT_EQ(count("common/item_bk5.png"), 2);
    press("稍后领取");
    EXPECT_EQ(sent(), "207:01 ");
    pass(2);
    EXPECT_TRUE(find("领取奖励"));
    model.getRewardData() = {};
    fire(EventType_RewardDraw);
    EXPECT_EQ(count("common/item_bk5.png"), 0);
    EXPECT_TRUE(shows("今日礼包已领完"));
}

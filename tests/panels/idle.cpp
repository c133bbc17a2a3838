/*
 * Checks the fights that run by themselves: the hook on a monster and the automatic runs through
 * dungeons and formations. A test sets the records in the model, starts or resumes a run, feeds it
 * reports as events and compares the windows, the requests and the flags that say whether a run is
 * on. Reports are put into the model first and then announced, because the event itself carries no
 * data. Several tests leave records of an earlier run behind on purpose, to see that a new one is
 * not mistaken for it.
 */
#include "logic/records/Idle.h"
#include "UI/idle/AutoFightPanel.h"
#include "UI/idle/AutoRunPanel.h"
#include "UI/idle/CopyAutoFightPanel.h"
#include "UI/panels/CopyPanel.h"
#include "UI/panels/FormationPanel.h"
#include "logic/Travel.h"
#include "logic/records/Copy.h"
#include "logic/records/Daily.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"
#include "tests/panels/PanelTest.h"

namespace {

struct panels_idle : PanelTest {
    // The model is shared by all tests, so flags, buffs and goods left by an earlier one are
    // cleared here. The bag starts empty with 100 places.
    panels_idle() {
        setLevel(45);
        model.getIsHooking() = model.getIsCopyHooking() = model.getIsFormationing() = false;
        model.getUserBuffList().clear();
        model.getItems().clear();
        model.getUser().capacity = 100;
        model.getCurPackNum() = 0;
        model.getCopyAutoFightInfo() = {};
        model.getCurrentCopyInfo().copyId = 1;
        model.getFormationInfo().formationID = 1;
    }
    // Opens the window on monster 5010 and takes the two requests of its start, so that later
    // checks see only what the test itself causes.
    AutoFightPanel* hook() {
        auto* panel = AutoFightPanel::create(current(), NpcObject::fromMonster(5010));
        EXPECT_EQ(sent(), "175: 74: ");
        return panel;
    }
    void report(const CopyAutoFightInfo& info) {
        model.getCopyAutoFightInfo() = info;
        fire(EventType_CopyAutoFightUpdate);
    }
};

}  // namespace

TEST_F(panels_idle, CharmsAddUpToNinetyNineHours) {
    hook();
    // Item 55 has an unbound piece and sends 00 for it; item 56 has only bound ones and sends 01.
    model.getItems()[55] = {55, 3, 1};
    model.getItems()[56] = {56, 3, 0};
    struct Case {
        int buff;
        unsigned seconds;
        const char* request;
    };
    // 98 hours and the hour of the charm make exactly 99, which is still allowed. One second more
    // is refused. For buff 24 there is no charm in the bag.
    for (Case c : {Case{5, 98 * 3600, "195:370000000001000000000000 "},
                   {5, 98 * 3600 + 1, ""},
                   {6, 60, "195:380000000101000000000000 "},
                   {24, 60, ""}}) {
        model.getUserBuffList() = {{c.buff, c.seconds}};
        press("使用加速符");
        EXPECT_EQ(sent(), c.request) << c.buff << " " << c.seconds;
        pass(0.4f);
        tap({5, 5});  // closes a refusal
    }
}

TEST_F(panels_idle, SpeedUpsArePaidAndCounted) {
    model.getHookInfo() = {5010, 0, 0, 100, 1};
    hook();
    // Gold and coupons are each one short. Together they would be enough, but the price has to
    // come from one of them.
    model.getUser().gold = model.getUser().coupon = AutoRunRules::hurryPrice - 1;
    press("加速一小时");
    EXPECT_EQ(sent(), "");
    pass(0.4f);
    tap({5, 5});
    model.getUser().gold = AutoRunRules::hurryPrice;
    press("加速一小时");
    EXPECT_EQ(sent(), "159: ");
    // The money would still do, so now only the used-up number of speed-ups can hold the request
    // back.
    model.getHookInfo().max = 0;
    fire(EventType_HookUpdate);
    EXPECT_TRUE(find("剩余次数:0"));
    press("加速一小时");
    EXPECT_EQ(sent(), "");
}

TEST_F(panels_idle, HookPointsOnlyToWhatHasEntriesLeftToday) {
    // A fixed noon makes the test independent of the machine's clock and keeps it far from the
    // change of the day.
    std::tm noon{.tm_hour = 12, .tm_mday = 7, .tm_year = 126, .tm_isdst = -1};
    model.setServerStartTime(std::uint32_t(std::mktime(&noon)));
    hook();
    struct Case {
        std::uint8_t dungeons, maps;
        const char* hint;
    };
    // One free and two paid entries make three a day. With two dungeons used the hint shows 2 / 3;
    // with all three used it turns to the maps, 1 / 3; with both used up nothing is left to point
    // to.
    for (Case c : {Case{2, 1, "2 / 3"}, {3, 1, "1 / 3"}, {3, 3, "稍后开始"}}) {
        model.getDailyData().copyData = {{.curCount = c.dungeons, .freeCount = 1, .payCount = 2}};
        model.getDailyData().rankData = {{.curCount = c.maps, .freeCount = 1, .payCount = 2}};
        fire(EventType_ActivityList);
        pass(2.1f);
        EXPECT_TRUE(find(c.hint)) << c.hint;
    }
}

TEST_F(panels_idle, HookShowsTheNewestTwentyLinesAndFightsOn) {
    hook();
    for (int i = 1; i <= 25; ++i) {
        Pair line;
        line.set("hookMsg", "line " + std::to_string(i));
        EventManager::sharedEventManager()->fire(EventType_HookInfoArrived, line);
    }
    pass(60);
    // Of 25 lines the last twenty remain, 25 down to 6, with the newest at the top.
    EXPECT_TRUE(finds({"line 25", "line 6"}));
    EXPECT_FALSE(find("line 5"));
    EXPECT_GT(find("line 25")->getWorldBox().y, find("line 24")->getWorldBox().y);
    // Drops what went out during the minute of fighting, so that the next check sees only the
    // stop.
    sent();
    press("停止挂机");
    EXPECT_EQ(sent(), "158: ");
    EXPECT_FALSE(model.getIsHooking());
}

TEST_F(panels_idle, MembersOfHighRankRunForLess) {
    // The first dungeon costs 300.
    const std::string prices = format("银币自动需消耗300银币, 仙石自动需消耗%u仙石(礼券)", AutoRunRules::runPrice);
    // Rank 3 is asked to choose how to pay and sends nothing yet. Rank 4 starts at once and never
    // sees the prices.
    for (auto [rank, isFree, request] : {std::tuple(3, false, ""), {4, true, "150:000100 "}}) {
        enterScene();
        model.getUser().vipLevel = std::uint32_t(rank);
        CopyPanel::create(current());
        press("自动副本");
        pass(0.1f);
        EXPECT_EQ(!find(prices), isFree);
        EXPECT_EQ(sent(), request);
        EXPECT_EQ(model.getIsCopyHooking(), isFree);
    }
    enterScene();
    model.getUser().vipLevel = 0;
    FormationPanel::create(current());
    EXPECT_FALSE(find("自动阵图"));
}

TEST_F(panels_idle, RunNamesItsOpponentAndCountsItsDrops) {
    auto* panel = CopyAutoFightPanel::create(current(), 1);
    report({.type = 0, .copyID = 1, .floorID = 1, .npcID = 2});
    EXPECT_TRUE(find("幽谷蛇妖"));
    // A floor that the table does not have is the last one.
    report({.type = 2, .copyID = 1, .floorID = 9, .npcID = 1});
    EXPECT_TRUE(find("赤炎妖王"));
    // Leaving has to clear the drops as well, or the next run would begin with the spoils of this
    // one.
    report({.type = 3, .copyID = 1, .floorID = 1, .npcID = 2, .itemCount = 1, .FightDrops = {{14, 3}}});
    press("离 开");
    EXPECT_FALSE(model.getIsCopyHooking());
    EXPECT_TRUE(model.getCopyAutoFightInfo().FightDrops.empty());
    EXPECT_FALSE(panel->getParent());

    model.getCurrentCopyInfo().copyId = 77;
    CopyAutoFightPanel::create(current(), 1);
    // These reports name neither floor nor opponent, and the window must bear that up to the end
    // of the run.
    report({.type = 0, .copyID = 77});
    report({.type = 4, .copyID = 77});
    EXPECT_TRUE(find("恭喜!   副本通关!"));
}

TEST_F(panels_idle, RunThatEndedElsewhereLeavesNothingBehind) {
    model.getIsCopyHooking() = true;
    // The flag says that a run is on, while the record says that it has ended. The flag counts
    // until resuming compares the two and clears it without opening a window.
    model.getCopyAutoFightInfo() = {.type = 1, .copyID = 1};
    EXPECT_TRUE(travel::isIdling()) << "until he comes home";
    resumeAutoRun(current());
    EXPECT_FALSE(travel::isIdling());
    EXPECT_FALSE(find("停止战斗"));

    model.getIsHooking() = true;
    // No time is left on the hook, so it is over in the same way.
    model.getHookInfo() = {.npcId = 5010, .time = 0};
    resumeAutoRun(current());
    EXPECT_FALSE(model.getIsHooking());
    EXPECT_FALSE(find("停止挂机"));
}

TEST_F(panels_idle, RunThatIsOverHoldsThePlayerAndKeepsItsSpoilsInSight) {
    for (int end : {AutoFightNews::Lost, AutoFightNews::Cleared}) {
        model.getActPair()->set("result", 1);
        startAutoRun(AutoRun::Dungeon);
        report({.type = AutoFightNews::Won, .copyID = 1, .itemCount = 1, .FightDrops = {{14, 3}}});
        // Only the type changes, so the drops of the victory before stay in the record and have to
        // remain on show.
        model.getCopyAutoFightInfo().type = std::uint8_t(end);
        fire(EventType_CopyAutoFightUpdate);
        // The run is over, but the player is held until he closes the window; after that the same
        // move is sent.
        EXPECT_EQ(travel::moveTo(1796), travel::HeldByIdling);
        EXPECT_EQ(all<AutoRunPanel>().size(), 1u);
        EXPECT_EQ(model.getCopyAutoFightInfo().FightDrops.size(), 1u);
        EXPECT_EQ(model.getActPair()->getInt("result"), 2) << "the way back to the script's page";
        press("离 开");
        EXPECT_TRUE(model.getCopyAutoFightInfo().FightDrops.empty());
        EXPECT_EQ(travel::moveTo(1796), travel::Sent);
    }
}

TEST_F(panels_idle, ANewRunEndsTheOneThatIsOver) {
    startAutoRun(AutoRun::Dungeon);
    report({.type = AutoFightNews::Cleared, .copyID = 1});
    startAutoRun(AutoRun::Formation);
    // The window of the finished dungeon has to make way, and its flag with it, or two runs would
    // count as going on.
    EXPECT_EQ(all<AutoRunPanel>().size(), 1u);
    EXPECT_FALSE(model.getIsCopyHooking());
}

TEST_F(panels_idle, RunIsStoppedForNothingAndFinishedForItsPrice) {
    // Dungeons use message 150 and formations 152, with the same body: 00 starts, 01 stops and 02
    // finishes at once. The second byte is the number of the dungeon or formation, here 2, and a
    // start adds the way of paying.
    for (auto [run, message] : {std::pair(AutoRun::Dungeon, "150:"), {AutoRun::Formation, "152:"}}) {
        model.getCurrentCopyInfo().copyId = model.getFormationInfo().formationID = 2;
        startAutoRun(run, 1);
        EXPECT_EQ(sent(), message + std::string("000201 "));
        // Presses a button, makes sure that nothing goes out before the question is answered, then
        // confirms and returns what was sent.
        const auto confirm = [this](const char* button) {
            press(button);
            pass(0.1f);
            EXPECT_EQ(sent(), "") << "before the question is answered";
            press("确 定");
            pass(0.1f);
            return sent();
        };
        // One short in both purses, which are not added together. Later the coupons alone reach
        // the price, and that is enough.
        model.getUser().gold = model.getUser().coupon = AutoRunRules::finishPrice - 1;
        EXPECT_EQ(confirm("立刻完成"), "");
        EXPECT_TRUE(find("您的仙石(礼券)不足, 请先购买"));
        press("确 定");
        model.getUser().coupon = AutoRunRules::finishPrice;
        EXPECT_EQ(confirm("立刻完成"), message + std::string("0202 "));
        EXPECT_EQ(confirm("停止战斗"), message + std::string("0102 "));
    }
}

// The records still hold how the last ones ended.
TEST_F(panels_idle, WhoComesHomeBeforeTheFirstReportFindsHisWindow) {
    const auto comeHome = [this] {
        enterScene();
        resumeAutoRun(current());
    };
    // Left over from a hook on another monster, with no time remaining. Taken for the present one,
    // it would close the new hook at once or show the wrong opponent.
    model.getHookInfo() = {.npcId = 5001, .time = 0, .max = 2};
    model.getUser().gold = AutoRunRules::hurryPrice;
    startHook(current(), NpcObject::fromMonster(5010));
    EXPECT_TRUE(finds({"剩余次数:2", "即使下线也可以获得经验 !"}));
    sent();
    press("加速一小时");
    EXPECT_EQ(sent(), "159: ");
    // No report has come since the start, so the window must be rebuilt from what the start itself
    // noted, with monster 5010 and not 5001.
    comeHome();
    EXPECT_TRUE(find(NpcObject::fromMonster(5010).name));
    press("停止挂机");

    // Both records say that the last run ended. A start has to overrule that, or coming home would
    // clear the new run as finished.
    model.getCopyAutoFightInfo().type = model.getFormationAutoFightInfo().type = 1;
    for (AutoRun run : {AutoRun::Formation, AutoRun::Dungeon}) {
        startAutoRun(run);
        comeHome();
        EXPECT_TRUE(find("停止战斗"));
    }
}

/*
 * Plays sample accounts against the local server and moves the clock across hours and midnights,
 * to see what starts anew, what falls due and what must stay. Each case logs in through begin, at
 * nine in the morning, and any setting of the world comes before that. A request changes the
 * records in model() only when its answer is in, so settle, pass or next stands between asking and
 * looking. References to records are taken once and read again after later answers.
 */
#include "UI/campwar/CampWarRequests.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/copy/CopyRequests.h"
#include "UI/form/FormRequests.h"
#include "UI/idle/IdleRequests.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/tower/TowerRequests.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "config/TaskConfig.h"
#include "core/SendRequest.h"
#include "devserver/Clock.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/records/CampWar.h"
#include "logic/records/Clan.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Idle.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Practice.h"
#include "logic/records/Task.h"
#include "logic/records/Tower.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/TaskOffice.h"
#include "logic/rules/TaskRules.h"
#include "tests/server/Played.h"

// What the local server counts by the day, and what takes some minutes.
struct server_days : testing::Test, Played {};

TEST_F(server_days, EachCounterOfTheDayStartsAnewAtMidnight) {
    constexpr int monster = 5010, commonSite = 6, dungeon = 1, formationMap = 1, companion = 16;
    begin("tao");
    // Here use spends something, look asks the server for the present state and used reads from
    // the records how much is spent. It must give 0 on an untouched day, so what the records count
    // down is taken from 3: one use leaves 2, and 3 - 2 = 1.
    struct Counter {
        const char* name;
        std::function<void()> use, look;
        std::function<int()> used;
    };
    const DailyData& day = model().getDailyData();
    const auto lookAtDay = [] { sendRequest(175); };
    // Where look is empty, the record has to be right after midnight without a request.
    const Counter counters[]{
        {"speeding up the idle fight", [] { idle::requestHookSpeedUp(); }, [] {},
         [] { return 3 - model().getHookInfo().max; }},
        {"speeding up the practice", [] { practice::requestSpeedUp(); }, [] { requestPractice(); },
         [] { return 3 - model().getPracticeOccpuyInfo().remainTimes; }},
        {"dungeons", [] { dungeon::requestEnter(dungeon); }, lookAtDay, [&] { return day.copyData.back().curCount; }},
        {"formation maps", [] { dungeon::requestEnterFormation(formationMap); }, lookAtDay,
         [&] { return day.rankData.back().curCount; }},
        {"free offers of the yamen", [] { TaskOffice::requestTaskOffice(TaskOffice::Yamen, TaskOffice::FreeRefresh); },
         [] { TaskOffice::requestTaskOffice(TaskOffice::Yamen); }, [] { return model().getDailyTask().leftCount; }},
        {"signing in", clan::requestSignIn, clan::requestDepotState,
         [] { return !model().getClanDepotBase().hasReward; }},
        {"tickets of the tower", tower::requestBuyTicket, tower::requestState,
         [] { return model().getClimbTowerData().buyCount; }},
        {"the expedition", [] { form::requestExpeditionBattle(1); }, [] { sendRequest(58, u8(1)); },
         [] { return int(model().expeditionMapPoints()[1].state); }},
        {"points", [] {}, [] {},
         // The day's login gives 20.
         [] { return model().getActiveData().currActive - 20; }},
    };
    // Speeding up needs something that is under way. The site has to be his before the companion
    // can start to practise there, hence the settle between the two.
    idle::requestHook(monster);
    practice::requestOccupy(commonSite);
    settle();
    practice::requestStart(companion);
    for (const Counter& counter : counters) {
        counter.use();
        settle();
        counter.look();
        settle();
        EXPECT_GT(counter.used(), 0) << counter.name;
    }

    // Five seconds before midnight the ticket still counts, so it is the change of day that clears
    // it and not the hours that went by. The next step of 10 seconds ends five seconds after
    // midnight.
    pass(devserver::secondsUntilMidnight() - 5);
    tower::requestState();
    settle();
    EXPECT_EQ(model().getClimbTowerData().buyCount, 1);
    pass(10);
    // Nothing is used in this round, only asked for.
    for (const Counter& counter : counters) {
        counter.look();
        settle();
        EXPECT_EQ(counter.used(), 0) << counter.name;
    }
}

TEST_F(server_days, ANewcomersOfficeTasksAreWithinHisPowerAndARefreshBringsOthers) {
    world.set("guide.task=4");
    begin("lin");
    // The limit for the foes in the tasks of both offices.
    const int level = model().getMajorFigher()->level;
    for (int office : {TaskOffice::Sect, TaskOffice::Yamen}) {
        // Sends the operation and returns the tasks then on offer. On the way it checks the foe of
        // each one, so the refreshed offers are examined as well.
        const auto offers = [&](TaskOffice::Operation operation) {
            TaskOffice::requestTaskOffice(office, operation);
            settle();
            std::set<std::uint32_t> ids;
            for (const auto& [slot, offer] : model().getDailyTask().Tasks) {
                ids.insert(offer.tId);
                const TaskInfo task = tables().getTaskConfig()->GetTaskInfoById(int(offer.tId));
                const int monster = TaskRules::goalOf(task).monster;
                EXPECT_LE(tables().getMonsterConfig()->getMonsterInfo(monster).level, level) << task.name;
            }
            return ids;
        };
        const auto before = offers(TaskOffice::Fetch);
        // The set drops duplicates, so six means six different tasks.
        EXPECT_EQ(before.size(), 6u);
        // Passes as soon as one task differs.
        EXPECT_NE(offers(TaskOffice::FreeRefresh), before);
    }
}

TEST_F(server_days, TwoHoursOnlineAreNotThoseOfWhoIsAway) {
    // Two hours are 7200 seconds; the rest is a margin.
    constexpr int overTwoHours = 7300;
    // Asks anew and reads how often staying online was counted. The -1 tells a deed missing from
    // the list from one not yet done.
    const auto timesCounted = [this] {
        sendRequest(74);
        settle();
        for (const auto& [place, deed] : model().getActiveData().activeList)
            if (deed.activeId == ActivityRules::StayOnline) return int(deed.makeActiveNum);
        return -1;
    };
    begin("tao");
    // The hours online since nine belong to the old day, so the count begins with a new one.
    pass(devserver::secondsUntilMidnight() + 1);
    // He is away for more than two hours and then logs in. Still 0 shows that this time was not
    // counted; the same span online then gives 1.
    hangUp();
    pass(overTwoHours);
    enterAs("tao");
    EXPECT_EQ(timesCounted(), 0);
    pass(overTwoHours);
    EXPECT_EQ(timesCounted(), 1);
}

TEST_F(server_days, WhatTheDealerHasSoldOutIsThereAgainTheNextDay) {
    // One of three is left.
    constexpr int good = 2, item = 507;
    world.set("dealer=100000");
    begin("tao");
    const int before = Bag::count(item);
    // Tries to buy one more and returns all that was bought since the start. A refused purchase
    // therefore repeats the last number: 1, 1 and, after midnight, 2.
    const auto boughtSoFar = [&] {
        clanLand::requestBuy(good);
        settle();
        return Bag::count(item) - before;
    };
    EXPECT_EQ(boughtSoFar(), 1);
    EXPECT_EQ(boughtSoFar(), 1) << "sold out";
    pass(devserver::secondsUntilMidnight() + 1);
    EXPECT_EQ(boughtSoFar(), 2);
}

TEST_F(server_days, WhoGuardsALayerAtSevenHasItsTreasure) {
    constexpr int ironEssence = 502, ofSecondLayer = 2;
    begin("tao");
    const int before = Bag::count(ironEssence);
    // Five seconds past seven in the evening, when the treasure has been given out.
    pass(devserver::secondsUntil(19, 0) + 5);
    EXPECT_EQ(model().getLockEvilRewardInfo().itemID, ironEssence);
    // The second request must bring nothing more: the bag stays at two above the start.
    for (int tries : {1, 2}) {
        lockEvil::requestReward();
        settle();
        EXPECT_EQ(Bag::count(ironEssence), before + ofSecondLayer) << tries;
    }
}

TEST_F(server_days, AfterTheLastGiftOfTheDayTheNextIsDueTomorrow) {
    constexpr int gifts = 2, betweenGifts = 300;
    begin("tao");
    // A reference, so the checks below see what the latest answer has put there.
    const RewardData& gift = model().getRewardData();
    // A gift is on offer from the start but is claimed only after its 300 seconds. The second
    // claim is the last of the day and leaves the list empty.
    for (int taken = 0; taken < gifts; ++taken) {
        EXPECT_FALSE(gift.reward_list.empty()) << taken;
        pass(betweenGifts);
        practice::requestGiftClaim();
        settle();
    }
    EXPECT_TRUE(gift.reward_list.empty());
    // The field has 16 bits, so the wait is capped at 65535 seconds. Here it is about 9:10, which
    // leaves some 53400, below the cap.
    EXPECT_EQ(gift.countDown, std::min<unsigned>(devserver::secondsUntilMidnight(), UINT16_MAX));
    // A minute before midnight the wait is asked for again, now 60. A second after midnight the
    // gift must be there without another request.
    pass(devserver::secondsUntilMidnight() - 60);
    practice::requestGift();
    settle();
    EXPECT_EQ(gift.countDown, 60);
    pass(61);
    EXPECT_FALSE(gift.reward_list.empty());
}

TEST_F(server_days, WhoLeavesTheCampWarComesBackAfterFiveMinutes) {
    registerEvent(EventType_CountryWarJoin);
    begin("tao");
    // Joining and leaving are both answered with the same event, and its result tells which it
    // was.
    const auto answerTo = [this](void (*request)()) {
        request();
        return next(EventType_CountryWarJoin).getInt("result");
    };
    enum { Joined, Left, TooSoon = 3 };
    EXPECT_EQ(answerTo(campWar::requestJoin), Joined);
    EXPECT_EQ(answerTo(campWar::requestLeave), Left);
    EXPECT_EQ(answerTo(campWar::requestJoin), TooSoon);
    // The wait is 300 seconds from leaving: 299 are too few, 301 enough. The refused attempts in
    // between must not start it anew.
    pass(299);
    EXPECT_EQ(answerTo(campWar::requestJoin), TooSoon);
    pass(2);
    EXPECT_EQ(answerTo(campWar::requestJoin), Joined);
}

TEST_F(server_days, AnotherClanGivesNoNewTasksOnTheSameDay) {
    constexpr std::uint32_t otherClan = 202;
    begin("tao");
    const ClanSelfInfo& own = model().getClanSelfInfo();
    // A copy, because own is a reference and its name changes with the clan.
    const std::string before = own.name;
    ASSERT_EQ(own.task_done, 1);
    clan::requestLeave();
    settle();
    clan::requestJoin(otherClan);
    // Leaves the new clan a few seconds to take him in. The other name proves that it did, so the
    // 1 below really is carried over.
    pass(4);
    EXPECT_NE(own.name, before);
    EXPECT_EQ(own.task_done, 1);
}

TEST_F(server_days, TheMarketsDotIsOutOnceItsPageWasOpenedUntilTheNextOffers) {
    registerEvent(EventType_Market);
    begin("mei");
    enum { FromButton, FromPage };
    // The same request comes from the button and from the page, and only the second argument tells
    // them apart.
    const auto countFor = [this](int asker) {
        sendRequest(85, u8(1), u8(asker));
        return next(EventType_Market).getInt("refreshCount");
    };
    // The button hears 0 until the page has asked once, then 3 like the page. New offers after
    // midnight set it back to 0.
    EXPECT_EQ(countFor(FromButton), 0);
    EXPECT_EQ(countFor(FromPage), 3);
    EXPECT_EQ(countFor(FromButton), 3);
    pass(devserver::secondsUntilMidnight() + 1);
    EXPECT_EQ(countFor(FromButton), 0);
}

TEST_F(server_days, TheActivityCentreMarksWhatCanBeTakenAndNothingElse) {
    constexpr unsigned loginReward = 3, rumours = 101;
    for (EventType type : {EventType_ActRed, EventType_ActResult}) registerEvent(type);
    begin("mei");
    // Returns the numbers of the activities whose status is not zero, after the server has
    // answered.
    const auto marked = [this] {
        PlatformLogic::sharedPlatformLogic()->activityRed();
        EXPECT_EQ(next(EventType_ActRed).getInt("result"), 0);
        std::set<unsigned> ids;
        for (const auto& [id, status] : model().getActivityRed())
            if (status) ids.insert(id);
        return ids;
    };
    EXPECT_EQ(marked(), (std::set{loginReward, rumours}));
    GameLogic::sharedGameLogic()->sendActRequest("getFourteenReward");
    // Waits for the claim to be answered; otherwise the marks could still be the old ones.
    next(EventType_ActResult);
    EXPECT_EQ(marked(), (std::set{rumours}));
    pass(devserver::secondsUntilMidnight() + 1);
    EXPECT_EQ(marked(), (std::set{loginReward, rumours}));
}

TEST_F(server_days, TheCampWarBeginsAndEndsAtItsHours) {
    constexpr int battlefield = 1552, coming = 0, running = 1;
    world.set("weekday=1");  // when the schedule announces twice the honour
    begin("tao");
    const CTInforStruct& war = model().getCTInforStruct();
    // A copy of the honour before the war, to compare with at the end.
    const unsigned honour = model().getUser().achievement;
    // He joins at 19:59:30 and must find the war still to come. 31 seconds later, at 20:00:01, it
    // runs.
    pass(devserver::secondsUntil(20, 0) - 30);
    sendRequest(160, u16(battlefield));
    campWar::requestJoin();
    settle();
    EXPECT_EQ(war.flag, coming);
    pass(31);
    EXPECT_EQ(war.flag, running);
    // Separate steps, since each one lets the server's messages arrive. The four together bring
    // 40.
    for (int fight = 0; fight < 4; ++fight) pass(3);
    EXPECT_EQ(war.achieve, 40);
    EXPECT_EQ(model().getUser().achievement, honour + 40);

    // Half an hour later the war is over, and the flag shows the next one as coming.
    pass(1800);
    EXPECT_EQ(war.flag, coming);
}

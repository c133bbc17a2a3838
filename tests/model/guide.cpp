/*
 * Drives the beginner's guide through NewbieLogic: task lists, levels, equipment and items go into
 * the shared model, and the tests read back the open place, the open menus and the progress to
 * start. The tasks helper replaces both lists and then fires the event on which the guide finds
 * its place again, so lists changed without it may not be noticed. Other tests cover the buttons
 * the guide points at, the requests it sends and the hours of daily activities. The fixture writes
 * the configuration before it calls init on model and guide.
 */
#include <gtest/gtest.h>

#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Task.h"
#include "scene/Node.h"
#include "tests/core/Connection.h"
#include "tests/model/GameFiles.h"

namespace {

struct model_guide : testing::Test {
    model_guide() {
        folder.writeToPackage(
            "config/ClientTaskConf.xml",
            "<t><t id='123' playerLevel='1'/><t id='1' playerLevel='1'/><t id='2' playerLevel='2'/></t>");
        folder.writeToPackage("config/item_new.xml", "<t><i id='2200' level='40'/></t>");
        model.init();
        // The user outlives each test in the shared model, so he is reset here by hand.
        model.getUser() = User();
        guide.init();
        model.getFighters()[1].id = 1;
        model.getFighters()[1].level = 1;
    }
    // What the server says about the tasks.
    void tasks(std::list<std::uint32_t> usable, std::vector<std::uint32_t> accepted = {}) {
        model.getUsableTasks() = std::move(usable);
        model.getTasks().clear();
        // emplace_back returns the new task, whose other fields keep their defaults; it is thus
        // not completed.
        for (std::uint32_t id : accepted) model.getTasks().emplace_back().taskId = id;
        EventManager::sharedEventManager()->fire(EventType_GetTaskList);
    }

    GameFiles folder;
    DataManager& model = *DataManager::sharedDataManager();
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
};

}  // namespace

TEST_F(model_guide, StepsLeadThroughTheirChainAndStopWhereATriggerIsDue) {
    // A step is its chain times 100 plus its place in it. 106 runs on into chain 2, 1604 jumps to
    // chain 34, and 0 means that the guide stops, which is also the answer for 0 and -5.
    for (auto [step, next] : std::vector<std::pair<int, int>>{{101, 102},
                                                              {106, 201},
                                                              {504, 0},
                                                              {1604, 3401},
                                                              {1905, 2001},
                                                              {2309, 0},
                                                              {3414, 0},
                                                              {3520, 3601},
                                                              {4304, 0},
                                                              {4399, 0},
                                                              {0, 0},
                                                              {-5, 0}})
        EXPECT_EQ(guide.getNextID(step), next) << step;
    // getNextID is more than a lookup: the rows passed through chain 34 (3414 / 100), which now
    // counts as done, while no row touched chain 6. init forgets this again.
    EXPECT_TRUE(guide.getProgressDone(34));
    EXPECT_FALSE(guide.getProgressDone(6));
    guide.init();
    EXPECT_FALSE(guide.getProgressDone(34));
}

TEST_F(model_guide, PlaceInTheGuideFollowsTheTaskListsThenTheLevel) {
    EXPECT_EQ(guide.getTotalStepNum(), 121);
    tasks({300, 5, 3}, {1});
    // The 300 is passed over and 5, the next in the list, decides. The accepted 1 has no say while
    // a usable task gives the place, and 3 comes too late to count as usable.
    EXPECT_EQ(guide.getOpenID(), 5);
    EXPECT_TRUE(guide.isTaskUsable(5));
    EXPECT_FALSE(guide.isTaskUsable(3));
    tasks({}, {300, 2});
    // Without usable tasks the accepted ones decide, and 300 is passed over here too.
    EXPECT_EQ(guide.getOpenID(), 2);
    EXPECT_TRUE(guide.isTaskAccept(2));
    // Task 2 waits for level 2.
    tasks({});
    EXPECT_EQ(guide.getOpenID(), 2);
    // Level 200 is above the level of each configured task, so nothing lies ahead and the guide is
    // over.
    model.getFighters()[1].level = 200;
    tasks({});
    EXPECT_FALSE(guide.isGuiding());
    EXPECT_EQ(guide.getProgress(), 0);
}

TEST_F(model_guide, ATaskBesideTheGuideClosesNoMenu) {
    tasks({9191, 32});
    // The open id need not be a task's number: the lists hold 9191 and 32, the place is 38.
    EXPECT_EQ(guide.getOpenID(), 38);
    EXPECT_TRUE(guide.isFighterMenuOpen());
    EXPECT_EQ(guide.getProgress(), 27);
    // Asked a second time because working out the progress must not close the menu.
    EXPECT_TRUE(guide.isFighterMenuOpen());
    tasks({32, 9191});
    // The order matters: with 32 in front, 9191 is no longer the usable task.
    EXPECT_FALSE(guide.isTaskUsable(9191));
}

TEST_F(model_guide, AFeatureOpensWhenItsTaskIsAccepted) {
    tasks({13});
    EXPECT_FALSE(guide.isPackMenuOpen());
    // The same task 13 now stands in the accepted list, and that opens the pack.
    tasks({}, {13});
    EXPECT_TRUE(guide.isPackMenuOpen());
    EXPECT_FALSE(guide.isFormMenuOpen());
    tasks({15});
    // Task 13 is in neither list now, but place 15 lies beyond it, so the pack stays open.
    EXPECT_TRUE(guide.isPackMenuOpen() && guide.isFormMenuOpen());
}

TEST_F(model_guide, FirstRuleThatHoldsStartsItsProgress) {
    tasks({123});
    EXPECT_EQ(guide.getProgress(), 1);
    tasks({2});
    EXPECT_EQ(guide.getProgress(), 5);
    // Wearing the piece removes the reason for progress 5, so nothing is left to start.
    model.getFighters()[1].equipments[2].eqId = 2200;
    EXPECT_EQ(guide.getProgress(), 0);

    // A piece above the fighter's level is no reason to open the equipment page.
    tasks({}, {201});
    model.getEquipments()[30001].eqId = 2200;
    EXPECT_EQ(guide.getProgress(), 0);
    // Piece 2200 asks for level 40, and exactly 40 is enough.
    model.getFighters()[1].level = 40;
    EXPECT_EQ(guide.getProgress(), 6);

    tasks({}, {14});
    EXPECT_EQ(guide.getProgress(), 8);
    // Progress 8 needs task 14 accepted and still unfinished.
    model.getTasks().front().isCompleted = 1;
    EXPECT_EQ(guide.getProgress(), 0);
    model.getFighters()[1].level = 54;
    tasks({123});
    EXPECT_EQ(guide.getProgress(), 0);
}

TEST_F(model_guide, EachVocationHasABookOfItsOwn) {
    folder.writeToPackage("config/general.xml",
                          "<t><g id='1' career='1'/><g id='3' career='2'/><g id='5' career='3'/></t>");
    // Characters 1, 3 and 5 have careers 1, 2 and 3 in the file above, and the book goes by
    // career, not by character id.
    for (auto [character, book] : std::map<std::uint16_t, int>{{1, 1200}, {3, 1204}, {5, 1207}}) {
        model.getFighters() = {{character, {.id = character, .level = 40, .citta = {1}}}};
        tasks({}, {214});
        for (int item : {1200, 1204, 1207}) {
            // The bag holds one book at a time, so of the nine pairs just the three matching ones
            // give 23.
            model.getItems() = {{item, {item, 0, 1}}};
            EXPECT_EQ(guide.getProgress(), item == book ? 23 : 0) << character << " " << item;
        }
    }
}

TEST_F(model_guide, TheDrumIsUsedUntilItsFighterHasCome) {
    Connection connection;
    connection.open();
    tasks({90});
    model.getItems()[9577] = {9577, 1, 2};
    EXPECT_EQ(guide.getProgress(), 41);
    // Asked twice on purpose: fighter 52 has not come yet, so the answer stays 41.
    EXPECT_EQ(guide.getProgress(), 41);
    guide.doEndNewbie();
    ASSERT_TRUE(connection.until([&] {
        // Requests may arrive over several polls, so they are gathered until 227, the last one
        // expected, is there.
        for (auto& request : connection.server.poll()) connection.requests.push_back(request);
        return !connection.requests.empty() && connection.requests.back().id == 227;
    }));
    ASSERT_EQ(connection.requests.size(), 3u);
    for (int use : {0, 1}) {
        EXPECT_EQ(connection.requests[use].id, 195);
        // 9577 is 0x2569, sent low byte first as 69 25. The length is given because the text would
        // otherwise end at its first zero byte.
        EXPECT_EQ(connection.requests[use].body, std::string("\x69\x25\0\0\x01\x01\0\0\0\0\0\0", 12));
    }
    EXPECT_EQ(connection.requests[2].body, std::string("\0\x01\0", 3));

    // The index adds fighter 52 to the map, and with him there the drum has done its work.
    model.getFighters()[52].level = 1;
    EXPECT_EQ(guide.getProgress(), 0);
}

TEST_F(model_guide, ARemovedButtonIsNoLongerTheSenderOfItsStep) {
    {
        RefPtr<Node> button = Node::create();
        button->setContentSize({40, 20});
        button->setPosition({10, 5});
        Pair extra;
        extra.set("id", 7);
        guide.setNewbiePointerNode(502, button, button, extra);
        guide.setNewbieIdlePointerNode(1, button);
        EXPECT_EQ(guide.getNewbiePointerSender(502), button.get());
        EXPECT_EQ(guide.getNewbiePointerRect(502), Rect(10, 5, 40, 20));
        EXPECT_EQ(guide.getNewbiePointerPair(502).getInt("id"), 7);
        // Empties the release pool, so that the end of this block can destroy the button. The
        // guide must not keep it alive.
        releasePool::drain();
    }
    // The guide has to answer null here and not a pointer to the destroyed button.
    EXPECT_EQ(guide.getNewbiePointerSender(502), nullptr);
    guide.init();
    EXPECT_EQ(guide.getNewbiePointerRect(502), Rect());
    // The idle pointer's rectangle is kept as numbers, so it outlasts both the button and init,
    // while that of step 502 is cleared.
    EXPECT_EQ(guide.getNewbieIdlePointerRect(1), Rect(10, 5, 40, 20));
}

TEST_F(model_guide, DailyActivitiesAreDueWithinTheirHours) {
    std::tm day{};
    day.tm_year = 123;
    // A tm counts years from 1900 and months from 0, so this is 5 January 2023. A day of 0 would
    // mean the last day of the month before.
    day.tm_mday = 5;
    model.getDailyData().buildId6 = 1;
    model.getUser().clanName = "Clan";
    for (auto [type, hour, minute, due] : std::vector<std::tuple<int, int, int, bool>>{{5, 10, 29, false},
                                                                                       {5, 10, 30, true},
                                                                                       {5, 11, 31, false},
                                                                                       {6, 15, 30, true},
                                                                                       {6, 11, 0, false},
                                                                                       {7, 20, 29, true},
                                                                                       {7, 20, 30, false},
                                                                                       {8, 20, 30, true},
                                                                                       {8, 21, 40, false},
                                                                                       {9, 20, 30, false}}) {
        day.tm_hour = hour;
        day.tm_min = minute;
        // mktime adjusts the tm it is given, so it gets a copy; -1 lets the library find out about
        // summer time.
        std::tm copy = day;
        copy.tm_isdst = -1;
        model.setServerStartTime(std::uint32_t(std::mktime(&copy)));
        // The rows sit at the edges: type 5 is due from 10:30, not at 10:29, and at 20:30 type 7
        // has ended while type 8 is due.
        EXPECT_EQ(model.checkDailyState(type), due) << type << " at " << hour << ":" << minute;
    }
    model.getDailyData() = DailyData();
}

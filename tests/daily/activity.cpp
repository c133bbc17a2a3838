/*
 * Hands JSON texts to the readers of activity rewards and opens the activity dialog on lists
 * written straight into the model. The tests of the readers compare the returned values, item
 * lists as one line of text. Those of the dialog open it with openOn, as a rule after filling
 * model.getActs(), and then look for texts, tabs and panels on the stage. The script host is
 * started once before the suite, because some pages run Lua files.
 */
#include <json/json.h>

#include "UI/activity/ActivityData.h"
#include "UI/activity/ActivityDlg.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/common/widgets/TabButton.h"
#include "app/WebPanel.h"
#include "core/Json.h"
#include "script/ScriptHost.h"
#include "tests/panels/PanelTest.h"

namespace {

// A text that does not parse fails the test but does not stop it; the caller goes on with whatever
// the value holds by then.
Json::Value parsed(const std::string& text) {
    Json::Value value;
    EXPECT_TRUE(json::parse(text, value)) << text;
    return value;
}

// Keeps the order of the container and ends each entry with a blank, so one comparison checks ids,
// counts and order together.
std::string listed(const ItemPackets& items) {
    std::string text;
    for (const auto& [id, count] : items) text += format("%ux%u ", id, count);
    return text;
}

struct daily_activity : PanelTest {
    static void SetUpTestSuite() { ScriptHost::get().start(); }

    ActivityDlg* openOn(int id) {
        ActivityDlg* dialog = ActivityDlg::create(current(), id);
        pass(0.5f);
        return dialog;
    }
};

}  // namespace

TEST_F(daily_activity, GiftsAreTakenMissedOrToCome) {
    using enum activity::LoginRewards::State;
    // Day 1 carries the mark 1 and is taken. Day 2 has no mark and lies before day 3, so it was
    // missed. Day 3 is today and can still be taken, which is why it counts as to come.
    const auto rewards = activity::readLoginRewards(parsed(R"({"day": 3, "c": 2, "1": 1, "cfg": {
        "base_reward": {"499": 20, "502": 1}, "continue_reward": {"x": {"502": 4}},
        "extra_reward": {"1": {}, "2": {}, "3": {"502": 2, "503": 1}, "10": {}}}})"));
    for (auto [day, state] : {std::pair(1, Taken), {2, Missed}, {3, ToCome}, {10, ToCome}})
        EXPECT_EQ(rewards.gifts.at(day).state, state) << day;
    EXPECT_FALSE(rewards.takenToday);
    EXPECT_EQ(listed(rewards.gifts.at(3).items), "502x2 503x1 ");
    EXPECT_EQ(listed({rewards.everyDay, rewards.forDaysInARow}), "0x0 502x4 ");
}

TEST_F(daily_activity, RanksAndTiersGoByTheirNumbersNotTheirTexts) {
    // Sorted as texts, "10" would come before "2" and "100" before "50". By number, place 2 with
    // 502x1 is first and the tiers run 50, 100, 500.
    const auto rewards = activity::readTopUpRewards(parsed(R"({"rank_cfg": {"10": {"503": 1}, "2": {"502": 1}},
        "recharge_cfg": {"100": {}, "500": {}, "50": {}}})"));
    ASSERT_EQ(rewards.places.size(), 2u);
    EXPECT_EQ(listed(rewards.places[0]), "502x1 ");
    ASSERT_EQ(rewards.tiers.size(), 3u);
    EXPECT_EQ(rewards.tiers[0].amount, 50);
    EXPECT_EQ(rewards.tiers[2].amount, 500);
    // Only groups of exactly two numbers count: "7" has one and "1,2,3" has three, so both are
    // dropped.
    EXPECT_EQ(listed(activity::readBonus("101,2;7;1,2,3;102,1")), "101x2 102x1 ");
}

TEST_F(daily_activity, OnlyAGiftThatWasGivenLiesInTheMail) {
    openOn(0);
    // The failing result goes first, so that no notice of a success can be taken for its own.
    for (auto [result, isGiven] : {std::pair(1, false), {0, true}}) {
        fire(EventType_ActResult, {{"result", result}});
        EXPECT_EQ(notices("请查收邮件接收奖励！！"), isGiven);
    }
}

TEST_F(daily_activity, DamagedDataGivesEmptyPages) {
    for (const char* data :
         {"null", "[1, 2]", R"({"day": "x", "c": "y", "cfg": [3], "rank_cfg": "z", "recharge_cfg": {"a": [1]}})",
          R"({"day": -2147483648, "start": 2147483647, "cfg": {"continue_reward": [1],
              "extra_reward": {"-2147483648": {"0": "x"}, "2147483647": 5}}})",
          R"({"fileName": "../scripts/ActivityPage.lua", "moduleName": "ActivityPage", "url": "file:///etc/passwd"})"})
        for (auto [id, type] : {std::pair(3, 0), {5, 0}, {31, 2}, {32, 3}}) {
            model.getActs() = {{.id = id, .type = type, .name = "某活动", .data = parsed(data)}};
            // The dialog may be destroyed once it is closed, so it is held weakly and asked for
            // its stage only if it still exists.
            WeakPtr<Node> dialog(openOn(id));
            // This text shows up when the page script runs, as the end of the test proves, so its
            // absence means that no script was started by the path outside the folder.
            EXPECT_FALSE(find("仙缘未至")) << data;
            EXPECT_TRUE(all<WebPanel>().empty()) << data;
            press("common/btn_close.png");
            EXPECT_FALSE(dialog && dialog->isOnStage()) << id << data;
        }
    // The same script by its proper name does run.
    model.getActs()[0].data["fileName"] = "ActivityPage.lua";
    // The model still holds the last case of the loop, id 32 of type 3 with its moduleName; only
    // the fileName has changed.
    openOn(32);
    EXPECT_TRUE(find("仙缘未至"));
}

TEST_F(daily_activity, TheCentreGoesOnWhenAScriptHasRemovedItsPage) {
    const auto data = parsed(R"({"fileName": "ActivityPage.lua", "moduleName": "ActivityPage"})");
    model.getActs() = {{.id = 32, .type = 3, .data = data}};
    ActivityDlg* dialog = openOn(32);
    all<LuaPage>().at(0)->removeFromParent();
    pass(0.1f);
    // The dialog's page left the stage without its doing. Choosing the tab again must not trip
    // over that page and has to build a new one.
    dialog->onTabListPageChanged(32);
    EXPECT_TRUE(find("仙缘未至"));
}

TEST_F(daily_activity, TabsKeepTheOrderOfTheListAndSkipWhatIsNotForThePlayer) {
    model.getActs() = {{.id = 9, .name = "九"},
                       {.id = 2, .name = "二", .level = 2},
                       {.id = 7, .type = 4, .name = "七"},
                       {.id = 5, .name = "五"}};
    ActivityDlg* dialog = openOn(2);
    EXPECT_EQ(all<TabButton>().size(), 3u);
    // The list names 9 before 5, so 九 standing on the left shows that the ids do not decide the
    // order.
    EXPECT_LT(at("九").x, at("五").x);
    EXPECT_FALSE(find("立即充值"));
    dialog->onBtnTabSwitchCallBack(2);
    EXPECT_EQ(all<TabButton>().size(), 4u);
    EXPECT_TRUE(find("立即充值"));
    fire(EventType_Connect, {{"result", 2}});
    EXPECT_FALSE(find("立即充值"));
}

TEST_F(daily_activity, TheVipPageKnowsTheTopOfTheLadder) {
    model.getActs() = {{.id = 2}};
    user.vipValue = 9000000;
    user.vipLevel = 15;
    openOn(2)->onTabListPageChanged(2);
    for (const char* text : {"十五级VIP", "9000000/9000000", "您已达到最高级"}) EXPECT_TRUE(find(text)) << text;
    enterScene();
    // Level 16 lies above the fifteen levels shown before; the dialog must still open, without the
    // button to top up.
    user.vipLevel = 16;
    openOn(2);
    EXPECT_FALSE(find("立即充值"));
}

/*
 * Checks the cards and strips of the home screen: the profile, the chat line, the offline gains
 * and the boss banner. The tests change the shared model, fire the event that announces the change
 * and let time pass, as the panels gather news and renew themselves later. Expected texts and
 * numbers are then looked for on the screen or in the requests sent.
 */
#include "UI/panels/ChatPanel.h"
#include "UI/panels/LateRefresh.h"
#include "UI/panels/OfflineEXPPanel.h"
#include "UI/panels/ProfilePanel.h"
#include "UI/panels/WorldBossPanel.h"
#include "config/LevelConfig.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "logic/records/Daily.h"
#include "logic/records/Friend.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "tests/panels/PanelTest.h"

namespace {
struct panels_cards : PanelTest {};
}  // namespace

TEST_F(panels_cards, LargeSumsAreShortAndNeverNegative) {
    // From 100000 on, sums are given in units of ten thousand. 4000000000 does not fit into a
    // signed 32-bit number and would turn negative there.
    for (auto [sum, shown] : std::vector<std::pair<std::uint32_t, std::string>>{
             {0, "0"}, {99999, "99999"}, {100000, "10万"}, {4000000000, "400000万"}})
        EXPECT_EQ(ProfilePanel::getBigChineseNum(sum), shown);
}

TEST_F(panels_cards, ABurstOfNewsRenewsTheCardOnceAndInItsPlace) {
    setLevel(255);  // no experience in the table
    ProfilePanel::create(current());
    // Stands for a window opened over the card. A renewed card that was simply added on top would
    // cover it.
    Node* window = Node::create();
    current()->addChild(window, 97);
    model.getUser().name = "云中子";
    for (int i = 0; i < 3; ++i) {
        fire(EventType_UserInfoChange);
        pass(0.2f);
    }
    // Exactly one, so the old card has to go when the new one comes.
    EXPECT_EQ(count("云中子"), 1);
    EXPECT_EQ(count("home/profile/background_v2.png"), 1);
    EXPECT_TRUE(window->isDrawnAbove(find("home/profile/background_v2.png")));
}

TEST_F(panels_cards, TheBarFollowsTheExperience) {
    setLevel(40);
    Fighter& character = *model.getMajorFigher();
    const LevelConfig levels;
    ProfilePanel::create(current());
    const auto widthAt = [&](int quarters) {
        // The experience is a running total: everything up to level 39 plus the wanted quarters of
        // level 40. Multiplying before dividing keeps the rounding small.
        character.exp = levels.getSumExpByLevel(39) + levels.getExpByLevel(40) * unsigned(quarters) / 4;
        fire(EventType_ChangeEquipment);
        pass(1);
        return find("home/profile/exp_v2.png")->getWorldBox().width;
    };
    const float quarter = widthAt(1);
    // The bar shows only the share within the level, so three quarters are three times as wide as
    // one.
    EXPECT_NEAR(widthAt(3), 3 * quarter, 1);
}

// On a slow line the news come while the player already presses the panel's buttons.
TEST_F(panels_cards, APanelIsNotBuiltAnewUnderAFinger) {
    int refreshed = 0;
    LateRefresh* late = LateRefresh::create(current(), [&] { ++refreshed; });
    late->ask();
    touches::began(1, {5, 5});
    // Longer than the usual delay, so only the finger can still be holding the refresh back. After
    // it is lifted the refresh must follow once and not be lost.
    pass(1.2f);
    EXPECT_EQ(refreshed, 0);
    touches::ended(1, {5, 5});
    pass(1.2f);
    EXPECT_EQ(refreshed, 1);
}

TEST_F(panels_cards, TheGainsWaitUntilTheBagHasRoom) {
    model.getUser().capacity = 10;
    // Nine places are taken and two items wait: 11 would not fit into 10. With eight taken they
    // fit exactly.
    model.getCurPackNum() = 9;
    model.getOfflineEXPData() = {.exp = 3000000000, .practiceExp = 0, .count = 2, .items = {14, 31}};
    OfflineEXPPanel::create(current());
    EXPECT_TRUE(find("3000000000"));
    // Taken before the first tap, since the button is gone after the claim.
    const Point claim = at("offlineExp/get_gray.png");
    tap(claim);
    EXPECT_EQ(sent(), "");
    model.getCurPackNum() = 8;
    tap(claim);
    EXPECT_EQ(sent(), "8:00 ");
    EXPECT_FALSE(find("offlineExp/get_gray.png"));
    // The gains are cleared with the request, so they cannot be claimed a second time from the
    // same record.
    EXPECT_EQ(model.getOfflineEXPData().exp, 0u);
}

TEST_F(panels_cards, TheChatLineShowsTextsWithoutMarkup) {
    // Markup such as the colour and !01 is dropped. Once !01 is gone, the third text contains
    // |gm|, which on channel 0 has to stay plain text. On channel 7 the text is split at |gm| and
    // the fourth part is shown, with the name before it where there are eight parts and alone
    // where there are four; two parts show nothing.
    for (auto [channel, name, text, shown] : std::vector<std::tuple<int, std::string, std::string, std::string>>{
             {0, "玉鼎", "#aff0000#你好!01!!0101", "玉鼎:你好"},
             {0, "", "公告", "公告"},
             {0, "玉鼎", "a|g!01m|b", "玉鼎:a|gm|b"},
             {255, "", "嗯", ":嗯"},
             {0, "玉鼎", "|&0|5001|6", ""},
             {7, "玉鼎", "#aff0000#|gm|1|gm|玉鼎|gm|青锋剑|gm|4|gm|5|gm|6|gm|7", "玉鼎:青锋剑"},
             {7, "玉鼎", "a|gm|b|gm|c|gm|求组队", "求组队"},
             {7, "玉鼎", "a|gm|b", ""}}) {
        ChatStruct line;
        line.type = std::uint8_t(channel);
        line.name = name;
        line.msg = text;
        EXPECT_EQ(ChatPanel::shownText(line), shown) << text;
    }
}

TEST_F(panels_cards, EachPlayerGetsHisOwnBlackListAndDoesNotSeeWhoIsOnIt) {
    // Once after each start of the client, however often the strip is built.
    for (const char* request : {"216:010040 ", ""}) {
        ChatPanel::create(current())->close();
        EXPECT_EQ(sent(), request);
    }
    model.init();
    ChatPanel::create(current())->close();
    EXPECT_EQ(sent(), "216:010040 ");

    ChatPanel::create(current());
    // Put on the list after the strip was built. His line comes last, yet the strip must go on
    // showing the one before it.
    model.getCTBlackList().emplace_back().userName = "恶人";
    for (std::string name : {"玉鼎", "恶人"}) {
        ChatStruct line;
        line.name = name;
        line.msg = "来";
        model.addChatLine(line);
    }
    fire(EventType_Chat);
    pass(1.1f);
    EXPECT_TRUE(find("玉鼎:来"));
    EXPECT_TRUE(find("【世界】"));
}

TEST_F(panels_cards, TheBossBannerGoesWithTheBossAndBearsAnyNumbers) {
    // Ten lamps in all, three unlit for the souls that are left and seven lit.
    model.getDailyData().bossLeftSoul6 = 3;
    WorldBossPanel::create(current());
    EXPECT_EQ(count("worldBoss/unlight.png"), 3);
    EXPECT_EQ(count("worldBoss/light.png"), 7);
    EXPECT_TRUE(GameLogic::sharedGameLogic()->hasUIObject("WorldBossPanel"));

    model.getDailyData().bossLeftSoul6 = 10;
    // Without life the boss is beaten, and the next news of him has to take the banner away.
    model.getDailyData().bossHp6 = 0;
    WorldBossPanel::create(current());
    fire(EventType_WorldBossData);
    pass(0.6f);
    EXPECT_FALSE(GameLogic::sharedGameLogic()->hasUIObject("WorldBossPanel"));
}

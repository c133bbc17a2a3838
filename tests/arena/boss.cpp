/*
 * Drives the world boss's attack dialog and health bar with passed time and fired events, and
 * checks how often an attack ends and how wide the bar is drawn.
 */
#include "logic/records/Boss.h"
#include "UI/boss/AttackBossDlg.h"
#include "UI/boss/BossStatusPanel.h"
#include "logic/records/Daily.h"
#include "tests/panels/PanelTest.h"

using arena_boss = PanelTest;

TEST_F(arena_boss, AttackEndsOnceWhetherTheBattleComesOrNot) {
    struct Map : Ref, AttackBossDlgDelegate {
        void onAttackBossDlgEnded() override {
            ++ended;
            // Fired from inside the callback, so a dialog that still listened while ending would
            // be counted twice.
            EventManager::sharedEventManager()->fire(EventType_Battle);
        }
        int ended = 0;
    } map;
    model.getBossRoom().small_boss_id = 0x11;
    model.getBossRoom().big_boss_id = 0x22;
    AttackBossDlg::create(current(), 1, &map);
    pass(3.3f);
    EXPECT_EQ(map.ended, 0);
    pass(0.4f);
    EXPECT_EQ(map.ended, 1);
    AttackBossDlg::create(current(), 2, &map);
    fire(EventType_Battle);
    EXPECT_TRUE(all<AttackBossDlg>().empty());
    pass(4);
    EXPECT_EQ(map.ended, 2);
    EXPECT_EQ(sent(), "155:11000000 155:22000000 ");
}

TEST_F(arena_boss, BossBarShowsWholePercentsAndStaysInItsPanel) {
    Node* panel = BossStatusPanel::create(current());
    DailyData& day = model.getDailyData();
    constexpr int hidden = -1;
    // 999 of 1000 is cut to 99 percent, and 99 percent of 240 is 237.6, cut to 237. Health above
    // the full value stops at 240, and a full value of 0 gives no width.
    for (auto [souls, health, full, width] : std::vector<std::array<int, 4>>{
             {10, 999, 1000, 237}, {10, 5000, 1000, 240}, {10, 5, 0, 0}, {9, 5, 10, hidden}, {10, 0, 10, hidden}}) {
        day.bossLeftSoul6 = souls, day.bossCurHp6 = health, day.bossHp6 = full;
        fire(EventType_WorldBossScene);
        pass(0.6f);
        EXPECT_EQ(panel->isVisible() ? all<ColourLayer>(panel).back()->getContentSize().width : hidden, width)
            << health;
    }
}

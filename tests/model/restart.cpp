/*
 * Checks what a second start of the game logic keeps and what it clears, and how version strings
 * are ordered. The first test fills the shared data model between two calls of start(), so
 * whatever is gone afterwards was removed by the second call.
 */
#include <gtest/gtest.h>

#include <tuple>
#include <vector>

#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/System.h"

TEST(model_restart, PlayerKeepsTheAccountAndLosesTheSession) {
    DataManager& model = *DataManager::sharedDataManager();
    GameLogic& rules = *GameLogic::sharedGameLogic();
    rules.start();
    model.getClientInfo().version = "1.2";
    model.getUser().name = "Ann";
    model.getPreferences().isMusic = 0;
    model.getFighters()[5].level = 9;
    model.getItems()[56] = {56, 1, 1};
    model.getUserBuffList()[201] = 60;
    model.addChatLine({});

    // Client info, user name and preferences outlast this call, while fighters, items, buffs and
    // chat lines are dropped.
    rules.start();
    EXPECT_EQ(model.getClientInfo().version + model.getUser().name, "1.2Ann");
    EXPECT_EQ(model.getPreferences().isMusic, 0);
    EXPECT_TRUE(model.getFighters().empty() && model.getItems().empty() && model.getUserBuffList().empty() &&
                model.getChatList().empty());
}

TEST(model_restart, VersionsAreComparedByTheirNumbers) {
    // A missing part counts as zero, so 1.2 equals 1.2.0, and 10 beats 9 as a number though not as
    // text. Parts after the fourth are ignored. A string with an empty part, such as 2. or 3..2,
    // compares as equal.
    const std::vector<std::tuple<const char*, const char*, int>> pairs{
        {"1.2", "1.2.0", 0}, {"1.9.5", "1.10.0", -1}, {"1.10.0", "1.9.5", 1}, {"1.2.3.4.5", "1.2.3.4", 0},
        {"2.", "1", 0},      {"3..2", "3", 0},        {"0.9", "", -1},        {"1.0", "", 0}};
    for (const auto& [a, b, order] : pairs) EXPECT_EQ(GameLogic::compareVersions(a, b), order) << a << " and " << b;
}

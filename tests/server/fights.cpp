#include "UI/arena/ArenaRequests.h"
#include "UI/copy/CopyRequests.h"
#include "UI/form/FormRequests.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/team/TeamRequests.h"
#include "UI/tower/TowerRequests.h"
#include "UI/travel/TravelRequests.h"
#include "base/Log.h"
#include "devserver/Party.h"
#include "tests/server/Played.h"

using namespace devserver;

namespace {

// Life as the client counts it, from the record alone.
struct Field {
    explicit Field(const BattleRecord& battle) {
        for (int side : {0, 1})
            for (const BattleRecord::Fighter& one : (side ? battle.b : battle.a).fighters)
                left[side][one.slot] = one.hp;
        for (const BattleRecord::Step& step : battle.steps)
            for (const BattleRecord::Hit& hit : step.hits) left[1 - step.side][hit.slot] = hit.hpLeft;
    }
    bool stands(int side) const {
        return std::ranges::any_of(left[side], [](const auto& fighter) { return fighter.second > 0; });
    }
    std::map<int, std::uint32_t> left[2];
};

// How often the busiest has struck.
int roundsOf(const BattleRecord& battle) {
    std::map<std::pair<int, int>, int> turns;
    int most = 0;
    for (const BattleRecord::Step& step : battle.steps) most = std::max(most, ++turns[{step.side, step.slot}]);
    return most;
}

struct server_fights : testing::Test, Played {};

}  // namespace

TEST_F(server_fights, OwnLevelIsWonInAFewRoundsAndTwentyLevelsAboveIsLost) {
    enum { Lin = 10001, Mei, Tao, He };
    struct Case {
        int account, above;
        bool won;
        int fewest, most;
    };
    for (const Case& c : {Case{Lin, 0, true, 2, 2},
                          {Lin, 20, true, 2, 2},  // he is still guided
                          {Mei, 0, true, 2, 7},
                          {Mei, 20, false, 2, 7},
                          {Tao, 0, true, 2, 7},
                          {Tao, 20, false, 2, 15},
                          // Without gear: 384 against 186 for a life of 1280.
                          {He, 0, true, 7, 7},
                          {He, 20, false, 2, 7}}) {
        Player& player = world.player(c.account, 1);
        const BattleRecord battle = hunt(player, {"山贼", player.character().level + c.above, 5001});
        SCOPED_TRACE(format("%d against %d levels more", c.account, c.above));
        EXPECT_EQ(battle.isWonByA(), c.won);
        EXPECT_GE(roundsOf(battle), c.fewest);
        EXPECT_LE(roundsOf(battle), c.most);
        EXPECT_EQ(Field(battle).stands(0), c.won || battle.steps.size() == 30);
        EXPECT_EQ(Field(battle).stands(1), !c.won);
        // Nobody strikes once it is over.
        BattleRecord before = battle;
        before.steps.pop_back();
        EXPECT_TRUE(Field(before).stands(0) && Field(before).stands(1));
    }
}

/*
 * Plays a logged-in character against the development server and checks the events and the model
 * after fighter requests. SetUp enters the game and registers the events the tests wait for. An
 * answer arrives some time after its request, so a test calls next or until before it looks at the
 * result. Server-side records are reached through world where a test has to prepare them.
 */
#include "UI/fighter/FighterRequests.h"
#include "base/Log.h"
#include "devserver/Party.h"
#include "logic/Bag.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"
#include "tests/server/Played.h"

using namespace fighter;

namespace {
struct fighter_server : testing::Test, Played {
    void SetUp() override {
        enterAs("tao");
        for (EventType type : {EventType_ChangeEquipment, EventType_PackInfoChange, EventType_Potencial,
                               EventType_Fighter_Dismiss, EventType_SoulSystem_Skill_Equip})
            registerEvent(type);
    }
};
}  // namespace

// The home scene would wait for these events until it reports a lost connection.
TEST_F(fighter_server, RefusalsEndTheWaitAndChangeNothing) {
    requestWear(12, WornSlot::Head, 31010);
    next(EventType_ChangeEquipment);
    EXPECT_FALSE(model().findWorn(12, WornSlot::Head));
    EXPECT_TRUE(model().getEquipments().contains(31010));

    events.clear();
    requestWash(77, FighterRules::Potential);
    EXPECT_EQ(next(EventType_Potencial).getInt("result"), 2);
    // The queue was emptied before the request, so its front is the first event that followed. The
    // pack change has to come ahead of the answer, even when the wash is refused.
    EXPECT_EQ(events.front().first, EventType_PackInfoChange);

    requestDismiss(12);
    EXPECT_EQ(next(EventType_Fighter_Dismiss).getInt("result"), 2);
    // Counted before the request, because a refused skill must not be used up.
    const int skills = Bag::count(8502);
    requestSoulSkillOn(5, 8502, false);
    EXPECT_EQ(next(EventType_SoulSystem_Skill_Equip).getInt("result"), 1);
    EXPECT_EQ(Bag::count(8502), skills);
}

TEST_F(fighter_server, ATalentOpensAtWhatItsPlaceSays) {
    constexpr int tao = 10003, id = 13;
    // This is the server's own record, not the client's copy in the model. Writing to it sets the
    // potentials without a request, and the opened talents are read from it below.
    Fighter& fighter = *devserver::findFighter(world.player(tao, 1), id);
    // The middle place opens at a potential of 1.2. The outer two need 1.5 and an aptitude of 7.5
    // together: 1.5 with 7.45 misses, and so does 1.45 with 7.5.
    for (auto [potential, aptitude, opened] : {std::tuple(1.15f, 7.5f, "---"),
                                               {1.2f, 7.5f, "-x-"},
                                               {1.5f, 7.45f, "-x-"},
                                               {1.45f, 7.5f, "-x-"},
                                               {1.5f, 7.5f, "xxx"}}) {
        SCOPED_TRACE(format("%.2f and %.2f", potential, aptitude));
        fighter.potential_1 = potential;
        fighter.potential_2 = aptitude;
        // Talents opened in the round before would otherwise be counted again.
        fighter.type1 = fighter.type2 = fighter.type3 = 0;
        const int pills = Bag::count(FighterRules::pillOf(FighterRules::Talents));
        requestWash(id, FighterRules::Talents);
        const bool fails = next(EventType_Potencial).getInt("result") == 1;
        std::string places;
        for (const FighterRules::Talent talent : FighterRules::talents(fighter)) places += talent.type ? 'x' : '-';
        EXPECT_EQ(places, opened);
        EXPECT_EQ(fails, places == "---");
        // A success costs one pill and a failure none, since !fails counts as 1 or 0. From 10
        // pills, 9 or 10 remain.
        EXPECT_EQ(Bag::count(FighterRules::pillOf(FighterRules::Talents)), pills - !fails);
    }
}

TEST_F(fighter_server, DismissedFighterLeavesHisGear) {
    requestDismiss(16);
    // The gear reaches the bag some time after the request. Whether the fighter is gone is looked
    // up only after that wait.
    EXPECT_TRUE(until([] { return model().getEquipments().contains(31013); }));
    EXPECT_FALSE(model().findFighter(16));
}

TEST_F(fighter_server, PowerFollowsTheGear) {
    // Held by reference so that the lambdas below see the power change as updates arrive. A copy
    // would keep the old value and both waits would fail.
    const Fighter& character = *model().findFighter(5);
    const int armed = character.power;
    requestTakeOff(5, WornSlot::Weapon);
    EXPECT_TRUE(until([&] { return character.power < armed; }));
    requestWear(5, WornSlot::Weapon, 41101);
    EXPECT_TRUE(until([&] { return character.power == armed; }));
}

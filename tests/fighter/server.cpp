#include "UI/fighter/FighterRequests.h"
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
    EXPECT_EQ(events.front().first, EventType_PackInfoChange);

    requestDismiss(12);
    EXPECT_EQ(next(EventType_Fighter_Dismiss).getInt("result"), 2);
    const int skills = Bag::count(8502);
    requestSoulSkillOn(5, 8502, false);
    EXPECT_EQ(next(EventType_SoulSystem_Skill_Equip).getInt("result"), 1);
    EXPECT_EQ(Bag::count(8502), skills);
}

TEST_F(fighter_server, DismissedFighterLeavesHisGear) {
    requestDismiss(16);
    EXPECT_TRUE(until([] { return model().getEquipments().contains(31013); }));
    EXPECT_FALSE(model().findFighter(16));
}

TEST_F(fighter_server, PowerFollowsTheGear) {
    const Fighter& character = *model().findFighter(5);
    const int armed = character.power;
    requestTakeOff(5, WornSlot::Weapon);
    EXPECT_TRUE(until([&] { return character.power < armed; }));
    requestWear(5, WornSlot::Weapon, 41101);
    EXPECT_TRUE(until([&] { return character.power == armed; }));
}

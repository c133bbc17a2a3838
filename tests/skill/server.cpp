#include "UI/skill/SkillRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Skill.h"
#include "logic/rules/SkillRules.h"
#include "tests/server/Played.h"

using namespace skill;

namespace {
struct skill_server : testing::Test, Played {
    void SetUp() override {
        enterAs("tao");
        registerEvent(EventType_ChangeEquipment);
        registerEvent(EventType_SkillStrengthen);
    }
    std::multimap<int, unsigned> slotsAfterChange() {
        next(EventType_ChangeEquipment);
        std::multimap<int, unsigned> slots;
        for (const Skill& one : model().findFighter(5)->skills_1) slots.emplace(one.idx, one.skillid);
        return slots;
    }
};
using Slots = std::multimap<int, unsigned>;
}  // namespace

TEST_F(skill_server, NoSkillStandsTwiceAndARefusalIsAnswered) {
    requestMoveSkill(5, 201, 0);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, 201}, {1, 101}}));
    requestUpgrade(5, 101);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, 201}, {1, 102}}));
    requestEquip(5, 601, 2);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, 201}, {1, 102}}));
    requestRelease(5, 201);
    EXPECT_EQ(slotsAfterChange(), (Slots{{1, 102}}));
    requestEquip(5, 601, 1);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, 601}, {1, 102}}));
}

TEST_F(skill_server, RuneTakesOnlyWhatItsBallsHoldAndGivesSomeBack) {
    const int pages = Bag::count(1410);
    requestMelt(5, 102, {1410, 5, true});
    next(EventType_SkillStrengthen);
    EXPECT_EQ(SkillRules::findFuWenInfo(5, 1)->flagA, 4);
    EXPECT_EQ(Bag::count(1410), pages - 4);
    requestDisperse(5, 104, false);
    next(EventType_SkillStrengthen);
    EXPECT_EQ(SkillRules::findFuWenInfo(5, 1)->flagA, 0);
    EXPECT_EQ(Bag::count(1410), pages) << "60 % of eight";
}

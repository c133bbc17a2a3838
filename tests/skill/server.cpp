/*
 * Plays the skill requests against the development server and checks the state that the client
 * holds after each answer. A test sends one request, waits for its event and only then reads the
 * model, since the records change when the answer arrives.
 */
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
        // A multimap, so that two skills in one slot would both show up instead of one hiding the
        // other.
        std::multimap<int, unsigned> slots;
        for (const Skill& one : model().findFighter(5)->skills_1) slots.emplace(one.idx, one.skillid);
        return slots;
    }
};
using Slots = std::multimap<int, unsigned>;
}  // namespace

TEST_F(skill_server, NoSkillStandsTwiceAndARefusalIsAnswered) {
    constexpr int swordArt = 101, nextSwordArt = 102, flameArt = 201, waterArt = 601;
    requestMoveSkill(5, flameArt, 0);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, flameArt}, {1, swordArt}}));
    requestUpgrade(5, swordArt);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, flameArt}, {1, nextSwordArt}}));
    // Nothing changes, yet the event has to come, or the wait would run out.
    requestEquip(5, waterArt, 2);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, flameArt}, {1, nextSwordArt}}));
    requestRelease(5, flameArt);
    EXPECT_EQ(slotsAfterChange(), (Slots{{1, nextSwordArt}}));
    // The new art takes the free slot 0, although the last argument is 1.
    requestEquip(5, waterArt, 1);
    EXPECT_EQ(slotsAfterChange(), (Slots{{0, waterArt}, {1, nextSwordArt}}));
}

TEST_F(skill_server, RuneTakesOnlyWhatItsBallsHoldAndGivesSomeBack) {
    constexpr int runeWithTwo = 102, runeWithFour = 104;  // full balls
    const int pages = Bag::count(1410);
    // Five pages are offered but four are taken.
    requestMelt(5, runeWithTwo, {1410, 5, true});
    next(EventType_SkillStrengthen);
    EXPECT_EQ(SkillRules::findFuWenInfo(5, 1)->flagA, 4);
    EXPECT_EQ(Bag::count(1410), pages - 4);
    // The melting has raised the rune from 102 to 104, so this request has to name the new id. 60
    // % of eight is 4.8, cut to four, which makes up for the four spent.
    requestDisperse(5, runeWithFour, false);
    next(EventType_SkillStrengthen);
    EXPECT_EQ(SkillRules::findFuWenInfo(5, 1)->flagA, 0);
    EXPECT_EQ(Bag::count(1410), pages) << "60 % of eight";
}

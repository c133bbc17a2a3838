/*
 * Pins the formulas behind equipment, trumps, gems, sets, purification, inheritance and skills
 * with tables of inputs and results. Most rows lie on both sides of a border, so that a shifted
 * comparison shows up. Tests write the configuration rows they need into a temporary package and
 * put fighters or equipment into the shared model, which the fixture initialises again for the
 * next test. The rules are then called directly, without a panel or a connection.
 */
#include <gtest/gtest.h>

#include <array>
#include <tuple>
#include <vector>

#include "config/ConfigManager.h"
#include "config/EquipSuitConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "core/CoreSlots.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Player.h"
#include "logic/records/Skill.h"
#include "logic/rules/EnhanceRules.h"
#include "logic/rules/GemRules.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/PurifyRules.h"
#include "logic/rules/SetRules.h"
#include "logic/rules/SkillRules.h"
#include "tests/model/GameFiles.h"

namespace {

struct model_rules : testing::Test {
    model_rules() { model.init(); }
    // Wraps the rows in a root element. Call it before the rule that reads the table.
    void table(const std::string& name, const std::string& rows) {
        folder.writeToPackage("config/" + name + ".xml", "<t>" + rows + "</t>");
    }
    GameFiles folder;
    DataManager& model = *DataManager::sharedDataManager();
};

}  // namespace

TEST_F(model_rules, EnhancingShowsWhatItGivesNowAndNext) {
    // Columns are the level, the value now and the value one level up. From the bare 100, level 11
    // gives 225 and level 12 gives 251. Above 12 there is no further step, and next falls back to
    // the bare 100.
    for (auto [level, now, next] :
         std::vector<std::array<int, 3>>{{0, 100, 104}, {1, 104, 110}, {11, 225, 251}, {12, 251, 100}}) {
        EXPECT_EQ(EnhanceRules::shownAttribute(100, level).now, now) << level;
        EXPECT_EQ(EnhanceRules::shownAttribute(100, level).next, next) << level;
    }
    // VIP 7 raises the top level for type 1 from 10 to 11, and VIP 15 shows 12. Type 16 stays at 8
    // even with VIP 15.
    for (auto [type, vip, top] :
         std::vector<std::array<int, 3>>{{1, 0, 10}, {1, 6, 10}, {1, 7, 11}, {1, 15, 12}, {16, 15, 8}})
        EXPECT_EQ(EnhanceRules::maxLevel(type, vip), top);

    // The wearer's vocation enters the result: the same ring of level 60 gives 225 to fighter 1
    // and 240 to fighter 4. Wearer 0 has no row here and gets the same 323 as fighter 9 at level
    // 71.
    table("fighter", "<f id='1' vocation='1'/><f id='4' vocation='2'/><f id='9' vocation='4'/>");
    ItemInfo ring;
    ring.type = 7;
    // Health moves in bands of ring levels, and the rows take the last level of one band and the
    // first of the next: 10 still gives 37.5 and 11 already 75. Level 0 gets the lowest band,
    // while -1 lands in the highest, like 211. The results are compared exactly, so a change in
    // the order of the float operations can break a row.
    for (auto [level, wearer, hp] : std::vector<std::tuple<int, int, float>>{{0, 1, 37.5f},
                                                                             {10, 1, 37.5f},
                                                                             {11, 1, 75},
                                                                             {45, 1, 168.75f},
                                                                             {46, 1, 187.5f},
                                                                             {57, 1, 213.75f},
                                                                             {58, 1, 225},
                                                                             {60, 1, 225},
                                                                             {61, 1, 251.25f},
                                                                             {60, 4, 240},
                                                                             {71, 9, 323},
                                                                             {71, 0, 323},
                                                                             {71, 4, 323.4f},
                                                                             {210, 1, 1860.34f},
                                                                             {211, 1, 1914.15f},
                                                                             {-1, 1, 1914.15f}}) {
        ring.level = level;
        EXPECT_EQ(EnhanceRules::initialHp(wearer, ring), hp) << level << " worn by " << wearer;
    }
    // The initial health at this level is 225 for fighter 1, and enhancement 3 shows 1.6 times
    // that, 360. An unenhanced ring shows 0, and at level 12 there is no next value, so that is 0
    // too.
    ring.level = 60;
    EXPECT_EQ(EnhanceRules::shownHp(1, ring, 3).now, 360);
    EXPECT_EQ(EnhanceRules::shownHp(1, ring, 0).now, 0);
    EXPECT_EQ(EnhanceRules::shownHp(1, ring, 12).next, 0);
}

TEST_F(model_rules, TheCampIsDueFromLevelThirtyOne) {
    model.getUser().country = 2;
    // The same fighter is overwritten with the last level that is too low and the first that is
    // high enough.
    for (auto [level, isDue] : {std::pair(30, false), {31, true}}) {
        model.getFighters()[1] = {.id = 1, .level = std::uint8_t(level)};
        EXPECT_EQ(slots::isCampUnchosen(), isDue) << level;
    }
}

TEST_F(model_rules, TrumpsGrowByMelting) {
    // Columns are colour, experience and level. Colour 3 reaches level 1 at 200 and level 9 at
    // 85800, and more experience does not lead past 9. Colour 2 needs half as much: 42900 is
    // enough for level 9. Colours outside the usual range still get an answer: -1 reaches level 1
    // with 100, and 9 is still at 0 with 399.
    for (auto [colour, experience, level] : std::vector<std::array<int, 3>>{{3, 199, 0},
                                                                            {3, 200, 1},
                                                                            {3, 85799, 8},
                                                                            {3, 85800, 9},
                                                                            {3, 90000, 9},
                                                                            {2, 42900, 9},
                                                                            {-1, 100, 1},
                                                                            {9, 399, 0}})
        EXPECT_EQ(MeltRules::level(std::uint32_t(experience), colour), level) << experience;

    ItemInfo item;
    item.color = 4;
    item.trumpExp = 100;
    Equipment trump;
    // Experience alone adds nothing to the value: with 1001 gathered the trump still gives the
    // item's own 100. Enhancement 10 raises that to 1256, but only for a colour that has a factor,
    // as colour 7 shows by falling back to 100.
    trump.trump.currentExp = 1001;
    EXPECT_EQ(MeltRules::value(trump, item), 100);
    trump.enhanceLevel = 10;
    EXPECT_FLOAT_EQ(MeltRules::value(trump, item), 1256);
    item.color = 7;
    EXPECT_EQ(MeltRules::value(trump, item), 100);
    // The row after the last of a level belongs to the next level.
    EXPECT_EQ(MeltRules::factors(1, 6), nullptr);
    // A trump of level 0 has no factors at all, so callers have to test the pointer before they
    // read through it.
    EXPECT_EQ(MeltRules::factors(0, 5), nullptr);
    EXPECT_FLOAT_EQ((*MeltRules::factors(9, 5))[qv::VIT], 36.667f);

    item.color = 4;
    // The question is asked from 300 experience on, and from the first enhancement even without
    // experience.
    for (auto [experience, enhanced, question] :
         std::vector<std::tuple<int, int, bool>>{{299, 0, false}, {300, 0, true}, {0, 1, true}}) {
        trump.trump.currentExp = std::uint32_t(experience);
        trump.enhanceLevel = std::uint8_t(enhanced);
        EXPECT_EQ(MeltRules::needsConfirmation(trump, item), question);
    }
}

TEST_F(model_rules, GemsOfBothSetsBelongToOneFamily) {
    // Ten ids make a family, counted from 5001: 5150 lies 149 after it, which is family 14 and
    // level 10. The second set repeats this 200 ids higher, so 5350 gives the same. Levels 11 and
    // 12 count from 5501: 5832 less 200 is 5632, which lies 131 after it, so family 13 and level
    // 12. Ids in a gap have family -1, though 5155 and 5160 still report a level.
    for (auto [id, family, level] : std::vector<std::array<int, 3>>{{5001, 0, 1},
                                                                    {5210, 0, 10},
                                                                    {5502, 0, 12},
                                                                    {5701, 0, 11},
                                                                    {5150, 14, 10},
                                                                    {5350, 14, 10},
                                                                    {5832, 13, 12},
                                                                    {5581, -1, 0},
                                                                    {5781, -1, 0},
                                                                    {5155, -1, 5},
                                                                    {5160, -1, 10},
                                                                    {5161, -1, 0},
                                                                    {5400, -1, 0},
                                                                    {5503, -1, 0}}) {
        EXPECT_EQ(GemRules::family(id), family) << id;
        EXPECT_EQ(GemRules::level(id), level) << id;
    }
    // Both gems share one property row, so the family has to choose the attribute: 5031 takes VIT
    // and 5281 takes HIT. A percentage comes back as 2.5, not 0.025, and a gem without a row is
    // worth 0.
    table("item_new", "<i id='5031' propId='1'/><i id='5281' propId='1'/>");
    table("itemProp2", "<p id='1' VIT='30' HIT='2.5%'/>");
    EXPECT_EQ(GemRules::name(5031), "耐力");
    EXPECT_EQ(GemRules::value(5031), 30);
    EXPECT_FLOAT_EQ(GemRules::value(5281), 2.5f);
    EXPECT_EQ(GemRules::value(5400), 0);
}

TEST_F(model_rules, SetsCountWhatIsWornInTheEightPlacesOfEquipment) {
    // The list holds a repeated id and one with leading zeros.
    table("equipSuit", "<s id='1' ids='41,42,42,0043'/>");
    const EquipSuitInfor set = ConfigManager::sharedConfigManager()->getEquipSuitConfig()->getEquipSuitInforByEqId(41);
    // Asking about a fighter who does not exist must not create him, as indexing the map would.
    EXPECT_EQ(SetRules::wornPieces(set, 1), 0);
    EXPECT_TRUE(model.getFighters().empty());
    // Five places get ids from the list, three of them the same 41, yet only two pieces may count.
    for (auto [slot, item] : std::vector<std::pair<int, int>>{{1, 41}, {4, 42}, {5, 43}, {9, 41}, {10, 41}})
        model.getFighters()[1].equipments[slot].eqId = std::uint16_t(item);
    EXPECT_EQ(SetRules::wornPieces(set, 1), 2);

    ItemPropInfo bonus;
    // MP alone gives no text, so a bonus can be set and still show nothing.
    bonus.values[qv::MP] = 5;
    EXPECT_EQ(SetRules::bonusText(2, bonus), "");
    // A value marked as a percentage is stored as a fraction and shown times 100 with two
    // decimals, so 0.05 becomes 5.00%. Plain values get one decimal.
    bonus.values[qv::CRT] = 0.05f;
    bonus.valueTypes[qv::CRT] = ATTRIBUTE_VALUE_PERCENT;
    EXPECT_EQ(SetRules::bonusText(2, bonus), "2件:+5.00%暴击");
    // CRT is still set here, but the text names one attribute only, and HP is the one taken.
    bonus.values[qv::HP] = 300;
    EXPECT_EQ(SetRules::bonusText(4, bonus), "4件:+300.0生命");
}

TEST_F(model_rules, PurifyMaximaAreExactWhereKnownAndGrowWithTheLevel) {
    // Columns are type, colour, level, career and maximum. Colour 7 gets 1.5 times the maximum of
    // colour 5, and career 3 gets the 30.909 of its row divided by 1.5. Type 10, career 4 and
    // colour 6 lie outside the tables and give 0, so a caller that divides by the maximum has to
    // check it first.
    for (auto [type, colour, level, career, maximum] : std::vector<std::tuple<int, int, int, int, float>>{
             {1, 3, 10, 1, 0.33f},
             {9, 5, 127, 0, 9.333f},
             {9, 7, 127, 0, 9.333f * 1.5f},
             {1, 5, 217, 3, 30.909f / 1.5f},
             {6, 4, 45, 1, 2.875f},
             {1, 3, 57, 1, 0},      // a level of other colours only
             {1, 3, 58, 1, 0.33f},  // a level of no colour counts as the lowest
             {1, 6, 10, 1, 0},
             {10, 3, 10, 1, 0},
             {1, 3, 10, 4, 0}})
        EXPECT_FLOAT_EQ(PurifyRules::maximum(type, colour, level, career), maximum) << colour << " " << level;
    EXPECT_FLOAT_EQ(PurifyRules::trumpMaximum(1, 5, 9, 3), 10.02829f);
    EXPECT_EQ(PurifyRules::trumpMaximum(1, 2, 9, 3), 0);

    // Sweeps the types 1 to 9, careers 0 to 3 and the four colours that have maxima. An exact row
    // guards one number, while this catches a wrong entry anywhere between, because it would break
    // the strict growth.
    for (int type = 1; type <= 9; ++type) {
        for (int career = 0; career <= 3; ++career) {
            for (int colour : {3, 4, 5, 7}) {
                float last = 0;
                for (int level = 10; level <= 217; ++level) {
                    // Tens exist up to 120 for colours 3 and 4 and up to 210 for 5 and 7, which
                    // also have the levels ending in 7 from 57 to 217. Other levels must be
                    // skipped: 58, for example, counts as the lowest level and would drop below
                    // the maximum before it.
                    const bool exists = level % 10 == 0 ? level <= (colour < 5 ? 120 : 210)
                                                        : colour >= 5 && level >= 57 && level % 10 == 7;
                    if (!exists) continue;
                    const float maximum = PurifyRules::maximum(type, colour, level, career);
                    EXPECT_GT(maximum, last) << "type " << type << " colour " << colour << " level " << level;
                    last = maximum;
                }
            }
            // Trump maxima run over levels 0 to 9 and must grow at every step, so level 0 has to
            // have an entry as well.
            for (int level = 1; level <= 9; ++level)
                EXPECT_GT(PurifyRules::trumpMaximum(type, 4, level, career),
                          PurifyRules::trumpMaximum(type, 4, level - 1, career));
        }
    }
}

TEST_F(model_rules, ExtraAttributesAreGradedByHowFullTheyAre) {
    table("item_new", "<i id='1' type='1' color='5' vlevel='127' career='1'/>");
    const ItemInfo item = ConfigManager::sharedConfigManager()->getItemConfig()->getItemInfo(1);
    // A full value is 900 for this sword. Up to 360, which is 40 percent, the grade is 1, and
    // above 810, which is 90 percent, it is 4. The empty fifth entry and the slot behind the list
    // both give 1, so no slot has to be checked beforehand.
    const Equipment sword{.eqId = 1, .exProps = {{3, 360}, {3, 361}, {3, 810}, {3, 811}, {0, 0}}};
    const int grades[] = {1, 2, 3, 4, 1, 1};
    for (int slot = 0; slot < 6; ++slot) EXPECT_EQ(PurifyRules::grade(sword, item, slot), grades[slot]) << slot;
    // The value is given in tenths of the stored unit here: 45 of 90 is one half. An equipment
    // without an item is measured against 60 instead, which makes 0.75.
    EXPECT_FLOAT_EQ(PurifyRules::fill(45, 3, sword), 0.5f);
    EXPECT_FLOAT_EQ(PurifyRules::fill(45, 3, {}), 0.75f);
    // A quarter of the full range, rounded down: 93.33 gives 23.
    EXPECT_EQ(PurifyRules::minimum(0.9333f, item), 23);
}

TEST_F(model_rules, InheritanceMovesOnlyWhatTheSourceHasUpwards) {
    table("item_new",
          "<i id='1' type='1' color='5' level='120' vlevel='127' career='1'/>"
          "<i id='2' type='1' color='5' level='130' vlevel='217' career='1'/>");
    model.getEquipments()[30001] = {.eqId = 1, .itemId = 30001, .enhanceLevel = 2, .jewelIds = {0, 5001}};
    model.getEquipments()[30002] = {.eqId = 2, .itemId = 30002, .enhanceLevel = 1, .jewelIds = {0, 0}};
    // Joins the states of the options into one digit apiece, in the order of the list. 1 means
    // that there is nothing to move, which is also the answer for four options when the target is
    // 0 or unknown.
    const auto states = [](int source, int target) {
        std::string text;
        for (const auto& [option, state] : InheritRules::options(source, target)) text += std::to_string(state.state);
        return text;
    };
    EXPECT_EQ(states(30001, 30002), "0001");
    EXPECT_EQ(states(30002, 30001), "1111");
    EXPECT_EQ(states(30001, 0), "1111");
    EXPECT_EQ(states(30001, 30009), "1111");
    // The target now matches the source's enhancement, has a gem in its single place, and the
    // source has gained a soul. Three of the four digits change with that.
    Equipment& target = model.getEquipments()[30002];
    target.enhanceLevel = 2;
    target.jewelIds = {5001};
    model.getEquipments()[30001].soul.soul4 = 1;
    EXPECT_EQ(states(30001, 30002), "1020");

    // 15 percent of the source's range are lost, and a quarter of each range is safe.
    Equipment source{.eqId = 1, .exProps = {{3, 900}, {3, 10}}};
    std::list<ExProp> left, moved;
    InheritRules::attributesAfter(source, target, left, moved);
    ASSERT_EQ(left.size(), 2u);
    EXPECT_EQ(left.front().exValue, 225);
    EXPECT_EQ(moved.front().exValue, 765);
    EXPECT_EQ(moved.back().exValue, 439);
    EXPECT_EQ(InheritRules::resultText(16), "");
}

TEST_F(model_rules, DescriptionsAreFilledAndRunesFoundByTheirClass) {
    // The values are split at commas into a, an empty one and {2}. Inserted text is not searched
    // again, so the {2} that comes from a value survives, and {3} stays because no value belongs
    // to it.
    EXPECT_EQ(SkillRules::editCittaInfo("{0}/{1}/{2}/{0}/{3}", "a,,{2}"), "a//{2}/a/{3}");
    // The class is the id without its last two digits, and 1203 is found before 1201 because it
    // comes first. Class 0 finds nothing, although 99 would divide down to it.
    model.fuwenInfos()[7] = {{99}, {1203}, {1201}};
    EXPECT_EQ(SkillRules::findFuWenInfo(7, 12), &model.fuwenInfos()[7][1]);
    for (auto [fighter, skillClass] : {std::pair{7, 0}, {7, 13}, {8, 12}})
        EXPECT_FALSE(SkillRules::findFuWenInfo(fighter, skillClass));
}

/*
 * Checks the lines of text that item windows are composed of, without opening a window. The
 * helpers look up the table row that belongs to a piece, call the section builders and join the
 * lines with bars, so one string pins wording, rounding and order together. Colours are not part
 * of that string and are compared line by line.
 */
#include "UI/item/ArtefactSections.h"
#include "UI/item/EquipmentSections.h"
#include "UI/item/SkillSections.h"
#include "config/CittaEffectConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/rules/ItemRules.h"
#include "tests/item/ItemTest.h"

namespace {

struct item_sections : ItemTest {
    static ItemInfo row(int itemId) { return tables().getItemConfig()->getItemInfo(itemId); }
    static DetailLines gear(const Equipment& piece, int fighterId = 0) {
        return EquipmentSections::all(piece, row(piece.eqId), fighterId);
    }
    static DetailLines relic(const Equipment& piece) { return ArtefactSections::piece(piece, row(piece.eqId)); }
    static std::string said(const DetailLines& lines) {
        std::string text;
        for (const DetailLine& line : lines) text += line.text + "|";
        return text;
    }
    static bool says(const DetailLines& lines, const std::string& text) {
        return said(lines).find(text) != std::string::npos;
    }
};

}  // namespace

TEST_F(item_sections, ASwordTellsAllThatWasDoneToIt) {
    Equipment piece = model().getEquipments()[sword];
    // Attribute 1 is stored in whole points, attribute 3 in tenths: 300 is shown as 300.0, but 420
    // as 42.0.
    piece.exProps = {{1, 300}, {3, 420}};
    EXPECT_EQ(said(gear(piece)),
              "+240.0 物理攻击|+192.0 法术攻击|+10.0% 生命|"
              "附加属性：|+300.0 生命(219.0~878.6)|+42.0 命中(22.0~90.0)|"
              "强化等级：10|+240 物理攻击|+192 法术攻击|装备注灵:|攻击魂力 2级: +40 攻击|"
              "宝石镶嵌:(2/6)|二级力量宝石：+40.0 力量|十一级力量宝石：+220.0 力量|太虚三宝:(0/3)|2件:+10.0%攻击|");
    // The last line is the set's bonus. It is grey here because nobody wears this sword, so 0 of 3
    // pieces count; the empty hole between the gems is not counted either.
    EXPECT_EQ(gear(piece).back().colour, Colour(166, 166, 166));

    // Weapon and head on the same fighter make 2 of 3, enough to light up the bonus for two.
    const DetailLines worn = gear(*model().findEquipment(wornSword));
    EXPECT_TRUE(says(worn, "太虚三宝:(2/3)"));
    EXPECT_EQ(worn.back().colour, Colour(255, 240, 0));
    EXPECT_EQ(said(gear({.eqId = 2200, .jewelIds = {0, 0}, .soul = {.soul1 = 2}})), "+75.0 物理攻击|+60.0 法术攻击|")
        << "no souls below colour 5, no title over empty holes";
}

TEST_F(item_sections, WhatEnhancingGivesDependsOnPartAndWearer) {
    EXPECT_TRUE(says(gear({.eqId = 2304, .enhanceLevel = 4}), "+27 物理防御|+23 法术防御|"));
    // The same pendant gives 1180 life without a wearer and 1254 when worn by fighter 10, while
    // the soul's line does not change.
    const Equipment pendant{.eqId = 2303, .enhanceLevel = 2, .soul = {.soul4 = 2}};
    EXPECT_TRUE(says(gear(pendant), "+1180 生 命|装备注灵:|毁灭魂力 2级: +0.1% 暴击伤害|"));
    EXPECT_TRUE(says(gear(pendant, fighter), "+1254 生 命|"));
}

TEST_F(item_sections, AnExtraAttributeOnAStepKeepsTheLowerColour) {
    const Colour green(7, 238, 7), blue(0, 168, 255), purple(228, 81, 255), yellow(243, 236, 38);
    // Of 900, 360 is exactly 40 percent and still green, 361 is already blue; 630 is 70 percent
    // and 810 is 90 percent. Zero is yellow like the highest values.
    for (auto [tenths, colour] :
         {std::pair{0, yellow}, {360, green}, {361, blue}, {630, blue}, {810, purple}, {811, yellow}}) {
        const Equipment piece{.eqId = 2301, .exProps = {{5, std::uint16_t(tenths)}}};
        EXPECT_EQ(EquipmentSections::extra(piece, row(2301)).back().colour, colour) << tenths << " of 900";
    }
}

TEST_F(item_sections, ATrumpGrowsByMeltingAndEnhancing) {
    EXPECT_EQ(said(relic(model().getEquipments()[trump])),
              "法宝阶数：2/3|+67.5 意志|+80.0 灵力|入场灵气:4|强化等级：1|万剑归宗 2级|诛仙剑阵 2级|无双技能|"
              "冷却时间：4回合|万剑齐发，造成130%伤害，持续3回合|法宝专属：剑气所至，护体真气尽碎|"
              "熔炼值 : 2130|售价 : 3200银币|");
    EXPECT_TRUE(says(relic({.eqId = 1503, .trump = {.currentExp = 16200}}),
                     "最大灵气:8|定风珠 1级|被动技能|冷却时间：4回合|"
                     "宝物通灵，主人遇险时自放光华，挡下10%的伤害，持续2回合|"));
    // The trailing 诛 proves that this skill follows the attributes directly, with no lines for
    // 入场灵气 or enhancing in between.
    EXPECT_TRUE(says(relic({.eqId = 1529, .trump = {.currentExp = 399}}), "法宝阶数：0/0|+15.0 意志|+20.0 灵力|诛"));
    const DetailLines top = relic(model().getEquipments()[drum]);
    EXPECT_TRUE(says(top, "九霄雷动 8级|九霄雷鼓 8级|") && says(top, "造成220%法术伤害，并使其中3名")) << said(top);
}

// Levels are stored from zero, so 4 is shown as 5 and the skill's 1 as 2. The seal's attribute -3
// has no name and leaves its bare value, -5%.
TEST_F(item_sections, ADivineWeaponListsItsSeals) {
    const DetailLines lines =
        relic({.eqId = 2501,
               .god_weapon = {
                   .currentLevel = 4, .current_skill_Level = 1, .mosaicInfos = {{2701, {{1, 5}, {13, 0}, {-3, -5}}}}}});
    EXPECT_EQ(said(lines),
              "神器等级：5|+18 意志|+24 灵力|万剑归宗(2级)|    被动技能|    冷却时间：4回合|"
              "万剑齐发，造成130%伤害，持续3回合|法宝专属：剑气所至，护体真气尽碎|"
              "封灵属性：|    [朱雀翎]|        力量+5%|        生命+0%|        -5%|售价 : 4000银币|");
    EXPECT_EQ(lines.at(10).colour, Colour(7, 238, 7));
    EXPECT_EQ(lines.at(11).colour, Colour(249, 50, 23));
}

TEST_F(item_sections, ASkillShowsItsNextLayerUntilTheTop) {
    EXPECT_EQ(said(SkillSections::layers(101, {})),
              "冷却时间：2回合|御剑术 第1层：|御剑飞击，造成120%物理伤害，最多命中3个目标|"
              "下一层 御剑术 第2层：|御剑飞击，造成130%物理伤害，最多命中3个目标|");
    EXPECT_EQ(said(SkillSections::layers(109, {})),
              "冷却时间：1回合|御剑术 第9层：|御剑飞击，造成200%物理伤害，最多命中3个目标|当前已经达到最高层数|");
    // With no values to fill in, the placeholder {0} stays in the text as written.
    EXPECT_TRUE(says(SkillSections::layers(19099, {}), "造成{0}%法术伤害")) << "a layer without values";
    EXPECT_FALSE(says(SkillSections::layers(19099, {}), "每击倒"));
}

TEST_F(item_sections, ARuneShowsTheGivenTierElseTheFightersElseTheFirst) {
    // Entry 19000 belongs to skill 190; the tier 7 of the other entry must not be picked up. The
    // chance grows by 5 percent a tier, so tier 8 reads 40, tier 3 reads 15 and tier 1 reads 5.
    model().fuwenInfos()[fighter] = {{.fuwenId = 101, .flagA = 7}, {.fuwenId = 19000, .flagA = 3}};
    EXPECT_EQ(said(SkillSections::rune(190, fighter, 8, {})), "符文阶数:8|雷击有40%的几率再落一次|");
    EXPECT_EQ(said(ArtefactSections::rune(row(1590), fighter)), "符文阶数:3|雷击有15%的几率再落一次|");
    // Fighter 1 has no rune, so the first tier is announced as the next one.
    EXPECT_EQ(said(ArtefactSections::rune(row(1590), 1)), "下一级符文阶数:1|雷击有5%的几率再落一次|");
    EXPECT_EQ(said(SkillSections::rune(5, fighter, 0, {})), "") << "a skill that takes no rune";
}

// Whole numbers are cut, not rounded, so 7.9 becomes 7. Percentages keep two decimals, and the
// negative value is left out.
TEST_F(item_sections, AMindArtListsWhatItRaises) {
    CittaEffectInfor effect;
    effect.values[qv::STR] = 7.9f;
    effect.values[qv::VIT] = -2;
    effect.values[qv::CRT_ATK] = 12.5f;
    effect.values[qv::SR] = 3;
    EXPECT_EQ(said(SkillSections::gains(effect)), "+7力量|+12.50%暴击伤害|+3法术抵抗|");
}

// A book that teaches nothing has to give the id 0 along with its kind.
TEST_F(item_sections, ABookTeachesASkillAMindArtOrNothing) {
    using Teaching = ItemRules::Teaching;
    for (auto [book, kind, id] :
         {std::tuple{1200, Teaching::Skill, 101}, {21001, Teaching::Citta, 21101}, {29999, Teaching::Nothing, 0}}) {
        EXPECT_EQ(ItemRules::teaches(book).kind, kind) << book;
        EXPECT_EQ(ItemRules::teaches(book).id, id) << book;
    }
}

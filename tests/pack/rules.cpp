/*
 * Tests the rules behind the bag without opening a panel: how stacks and pieces become sorted
 * cells, which pieces are too precious for a batch, how many charms fit, and what can be composed
 * from which materials. The tests stock the shared model through PackTest and compare plain
 * values. Free and bound halves of a stack are counted apart throughout, because many results
 * depend on which half pays.
 */
#include "logic/records/Pack.h"
#include "logic/rules/CharmRules.h"
#include "logic/rules/ComposeRules.h"
#include "logic/rules/PackRules.h"
#include "tests/pack/PackTest.h"

using namespace PackRules;

namespace {

struct pack_rules : PackTest {
    // A single piece is known by its own number and a stack by its item id, so one list can show
    // the order of both.
    static std::vector<std::uint32_t> ids(const std::vector<Cell>& cells) {
        std::vector<std::uint32_t> ids;
        for (const Cell& cell : cells) ids.push_back(cell.id());
        return ids;
    }
};
using Ids = std::vector<std::uint32_t>;

}  // namespace

TEST_F(pack_rules, StacksAreCutIntoPilesTheBoundHalfFirst) {
    // Item 502 makes piles of 20: one for the bound half, then 20, 20 and 5 for the 45 free ones,
    // four places in total. Halves do not share a pile, although item 14 fits 99 into one.
    stock(502, 45, 20);
    stock(14, 99);
    EXPECT_EQ(cells(Tab::Common), (std::vector<Cell>{{14, 99}, {502, 20, true}, {502, 20}, {502, 20}, {502, 5}}));
    EXPECT_EQ(places(model.getItems()[502]), 4);

    // One that the table lacks, and a type that two tabs show.
    stock(29999, 250);
    stock(9302, 1);
    own({.eqId = 0, .itemId = 30001});
    EXPECT_EQ(cells(Tab::Gear), (std::vector<Cell>{{9302, 1}, {29999, 250}}));
    EXPECT_EQ(cells(Tab::Common).back().itemId, 9302);
}

TEST_F(pack_rules, BetterPiecesComeFirst) {
    own({.eqId = 2230, .itemId = 30001});  // level 20, green
    own({.eqId = 2230, .itemId = 30002, .enhanceLevel = 1});
    own({.eqId = 2230, .itemId = 30003});
    own({.eqId = 2231, .itemId = 30004});  // level 20, blue
    own({.eqId = 2301, .itemId = 30005});  // level 120, a sword
    own({.eqId = 2305, .itemId = 30006});  // level 120, armour
    own({.eqId = 2234, .itemId = 30007});  // level 30, blue
    // Level decides first, then colour, so blue 30004 precedes the green ones of its level. Among
    // equals the enhanced piece leads, and the lower number settles the rest. At level 120 armour
    // stands before the sword despite its higher number.
    EXPECT_EQ(ids(cells(Tab::Gear)), (Ids{30006, 30005, 30007, 30004, 30002, 30001, 30003}));

    own({.eqId = 2401, .itemId = 30011});  // transforms, level 60
    own({.eqId = 1503, .itemId = 30012});  // passive, level 30
    own({.eqId = 1529, .itemId = 30013});  // unique, level 40
    stock(2901, 1);
    // The stack comes first, then the kind outweighs the level: the unique and the passive trump
    // stand before the transforming one of level 60.
    EXPECT_EQ(ids(cells(Tab::Trumps)), (Ids{2901, 30013, 30012, 30011}));
}

TEST_F(pack_rules, PreciousPiecesAreKnown) {
    // One risk is reported per piece. High gems outweigh enhancement, and enhancement outweighs
    // ordinary gems. Gems are high from 5005 on within a family, so 5004 is still ordinary. Empty
    // places and two empty extra attributes do not count, but a third attribute does. A soul
    // matters for 2600 and not for 2230, and a trump becomes precious at 300 experience.
    for (const auto& [piece, risk] : std::vector<std::pair<Equipment, Risk>>{
             {{.eqId = 2230, .jewelIds = {0, 0}, .exProps = {{}, {}}}, Risk::None},
             {{.eqId = 2230, .jewelIds = {5004}}, Risk::Gems},
             {{.eqId = 2230, .enhanceLevel = 1, .jewelIds = {5004}}, Risk::EnhancedGear},
             {{.eqId = 2230, .exProps = {{}, {}, {}}}, Risk::EnhancedGear},
             {{.eqId = 2230, .soul = {.soul4 = 1}}, Risk::None},
             {{.eqId = 2600, .soul = {.soul4 = 1}}, Risk::EnhancedGear},
             {{.eqId = 2230, .enhanceLevel = 1, .jewelIds = {5001, 5005}}, Risk::HighGems},
             {{.eqId = 2230, .jewelIds = {5010, 5004}}, Risk::HighGems},
             {{.eqId = 2230, .jewelIds = {5501}}, Risk::HighGems},
             {{.eqId = 2230, .jewelIds = {5907}}, Risk::HighGems},
             {{.eqId = 1503, .trump = {.currentExp = 299}}, Risk::None},
             {{.eqId = 1503, .trump = {.currentExp = 300}}, Risk::EnhancedTrump},
             {{.eqId = 2501}, Risk::Artefact}})
        EXPECT_EQ(riskOf(piece), risk) << piece.eqId << " " << int(risk);
}

TEST_F(pack_rules, BatchLeavesThePreciousBehindButTakesASingleOne) {
    own({.eqId = 2230, .itemId = 30001});
    own({.eqId = 2230, .itemId = 30002, .enhanceLevel = 1});
    own({.eqId = 2230, .itemId = 30003, .jewelIds = {5010}});
    const Cell plain{2230, 1, false, 30001}, enhanced{2230, 1, false, 30002}, jewelled{2230, 1, false, 30003};
    // What remains keeps its order. The risk reported is that of the enhanced piece, although a
    // jewelled one stands both before and after it.
    const Batch mixed = batch({jewelled, enhanced, {9302, 4}, jewelled, plain});
    EXPECT_EQ(ids(mixed.cells), (Ids{9302, 30001}));
    EXPECT_EQ(mixed.leftOut, Risk::EnhancedGear);
    // Two precious pieces leave an empty batch, while one alone goes through, so the caller has to
    // ask about it.
    EXPECT_EQ(ids(batch({enhanced, jewelled}).cells), Ids{});
    EXPECT_EQ(ids(batch({jewelled}).cells), Ids{30003});
}

TEST_F(pack_rules, CharmsFillTheirBuffUpToItsLimit) {
    constexpr unsigned hour = 3600;
    // Columns are item, number held, seconds left and number usable. A charm counts only if its
    // whole time still fits below the limit: with 97 hours and 10 minutes left, one of three fits.
    // Time beyond the limit gives 0, and the largest unsigned value must not wrap into room for
    // more.
    for (auto [item, count, left, usable] : {std::tuple{57, 3, 97 * hour + 600, 1},
                                             {57, 99, 0u, 99},
                                             {55, 1, 98 * hour + 1, 0},
                                             {56, 5, 500 * hour, 0},
                                             {9133, 1, 8700 * hour, 0},
                                             {9142, 9, 8700 * hour, 3},
                                             {9126, 1, 0xFFFFFFFFu, 0}})
        EXPECT_EQ(CharmRules::usable(*CharmRules::find(item), count, left), usable) << item;
}

TEST_F(pack_rules, GemsKnowTheirNeighboursAndWhichHalfPays) {
    using namespace ComposeRules;
    // Level 10 has a gem in each of 15 families, but level 11 only in nine, so the list jumps from
    // 5571 to 5631.
    EXPECT_EQ(gems(10).size(), 15u);
    EXPECT_EQ(gems(10).back(), 5150);
    EXPECT_EQ(gems(11), (std::vector{5501, 5511, 5521, 5531, 5541, 5551, 5561, 5571, 5631}));
    // The two functions undo each other, also where the numbering breaks: 5140, the tenth level of
    // its family, leads to 5631.
    for (auto [gem, material] : {std::pair{5002, 5001}, {5150, 5149}, {5631, 5140}, {5502, 5501}}) {
        EXPECT_EQ(gemMaterial(gem), material);
        EXPECT_EQ(gemAbove(material), gem);
    }
    // The first has no level 11 in its family, the second is at the top level, and 14 is no gem.
    for (int last : {5090, 5502, 14}) EXPECT_EQ(gemAbove(last), 0);

    stock(5001, 7, 9);
    // Four results cost twelve gems, three apiece. Rule 1 takes the 7 free ones and 5 bound, rule
    // 2 the 9 bound ones and 3 free. Rules 3 and 4 draw on one half only and still name twelve,
    // more than is held, so compare with gemsHeld() before spending.
    for (auto [rule, held, free, bound] : {std::tuple{1, 16, 7, 5}, {2, 16, 3, 9}, {3, 7, 12, 0}, {4, 9, 0, 12}}) {
        EXPECT_EQ(gemsHeld(5001, rule), held);
        EXPECT_EQ(gemsSpent(5001, rule, 4), (Spent{free, bound}));
    }
}

TEST_F(pack_rules, CatalogueFollowsTheBagAndTheTypeRow) {
    using namespace ComposeRules;
    using Items = std::vector<int>;
    // One piece of a material is enough for its result to be listed, even if the recipe needs
    // more.
    for (int material : {1410, 1411, 2901, 2902, 3501, 3503}) stock(material, 1);
    EXPECT_EQ(results(eComposeType_XinFa, 0), (Items{1200, 21001}));
    EXPECT_EQ(results(eComposeType_XinFa, 1), Items{1200});
    EXPECT_EQ(results(eComposeType_XinFa, 2), Items{21001});
    EXPECT_EQ(results(eComposeType_ZhenFa, 0), Items{3001});
    EXPECT_EQ(results(eComposeType_FaBao, 1), Items{1503});
    EXPECT_EQ(results(eComposeType_FaBao, 2), Items{1529});
    EXPECT_EQ(results(eComposeType_ShenQi, 0), Items{});
    // Steps of five from 8504 to 8569, without 8524 and 8554.
    EXPECT_EQ(results(eComposeType_YuanShen, 3),
              (Items{8504, 8509, 8514, 8519, 8529, 8534, 8539, 8544, 8549, 8559, 8564, 8569}));
    const auto titles = typeTitles(eComposeType_HunPo);
    // Entry 8 is level ten and entry 9 level eleven, so the index lies two below the level.
    EXPECT_EQ(titles[8] + titles[9] + titles.back(), "十级魂魄十一级魂魄二十级魂魄");
}

TEST_F(pack_rules, RecipesAllowWhatTheScarcestMaterialDoes) {
    using namespace ComposeRules;
    // A row covers the materials from start_id to over_id, with one amount for each in num.
    setRecipes(R"(<r start_id="100" over_id="102" result_id="1" num="1,1,1"/>
                  <r start_id="100" over_id="100" result_id="2" num="1"/>
                  <r start_id="101" over_id="101" result_id="3" num="3"/>
                  <r start_id="100" over_id="100" result_id="4" num="x"/>)");
    stock(100, 400);
    stock(101, 110, 10);
    stock(102, 200, 3);
    stock(7301, 12, 3);
    // Result 1 stops at 99, although at least 110 of each material are there, while result 2
    // reaches 400. Rule 1 counts bound pieces: item 100 has none, which gives 0, and ten of item
    // 101 at three apiece give 3. An unreadable amount or a missing row allows nothing.
    for (auto [result, rule, most] : {std::tuple{1, 2, 99}, {1, 1, 0}, {2, 0, 400}, {3, 1, 3}, {4, 2, 0}, {5, 2, 0}})
        EXPECT_EQ(recipe(eComposeType_FaBao, result, rule).most, most) << result;
    // Five pieces make one result: the 12 free ones allow 2, and together with the 3 bound ones
    // they allow 3.
    EXPECT_EQ(recipe(eComposeType_HunPo, 7302, FreeOnly).most, 2);
    EXPECT_EQ(recipe(eComposeType_HunPo, 7302, BoundFirst).most, 3);
}

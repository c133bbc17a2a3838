/*
 * These tests check the rules behind the upgrade screens without opening them. The first compares
 * each request with its exact bytes. The others fill the model through own() and stock(), or pass
 * plain numbers, and compare what the rule classes return: which pieces a tab lists, which gems
 * are offered, and what holes, transfers, melting and souls allow. Lists and numbers are often
 * joined into one string, so an entry too many, one missing or one out of order fails the same
 * check.
 */
#include "UI/upgrade/UpgradeRequests.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/EquipSoulRules.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/UpgradeRules.h"
#include "tests/pack/PackTest.h"

using upgrade_rules = PackTest;
using Numbers = std::vector<int>;

// A request starts with two bytes for the wearer, 0 for a loose piece, and four for the item id,
// low byte first: 5 and 41101 become 0500 8da00000. Enhancing then adds the flag 01, the count 20
// as 1400 and the level 09.
TEST_F(upgrade_rules, RequestsHaveTheirBytes) {
    using namespace upgrade;
    const Piece worn{5, 41101}, loose{0, 41101};
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[&] { requestEnhance(worn, true, 20, 9); }, "176:05008da0000001140009 "},
        {[&] { requestPunch(worn); }, "177:05008da00000 "},
        {[&] { requestEmbed(worn, 5033, true); }, "178:05008da00000a91301 "},
        {[&] { requestUnembed(worn, 3, true); }, "179:05008da000000301 "},
        {[&] { requestPurify(worn, 5); }, "180:05008da0000005 "},
        {[&] { requestUnseal(worn); }, "187:05008da00000 "},
        {[&] { requestForge(worn); }, "185:05008da00000 "},
        {[&] { requestForgeTrump(worn, 10); }, "41:05008da000000a "},
        {[&] { requestForgeUniqueTrump(worn, 10); }, "41:05008da000000a000000 "},
        {[&] { requestRankUp(worn); }, "184:05008da00000 "},
        {[&] {
             // The stack's number 129 goes out as 81000000 and its amount 52 as 3400.
             requestMeltStack(loose, {129, 52, false});
         },
         "183:00008da00000010081000000003400 "},
        {[&] {
             // Three ids go in and two come out: the count is 0200, and 29999 is left out while
             // 30001 and 30000 keep their order.
             requestMeltTrumps(loose, {30001, 29999, 30000});
         },
         "183:00008da0000002003175000030750000 "},
        {[&] { requestSoul(TransferSoul, worn); }, "186:0105008da00000 "},
        {[&] {
             // Here both wearers come first and then both item ids, unlike the requests for a
             // single piece.
             requestInherit(worn, {12, 41102}, 0x21);
         },
         "188:05000c008da000008ea000002101 "}};
    for (const auto& [send, bytes] : cases) {
        send();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(upgrade_rules, EachTabListsWhatItCanWorkOn) {
    using namespace UpgradeRules;
    // A green sword, a blue one with a recipe, an orange one, a helmet, three trumps, an artefact and nothing known.
    for (int eqId : {2230, 2221, 2301, 2304, 1600, 1503, 2402, 2501, 9}) own({std::uint16_t(eqId), 30000u + eqId});
    model.getEquipments()[32402].enhanceLevel = 8;
    // Ten enhancements keep the helmet out of the first Enhance list. It joins the list once
    // vipLevel is 7.
    model.getEquipments()[32304].enhanceLevel = 10;
    model.getFighters()[1].equipments[2] = {2301, 30001};
    // An empty place on a fighter must not turn up as a piece.
    model.getFighters()[1].equipments[3] = {};

    // The worn sword 30001 is of the same kind as 32301 and stands right after it, not at either
    // end of the list.
    EXPECT_EQ(pieces(Enhance, 0), (Numbers{31503, 32221, 32301, 30001}));
    EXPECT_EQ(pieces(Purify, 0), (Numbers{31503, 31600, 32221, 32301, 30001, 32304, 32402}));
    EXPECT_EQ(pieces(Gems, 0), (Numbers{32221, 32230, 32301, 30001, 32304}));
    EXPECT_EQ(pieces(Forge, 0), (Numbers{31503, 32221, 32301, 30001}));
    EXPECT_EQ(pieces(Melt, 0), (Numbers{31503, 31600, 32402}));
    EXPECT_EQ(pieces(UpgradeRules::Soul, 0), (Numbers{32301, 30001, 32304}));
    // The third argument is the piece already chosen, and the answer is what may be its partner.
    // The second limits the list to one fighter, with 0 for no limit; a fighter who does not exist
    // has an empty list.
    EXPECT_EQ(pieces(Inherit, 0, 32301), Numbers{30001});
    EXPECT_EQ(pieces(Transfer, 0), Numbers{31600});
    EXPECT_EQ(pieces(Transfer, 0, 31600), Numbers{});
    EXPECT_EQ(pieces(Gems, 1), Numbers{30001});
    EXPECT_EQ(pieces(Gems, 77), Numbers{});
    model.getUser().vipLevel = 7;
    EXPECT_EQ(pieces(Enhance, 0).back(), 32304);
}

TEST_F(upgrade_rules, GemBagOffersWhatIsHeldOrCanBeMade) {
    // Only these gems are stocked with the third value 1, and only from among them does a combined
    // gem come.
    for (int gem : {5001, 5009, 5010, 5021, 5541, 5631}) stock(gem, 2, 1);
    for (int gem : {5022, 5201, 5071}) stock(gem, 1);
    stock(5031, 2);
    std::string offers;
    for (auto [gem, toCombine] : EmbedRules::offers(EmbedRules::kinds(8)))
        offers += format(toCombine ? "+%d " : "%d ", gem);
    // A plus marks a gem to be made: 5001 brings +5002, but 5022 has no plus because it is held
    // already. 5071 is held too, yet is missing because it is not among the kinds asked for.
    EXPECT_EQ(offers, "5001 +5002 5009 5010 5021 5022 5031 5201 5541 +5542 5631 +5632 ");
    EXPECT_EQ(EmbedRules::kindTitle(8, 504), "意志");
    EXPECT_TRUE(EmbedRules::kinds(9).empty());
    // The last digit alone does not decide: 5003 is low and 5004 high, but 5501 is high as well.
    for (auto [gem, isHigh] : {std::pair{5003, false}, {5004, true}, {5010, true}, {5153, false}, {5501, true}})
        EXPECT_EQ(EmbedRules::isOverDegreeThreeJewl(gem), isHigh) << gem;
}

TEST_F(upgrade_rules, EveryTwoHolesTakeABetterStoneAndFailMoreOften) {
    std::string punches;
    for (int hole = 0; hole < EmbedRules::holes; ++hole) {
        const auto [stone, name, percent] = EmbedRules::punch(hole);
        punches += format("%d:%d%% ", stone, percent);
    }
    // Six holes in three pairs. The whole string is compared, so a change in the number of holes
    // fails here too.
    EXPECT_EQ(punches, "510:100% 510:100% 511:50% 511:50% 512:40% 512:40% ");
}

TEST_F(upgrade_rules, TransferNeedsTheRankAndAHigherMeltLevel) {
    // More experience is not enough. 3599 and 400 fall into the same level and are refused, and a
    // source of the lower rank is refused even with 171600 against 0.
    const std::tuple<Trump, Trump, std::string> cases[] = {
        {{2, 38000}, {2, 21599}, ""},
        {{2, 3599}, {2, 400}, "源法宝熔炼等级必须大于目标法宝"},
        {{2, 399}, {2, 0}, "源法宝熔炼等级必须大于目标法宝"},  // level 1 by its own colour
        {{1, 171600}, {2, 0}, "源法宝阶数上限必须大于或等于目标法宝"}};
    for (const auto& [source, target, reason] : cases) {
        // The ids are the same in each case, so these pieces take the place of the last ones.
        own({.eqId = 1600, .itemId = 30001, .trump = source});
        own({.eqId = 1600, .itemId = 30002, .trump = target});
        EXPECT_EQ(InheritRules::transfer(30001, 30002).reason, reason);
    }
}

TEST_F(upgrade_rules, MeltBarAndSoulTierKeepToTheirEnds) {
    // Progress counts from the start of the current level: of 950, the levels below have used 900,
    // which leaves 50 of 1700. From 42900 on the bar stays full, however much is added.
    for (auto [experience, shown] :
         {std::pair{0u, "0/100"}, {950u, "50/1700"}, {42900u, "11300/11300"}, {99999u, "11300/11300"}}) {
        const auto [done, needed] = MeltRules::progress(experience, 2);
        EXPECT_EQ(format("%u/%u", done, needed), shown);
    }
    // A tier covers five levels: 4 / 5 + 1 is 1, 5 / 5 + 1 is 2 and 94 / 5 + 1 is 19. By that
    // count 400 would give 81, so it shows the stop at 20.
    for (auto [level, tier] : {std::pair{4, 1}, {5, 2}, {94, 19}, {400, 20}})
        EXPECT_EQ(EquipSoulRules::tier(level), tier);
}

TEST_F(upgrade_rules, EveryPartOfGearTakesSoulsUpToTheLastLevel) {
    std::uint16_t top = 0;
    while (EquipSoulRules::canRise(top)) ++top;
    // The last level is found by asking the rule, then pinned. The loops below stop short of it,
    // because a soul at the top can rise no further.
    EXPECT_EQ(top, 10);
    constexpr int firstSoulItem = 90;
    for (int part = ItemType::Weapon; part <= ItemType::Ring; ++part)
        for (std::uint16_t level = 0; level < top; ++level)
            for (std::uint8_t formula = 1; formula <= 4; ++formula) {
                const Soul soul{level, level, level, level, formula, formula, formula};
                const auto [itemId, need] = EquipSoulRules::materials(part, soul)[0];
                EXPECT_EQ(tables().getItemConfig()->getItemInfo(itemId).type,
                          firstSoulItem - 1 + EquipSoulRules::slotType(part, formula - 1))
                    << part << " " << level << " " << int(formula);
                EXPECT_GT(need, 0);
            }
}

/*
 * Checks the rules for what a party member may wear and in which slot, what equipping the whole
 * bag would pick, how the party is ordered, how talents are graded and locked, and how souls are
 * coloured. Tests prepare the shared model with own, dress and member, then compare what the rule
 * functions return. planOf and wearing turn results into short strings, so a whole plan or a
 * refusal fits into one comparison. Later expectations in a test build on the changes before them,
 * so their order matters.
 */
#include "UI/fighter/FighterTexts.h"
#include "base/Log.h"
#include "logic/records/Form.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/WearRules.h"
#include "tests/common/DialogTest.h"
#include "tests/fighter/Party.h"

using namespace FighterRules;

class fighter_rules : public DialogTest, public Party {
protected:
    // "item:code " for each wear.
    static std::string planOf(int id) {
        std::string plan;
        for (const auto& wear : WearRules::equipAll(member(id)))
            plan += format("%d:%d ", wear.piece.itemId, wear.slot ? WornSlot::code(wear.slot) : 0);
        return plan;
    }
    // The refusal is a text pointer that is null when the piece is accepted. Then the answer is
    // the slot's code, or 0 when the piece is accepted without a slot, as 506 is below.
    std::string wearing(int id, int itemId) {
        const auto wear = WearRules::wear(member(id), WearRules::Piece(own(itemId)));
        return wear.refusal ? wear.refusal : std::to_string(wear.slot ? WornSlot::code(wear.slot) : 0);
    }
};

TEST_F(fighter_rules, BagOffersTheBestFirstAndOnlyWhatFits) {
    for (int item : {1529, 2211, 2221, 2213, 2301, 2502, 2501, 1701, 29999}) own(item);
    own(2221, 3);
    auto offered = [](int id) {
        std::string all;
        for (const auto& piece : WearRules::wearable(member(id)))
            all += format("%d+%d ", piece.itemId, piece.enhanceLevel);
        return all;
    };
    // 2301 and 29999 are in the bag but not offered. Of two equal pieces the more enhanced one
    // leads, so 2221+3 stands before 2221+0.
    EXPECT_EQ(offered(12), "2213+0 2211+0 2221+3 2221+0 2502+0 2501+0 1701+0 1529+0 ");
    // At level 54 fighter 19 loses 1701, which asks for a level above 55.
    member(19).level = 54;
    EXPECT_EQ(offered(19), "2221+3 2221+0 2501+0 1529+0 ") << "2502 belongs to 12";
    // 2501 was still offered a moment ago, so it is the lower potential_1 that takes it away here.
    member(19).potential_1 = 1.19f;
    EXPECT_EQ(offered(19), "2221+3 2221+0 1529+0 ");
}

TEST_F(fighter_rules, ExclusivePiecesAreRefusedWithTheirReason) {
    dress(5, WornSlot::UniqueTrump, 1529);
    dress(5, WornSlot::Artefact, 2501);
    dress(5, WornSlot::ThirdPassiveTrump, 1541);
    dress(12, WornSlot::FirstPassiveTrump, 1503);
    dress(12, WornSlot::ThirdPassiveTrump, 2236);
    member(19).level = 54;
    // Some reasons look at the whole party and some at one fighter. 1541 is refused to 12 because
    // 5 wears it, while 2402 is refused to 12, who wears 1503 of the same group, and still goes to
    // 19 in slot 11.
    for (auto [id, item, answer] : {std::tuple{12, 1541, "队伍中只能装备一件"},
                                    {12, 1532, "已经装备了互斥装备，不能再装备此件装备"},
                                    {12, 1529, "已经装备了互斥装备，不能再装备此件装备"},
                                    {12, 2501, "已经有散仙装备了同种装备，不能再装备此件装备"},
                                    {12, 2402, "该散仙装备了同种装备，不能再装备此件装备"},
                                    {19, 2402, "11"},
                                    {12, 2236, "装备物品冲突了，不容许装备这件物品"},
                                    {19, 1701, "开启条件：等级高于55"},
                                    {12, 1701, "129"},
                                    {12, 2216, "40"},
                                    {12, 1600, "32"},
                                    {12, 506, "0"}})
        EXPECT_EQ(wearing(id, item), answer) << id << " " << item;
}

TEST_F(fighter_rules, RefinedPiecesComeInRuns) {
    // 2688 and 2863 are refined and their outer neighbours 2687 and 2864 are not, so the ends
    // belong to the run. 4551 shows that refined ids are not one single range.
    for (auto [item, isRefined] : {std::pair(2687, false), {2688, true}, {2863, true}, {2864, false}, {4551, true}})
        EXPECT_EQ(WearRules::isRefined(item), isRefined) << item;
}

TEST_F(fighter_rules, PassiveTrumpTakesAnEmptySlotOrElseTheFirstOpenOne) {
    dress(12, WornSlot::FirstPassiveTrump, 2236);
    dress(12, WornSlot::SecondPassiveTrump, 2237);
    // The passive slots have the codes 11, 12 and 128. The first two are filled here, so the empty
    // third is taken; once that is filled too, the piece replaces the one in 11.
    EXPECT_EQ(wearing(12, 2402), "128");
    dress(12, WornSlot::ThirdPassiveTrump, 1532);
    EXPECT_EQ(wearing(12, 2402), "11");
    // With potential_2 at 6.99 the first slot is no longer open and the choice moves on to 12.
    // Level 59 then closes the second as well, which leaves 128.
    member(12).potential_2 = 6.99f;
    EXPECT_EQ(wearing(12, 2402), "12");
    member(12).level = 59;
    EXPECT_EQ(wearing(12, 2402), "128");
}

TEST_F(fighter_rules, EquipAllTakesWhatIsBetterAndEachGroupOnce) {
    // 2402 and 1503 are of one group. The unique trump's slot, which comes first, must not use them up.
    for (int item : {2221, 2222, 2402, 2402, 1503, 2236, 1701}) own(item);
    // 2222 wins the weapon slot over 2221. One 2402 takes slot 11, its twin and 1503 are left in
    // the bag as members of the same group, and so 2236 gets slot 12.
    EXPECT_EQ(planOf(12), "2222:33 2402:11 2236:12 1701:129 ");
    dress(12, WornSlot::Weapon, 2222);
    member(12).level = 54;
    // The worn 2222 is not planned again, and 2221 is no improvement on it. Level 54 shuts out
    // 1701 and slot 12, so 2236 moves to 128.
    EXPECT_EQ(planOf(12), "2402:11 2236:128 ");
    // One enhancement level is enough to make the bag's 2222 better than the worn one. The other
    // two entries come back unchanged, as a plan only lists the pieces and does not put them on.
    own(2222, 1);
    EXPECT_EQ(planOf(12), "2222:33 2402:11 2236:128 ");
}

TEST_F(fighter_rules, PartyStandsInOrderOfFormationAndLevel) {
    model().getFighters()[13] = {.id = 13, .level = 30};
    model().getFighters()[16] = {.id = 16, .level = 80};
    member(5).level = 1;
    model().getForm().data = {{3, 13}};
    // 5 leads in spite of level 1 and having no cell. 13 has a cell in the formation and so
    // precedes 16, although 16 has level 80 against 30.
    EXPECT_EQ(partyInOrder(), (std::vector{5, 13, 16, 12, 19}));
    for (auto [level, limit] : {std::pair{9, 1}, {10, 2}, {39, 4}, {40, 20}}) EXPECT_EQ(partyLimit(level), limit);
}

TEST_F(fighter_rules, TalentBandsAtTheirEdges) {
    // A band begins at its lower edge: for type 6, 159 is still green and 160 already blue. 2500
    // is the last orange value of type 1, and one more is odd, as is the unknown type 99. Type 0
    // means no talent, whatever the value.
    for (auto [talent, expected] : {std::pair{Talent{6, 159}, Band::Green},
                                    {{6, 160}, Band::Blue},
                                    {{6, 360}, Band::Purple},
                                    {{1, 2500}, Band::Orange},
                                    {{1, 2501}, Band::Odd},
                                    {{99, 100}, Band::Odd},
                                    {{0, 100}, Band::None}})
        EXPECT_EQ(band(talent), expected) << int(talent.type) << " " << talent.value;
}

TEST_F(fighter_rules, OneTalentAlwaysStaysOpen) {
    Fighter& fighter = member(12);
    fighter.type1 = fighter.type2 = fighter.type3 = 1;
    TalentLocks locks;
    // Three talents allow two locks, so the third toggle cannot add one.
    for (int row : {0, 1, 2}) locks.toggle(fighter, row);
    EXPECT_EQ(Talents + locks.bits(), 53);
    fighter.type3 = 0;
    // Two talents are left, so one of the two locks has to go. The sum falls by 32, from 53 to 21,
    // and the lock that stays is that of row 0: toggling it below brings the bits to 0.
    locks.fit(fighter);
    EXPECT_EQ(Talents + locks.bits(), 21);
    for (int row : {0, 2}) locks.toggle(fighter, row);
    EXPECT_EQ(locks.bits(), 0) << "a row without a talent";
}

TEST_F(fighter_rules, SoulsLookLikeTheirFamily) {
    EXPECT_EQ(fighter::soulPicture(7), "soulSystem/zhuque.jpg");
    EXPECT_EQ(fighter::soulColour(12), fighter::blue);
    // Hex digits count in either case, so fF is 255 and 80 is 128. The unreadable z0 becomes 0 and
    // does not spoil the other two parts, while text of another form, such as red, falls back to
    // beige.
    EXPECT_EQ(fighter::parseSoulStrengthColor("#fF80z0"), Colour(255, 128, 0));
    EXPECT_EQ(fighter::parseSoulStrengthColor("red"), fighter::beige);
}

/*
 * Checks the artefact requests byte by byte, and the rules that decide which slots are open, what
 * may serve as material and what one artefact may pass to another. Nothing is drawn here: the
 * tests put pieces and piles into the client's model and compare what the rules return, mostly as
 * one short text per case.
 */
#include "UI/shenqi/ShenQiRequests.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/SealRules.h"
#include "tests/pack/PackTest.h"

using shenqi_rules = PackTest;

TEST_F(shenqi_rules, RequestsHaveTheirBytes) {
    using namespace shenqi;
    // The first number is the wearer and 0 means the bag. It goes out before the piece's id.
    const Piece worn{5, 41251}, loose{0, 41252};
    const Bag::Cell fragments{2601, 3, false};
    // The text before the colon is the message number, the rest its bytes in hex with the low byte
    // first: 41251 is 0xa123 and reads 23a10000. The reset also carries 90000000, item 144, which
    // the caller does not pass.
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[&] { requestSmelt(worn, fragments); }, "254:b000050023a100000100290a0000000300 "},
        {[&] { requestEnhance(worn, 41252, true); }, "254:b100050023a1000024a1000001 "},
        {[&] { requestSeal(worn, 2, 2701, true); }, "254:b200050023a10000028d0a000001 "},
        {[&] { requestReset(loose, 1, 2701, true); }, "254:b300000024a10000018d0a00009000000001 "},
        {[&] { requestRelease(worn, 3); }, "254:b400050023a1000003 "},
        {[&] { requestExchange(worn, loose, 6); }, "71:0500000023a1000024a100004006 "}};
    for (const auto& [send, bytes] : cases) {
        send();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(shenqi_rules, SlotsOpenWithTheSmeltLevelAndAreSealedInOrder) {
    // The second slot opens at shown level 30, the third at 75 and the fourth at 100. Of the open
    // slots without a seal only the first is N, the later ones are W. At 74 a third seal does not
    // open the third slot.
    for (auto [shownLevel, seals, expected] : {std::tuple{29, 0, "NLLL"},
                                               {30, 0, "NWLL"},
                                               {74, 3, "SSLL"},
                                               {75, 1, "SNWL"},
                                               {99, 3, "SSSL"},
                                               {100, 3, "SSSN"}}) {
        // The stored level counts from 0, so shown level 30 is stored as 29.
        const god_weapon_info weapon{std::uint8_t(shownLevel - 1), 0, 0, std::vector<mosaic_info_type>(seals)};
        std::string states;
        // The state's number picks the letter, so the order of the letters must follow that of the
        // enumeration.
        for (int slot = 0; slot < SealRules::slots; ++slot) states += "SNWL"[int(SealRules::slotState(weapon, slot))];
        EXPECT_EQ(states, expected) << shownLevel;
    }
}

TEST_F(shenqi_rules, MaterialsAreStarIronThenSpareTwinsEachWithItsChance) {
    stock(131, 2, 3);
    stock(132, 150);
    const Equipment chosen{.eqId = 2501, .itemId = 41252};
    own(chosen);
    // This twin and the next are of the chosen kind and lie in the bag, so they may be burnt. The
    // one of kind 3500 may not, nor the one that fighter 1 wears, nor the chosen piece itself.
    own({.eqId = 2501, .itemId = 41251, .binding = 1, .god_weapon = {.current_skill_Level = 5}});
    own({.eqId = 2501, .itemId = 41253, .god_weapon = {.current_skill_Level = 9}});
    own({.eqId = 3500, .itemId = 41254});
    model.getFighters()[1].equipments[13] = {2501, 41255};

    std::string listed;
    for (const auto& material : ArtefactRules::enhanceMaterials(chosen)) {
        listed += format("%d%s×%d:%d ", material.id(), material.cell.bound ? "b" : "", material.cell.count,
                         ArtefactRules::enhanceChance(2, material));
        // From level 8 none of these materials has a chance, and -1 says so.
        EXPECT_EQ(ArtefactRules::enhanceChance(8, material), -1);
    }
    // Bound iron comes before unbound iron. The twin with skill 9 is listed although it has no
    // chance at level 2.
    EXPECT_EQ(listed, "131b×3:20 131×2:20 132×150:100 41251b×1:50 41253×1:-1 ");
    EXPECT_EQ(ArtefactRules::artefacts(0), (std::vector{41255, 41251, 41252, 41253, 41254}));
    EXPECT_EQ(ArtefactRules::artefacts(1), std::vector{41255});
}

TEST_F(shenqi_rules, SkillGoesOnlyToALowerOneAndFromLevelThreeToOrange) {
    constexpr int orange = 2501, purple = 2503;
    // Each case gives kind and skill of the source, then of the target, the reason for a refusal
    // (empty if allowed) and the skill shown for the target. Skills are stored one below their
    // level: purple with 1 is level 2 and refused for orange, with 2 it is level 3 and allowed.
    const std::tuple<int, int, int, int, std::string, int> cases[] = {
        {orange, 2, orange, 2, "源装备的技能等级必须大于目标装备的技能等级", 3},
        {purple, 1, orange, 0, "神器技能等级必须大于2级才能传给橙色神器", 0},
        {orange, 1, purple, 0, "", 1},
        {purple, 2, orange, 1, "", 1},
        {orange, 20, orange, 12, "", 9}};
    for (const auto& [sourceKind, sourceSkill, targetKind, targetSkill, reason, shown] : cases) {
        const Equipment source{
            .eqId = std::uint16_t(sourceKind), .itemId = 41251, .god_weapon = {0, 0, std::uint8_t(sourceSkill)}};
        const Equipment target{
            .eqId = std::uint16_t(targetKind), .itemId = 41252, .god_weapon = {0, 0, std::uint8_t(targetSkill)}};
        // The exchange is asked by ids alone, so both pieces have to be in the model first.
        own(source);
        own(target);
        EXPECT_EQ(ArtefactRules::exchange(ArtefactRules::SkillLevel, 41251, 41252).reason, reason);
        EXPECT_EQ(ArtefactRules::shownTargetSkill(source, target), shown);
    }
    // The pieces of the last case are still there and carry no seals, which is why this exchange
    // is refused.
    EXPECT_EQ(ArtefactRules::exchange(ArtefactRules::SealsAndSmelting, 41251, 41252).reason,
              "源神器的封灵属性不能为空");
}

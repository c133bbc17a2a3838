/*
 * Plays a developed character against the dev server and checks that whatever is already full
 * costs nothing, and that whatever is nearly full costs only what closes the gap. The tests log in
 * as a stored player, send the requests that the screens send and let the answers settle before
 * they look at the result. The first two read the player's record in the server's world, so a
 * wrong display in the client cannot hide a loss. The market test instead takes its limit from the
 * client's rules and listens for the success value of each sale.
 */
#include "UI/clan/ClanRequests.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/form/FormRequests.h"
#include "UI/hotel/HotelRequests.h"
#include "UI/pack/PackRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/shenqi/ShenQiRequests.h"
#include "UI/trade/TradeRequests.h"
#include "UI/upgrade/UpgradeRequests.h"
#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "logic/records/Trade.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/EquipSoulRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/SoulRules.h"
#include "logic/rules/TradeRules.h"
#include "logic/rules/UpgradeRules.h"
#include "tests/server/Played.h"

using namespace devserver;

namespace {

// The veteran and what he wears, see devserver/players/bai.json.
constexpr int baiUid = 10005, character = 5;
// These are ids of single pieces, not of kinds: findPiece looks them up, and a request names them
// together with their wearer.
constexpr int sword = 45002, trump = 45010, artefact = 45013;
constexpr int metal = 502, spirit = 8401, crystal = MeltRules::crystal, fragment = 2601;

struct server_limits : testing::Test, Played {
    Player& bai() { return world.player(baiUid, 1); }

    // All that he could lose.
    std::string belongings() {
        // The map sorts by id, so two texts differ only if something was gained, lost or moved,
        // and not because the server keeps its stacks in another order.
        std::map<int, std::string> sorted;
        // Bound and unbound counts stand apart, so a cost that is taken from one and given back to
        // the other shows as well.
        for (const PileItem& stack : bai().stacks)
            sorted[stack.itemId] = format("%d+%d", stack.bindingNum, stack.unbindingNum);
        // A piece counts only by being there. Changes to its soul, rank or level do not show in
        // this text.
        for (const Equipment& piece : bai().pieces) sorted[int(piece.itemId)] = "a piece";
        const User& user = bai().user;
        std::string text = format("%u %u %u %u", user.gold, user.coupon, user.tael, bai().character().practiceExp);
        for (const auto& [id, what] : sorted) text += format(", %d: %s", id, what.c_str());
        return text;
    }
};

}  // namespace

TEST_F(server_limits, WhatIsFullTakesNothing) {
    enterAs("bai");
    // The last deed takes gear off and relies on this: with a free place it would rightly succeed
    // and change the belongings.
    EXPECT_EQ(freePlaces(bai()), 0);
    EXPECT_FALSE(hasRoom(bai(), metal, 1));
    constexpr int barracks = 4, commonSite = 6;
    // Practice has to be running before the deeds start, since one of them speeds it up. Each
    // request is settled first, so that the start meets a site that is already occupied.
    practice::requestOccupy(commonSite);
    settle();
    practice::requestStart(character);
    settle();

    // The inner lambda copies the item id, because it is called long after this parameter has
    // gone.
    const auto use = [](int item) { return [item] { Bag::useItem(item, false, 1, character); }; };
    // Each deed carries a name that a failed comparison prints, as all of them share one loop and
    // one expectation.
    const std::pair<const char*, std::function<void()>> deeds[]{
        {"a soul at its top tier", [] { fighter::requestDevour(character, spirit, 5, false); }},
        {"a soul beyond the last level", [] { fighter::requestSoulLevelUp(character); }},
        {"a full soul sea", [] { fighter::requestBreakThrough(character); }},
        {"full cultivation", [] { fighter::requestFullCultivation(character); }},
        {"full cultivation, by a pill", use(30)},
        {"full cultivation, by practice", practice::requestSpeedUp},
        {"all experience", use(14)},
        {"all experience, by a retreat", [] { practice::requestRetreat(character, 1, 3); }},
        {"eaten pills", use(9017)},
        {"everybody recruited", [] { hotel::requestRenewals(1, 50); }},
        {"a full trump",
         [] {
             upgrade::requestMeltStack({character, trump}, {crystal, 10, false});
         }},
        {"a trump of the highest rank",
         [] {
             upgrade::requestRankUp({character, trump});
         }},
        {"an artefact of level 200",
         [] {
             shenqi::requestSmelt({character, artefact}, {fragment, 10, false});
         }},
        {"an enhanced sword",
         [] {
             upgrade::requestEnhance({character, sword}, true, 5, 12);
         }},
        {"a sword full of souls",
         [] {
             upgrade::requestSoul(upgrade::Infuse, {character, sword});
         }},
        {"a sword full of holes",
         [] {
             upgrade::requestPunch({character, sword});
         }},
        {"a science that is marked as full", [] { clan::requestDonate(barracks, 100000); }},
        {"a formation of the last grade", [] { form::requestLevelUp(302); }},
        {"gear, with a full bag", [] { fighter::requestTakeOff(character, 2); }},
    };
    // His file has most of what the deeds would take. This is the rest.
    constexpr int weapon = 1;
    // With a material missing, a deed would be refused for that reason and prove nothing about
    // fullness. The stone asked for is that of the last hole, at index holes - 1.
    for (int item : {EmbedRules::punch(EmbedRules::holes - 1).stone, UpgradeRules::rankCrystal}) stock(bai(), item, 1);
    // What the infusion needs depends on the soul that the sword has now, so the list is read from
    // the piece itself.
    for (const auto& [soul, need] : EquipSoulRules::materials(weapon, findPiece(bai(), sword)->soul))
        stock(bai(), soul, need);

    // The soul's strength is not part of belongings() and is therefore compared on its own after
    // the loop.
    const int strength = soulOf(bai(), character).state_exp;
    for (const auto& [what, deed] : deeds) {
        // Taken anew for each deed, so that one that does cost something fails alone and does not
        // make the later ones fail with it.
        const std::string before = belongings();
        deed();
        settle();
        EXPECT_EQ(belongings(), before) << what;
    }
    EXPECT_EQ(soulOf(bai(), character).state_exp, strength);
}

// Of ten offered, as many as it needs.
TEST_F(server_limits, WhatIsNearlyFullTakesWhatFillsIt) {
    enterAs("bai");
    // Returns how many of the item the deed has used up. The answer must have settled before the
    // second count, or the result would be 0.
    const auto taken = [this](int item, const std::function<void()>& deed) {
        const int before = held(bai(), item);
        deed();
        settle();
        return before - held(bai(), item);
    };
    // Ten are offered for a gap of 150 and two are taken, so one spirit does not fill the gap and
    // the second does. The strength then stands exactly at the top, without the surplus.
    soulOf(bai(), character).state_exp = SoulRules::topStrength - 150;
    EXPECT_EQ(taken(spirit, [] { fighter::requestDevour(character, spirit, 10, false); }), 2);
    EXPECT_EQ(soulOf(bai(), character).state_exp, SoulRules::topStrength);

    // It has 9000 of 10000 at first, and each piece is worth 100.
    EXPECT_EQ(taken(metal, [] { pack::requestIntoCauldron({{.itemId = metal, .count = 30}}); }), 10);

    // A fragment is worth 10.
    findPiece(bai(), artefact)->god_weapon = {198, 19865};
    // Four fragments raise 19865 to 19905, while three would stop at 19895 and leave the level at
    // 198. The stored level is one below the shown one, so 199 is the artefact of level 200.
    EXPECT_EQ(taken(fragment, [] { shenqi::requestSmelt({character, artefact}, {fragment, 10, false}); }), 4);
    EXPECT_EQ(findPiece(bai(), artefact)->god_weapon.currentLevel, 199);
}

TEST_F(server_limits, TheMarketTakesNoMoreThanItsListShows) {
    // Registered before the first sale is sent, so that next() can pick up the answer to each one.
    registerEvent(EventType_TradeSaleLaunch);
    enterAs("tao");
    const int room = TradeRules::getMaxSaleNumber(model().getUser().vipLevel);
    trade::requestOwnListings();
    settle();
    int listed = int(TradeRules::ownListings(true).size());
    // Without a free place at the start the loop below would list nothing, and the refusal would
    // not show that the limit was reached by selling.
    EXPECT_LT(listed, room);
    const auto list = [this] {
        trade::requestSell(metal, 1, 10);
        return next(EventType_TradeSaleLaunch).getInt("success");
    };
    // The assertion ends the test at the first refusal, so the line after the loop is reached only
    // with exactly `room` listings.
    for (; listed < room; ++listed) ASSERT_TRUE(list());
    EXPECT_FALSE(list());
}

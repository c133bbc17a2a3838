/*
 * Adds a small feature to the server, with a sale, a use effect, a gift at the start, a login
 * message and a probe request, and checks what the client sees of it. The objects at namespace
 * scope are made before the tests run and apply to them all. buy and use go the client's way, by
 * requests, whereas serve runs a handle inside the server. The events heard tell whether purse,
 * bag and answer came, and in which order. The last tests look at new characters and at what the
 * sample account itself holds.
 */
#include "devserver/Goods.h"

#include <set>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/SendRequest.h"
#include "devserver/replies/Bag.h"
#include "devserver/replies/Login.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "tests/server/Played.h"

using namespace devserver;

namespace {

// Items and messages that the sample world leaves alone.
constexpr int elixir = 29001, rarity = 29002, sword = 2221, metal = 502;
constexpr int probeMessage = 253, taoUid = 10003;
constexpr int prestigeShop = 7;

const onSale offers(prestigeShop, {{elixir, 30}, {rarity, 60000}});
// Works for fighter 5 alone and earns 7 coins for each elixir, so two bring 14. Returning false
// refuses the use: the client gets flag 0 and the elixir stays.
const onUse effect({elixir}, [](Request& request, const Use& use) {
    if (use.fighter != 5) return false;
    earn(request, Money::Coin, unsigned(7 * use.count));
    return true;
});
// Comes on top of 1000 coins, hence the 1011 that a test below expects.
const startsWith start("tao", [](Player& player) { player.user.coin += 11; });
const atLogin push([](Request& request) { request.answer(replies::packExtended(request.player.user.capacity)); });

// Holds the handle that serve has put there last. The message is to be sent through serve alone,
// since an older handle may refer to locals that are gone.
Handle probe;
const on probing(probeMessage, 1, [](Request& request) {
    probe(request);
    request.answer(replies::packUsed(0, 0, 1));
});

struct server_goods : testing::Test, Played {
    server_goods() {
        for (EventType type : {EventType_StoreBuy, EventType_PackUse, EventType_PackInfoChange,
                               EventType_UserInfoChange, EventType_PackExtend})
            registerEvent(type);
    }
    // Runs on the server, and returns when the client has heard of it.
    void serve(Handle handle) {
        // Must be set before the message is sent. The handle may capture locals by reference,
        // because serve waits for the answer that follows its run.
        probe = std::move(handle);
        sendRequest(probeMessage, u8(1));
        next(EventType_PackUse);
    }
    int buy(int item, int count) {
        // Emptied first, so that heard() then lists what this purchase has brought, with the
        // answer last. The tests expect 0 for a purchase, 1 for a refused one and 2 for a full
        // bag.
        events.clear();
        sendRequest(221, u8(prestigeShop), u16(item), u16(count));
        return next(EventType_StoreBuy).getInt("result");
    }
    int use(int item, bool bound, int count, int fighter) {
        events.clear();
        Bag::useItem(item, bound, count, fighter);
        return next(EventType_PackUse).getInt("flag");
    }
    std::vector<EventType> heard() const {
        std::vector<EventType> types;
        for (const auto& [type, payload] : events) types.push_back(type);
        return types;
    }
    // A reference, so it shows the purse as it is now; a test copies what it wants to compare.
    const User& user = model().getUser();
};

}  // namespace

TEST_F(server_goods, WhatIsBoughtAndUsedShowsInPurseAndBag) {
    enterAs("tao");
    sendRequest(220, u8(prestigeShop));
    // The empty handle serves as a fence: once its answer is in, the shop's offers asked for just
    // before are known to the client.
    serve([](Request&) {});
    EXPECT_EQ(GameLogic::sharedGameLogic()->getShopTypeByItemId(elixir), prestigeShop);
    const unsigned prestige = user.prestige, coins = user.coin;

    EXPECT_EQ(buy(elixir, 3), 0);
    // Purse and bag must come before the answer, so that whoever reacts to the answer finds both
    // up to date.
    EXPECT_EQ(heard(), (std::vector{EventType_UserInfoChange, EventType_PackInfoChange, EventType_StoreBuy}));
    EXPECT_EQ(events.back().second.getInt("used"), 90);
    EXPECT_EQ(user.prestige, prestige - 90);
    EXPECT_EQ(Bag::unbound(elixir), 3);

    EXPECT_EQ(use(elixir, false, 2, 5), 1);
    EXPECT_EQ(heard(), (std::vector{EventType_UserInfoChange, EventType_PackInfoChange, EventType_PackUse}));
    EXPECT_EQ(user.coin, coins + 14);
    EXPECT_EQ(Bag::count(elixir), 1);

    // The effect refuses; too many; the wrong half. The last one is still there after that.
    for (auto [bound, count, fighter] : {std::tuple{false, 1, 6}, {false, 2, 5}, {true, 1, 5}}) {
        EXPECT_EQ(use(elixir, bound, count, fighter), 0);
        EXPECT_EQ(heard(), std::vector{EventType_PackUse});
    }
    EXPECT_EQ(use(elixir, false, 1, 5), 1);
    EXPECT_EQ(Bag::count(elixir), 0);
}

TEST_F(server_goods, RefusedPurchaseChangesNothing) {
    enterAs("tao");
    // 65535 * 60000 = 3932100000 is more than a signed 32-bit number holds, so a price reckoned in
    // one would turn negative and seem affordable. The other cases are a price beyond his means,
    // an item that is not on sale, and a count of zero.
    for (auto [item, count] : {std::pair{rarity, 1}, {rarity, 65535}, {29003, 1}, {elixir, 0}}) {
        EXPECT_EQ(buy(item, count), 1);
        EXPECT_EQ(events.back().second.getInt("used"), 0);
        EXPECT_EQ(std::ranges::count(heard(), EventType_UserInfoChange), 0);
        EXPECT_EQ(Bag::count(item), 0);
    }
    // A sword takes a place of its own, so as many swords as there are free places fill the bag.
    serve([](Request& request) { give(request, sword, freePlaces(request.player)); });
    EXPECT_EQ(Bag::freeSlots(), 0);
    EXPECT_EQ(buy(elixir, 1), 2);
    EXPECT_EQ(heard(), std::vector{EventType_StoreBuy});
}

TEST_F(server_goods, TakesFromTheHalfThatIsNamed) {
    enterAs("mei");
    struct Case {
        Half half;
        int count;
        bool taken;
        int free, bound;
    };
    // The last two numbers are what must be left of 4 free and 5 bound. BoundFirst with 6 takes 5
    // bound and 1 free, leaving 3 and 0; with 10 it finds just 9 and must take nothing at all.
    for (const Case& c : {Case{Half::Free, 4, true, 0, 5},
                          {Half::Free, 5, false, 4, 5},
                          {Half::Bound, 2, true, 4, 3},
                          {Half::Bound, 6, false, 4, 5},
                          {Half::FreeFirst, 6, true, 0, 3},
                          {Half::BoundFirst, 6, true, 3, 0},
                          {Half::BoundFirst, 10, false, 4, 5}}) {
        serve([&](Request& request) {
            // Fills both halves up again after the round before. Where nothing was taken, give is
            // called with 0.
            give(request, metal, 4 - held(request.player, metal, Half::Free));
            give(request, metal, 5 - held(request.player, metal, Half::Bound), true);
            EXPECT_EQ(take(request, metal, c.count, c.half), c.taken);
        });
        EXPECT_EQ(std::pair(Bag::unbound(metal), Bag::bound(metal)), std::pair(c.free, c.bound));
    }
}

TEST_F(server_goods, PieceIsToldWhereItIs) {
    constexpr unsigned worn = 30501;
    enterAs("mei");
    serve([](Request& request) {
        give(request, sword, 2, true);
        // The two new swords have the numbers 50001 and 50002. takePiece removes the first from
        // the bag but refuses a worn piece, whereas findPiece reaches both kinds.
        EXPECT_TRUE(takePiece(request, 50001));
        EXPECT_FALSE(takePiece(request, worn));
        for (unsigned number : {50002u, worn}) {
            Equipment* piece = findPiece(request.player, number);
            // Leaves the handle only, not the test; the answer is still sent, and the expectations
            // below then fail.
            ASSERT_TRUE(piece);
            piece->enhanceLevel = 9;
            tellPiece(request, *piece);
        }
    });
    ASSERT_EQ(model().getEquipments().size(), 1u);
    EXPECT_EQ(model().getEquipments().at(50002).enhanceLevel, 9);
    EXPECT_EQ(model().getEquipments().at(50002).binding, 1);
    EXPECT_EQ(model().findWorn(4, 2)->enhanceLevel, 9);
}

TEST_F(server_goods, FeaturesAddToTheStartOnceAndToEveryLogin) {
    world.set("vipValue=0");
    EXPECT_EQ(world.player(taoUid, 1).user.coin, 1011u);
    enterAs("tao");
    // It would be 1022 if the login added the gift of the start a second time.
    EXPECT_EQ(user.coin, 1011u);
    EXPECT_EQ(user.vipLevel, 0u);
    EXPECT_EQ(std::ranges::count(heard(), EventType_PackExtend), 1);
}

TEST_F(server_goods, ACharacterThatASampleAccountMakesElsewhereBeginsAsAllDo) {
    Player beginner;
    beginner.create(1, "Ann");
    // The same account on another server: had the gift for tao been added here too, he would have
    // 11 coins more than the beginner.
    world.player(taoUid, 2).create(1, "Ann");
    EXPECT_EQ(world.player(taoUid, 2).user.coin, beginner.user.coin);
}

TEST_F(server_goods, WhoHasNoCharacterYetIsToldOfNothingElse) {
    registerEvent(EventType_SortList);
    askVersion();
    logIn("new");
    PlatformLogic::sharedPlatformLogic()->login(1);
    ASSERT_EQ(next(EventType_Login).getInt("result"), 1);
    sendRequest(unawaited(218), u8(0), u32(0));
    // Gives an unwanted message the time to arrive, for without it a count of 0 would prove
    // little.
    settle();
    EXPECT_EQ(std::ranges::count(heard(), EventType_SortList), 0);
}

// Every feature adds to his bag, and tours count on what he lacks.
TEST_F(server_goods, TaoKeepsWhatAllToursCountOn) {
    Player& tao = world.player(taoUid, 1);
    for (int item : {18, 19, 20, 21, 48, 55, 56, 57, 549, 788}) EXPECT_EQ(held(tao, item), 0) << item;
    EXPECT_LE(held(tao, 144), 1);
    EXPECT_LE(held(tao, metal, Half::Free), 45);
    EXPECT_GE(freePlaces(tao), 20);
    // An item that the table does not know would not come back with its own id.
    for (const PileItem& stack : tao.stacks)
        EXPECT_EQ(tables().getItemConfig()->getItemInfo(stack.itemId).id, stack.itemId);

    std::vector<Equipment> pieces = tao.pieces;
    for (const Fighter& fighter : tao.fighters)
        for (const auto& [slot, piece] : fighter.equipments) pieces.push_back(piece);
    std::set<unsigned> numbers;
    // Bag and worn pieces share one set of numbers, and insert reports a number that is already
    // there. Each must also lie above Bag::firstPiece.
    for (const Equipment& piece : pieces)
        EXPECT_TRUE(piece.itemId > Bag::firstPiece && numbers.insert(piece.itemId).second) << piece.itemId;
}

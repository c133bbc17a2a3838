/*
 * Keeps what a player owns: money, stacks of items, and single pieces with a number of their own.
 * Stacks are handled as copies: stackOf() reads one, with() changes the copy, and keep() or
 * change() puts it back, the latter also telling the client. Pieces come and go through
 * givePiece() and takePiece(). The last part collects what features register for starts, logins,
 * item uses and shops, and runs it when asked.
 */
#include "devserver/Goods.h"

#include <algorithm>
#include <limits>
#include <map>
#include <tuple>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "devserver/Party.h"
#include "devserver/replies/Bag.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/PackRules.h"

namespace devserver {

bool refuse(Request& request, const std::string& why) {
    request.answer(replies::floating(why));
    return false;
}

// -- The purse

static std::uint32_t User::*pocketOf(Money money) {
    static const std::map<Money, std::uint32_t User::*> pockets{
        {Money::Gold, &User::gold},       {Money::Coupon, &User::coupon},           {Money::Tael, &User::tael},
        {Money::Coin, &User::coin},       {Money::Achievement, &User::achievement}, {Money::Prestige, &User::prestige},
        {Money::Arena, &User::moneyArena}};
    return pockets.at(money);
}

static void setMoney(Request& request, Money money, unsigned amount) {
    // An unchanged amount is not told, so paying 0 succeeds and sends nothing.
    if (amount == owned(request.player, money)) return;
    request.player.user.*pocketOf(money) = amount;
    request.answer(replies::userChange(int(money), amount));
}

unsigned owned(const Player& player, Money money) {
    return player.user.*pocketOf(money);
}

bool pay(Request& request, Money money, unsigned amount) {
    const unsigned has = owned(request.player, money);
    // Checked first, as the subtraction below is unsigned and would wrap around.
    if (has < amount) return false;
    setMoney(request, money, has - amount);
    return true;
}

void earn(Request& request, Money money, unsigned amount) {
    const unsigned has = owned(request.player, money);
    // Stops at the largest value instead of wrapping: with 4294967290 owned and 10 earned, only 5
    // are added.
    setMoney(request, money, has + std::min(amount, std::numeric_limits<unsigned>::max() - has));
}

// -- Stacks

// What the message can tell of one half.
constexpr int mostInHalf = 0xFFFF;

static bool comesInPieces(int itemId) {
    const int type = tables().getItemConfig()->getItemInfo(itemId).type;
    return ItemType::isGear(type) || ItemType::isTrumpOrArtefact(type);
}

static PileItem stackOf(const Player& player, int itemId) {
    const auto stack = std::ranges::find(player.stacks, itemId, &PileItem::itemId);
    return stack == player.stacks.end() ? PileItem{itemId} : *stack;
}

// Works on a copy; a negative count takes away. Only the upper end is held, so 65530 plus 10 gives
// 65535, and a caller that takes must have checked that enough is there.
static PileItem with(PileItem stack, int count, bool bound) {
    int& half = bound ? stack.bindingNum : stack.unbindingNum;
    half = std::min(half + count, mostInHalf);
    return stack;
}

// Replaces the stack of this item, or drops it when both halves are empty, so there is at most one
// for each item.
static void keep(Player& player, const PileItem& stack) {
    std::erase_if(player.stacks, [&](const PileItem& old) { return old.itemId == stack.itemId; });
    if (stack.bindingNum || stack.unbindingNum) player.stacks.push_back(stack);
}

static void change(Request& request, const PileItem& stack) {
    keep(request.player, stack);
    request.answer(replies::pack({stack}, {}));
}

int held(const Player& player, int itemId, Half half) {
    const PileItem stack = stackOf(player, itemId);
    return (half == Half::Free ? 0 : stack.bindingNum) + (half == Half::Bound ? 0 : stack.unbindingNum);
}

int freePlaces(const Player& player) {
    int places = player.user.capacity - int(player.pieces.size());
    for (const PileItem& stack : player.stacks) places -= PackRules::places(stack);
    return std::max(places, 0);
}

bool hasRoom(const Player& player, int itemId, int count) {
    if (comesInPieces(itemId)) return count <= freePlaces(player);
    const PileItem stack = stackOf(player, itemId);
    if (stack.unbindingNum + count > mostInHalf) return false;
    // Only the additional places count: a stack that grows from 2 places to 3 needs one free. The
    // new items are taken as unbound.
    return PackRules::places(with(stack, count, false)) - PackRules::places(stack) <= freePlaces(player);
}

bool take(Request& request, int itemId, int count, Half half) {
    if (count < 0 || held(request.player, itemId, half) < count) return false;
    if (count == 0) return true;
    PileItem stack = stackOf(request.player, itemId);
    const bool boundFirst = half == Half::Bound || half == Half::BoundFirst;
    // With 3 bound and 5 free, taking 4 bound first leaves 0 and 4. Where only one half is
    // allowed, the check above has made sure that it suffices, and the second pass takes 0.
    for (const bool bound : {boundFirst, !boundFirst}) {
        const int taken = std::min(count, bound ? stack.bindingNum : stack.unbindingNum);
        stack = with(stack, -taken, bound);
        count -= taken;
    }
    change(request, stack);
    return true;
}

void give(Request& request, int itemId, int count, bool bound) {
    if (itemId <= 0 || count <= 0) return;
    if (!comesInPieces(itemId)) return change(request, with(stackOf(request.player, itemId), count, bound));
    while (count--) givePiece(request, {.eqId = std::uint16_t(itemId), .binding = bound});
}

void stock(Player& player, int itemId, int free, int bound) {
    const PileItem stack = stackOf(player, itemId);
    // Fills up to these numbers and never takes away: asked for 10 free, 4 become 10 and 25 stay
    // 25. Nothing is told to the client. The record has the bound half first, the parameters the
    // free one.
    keep(player, {itemId, std::max(stack.bindingNum, bound), std::max(stack.unbindingNum, free)});
}

// -- Pieces

namespace {
struct Numbers {
    unsigned next = 50001;
};
}  // namespace

// Looks in the bag first, then at what the fighters wear. The result points into the player's own
// data, so a change through it changes the piece itself, and it must not be used once the piece is
// taken.
Equipment* findPiece(Player& player, unsigned number) {
    if (!number) return nullptr;  // an empty slot has it
    for (Equipment& piece : player.pieces)
        if (piece.itemId == number) return &piece;
    for (Fighter& fighter : player.fighters)
        for (auto& [slot, piece] : fighter.equipments)
            if (piece.itemId == number) return &piece;
    return nullptr;
}

// Only tells: the piece must already have its new values where the player keeps it.
void tellPiece(Request& request, const Equipment& piece) {
    // Told as the bag's, a worn piece would be there twice.
    for (const Fighter& fighter : request.player.fighters)
        for (const auto& [slot, worn] : fighter.equipments)
            if (worn.itemId == piece.itemId) {
                request.answer(replies::worn(fighter.id, slot, piece));
                return tellAttributes(request, fighter);
            }
    request.answer(replies::pack({}, {piece}));
}

// The formulas say what infusing costs. They begin as the first three, and a charm moves them on.
static void prepareSoul(Equipment& piece) {
    Soul& soul = piece.soul;
    if (!soul.formula1) std::tie(soul.formula1, soul.formula2, soul.formula3) = std::tuple(1, 2, 3);
}

void givePiece(Request& request, Equipment piece) {
    // Numbers count up from 50001; a piece that already has one keeps it.
    if (!piece.itemId) piece.itemId = request.player.of<Numbers>().next++;
    prepareSoul(piece);
    request.player.pieces.push_back(piece);
    request.answer(replies::pack({}, {piece}));
}

// Finds only pieces in the bag, so a worn one stays and gives false.
bool takePiece(Request& request, unsigned number) {
    if (!std::erase_if(request.player.pieces, [number](const Equipment& piece) { return piece.itemId == number; }))
        return false;
    request.answer(replies::pieceGone(number));
    return true;
}

// -- What features add

namespace {
struct Additions {
    std::multimap<std::string, startsWith::Start> starts;
    std::vector<Handle> pushes;
    std::vector<inWebLogin::Add> variables;
    std::map<int, onUse::Effect> effects;
    std::map<int, std::vector<onSale::Offer>> shops;
};

Additions& additions() {
    // Made at the first call, so static objects in any source file can register, whatever the
    // order in which they are constructed.
    static Additions all;
    return all;
}
}  // namespace

startsWith::startsWith(std::string account, const std::function<void(Player&)>& start)
    : startsWith(std::move(account), [start](Player& player, const World&) { start(player); }) {}

startsWith::startsWith(std::string account, Start start) {
    additions().starts.emplace(std::move(account), std::move(start));
}

void startsWith::run(Player& player, const World& world) {
    for (const auto& [account, start] : additions().starts)
        if (player.isSample && account == player.account) start(player, world);
    // Runs for every player, not just the samples, and after the starts, which may have added
    // pieces.
    for (Equipment& piece : player.pieces) prepareSoul(piece);
    for (Fighter& fighter : player.fighters)
        for (auto& [slot, piece] : fighter.equipments) prepareSoul(piece);
}

atLogin::atLogin(Handle handle) {
    additions().pushes.push_back(std::move(handle));
}

void atLogin::run(Request& request) {
    for (const Handle& push : additions().pushes) push(request);
}

inWebLogin::inWebLogin(const std::function<void(Json::Value&)>& add)
    : inWebLogin([add](Json::Value& result, Player&) { add(result); }) {}

inWebLogin::inWebLogin(Add add) {
    additions().variables.push_back(std::move(add));
}

void inWebLogin::run(Json::Value& result, Player& player) {
    for (const auto& add : additions().variables) add(result, player);
}

onUse::onUse(const std::vector<int>& items, const Effect& effect, Place place) {
    for (int item : items) {
        claim(format("the use of item %d", item), place);
        additions().effects[item] = effect;
    }
}

bool useUp(Request& request, const Use& use) {
    Player& player = request.player;
    if (use.count < 1 || held(player, use.item, halfOf(use.bound)) < use.count) return false;
    const auto effect = additions().effects.find(use.item);
    if (effect == additions().effects.end()) return false;
    // Taken out before the effect, so that this sees the bag without the items, and without
    // telling the client yet. If the effect returns false, only the items are put back, so it must
    // not have changed anything else by then.
    keep(player, with(stackOf(player, use.item), -use.count, use.bound));
    if (!effect->second(request, use)) {
        keep(player, with(stackOf(player, use.item), use.count, use.bound));
        return false;
    }
    // Read anew, as the effect may have changed the same stack.
    request.answer(replies::pack({stackOf(player, use.item)}, {}));
    return true;
}

onSale::onSale(int shop, const std::vector<Offer>& offers, Place place) {
    for (const Offer& offer : offers) {
        claim(format("the sale of item %d", offer.item), place);
        additions().shops[shop].push_back(offer);
    }
}

const std::vector<onSale::Offer>& onSale::in(int shop) {
    // A shop that nobody has filled gets an empty list here, so there is something to refer to.
    return additions().shops[shop];
}

}  // namespace devserver

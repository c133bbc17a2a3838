/*
 * Runs the dealer, the stones and the array on the clan's land, with their state in one Land per
 * player. Requests are told apart by family and sub-number; most handlers answer with a result
 * code and then send the fresh state. Time is kept as moments, not as running counters, and what
 * remains is worked out when asked for. welcomeToLand sends the first picture and calls itself
 * again for the dealer's next visit.
 */
#include "devserver/messages/ClanLand.h"

#include <algorithm>
#include <set>

#include "base/Log.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/Pack.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Reply.h"
#include "logic/records/CountdownId.h"
#include "time/WallClock.h"

// What there is to do on the clan's land. The times of its stones run from the player's first visit.
//   --set dealer=900     the dealer is there from then on for so many seconds, and at no other time
//   --set landReward=1   the array is full and gives its reward
//   --set stoneVip=0     the VIP level that unlocks a stone
namespace devserver {
namespace {

using replies::extended, replies::fields;

// The numbers go over the wire as the first part of an extended message, so Stones is 4, Array 5
// and Buffs 6.
enum Family { Dealer = 3, Stones, Array, Buffs };
constexpr int hour = 3600;

// A land starts with one round's energy: 350, then 700, then 1050, so the second round completes
// the array.
constexpr unsigned energyOfRound = 350, fullArray = 1000;

constexpr std::uint8_t taken = 1;  // the status of a seat

// Who has taken a seat of the array before the player comes.
std::vector<HoldPlace> neighbours() {
    return {{.pos = 1, .status = taken, .player_id = 30002, .name = "道友02", .cls = 2},
            {.pos = 4, .status = taken, .player_id = 30005, .name = "道友05", .cls = 5}};
}

// A new day renews the steals and the dealer's stock. Stones, seats and gathered energy carry on
// over midnight.
struct Land {
    void startDay() {
        steals = 3;
        stolen.clear();
        for (ClanDealerItem& good : goods) good.remain = good.item_num;
    }

    // Must stay above ripeAt, whose initial value is computed from it; members are initialised in
    // the order of their declaration.
    std::time_t firstVisit = wallClock::seconds();

    // Item, price, stock and what is left of it.
    std::vector<ClanDealerItem> goods{{502, 100, 20, 20}, {503, 300, 10, 6},  {507, 800, 3, 1},
                                      {14, 50, 50, 42},   {510, 200, 10, 10}, {512, 9000, 2, 2}};

    // One entry for each unlocked stone. 0 is a moment long past and so means ripe.
    std::vector<std::time_t> ripeAt{0, firstVisit + hour};
    int steals = 3;
    std::set<std::pair<std::uint64_t, int>> stolen;  // owner and stone

    std::vector<HoldPlace> seats = neighbours();
    unsigned gathered = energyOfRound;  // by the array
    // 0 stands for never, both for the reward's beginning and for its last claim.
    std::time_t rewardBegan = 0, rewardedAt = 0;
};

Land& landOf(Request& request) {
    return request.player.of<Land>();
}

// --- The dealer

// He stays for a quarter of an hour, until the full hour.
constexpr int visit = 900, departures[] = {10, 16, 22};

// Seconds that the dealer still stays, 0 if he is away. The setting overrules both clock and
// membership. By the clock, a member at 9:50 gets 600, while at 9:40 the 1200 seconds left exceed
// a visit and he gets 0.
std::time_t dealerStays(Request& request) {
    constexpr int byTheClock = -1;
    const int stay = request.world.setting("dealer", byTheClock);
    if (stay != byTheClock) return secondsUntil(landOf(request).firstVisit + stay);
    for (int departure : departures)
        if (const std::uint32_t left = secondsUntil(departure, 0); left <= visit && request.player.of<Clan>().id)
            return left;
    return 0;
}

// The visit starts at minute 60 - 900 / 60 = 45 of the hour before a departure. At 12:00 the
// nearest is 15:45, which is 13500 seconds away.
std::uint32_t secondsUntilDealer() {
    std::uint32_t next = wholeDay;
    for (int departure : departures) next = std::min(next, secondsUntil(departure - 1, 60 - visit / 60));
    return next;
}

void tellGoods(Request& request) {
    constexpr int place = 2;  // of the four where he may stand
    // The order matters, since buy takes the position in this list and not the item's id.
    const auto& goods = landOf(request).goods;
    Buffer body = fields(u8(dealerStays(request) > 0), u8(place), u8(goods.size()));
    for (const ClanDealerItem& good : goods)
        pushFields(body, u32(good.item_id), u32(good.price), u32(good.item_num), u32(good.remain));
    request.answer(extended(Dealer, 3, body));
}

void buy(Request& request) {
    enum { Bought, Gone = 2, SoldOut = 4, Poor = 6, BagFull };
    auto& goods = landOf(request).goods;
    const std::size_t index = request.body.readByte();
    // The first obstacle decides. The index has to be checked before the price and the room, which
    // both read goods[index]. Nothing is changed until the result is known, so a failed purchase
    // costs nothing.
    const int result = !dealerStays(request)                                         ? Gone
                       : index >= goods.size() || !goods[index].remain               ? SoldOut
                       : request.player.of<Clan>().info.proffer < goods[index].price ? Poor
                       : !hasRoom(request.player, int(goods[index].item_id), 1)      ? BagFull
                                                                                     : Bought;
    request.answer(extended(Dealer, 2, fields(u8(result))));
    if (result != Bought) return;
    // The contribution was compared with the price above, so the return value is not needed.
    payContribution(request, goods[index].price);
    --goods[index].remain;
    tellGoods(request);
    give(request, int(goods[index].item_id), 1);
}

// --- The stones

constexpr int unlockPrice = 50, ripenPrice = 5, harvestsOfStone = 3;
constexpr std::uint32_t cultivationOfStone = 1000;

void tellOwnStones(Request& request) {
    const Land& land = landOf(request);
    Buffer body = fields(u32(0), u16(land.steals), u16(unlockPrice), u16(request.world.setting("stoneVip")),
                         u16(land.ripeAt.size()));
    for (std::time_t ripe : land.ripeAt) pushFields(body, u32(secondsUntil(ripe)), u16(0), u16(ripenPrice));
    request.answer(extended(Stones, 1, body));
}

// Members have one to three, and the second is not ripe.
int stonesOf(std::uint64_t member) {
    // Taken from the id, so a member has the same number at each visit: 30002 leaves 2 and has
    // three stones.
    return 1 + int(member % 3);
}

// Stones count from 0, so 1 is the second. It ripens half an hour after the first visit and stays
// ripe, as stealing does not start a new wait.
std::time_t coolDown(const Land& land, int stone) {
    return stone == 1 ? secondsUntil(land.firstVisit + hour / 2) : 0;
}

void tellStonesOf(Request& request, std::uint64_t owner) {
    const Land& land = landOf(request);
    const ClanMateInfo* mate = request.player.of<Clan>().member(owner);
    Buffer body = fields(u64(owner), mate ? mate->name : std::string(), u16(stonesOf(owner)));
    // The set holds an owner and stone at most once, so this shows 3 harvests before the player's
    // steal and 2 after it.
    for (int stone = 0; stone < stonesOf(owner); ++stone)
        pushFields(body, u32(coolDown(land, stone)), u16(harvestsOfStone - land.stolen.count({owner, stone})));
    request.answer(extended(Stones, 2, body));
}

// The values are the result codes the client receives.
enum Harvest { Harvested, NoSteals = 2, Locked, Unripe, StolenBefore, Full };

Harvest harvestOwn(Land& land, std::size_t stone) {
    if (stone >= land.ripeAt.size()) return Locked;
    if (secondsUntil(land.ripeAt[stone])) return Unripe;
    // The next hour runs from the harvest, not from when the stone became ripe.
    land.ripeAt[stone] = wallClock::seconds() + hour;
    return Harvested;
}

Harvest steal(Land& land, std::uint64_t owner, int stone) {
    if (stone >= stonesOf(owner)) return Locked;
    if (!land.steals) return NoSteals;
    if (coolDown(land, stone)) return Unripe;
    // emplace both checks and records, so it has to come after the other checks; otherwise a
    // failed attempt would mark the stone as stolen from. Only success uses up a steal.
    if (!land.stolen.emplace(owner, stone).second) return StolenBefore;
    --land.steals;
    return Harvested;
}

void harvest(Request& request) {
    Land& land = landOf(request);
    Fighter& character = request.player.character();
    const std::uint64_t owner = request.body.readUInt64();
    const std::uint16_t stone = request.body.readUInt16();
    // Checked before either harvest, so a full fighter loses neither a ripe stone nor a steal.
    // Owner 0 means the player's own stones. These yield 1000, somebody else's 1000 * 7 / 100 =
    // 70; dividing first would give 0 in whole numbers.
    const bool isFull = character.practiceExp >= character.practiceExpMax;
    if (isFull) refuse(request, "修为已满，无需参悟");
    const Harvest result = isFull ? Full : owner ? steal(land, owner, stone) : harvestOwn(land, stone);
    request.answer(extended(Stones, 3, fields(u16(result), u16(land.steals))));
    owner ? tellStonesOf(request, owner) : tellOwnStones(request);
    // The land's rules promise 7 % to who learns at somebody else's stone.
    if (result == Harvested)
        gainCultivation(request, character, owner ? cultivationOfStone * 7 / 100 : cultivationOfStone);
}

// The VIP level is left to the client.
void unlock(Request& request) {
    enum { Unlocked, AllOpen, Poor };
    auto& stones = landOf(request).ripeAt;
    // The number is checked before paying, so no gold is taken once all three are open. A new
    // stone is ripe at once.
    const int result = stones.size() == 3 ? AllOpen : pay(request, Money::Gold, unlockPrice) ? Unlocked : Poor;
    if (result == Unlocked) stones.push_back(0);
    request.answer(extended(Stones, 4, fields(u16(result))));
    tellOwnStones(request);
}

// What is ripe by now costs nothing.
void ripen(Request& request) {
    auto& stones = landOf(request).ripeAt;
    const std::size_t stone = request.body.readUInt16();
    // The order guards the index and the gold: an unknown stone ends it, a ripe one skips the
    // payment, and only an unripe one is charged. The answer carries 0 for success.
    const bool done = stone < stones.size() && (!secondsUntil(stones[stone]) || pay(request, Money::Gold, ripenPrice));
    if (done) stones[stone] = 0;
    request.answer(extended(Stones, 5, fields(u16(!done))));
    tellOwnStones(request);
}

// --- The array

constexpr int secondSeatPrice = 20;
constexpr unsigned contributionOfSeat = 50;
// Both the list shown by tellArray and what claimReward hands out.
constexpr TurnTableAward awards[] = {{2600, 1}, {14, 5}, {31, 5}, {9021, 3}, {506, 2}, {508, 2}, {9017, 1}};

// A reward that the player has opened himself goes before the setting, which lets one begin at his
// first visit.
std::time_t rewardBegan(Request& request) {
    const Land& land = landOf(request);
    return !land.rewardBegan && request.world.setting("landReward") ? land.firstVisit : land.rewardBegan;
}

// If none has begun, this asks for one hour after 0, long past, so nothing is left.
std::time_t rewardStays(Request& request) {
    return secondsUntil(rewardBegan(request) + hour);
}

void tellArray(Request& request) {
    const Land& land = landOf(request);
    Buffer body;
    // The message has two layouts. The third field is the beginning of the reward, or 0 while the
    // array still gathers, and what follows it differs accordingly.
    if (rewardStays(request)) {
        pushFields(body, u32(fullArray), u32(fullArray), u32(rewardBegan(request)), u16(std::size(awards)));
        for (const TurnTableAward& award : awards) pushFields(body, u16(award.item_id), u32(award.item_num));
    } else {
        pushFields(body, u32(land.gathered), u32(fullArray), u32(0), u32(secondSeatPrice), u8(land.seats.size()));
        for (const HoldPlace& seat : land.seats)
            pushFields(body, u8(seat.pos), u8(seat.status), u64(seat.player_id), seat.name, u16(0), u8(seat.cls));
    }
    request.answer(extended(Array, 1, body));
}

void tellTimes(Request& request) {
    // The last name is the number of entries before it, 2, and is sent as their count.
    enum { OfDealer, OfReward, times };
    request.answer(extended(
        Buffs, 1, fields(u8(times), u8(OfDealer), u32(dealerStays(request)), u8(OfReward), u32(rewardStays(request)))));
}

void openReward(Request& request) {
    Land& land = landOf(request);
    land.gathered = 0;
    // Has to be set before tellTimes, which works out the remaining time from it. The array is
    // sent again after an hour, when the reward has run out and the seats show once more.
    land.rewardBegan = wallClock::seconds();
    tellTimes(request);
    request.answer(extended(Array, 5, {}));
    request.later(hour, tellArray);
}

// With all seats taken the array gathers, each pays who holds it, and others come.
void endRound(Request& request) {
    constexpr std::size_t allSeats = 6;
    Land& land = landOf(request);
    if (land.seats.size() < allSeats) return;
    // Counted before the seats are replaced. Two of the six belong to neighbours, so a player who
    // fills the other four earns 4 * 50 = 200.
    const auto own = std::ranges::count(land.seats, request.player.fullId(), &HoldPlace::player_id);
    earnContribution(request, contributionOfSeat * unsigned(own));
    request.answer(replies::floating(format("聚灵成功，获得帮贡%u", contributionOfSeat * unsigned(own))));
    land.seats = neighbours();
    land.gathered += energyOfRound;
    // Opening the reward sets the energy to 0, so the 50 above 1000 are not carried over.
    if (land.gathered >= fullArray) openReward(request);
}

// The price selects the kind of seat: 0 is the free one, allowed only as the player's first, and a
// paid one needs a seat he already holds. The sub-number is used for the answer.
template <int sub, unsigned price>
void takeSeat(Request& request) {
    const Player& player = request.player;
    auto& seats = landOf(request).seats;
    const std::uint8_t seat = request.body.readByte();
    const bool isFirst = !std::ranges::count(seats, player.fullId(), &HoldPlace::player_id);
    // Paying stands last, so gold is taken only when the seat is free, no reward is running and
    // the kind of seat fits.
    const bool done = !rewardStays(request) && !std::ranges::count(seats, seat, &HoldPlace::pos) && isFirst == !price &&
                      (!price || pay(request, Money::Gold, price));
    if (done)
        seats.push_back({.pos = seat,
                         .status = taken,
                         .player_id = player.fullId(),
                         .name = player.taggedName(),
                         .cls = std::uint8_t(request.player.character().id)});
    request.answer(extended(Array, sub, fields(u8(!done), u8(seat))));
    // Until it runs out, the client lets him take no other free seat.
    if (done && !price) setBuff(request, Countdown_GuardRest, hour);
    // This does nothing below six seats. The array is told afterwards, so that the client sees the
    // new round or the reward instead of the full seats.
    endRound(request);
    tellArray(request);
}

void tellRewarded(Request& request) {
    request.answer(extended(Array, 7, fields(u32(landOf(request).rewardedAt))));
}

void claimReward(Request& request) {
    Land& land = landOf(request);
    // One claim for each reward: it must still be running, and the last claim may not be later
    // than its beginning. If it began at 1000 and was claimed in that second, 1001 is stored and a
    // second claim fails.
    const bool due = rewardStays(request) && land.rewardedAt <= rewardBegan(request);
    request.answer(extended(Array, 6, fields(u8(!due))));
    if (!due) return;
    for (const TurnTableAward& award : awards) give(request, award.item_id, int(award.item_num));
    land.rewardedAt = wallClock::seconds() + 1;  // later than its beginning, also within the same second
    tellRewarded(request);
}

// Both kinds of seat share one template and differ in sub-number and price.
const onExtended handlers[] = {
    {Dealer, 2, buy},
    {Stones, 1, tellOwnStones},
    {Stones, 2, [](Request& request) { tellStonesOf(request, request.body.readUInt64()); }},
    {Stones, 3, harvest},
    {Stones, 4, unlock},
    {Stones, 5, ripen},
    {Array, 1, tellArray},
    {Array, 2, takeSeat<2, 0>},
    {Array, 3, takeSeat<3, secondSeatPrice>},
    {Array, 6, claimReward},
};

}  // namespace

// The times come first: without his, the scene takes the dealer away again.
void welcomeToLand(Request& request) {
    tellTimes(request);
    tellGoods(request);
    tellRewarded(request);
    // The extra second makes the call fall inside the visit: at 9:45:01 there are 899 seconds
    // left, within the 900. While he is there no further call is planned.
    if (!dealerStays(request)) request.later(float(1 + secondsUntilDealer()), welcomeToLand);
}

}  // namespace devserver

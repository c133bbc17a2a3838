/*
 * Keeps a tavern and a count of wish points for the player, and answers messages 211, 209 and 45
 * about them. Free and paid renewals both go through renew, which counts up and deals again, so
 * the offer follows from the number of renewals and the fighters the player lacks, without chance.
 * Hiring takes a fighter out of the offer and may add wish points, which are then spent on goods.
 */
#include <algorithm>
#include <array>

#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "config/HotelQiYuanConfig.h"
#include "devserver/Errands.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Hotel.h"
#include "devserver/replies/Login.h"
#include "logic/records/Hotel.h"
#include "logic/rules/HotelRules.h"
#include "time/WallClock.h"

// The tavern. Green and blue fighters come in turn, and every seventh renewal brings an orange and a purple one.
namespace devserver {
namespace {

using namespace HotelRules;

constexpr int luckyRenewal = 7;
constexpr int freeEvery = 600;  // seconds

struct Tavern {
    // The members have their first values before deal runs, so it sees renewals at 0 and lays out
    // an offer without rare fighters.
    explicit Tavern(const Player& player) { deal(player); }

    void deal(const Player& player) {
        const std::vector<int> common = strangers(player, Green, Blue);
        // Each renewal moves on by offerSize places and wraps around. Neighbouring slots take
        // neighbouring places, so no common fighter stands there twice. Slots beyond the end of a
        // short list get 0, and an empty list never reaches the division.
        for (size_t slot = 0; slot < offer.size(); ++slot)
            offer[slot] = slot < common.size() ? common[(size_t(renewals) * offerSize + slot) % common.size()] : 0;
        if (!renewals || renewals % luckyRenewal) return;
        // Renewal 7 takes the first of each rare list, renewal 14 the second. If the player has
        // everyone of a class, the common fighter keeps the slot.
        for (auto [slot, rare] : {std::pair(2u, Orange), {4u, Purple}})
            if (const std::vector<int> ids = strangers(player, rare, rare); !ids.empty())
                offer[slot] = ids[size_t(renewals / luckyRenewal - 1) % ids.size()];
    }

    // Both ends are included. The list shrinks as the player hires, which shifts the places that
    // deal counts.
    static std::vector<int> strangers(const Player& player, Class lowest, Class highest) {
        std::vector<int> ids;
        for (const GeneralInfo& general : tables().getGeneralConfig()->getGeneralInfoList())
            if (classOf(general.id) >= lowest && classOf(general.id) <= highest &&
                !std::ranges::count(player.fighters, general.id, &Fighter::id))
                ids.push_back(general.id);
        return ids;
    }

    int timeLeft() const { return int(std::max<std::int64_t>(freeAt - wallClock::seconds(), 0)); }

    std::array<int, offerSize> offer{};
    int renewals = 0;
    std::int64_t freeAt = 0;
};

struct Wishes {
    unsigned points = 0;
};
const startsWith start("tao", [](Player& player) { player.of<Wishes>().points = 60; });

// -- The offer

void tellOffer(Request& request, int paid) {
    const Tavern& tavern = request.player.of<Tavern>();
    // The guarantee counts down from 7 at the start to 1 after six renewals, and the seventh puts
    // it back to 7.
    HotelData told{.timeLeft = std::uint16_t(tavern.timeLeft()),
                   .refreshCount = std::uint16_t(paid),
                   .guaranteeLimit = std::uint16_t(luckyRenewal - tavern.renewals % luckyRenewal)};
    for (int id : tavern.offer) told.fighters.push_back({std::uint16_t(id)});
    request.answer(replies::tavern(told));
}

void renew(Player& player) {
    countDeed(player, ActivityRules::VisitTavern);
    ++player.of<Tavern>().renewals;
    player.of<Tavern>().deal(player);
}

// Coupons go before gold. Nobody pays for a class of which he has everyone.
void renewUntil(Request& request, int wantedClass, int most) {
    Player& player = request.player;
    if (Tavern::strangers(player, Class(wantedClass), Orange).empty()) {
        refuse(request, "此等散仙已尽数招募");
        return tellOffer(request, 0);
    }
    // The limit is fixed before the search and the price is taken after it, so finding the class
    // on the third of ten renewals costs three.
    const int affordable = mostRenewals(player.user.coupon, player.user.gold);
    if (!affordable) refuse(request, "礼券和仙石不足");
    int paid = 0;
    while (paid < std::min(most, affordable)) {
        ++paid;
        renew(player);
        // An empty slot holds 0, which is no fighter and must not end the search.
        if (std::ranges::any_of(player.of<Tavern>().offer, [=](int id) { return id && classOf(id) >= wantedClass; }))
            break;
    }
    // A price of 50 with 30 coupons takes 30 coupons and 20 gold.
    const unsigned price = unsigned(paid * renewalPrice), coupons = std::min(price, owned(player, Money::Coupon));
    if (coupons) pay(request, Money::Coupon, coupons);
    if (price > coupons) pay(request, Money::Gold, price - coupons);
    tellOffer(request, paid);
}

void renewOnce(Request& request) {
    Tavern& tavern = request.player.of<Tavern>();
    if (tavern.timeLeft()) return renewUntil(request, Green, 1);
    // Set before the offer is told, so that the answer already counts down from 600. Paid renewals
    // leave this time alone.
    tavern.freeAt = wallClock::seconds() + freeEvery;
    renew(request.player);
    tellOffer(request, 0);
}

void renewOften(Request& request) {
    // Read in a statement of its own, because C++ does not fix the order in which arguments are
    // evaluated.
    const int wantedClass = request.body.readByte();
    renewUntil(request, wantedClass, request.body.readUInt16());
}

void recruit(Request& request) {
    Player& player = request.player;
    const std::uint8_t slot = request.body.readByte();
    // Taking the fighter out of the slot keeps a repeated request from hiring again. A slot out of
    // range counts as empty.
    const int id = slot < offerSize ? std::exchange(player.of<Tavern>().offer[slot], 0) : 0;
    if (!id || findFighter(player, id)) return request.answer(replies::hired(/*result*/ 1, slot));
    const GeneralInfo general = tables().getGeneralConfig()->getGeneralInfo(id);
    player.fighters.push_back(newFighter(id, /*level*/ 1, general.potential, general.wit));
    if (classOf(id) >= Purple) player.of<Wishes>().points += classOf(id) == Orange ? 30 : 10;
    tellWhole(request, {player.fighters.back()});
    request.answer(replies::hired(/*result*/ 0, slot));
    completeTask(request, tutorial::recruitingTask);
}

// -- Wishes

void tellPoints(Request& request) {
    request.answer(replies::wishPoints(request.player.of<Wishes>().points));
}

void wish(Request& request) {
    const int id = request.body.readInt();
    const auto& goods = tables().getHotelQiYuanConfig()->getQiYuanItemList();
    const auto good = std::ranges::find(goods, id, &QiYuanItem::id);
    unsigned& points = request.player.of<Wishes>().points;
    if (good == goods.end()) return request.answer(replies::wished(2, id));
    // The points are unsigned, so this test must come before the subtraction, which would
    // otherwise wrap around.
    if (points < unsigned(good->price)) return request.answer(replies::wished(1, id));
    points -= unsigned(good->price);
    request.answer(replies::wished(0, id));
    give(request, good->itemId, 1);
    tellPoints(request);
}

const on handlers[] = {
    {211, 0, [](Request& request) { tellOffer(request, 0); }},
    {211, 1, renewOnce},
    {211, 2, renewOften},
    {209, recruit},
    {45, 0, tellPoints},
    {45, 1, wish},
};

const inDay freeRenewal([](DailyData& day, Player& player, const World&) {
    // Seconds until the next free renewal, 0 when it is free now.
    day.hotelTime = std::uint16_t(player.of<Tavern>().timeLeft());
});

}  // namespace
}  // namespace devserver

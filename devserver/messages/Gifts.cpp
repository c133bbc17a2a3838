#include <algorithm>

#include "config/ConfigManager.h"
#include "config/TimeLimitGiftConfig.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Shop.h"

// Time-limited gifts. There are none without --set gifts=N (up to 3), since an offer lies over whatever is on screen.
// With --set gifts.time=SECONDS each lasts only so long.
namespace devserver {
namespace {

// The last is the sample script's own.
enum Kind { Show = 1, Renew = 3, Buy };
constexpr int price = 88;

struct Offer : TimeLimitGiftListInfo {
    std::int64_t end = 0;
};

struct Gifts {
    bool haveBegun = false;
    // Which gift, how many may be bought (its `kind`), how many were (its `flag`), and for how many seconds.
    std::vector<Offer> offers{{{30, 1, 0, 1800}}, {{10, 3, 0, 7200}}, {{20, 2, 0, 3600}}};
};

// The time runs from the first question on, and takes the offers away one after the other.
std::vector<Offer>& running(Request& request) {
    Gifts& gifts = request.player.of<Gifts>();
    if (!std::exchange(gifts.haveBegun, true)) {
        gifts.offers.resize(std::clamp(request.world.setting("gifts"), 0, int(gifts.offers.size())));
        for (Offer& offer : gifts.offers)
            offer.end = wallClock::seconds() + request.world.setting("gifts.time", int(offer.leftTime));
    }
    for (Offer& offer : gifts.offers) offer.leftTime = secondsUntil(offer.end);
    std::erase_if(gifts.offers, [](const Offer& offer) { return !offer.leftTime; });
    return gifts.offers;
}

void sell(Request& request, TimeLimitGiftListInfo& gift) {
    if (gift.flag >= gift.kind || !pay(request, Money::Gold, price)) return;
    ++gift.flag;
    for (const auto& [item, count] : tables().getTimeLimitGiftConfig()->getTimeGiftInfoById(int(gift.giftId)).bonus)
        give(request, item, count);
}

const on gifts(38, [](Request& request) {
    std::vector<Offer>& offers = running(request);
    const int kind = request.body.readByte();
    if (kind == Buy) {
        const auto gift = std::ranges::find(offers, request.body.readUInt(), &TimeLimitGiftListInfo::giftId);
        if (gift != offers.end()) sell(request, *gift);
    }
    request.answer(replies::gifts(kind == Show ? Show : Renew, {offers.begin(), offers.end()}));
});

}  // namespace
}  // namespace devserver

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/TimeLimitGiftConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Daily.h"

// Time-limited gifts. There are none without --set gifts=N (up to 3), since an offer lies over whatever is on screen.
namespace devserver {
namespace {

// The last is the sample script's own.
enum Kind { Show = 1, Renew = 3, Buy };
constexpr int price = 88;

struct Gifts {
    std::vector<TimeLimitGiftListInfo> offers{{30, 1, 0, 1800}, {10, 3, 0, 7200}, {20, 2, 0, 3600}};
};

void sell(Request& request, TimeLimitGiftListInfo& gift) {
    if (gift.flag >= gift.kind || !pay(request, Money::Gold, price)) return;
    ++gift.flag;
    for (const auto& [item, count] : tables().getTimeLimitGiftConfig()->getTimeGiftInfoById(int(gift.giftId)).bonus)
        give(request, item, count);
}

const on gifts(38, [](Request& request) {
    auto& offers = request.player.of<Gifts>().offers;
    offers.resize(std::clamp(request.world.setting("gifts"), 0, int(offers.size())));
    const int kind = request.body.readByte();
    if (kind == Buy) {
        const auto gift = std::ranges::find(offers, request.body.readUInt(), &TimeLimitGiftListInfo::giftId);
        if (gift != offers.end()) sell(request, *gift);
    }
    request.answer(replies::gifts(kind == Show ? Show : Renew, offers));
});

}  // namespace
}  // namespace devserver

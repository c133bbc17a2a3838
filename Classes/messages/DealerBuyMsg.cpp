/*
 * Turns the answer to a purchase into an event on success or a text for the player on failure.
 */
#include "messages/ParserSupport.h"

class DealerBuyMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        // Returning here keeps the two apart: success shows no text, failure sends no event.
        if (result == 0) return announce(EventType_LandDealerBuySucceed);
        showResult(result, {{1, "购买失败，系统错误"},
                            {2, "购买失败，神秘商人已经不存在，你哪买的东西？"},
                            {4, "购买失败，该商品已经被抢购一空，下次请下手快点吧"},
                            {5, "购买失败，您不是本帮成员，无法购买，你怎么进来的？"},
                            {6, "购买失败，您当前的帮贡不足，无法购买该商品"},
                            {7, "购买失败，您当前的背包空间不足，请先清理背包，再进行购买"}});
    }
};
static const ParserEntry<DealerBuyMsg> entry(Route::Dealer, 2);

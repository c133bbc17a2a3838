#include <cstdlib>

#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The dealer's place on the clan land and his goods.
class DealerUpdateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanDealer& dealer = model().getClanDealer();
        dealer.saleItems.clear();
        dealer.status = body->readByte();
        if (dealer.status != 1) return;  // he is not there
        dealer.pos = body->readByte();
        // Any other number leaves the choice to the client.
        if (dealer.pos > 3) dealer.pos = std::uint8_t(std::rand() & 3);
        dealer.item_nums = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
            ClanDealerItem& item = dealer.saleItems[int(dealer.saleItems.size())];
            item.item_id = in.readUInt();
            item.price = in.readUInt();
            item.item_num = in.readUInt();
            item.remain = in.readUInt();
        }));
        announce(EventType_LandDealerAppear);
    }
};
static const ParserEntry<DealerUpdateMsg> entry(Route::Dealer, 3);

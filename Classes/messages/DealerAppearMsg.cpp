#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The merchant on the clan's land: 1 when he is there, and then at which of his places.
class DealerAppearMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanDealer& dealer = model().getClanDealer();
        dealer.status = body->readByte();
        if (dealer.status == 1) dealer.pos = body->readByte();
    }
};
static const ParserEntry<DealerAppearMsg> entry(Route::Dealer, 1);

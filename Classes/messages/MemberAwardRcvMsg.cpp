/*
 * Marks one gift as taken in the record that MemberInfoMsg fills. Types other than 1, 2 and 5 set
 * no flag but are still announced.
 */
#include "logic/records/Activity.h"
#include "messages/ParserSupport.h"

// A gift for members was taken.
class MemberAwardRcvMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        MemberAwardInfo& gifts = model().getMemberAwardInfo();
        const int type = body->readByte();
        if (type == 1) gifts.gotDay = true;
        if (type == 2) gifts.gotYear = true;
        if (type == 5) gifts.gotOpen = true;
        announce(EventType_MemberAwardRcv, {{"type", type}});
    }
};
static const ParserEntry<MemberAwardRcvMsg> entry(Route::Main, 47);

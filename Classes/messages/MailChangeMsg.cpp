#include "messages/ParserSupport.h"

// One mail changed; the mail box asks again.
class MailChangeMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_MailChange); }
};
static const ParserEntry<MailChangeMsg> entry(Route::Main, 70);

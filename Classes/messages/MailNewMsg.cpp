/*
 * Stores the count of unread mails in the model before announcing it, because the event itself
 * carries no number.
 */
#include "base/Log.h"
#include "messages/ParserSupport.h"

// How many mails are unread.
class MailNewMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int count = body->readUInt16();
        logLine("MailNewMsg::parse mailNum:%d", count);
        model().getUnreadMailNum() = count;
        announce(EventType_NewMailReceived);
    }
};
static const ParserEntry<MailNewMsg> entry(Route::Main, 69);

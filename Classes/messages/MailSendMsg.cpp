/*
 * Announces how sending a mail went; byte 1 adds a text saying that the user does not exist.
 */
#include "core/Pair.h"
#include "messages/ParserSupport.h"

// Whether the player's mail found its receiver.
class MailSendMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair event;
        if (body->readByte() == 1) event.set("info", "用户不存在");
        announce(EventType_MailSend, event);
    }
};
static const ParserEntry<MailSendMsg> entry(Route::Main, 68);

/*
 * Files the heads of mails in the model by mail id, then sends one event for the whole batch.
 */
#include "logic/records/Mail.h"
#include "messages/ParserSupport.h"

// The heads of some mails.
class MailListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        auto& heads = model().getMailLists();
        readList(*body, body->readByte(), [&](IPacket& in) {
            MailStruct mail;
            mail.mailId = in.readUInt();
            mail.sender = readName(in);
            mail.sendTime = in.readUInt();
            mail.state = in.readByte();
            mail.title = in.readString();
            // A head that comes again overwrites the old one, so a changed state or title replaces
            // it.
            heads[int(mail.mailId)] = std::move(mail);
        });
        announce(EventType_MailList);
    }
};
static const ParserEntry<MailListMsg> entry(Route::Main, 65);

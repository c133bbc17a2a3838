/*
 * Puts the text of one mail into the model under its mail id, then sends an event without data, so
 * listeners must look the mail up there.
 */
#include "logic/records/Mail.h"
#include "messages/ParserSupport.h"

// The text of one mail and what is attached. No screen shows the two extra numbers.
class MailContentsMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        MailContent mail;
        mail.mailId = body->readUInt();
        mail.content = body->readString();
        mail.extraValue = body->readUInt();
        mail.hasAttachment = body->readByte();
        // Without an attachment nothing more is read, and the amounts and the item list keep their
        // defaults.
        if (mail.hasAttachment) {
            mail.extraAmount = body->readUInt();
            mail.tael = body->readUInt();
            mail.coupon = body->readUInt();
            mail.gold = body->readUInt();
            mail.itemCount = std::uint16_t(readList(*body, body->readUInt16(), [&](IPacket& in) {
                MailItem item;
                item.itemId = in.readUInt16();
                item.count = in.readUInt16();
                mail.items.push_back(item);
            }));
        }
        // A second answer for the same mail replaces the first one.
        model().getMailContents()[int(mail.mailId)] = std::move(mail);
        announce(EventType_MailContents);
    }
};
static const ParserEntry<MailContentsMsg> entry(Route::Main, 66);

/*
 * Adds one page of mail ids to the model's list and announces the server's total, which may exceed
 * what has arrived so far.
 */
#include <algorithm>

#include "messages/ParserSupport.h"

// Ids of mails. The list grows page by page.
class MailIDListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        std::list<int>& mails = model().getMails();
        body->readByte();
        const int count = body->readByte();
        const int total = body->readUInt16();
        readList(*body, unsigned(count), [&](IPacket& in) {
            const int id = in.readInt();
            // Pages may overlap: 0 and ids already listed are skipped.
            if (id != 0 && std::find(mails.begin(), mails.end(), id) == mails.end()) mails.push_back(id);
        });
        announce(EventType_MailIDList, {{"mailNum", total}});
    }
};
static const ParserEntry<MailIDListMsg> entry(Route::Main, 64);

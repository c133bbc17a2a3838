#include <algorithm>

#include "logic/records/Mail.h"
#include "messages/ParserSupport.h"

// These mails are gone.
class MailDeleteMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        readList(*body, body->readByte(), [&](IPacket& in) {
            const int id = in.readInt();
            std::list<int>& ids = model().getMails();
            if (auto found = std::find(ids.begin(), ids.end(), id); found != ids.end()) ids.erase(found);
            // All three: the mail box waits until there are as many heads and texts as ids.
            model().getMailLists().erase(id);
            model().getMailContents().erase(id);
        });
        announce(EventType_MailDelete);
    }
};
static const ParserEntry<MailDeleteMsg> entry(Route::Main, 67);

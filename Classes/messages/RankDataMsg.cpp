#include <algorithm>

#include "logic/records/Form.h"
#include "messages/ParserSupport.h"

// The formations that the player owns, and what became of an operation on them.
class RankDataMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { List = 0, Result = 1, Upgraded = 2 };
        Form& form = model().getForm();
        switch (body->readByte()) {
            case List:
                form.list.clear();
                readList(*body, body->readByte(), [&](IPacket& in) { form.list.push_back(in.readUInt16()); });
                announce(EventType_RankList);
                break;
            case Result:
                announce(EventType_RankResult, {{"result", body->readByte()}});
                break;
            // The Result that follows announces it.
            case Upgraded: {
                if (body->atEnd()) break;  // damaged; it would read as formation 0
                // The next level of a formation has the next id.
                const std::uint16_t now = body->readUInt16();
                const std::uint16_t before = std::uint16_t(now - 1);
                const auto old = std::find(form.list.begin(), form.list.end(), before);
                if (old != form.list.end()) form.list.erase(old);
                form.list.push_front(now);
                if (form.id == before) form.id = now;
                break;
            }
        }
    }
};
static const ParserEntry<RankDataMsg> entry(Route::Main, 238);

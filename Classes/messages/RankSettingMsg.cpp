/*
 * Replaces the formation id and the whole line-up, then announces it.
 */
#include "logic/records/Form.h"
#include "messages/ParserSupport.h"

// The formation in use and who stands where.
class RankSettingMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Form& form = model().getForm();
        form.id = body->readUInt16();
        form.data.clear();
        readList(*body, body->readByte(), [&](IPacket& in) {
            // The fighter comes before his position in the body, so he is read first. A position
            // sent twice keeps the later fighter.
            const auto fighter = std::uint16_t(in.readUInt());
            form.data[in.readByte()] = fighter;
        });
        announce(EventType_RankSetting);
    }
};
static const ParserEntry<RankSettingMsg> entry(Route::Main, 239);

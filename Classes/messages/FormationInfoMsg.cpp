/*
 * Keeps one formation record in the model up to date from six kinds of message, told apart by
 * their first byte. Each kind overwrites just the fields it carries, and the rest keep their
 * earlier values. Types 0, 1, 4 and 5 each announce an event of their own, while 2 and 3 change
 * the record silently.
 */
#include "logic/records/Copy.h"
#include "messages/ParserSupport.h"

// The formation map being fought for and its flags. What is called leftTime counts the entries that are left today.
class FormationInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        FormationInfo& formation = model().getFormationInfo();
        // Runs before the type is known, so each message empties the list, and only types 0 and 1
        // fill it again through readFlags.
        formation.FlagInfos.clear();
        formation.type = body->readByte();
        switch (formation.type) {
            case 0:
                formation.formationID = body->readByte();
                readHalves(*body, formation.leftTime, formation.leftTime_pay, formation.leftTime_free);
                readFlags(*body, formation);
                return announce(EventType_FormationArrival);
            case 1:
                formation.formationID = body->readByte();
                readFlags(*body, formation);
                return announce(EventType_FormationEnter);
            case 2:  // it begins anew
                formation.formationID = body->readByte();
                formation.result = body->readByte();
                return;
            case 3:
                return readHalves(*body, formation.leftTime, formation.leftTime_pay, formation.leftTime_free);
            case 4:
                formation.formationID = body->readByte();
                return announce(EventType_FormationAllPass);
            case 5:
                formation.formationID = body->readByte();
                formation.flag = body->readByte();
                formation.num = body->readByte();
                return announce(EventType_FormationUpdate);
        }
    }

private:
    static void readFlags(IPacket& body, FormationInfo& formation) {
        // len takes what readList returns, not the count byte handed to it.
        formation.len = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            const std::uint8_t flag = in.readByte();
            formation.FlagInfos.push_back({flag, in.readByte()});
        }));
    }
};
static const ParserEntry<FormationInfoMsg> entry(Route::Main, 149);

/*
 * Reads a list of practice places, each with its speed, cost, owner, protector and counts, and
 * merges them into the model before one event for the whole list.
 */
#include "logic/records/Practice.h"
#include "messages/ParserSupport.h"

// Places to practise at. Those that the message leaves out stay as they were.
class PracticeInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        PracticeInfos& places = model().getPracticeInfos();
        // The list is not cleared first, so num speaks of this message alone and not of all the
        // places kept.
        places.num = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
            JebelInfo place;
            place.type = in.readByte();
            place.speed = in.readUInt16();
            place.cost = in.readUInt16();
            place.owner = readName(in);
            place.totalSpace = in.readByte();
            place.occupySpace = in.readByte();
            place.protector = in.readString();  // scripts decode it
            place.protectorLevel = in.readByte();
            place.protectorCareer = in.readByte();
            place.protectorGender = in.readByte();
            place.enemyCount = in.readUInt16();
            place.winCount = in.readUInt16();
            // The type is the key: a place sent again replaces its whole earlier record.
            places.JebelInfoList[place.type] = place;
        }));
        announce(EventType_PracticeInfo);
    }
};
static const ParserEntry<PracticeInfoMsg> entry(Route::Main, 48);

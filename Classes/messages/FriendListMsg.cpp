/*
 * Replaces one of two people lists in the model, the black list for type 1 and the relation list
 * for any other type, and then announces which type came and how many entries readList counted.
 */
#include "logic/records/Friend.h"
#include "messages/ParserSupport.h"

// The friends, or the black list.
class FriendListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        auto& people = type == 1 ? model().getCTBlackList() : model().getCTRelationList();
        people.clear();
        // This byte and the one behind the count are read just to step over them; without that,
        // the fields after them would be taken from the wrong place.
        body->readByte();
        const int announced = body->readByte();
        body->readByte();
        const unsigned count = readList(*body, announced, [&](IPacket& in) {
            CTRelationInfo person;
            person.userID = in.readUInt64();
            person.userName = readName(in);
            person.platformID = in.readByte();
            person.sex = in.readByte();
            person.country = in.readByte();
            person.level = in.readByte();
            person.userClass = in.readByte();
            person.clan = readName(in);
            person.mood = in.readByte();
            person.sign = in.readString();
            person.rank = in.readUInt();
            person.online = in.readByte();
            people.push_back(person);
        });
        announce(EventType_RelationList, {{"type", type}, {"count", int(count)}});
    }
};
static const ParserEntry<FriendListMsg> entry(Route::Main, 216);

/*
 * Updates the shared tournament record from a reply whose first byte tells which fields follow.
 * Reply 0 brings the phase, 1 the sign-up, and 8 changes a single state byte. Other replies leave
 * the record alone, yet the event is announced for them too, with a payload that nameReply fills
 * from the reply number.
 */
#include "logic/records/Tournament.h"
#include "messages/ParserSupport.h"
#include "messages/Tournament.h"

// The phase of the tournament and the sign-up.
class GlobalServerBattleInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        GSBData& tournament = *GSBData::getInstance();
        const int reply = body->readByte();
        switch (reply) {
            case 0:
                tournament.tournamentNo = body->readUInt16();
                tournament.m_state1 = body->readByte();       // the phase
                tournament.m_state2 = body->readByte();       // whether the player takes part in the running stage
                tournament.m_state3 = body->readByte();       // means nothing
                tournament.hasGroundList = body->readByte();  // whether there is a second division, 地榜
                break;
            case 1:
                tournament.signedUp = body->readByte();
                tournament.signupSeconds = body->readUInt();
                tournament.signupCount = body->readUInt();
                break;
            case 8: {
                static constexpr std::array states{&GSBData::m_state1, &GSBData::m_state2, &GSBData::m_state3};
                const unsigned which = body->readByte();
                // The index counts from 0, so 1 changes m_state2. With 3 or more nothing is stored
                // and the value byte stays unread.
                if (which < states.size()) tournament.*states[which] = body->readByte();
                break;
            }
        }
        Pair payload;
        nameReply(payload, reply);
        announce(EventType_GlobalServerBattle, payload);
    }
};
static const ParserEntry<GlobalServerBattleInfoMsg> entry(Route::Main, 234);

/*
 * Keeps the record of the clan war up to date outside the fight itself. The first byte of a
 * message picks which fields follow, and these are read straight into one shared record, so
 * whatever a message does not carry keeps its earlier value. Every read moves on through the body,
 * so the order of the reads has to match the order of the fields. One event at the end tells
 * listeners which type came in.
 */
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "messages/ParserSupport.h"

// The clan war before it begins.
class ClanBattleOutsideMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanWarOutFightInfo& war = model().getClanWarOutFightInfo();
        const int type = body->readByte();
        switch (type) {
            case clanWar::WarState:
                war.score = body->readUInt();
                war.honour = body->readUInt();
                war.lastRanking = body->readUInt16();
                war.ranking = body->readUInt16();
                war.status = body->readByte();
                readTime(*body, war);
                war.isIn = body->readByte();
                war.signNum = body->readByte();
                war.isClanIn = body->readByte();
                war.other = readName(*body);
                war.win = body->readUInt();
                war.lost = body->readUInt();
                break;
            case clanWar::SignedUp: {
                // The answer to a sign-up: 0 when it was accepted, 1 when refused. Any other leaves things as they are.
                const int result = body->readByte();
                if (result <= 1) war.isIn = result == 0;
                // Leaves here because this event carries the result as well, while the shared one
                // at the end has only the type.
                return announce(EventType_ClanWarOutSideArrived, {{"type", type}, {"result", result}});
            }
            case clanWar::Withdrawn:
                // Here the byte is the new value itself, the reverse of the sign-up answer, where
                // 0 sets isIn to 1.
                if (const int isIn = body->readByte(); isIn <= 1) war.isIn = std::uint8_t(isIn);
                break;
            case clanWar::NewPhase:
                war.status = body->readByte();
                readTime(*body, war);
                war.isClanIn = body->readByte();
                break;
            case clanWar::NewNumbers:
                war.score = body->readUInt();
                war.honour = body->readUInt();
                war.signNum = body->readByte();
                war.win = body->readUInt();
                war.lost = body->readUInt();
                break;
            case clanWar::LastWarRank:
                war.lastRanking = body->readUInt16();
                break;
        }
        announce(EventType_ClanWarOutSideArrived, {{"type", type}});
    }

private:
    static void readTime(IPacket& body, ClanWarOutFightInfo& war) {
        war.time = body.readUInt();
        // The countdown list gets the same number in the same step, so the two start out equal.
        model().getUserBuffList()[Countdown_ClanWarOutside] = war.time;
    }
};
static const ParserEntry<ClanBattleOutsideMsg> entry(Route::Main, 89);

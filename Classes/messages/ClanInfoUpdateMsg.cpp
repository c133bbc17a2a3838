/*
 * Applies a single change to the player's own clan, chosen by the first byte. Operations 0 to 2
 * concern people and leave with events of their own. The others overwrite one value in the shared
 * record and then meet at the common event, whose flag tells listeners which one changed.
 */
#include "logic/records/Clan.h"
#include "messages/ClanMembership.h"
#include "messages/ParserSupport.h"

// One change of the player's own clan.
class ClanInfoUpdateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr int applicant = 100;
        ClanSelfInfo& own = model().getClanSelfInfo();
        const int operation = body->readByte();
        switch (operation) {
            case 0:
                // The id is not used, but it has to be read to reach the byte behind it.
                body->readUInt64();  // whom it is about
                return announce(body->readByte() == applicant ? EventType_ClanApplyUpdate : EventType_ClanMatesUpdate);
            case 1:
                return announce(EventType_ClanMatesUpdate);
            case 2:
                // Somebody else's removal only refreshes the member list. Only the player's own id
                // ends the membership, and the state is changed before the event so that listeners
                // already find him without a clan.
                if (body->readUInt64() != model().ownPlayerId()) return announce(EventType_ClanMatesUpdate);
                ClanMembership::leave();
                announce(EventType_ClanQuit);
                return showText("您已经被帮主从帮派中踢除 !!!");
            case 3:
                own.zw = body->readString();  // the number of its chat group outside the game
                break;
            case 4:
                own.notice = body->readString();
                break;
            case 5:
                own.proffer = body->readUInt();
                break;
            case 7:
                own.exp = body->readUInt();
                // The level is worked out here and not read: 130000 points give level 3.
                own.level = ClanMembership::levelOf(own.exp);
                break;
            case 8:
                own.money = body->readUInt();
                break;
            case 9:
                ClanMembership::setTasks(body->readByte());
                break;
            case 10:
                own.countMax = body->readByte();
                break;
            case 11:
                own.declaration = body->readString();
                break;
        }
        announce(EventType_ClanInfoUpdata, {{"flag", operation}});
    }
};
static const ParserEntry<ClanInfoUpdateMsg> entry(Route::Main, 104);

/*
 * Handles the outcome of clan requests, with an operation byte followed by a result byte. Only
 * result 1 changes state or raises an event, and a failed handover alone gets a text.
 */
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"
#include "messages/ClanMembership.h"
#include "messages/ParserSupport.h"

// The answer to what a member or the leader asked for.
class ClanMateOperateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Accept = 2, Refuse, Quit, HandOver, ChangePost };
        const int operation = body->readByte();
        const int result = body->readByte();
        // Has to stand before the next check, which drops every result but 1.
        if (operation == HandOver && result == 0) return showText("对不起，移交失败。帮派战期间，无法移交帮主 !!!");
        if (result != 1) return;
        switch (operation) {
            case Accept:
            case Refuse:
                return announce(EventType_ClanApplyUpdate);
            case Quit:
                if (body->readUInt64() != model().ownPlayerId()) return;
                ClanMembership::leave();
                return announce(EventType_ClanQuit);
            case HandOver:
                // The former leader loses his post at once, without waiting for the next member
                // list to set it.
                model().getClanSelfInfo().pos = ClanRules::Member;
                [[fallthrough]];
            case ChangePost:
                return announce(EventType_ClanMatesUpdate);
        }
    }
};
static const ParserEntry<ClanMateOperateMsg> entry(Route::Main, 100);

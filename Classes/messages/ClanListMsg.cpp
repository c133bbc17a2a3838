/*
 * Replaces the stored page of clans with the one just received and announces it, even when it is
 * empty. On the way it looks for the player's own clan. ClanSelfMsg sends request 96 with the
 * clan's name while the id is still 0, and noteOwnId fills that id in from a matching entry.
 */
#include "logic/records/Clan.h"
#include "logic/records/Player.h"
#include "logic/rules/ClanRules.h"
#include "messages/ParserSupport.h"

// A page of the list of clans, or what a search found. The player's own clan in it tells the id of that.
class ClanListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanItemInfoList& list = model().getClanItemInfoList();
        // Starting afresh keeps clans of the previous page out, also when the total is 0 and
        // nothing more is read.
        list = ClanItemInfoList();
        list.all_len = body->readUInt16();
        if (list.all_len == 0) {
            showText("当前没有发现符合条件的帮派");
        } else {
            list.idx = body->readUInt16();
            list.len = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
                ClanItemInfo clan;
                clan.Id = in.readUInt();
                clan.clanName = readName(in);
                clan.chiefName = readName(in);
                clan.countryID = in.readByte();
                clan.level = in.readByte();
                clan.count = in.readByte();
                clan.countMax = in.readByte();
                // Has to come before the move, which may leave the name empty.
                noteOwnId(clan);
                list.Items[int(clan.Id)] = std::move(clan);
            }));
        }
        announce(EventType_ClanListArrived);
    }

private:
    static void noteOwnId(const ClanItemInfo& clan) {
        const ClanSelfInfo& own = model().getClanSelfInfo();
        if (model().getClanID() != 0 || !ClanRules::isMember() || own.name.empty()) return;
        if (clan.clanName == own.name && clan.countryID == model().getUser().country) model().getClanID() = clan.Id;
    }
};
static const ParserEntry<ClanListMsg> entry(Route::Main, 96);

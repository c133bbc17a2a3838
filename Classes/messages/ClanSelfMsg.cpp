#include <array>

#include "core/SendRequest.h"
#include "logic/ServerName.h"
#include "logic/records/Clan.h"
#include "messages/ClanMembership.h"
#include "messages/ParserSupport.h"

// The player's own clan. Its id is not in here, so the client looks the clan up by name.
class ClanSelfMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const std::uint8_t flag = body->readByte();
        if (flag != 0) {
            ClanMembership::leave();
            model().getClanSelfInfo().flag = flag;
        } else {
            readClan(*body, model().getClanSelfInfo());
            if (model().getClanID() == 0) askForId(model().getClanSelfInfo().name);
        }
        announce(EventType_ClanSelfArrived);
    }

private:
    static void readClan(IPacket& body, ClanSelfInfo& clan) {
        static constexpr std::array stations{"武当山", "昆仑山", "峨眉山", "黄山", "九华山", "衡山", "无"};
        clan.flag = 0;
        clan.pos = body.readByte();
        clan.count = body.readByte();
        clan.countMax = body.readByte();
        ClanMembership::setTasks(body.readByte());
        clan.exp = body.readUInt();
        clan.level = ClanMembership::levelOf(clan.exp);
        clan.money = body.readUInt();
        clan.proffer = body.readUInt();
        clan.stationID = body.readByte();
        clan.stationName = clan.stationID < stations.size() ? stations[clan.stationID] : "";
        clan.name = readName(body);
        clan.gname = readName(body);       // the leader
        clan.createName = readName(body);  // the founder
        clan.watchName = readName(body);   // kept for scripts
        clan.zw = body.readString();       // the number of its chat group outside the game
        clan.notice = body.readString();
        clan.declaration = body.readString();
    }

    // By the name (1), in both camps (2). The zeros between them would choose a page of the whole list.
    static void askForId(const std::string& clan) {
        sendRequest(96, u8(1), u16(0), u8(0), u8(2), ServerName::wire(clan));
    }
};
static const ParserEntry<ClanSelfMsg> entry(Route::Main, 97);

#include <cstdlib>

#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// Who was given what out of the depot of the clan.
class ClanDepotRecordMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanDepotRecords& log = model().getClanDepotRecords();
        log.Records.clear();
        log.all_len = body->readUInt16();
        log.idx = body->readUInt16();
        log.num = std::uint8_t(readList(*body, body->readByte(), [&](IPacket& in) {
            ClanDepotRecordItem record;
            record.flag = in.readByte();  // the kind of entry, for scripts
            record.time = in.readUInt();
            record.playerName = readName(in);
            // "1001,5" is five pieces of item 1001. Without a comma the one number stands for both.
            const std::string item = in.readString();
            record.str = item.substr(item.find(',') + 1);
            record.itemID = int(std::strtol(item.c_str(), nullptr, 10));
            record.itemNum = int(std::strtol(record.str.c_str(), nullptr, 10));
            log.Records.push_back(record);
        }));
        announce(EventType_ClanDepotRecordArrived);
    }
};
static const ParserEntry<ClanDepotRecordMsg> entry(Route::Main, 108);

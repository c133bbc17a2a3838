/*
 * Replaces the stored fight reports when the flags say that the message carries some, and
 * announces the arena event in either case.
 */
#include "logic/records/Arena.h"
#include "messages/ParserSupport.h"

// Reports of the player's latest fights in the arena.
class ArenaInfoNewMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr int withReports = 8;
        // Flags of 9 (8 + 1) pass, flags of 1 do not; without the bit the earlier reports stay.
        if (body->readUInt16() & withReports) {
            auto& reports = model().getArenaInfoStruct().reportInfoList;
            reports.clear();
            readList(*body, body->readByte(), [&](IPacket& in) {
                ReportInfo& report = reports.emplace_back();
                report.userName = readName(in);
                report.country = in.readByte();
                report.result = in.readByte();
                report.battleId = in.readUInt();
            });
        }
        announce(EventType_ArenaInfor);
    }
};
static const ParserEntry<ArenaInfoNewMsg> entry(Route::Main, 109);

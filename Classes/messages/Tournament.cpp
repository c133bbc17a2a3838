/*
 * Turns the number of a tournament reply into the name scripts know, and reads a match report.
 */
#include "messages/Tournament.h"

#include <array>

#include "core/Packet.h"
#include "core/Pair.h"
#include "logic/records/Tournament.h"

void nameReply(Pair& event, int reply) {
    static constexpr std::array names{"common_info", "signup_info", "automatch_info", "32_info",     "8_info",
                                      "4_info",      "semi_info",   "finals_info",    "refresh_info"};
    // reply must not be negative, as only the upper end is checked: 8 gives "refresh_info", 9 sets
    // nothing.
    if (reply < int(names.size())) event.set("type", names[reply]);
}

GSReportData readMatchReport(IPacket& body) {
    GSReportData report;
    report.lost = body.readByte();
    report.kind = body.readByte();
    report.reportId = body.readUInt();
    report.rivalName = body.readString();
    return report;
}

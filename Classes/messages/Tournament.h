#pragma once

class IPacket;
class Pair;
struct GSReportData;

// What the messages of the cross-server tournament share.

// Names an event after the reply that caused it. Unknown replies have no name.
void nameReply(Pair& event, int reply);
GSReportData readMatchReport(IPacket& body);

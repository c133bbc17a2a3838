#pragma once
#include "core/Packet.h"
#include "logic/records/Idle.h"

// What follows the place in a report of automatic fights, which dungeons and formations share. Drops add up over the
// reports until a screen takes them.
template <class Info>
void readAutoFight(IPacket& body, Info& info) {
    switch (info.type) {
        case AutoFightNews::Won:
        case AutoFightNews::Cleared:
            info.itemCount = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
                const int itemId = in.readUInt16();
                info.FightDrops[itemId] += in.readByte();
            }));
            break;
        case AutoFightNews::Payment:
            info.flag = body.readByte();  // 1 when the money has run out
            info.gold = body.readUInt16();
            info.coupon = body.readUInt16();
            break;
    }
}

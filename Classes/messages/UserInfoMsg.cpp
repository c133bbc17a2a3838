/*
 * Fills the player's record field by field in the order of the wire, so no read can be moved
 * without shifting those after it. The list of buffs lies before the last two numbers and must be
 * read to its end to reach them. Single values are changed later by UserInfoChangeMsg.
 */
#include "logic/GameLogic.h"
#include "logic/records/Buff.h"
#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// The player's own record, sent whole at login.
class UserInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        User& user = model().getUser();
        user.country = body->readByte();
        user.gold = body->readUInt();
        user.coupon = body->readUInt();
        user.tael = body->readUInt();
        user.coin = body->readUInt();
        user.clanName = readName(*body);
        user.status = body->readByte();
        user.title = body->readByte();
        user.reserved = body->readByte();
        user.vipValue = body->readUInt();
        user.vipLevel = std::uint32_t(GameLogic::sharedGameLogic()->getVipLevelByVipValue(user.vipValue));
        user.zwvipLv = body->readByte();
        user.zwvipYear = body->readByte();
        user.achievement = body->readUInt();
        user.prestige = body->readUInt();
        user.achievementScore = body->readUInt();
        user.capacity = body->readInt16();
        user.guide1 = body->readUInt();
        user.guide2 = body->readUInt();
        user.mounts = body->readByte();
        // The list below is appended, so without this a second message would add the buffs again.
        user.buffs.clear();
        readList(*body, body->readByte(), [&](IPacket& in) {
            Buff buff;
            // On the wire a buff has the type under which UserInfoChangeMsg changes it later.
            buff.buffId = std::uint8_t(in.readByte() - firstBuffChange);
            buff.timeLeft = in.readUInt();
            user.buffs.push_back(buff);
            // The id of the buff is that of its countdown too, which lets UserInfoChangeMsg reach
            // the same one. Countdowns of buffs that are not in the list are not reset here.
            setCountdown(buff.buffId, buff.timeLeft);
        });
        user.moneyArena = body->readUInt();
        user.clanProffer = body->readUInt();
        announce(EventType_UserInfo);
    }
};
static const ParserEntry<UserInfoMsg> entry(Route::Main, 228);

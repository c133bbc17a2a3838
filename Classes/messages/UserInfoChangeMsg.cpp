/*
 * Applies a single changed number to the player's data. The type picks a field of the record or,
 * from firstBuffChange on, a countdown. A type without a case leaves the record alone, yet it
 * still reaches the model and the event. Storing comes first, so both find the new value.
 */
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// One value of the player's record changed, or the time of a buff.
class UserInfoChangeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const std::uint8_t type = body->readByte();
        const std::uint32_t value = body->readUInt();
        store(type, value);
        // The mark that requests are checked by comes this way too.
        model().onMsgUserInfoChange(type, value);
        announce(EventType_UserInfoChange);
    }

private:
    static void store(int type, std::uint32_t value) {
        // Only the countdown is renewed; the time in user.buffs stays as UserInfoMsg read it.
        if (type >= firstBuffChange) return setCountdown(type - firstBuffChange, value);
        User& user = model().getUser();
        switch (type) {
            case 1:
                user.gold = value;
                break;
            case 2:
                user.coupon = value;
                break;
            case 3:
                user.tael = value;
                break;
            case 4:
                user.coin = value;
                break;
            case 7:
                user.vipValue = value;
                // The level is not sent, so it has to be worked out again with each new value.
                user.vipLevel = std::uint32_t(GameLogic::sharedGameLogic()->getVipLevelByVipValue(value));
                break;
            case 8:
                user.achievement = value;
                break;
            case 10:
                // Narrowed to the signed 16 bits in which UserInfoMsg reads it.
                user.capacity = std::int16_t(value);
                break;
            case 17:
                user.country = std::uint8_t(value);
                break;
            case 21:
                user.prestige = value;
                break;
            case 22:
                user.moneyArena = value;
                break;
        }
    }
};
static const ParserEntry<UserInfoChangeMsg> entry(Route::Main, 229);

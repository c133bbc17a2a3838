#include "messages/ParserSupport.h"

// How many days in a row the player came, and whether today's present was taken.
class LoginBonusMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getLoginBonusTakeFlag() = body->readByte();
        model().getLoginBonusDay() = body->readByte();
        announce(EventType_LoginBonus);
    }
};
static const ParserEntry<LoginBonusMsg> entry(Route::Main, 30);

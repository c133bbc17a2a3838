/*
 * Announces that the gathering array is full and tells the player; the body is not read.
 */
#include "messages/ParserSupport.h"

class TurnTableReleaseMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override {
        announce(EventType_LandTurnTableRelease);
        showText("帮派聚仙阵的聚灵进度已满，领奖时间开始了");
    }
};
static const ParserEntry<TurnTableReleaseMsg> entry(Route::TurnTable, 5);

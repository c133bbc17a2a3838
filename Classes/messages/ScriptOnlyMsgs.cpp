#include "core/MsgParser.h"

// Messages of which the client itself keeps nothing; scripts get the body. They have a parser all the same: without one
// the messages of some families never reach the scripts, and others reach them twice.
class ScriptOnlyMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override {}
};

#define SCRIPT_ONLY(Message, ...)      \
    struct Message : ScriptOnlyMsg {}; \
    static const ParserEntry<Message> entryOf##Message(__VA_ARGS__)

SCRIPT_ONLY(HeromemoMsg, Route::Main, 6);
SCRIPT_ONLY(CFriendMsg, Route::Main, 7);
SCRIPT_ONLY(RC7DayMsg, Route::Main, 11);
SCRIPT_ONLY(QVAwardMsg, Route::Main, 12);
SCRIPT_ONLY(ExtraBufMsg, Route::Main, 18);
SCRIPT_ONLY(GetAwardMsg, Route::Main, 19);
SCRIPT_ONLY(RF7DayMsg, Route::Main, 21);
SCRIPT_ONLY(PracticeStartMsg, Route::Main, 52);
SCRIPT_ONLY(PracticeStopMsg, Route::Main, 53);
SCRIPT_ONLY(PracticeSpeedUpMsg, Route::Main, 54);
SCRIPT_ONLY(WeeklyArenaOPMsg, Route::Main, 60);
SCRIPT_ONLY(LuckyDrawMsg, Route::Main, 62);
SCRIPT_ONLY(ClanInfoChangeMsg, Route::Main, 101);
SCRIPT_ONLY(MapSampleUserMsg, Route::Main, 163);
SCRIPT_ONLY(MapPointJoinMsg, Route::Main, 164);
SCRIPT_ONLY(SecondPwdMsg, Route::Main, 203);
SCRIPT_ONLY(GroupLuckyDrawMsg, Route::Group, 12);
SCRIPT_ONLY(GroupStartLuckDrawMsg, Route::Group, 13);
SCRIPT_ONLY(GroupDiscardMateMsg, Route::Group, 18);
SCRIPT_ONLY(GroupSortMsg, Route::Group, 19);
SCRIPT_ONLY(TurnTableFullMsg, Route::TurnTable, 4);
SCRIPT_ONLY(NewTradeDataMsg, Route::Extend, 129);
SCRIPT_ONLY(FangXianMsg, Route::FangXian, parsers::everyId);

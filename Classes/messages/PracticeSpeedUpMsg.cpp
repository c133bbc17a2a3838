#include "messages/ParserSupport.h"

// Scripts get the body. What became of the practice, if anything, comes as PracticeOccupyMsg.
class PracticeSpeedUpMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override {}
};
static const ParserEntry<PracticeSpeedUpMsg> entry(Route::Main, 54);

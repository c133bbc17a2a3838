#include "messages/ParserSupport.h"

// The mark that goes into the check byte of every later request.
class ChkMarkMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().onMsgUserInfoChange(DataManager::checkMark, body->readByte());
    }
};
static const ParserEntry<ChkMarkMsg> entry(Route::Main, 5);

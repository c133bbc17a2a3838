/*
 * Has the model drop the fighter when the result is 0, and reports the outcome in any case.
 */
#include "messages/ParserSupport.h"

// A fighter was sent away, or would not go.
class FighterDismissMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int fighterId = body->readInt();
        showResult(result, {{2, "该散仙无法解雇"}});
        // Comes before the event, so that listeners find the model already changed.
        if (result == 0) model().dismissFighter(std::uint16_t(fighterId));
        announce(EventType_Fighter_Dismiss, {{"result", result}, {"fighterId", fighterId}});
    }
};
static const ParserEntry<FighterDismissMsg> entry(Route::Main, 212);

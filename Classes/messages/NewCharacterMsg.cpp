#include "messages/ParserSupport.h"

// Whether the character could be created.
class NewCharacterMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { announce(EventType_NewCharacter, {{"result", body->readInt()}}); }
};
static const ParserEntry<NewCharacterMsg> entry(Route::Main, 225);

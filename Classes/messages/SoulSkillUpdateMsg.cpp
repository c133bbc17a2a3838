#include "messages/ParserSupport.h"

// The skills of a soul have changed. The message does not say how; who shows them asks anew.
class SoulSkillUpdateMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_SoulSystem_Skill_Update); }
};
static const ParserEntry<SoulSkillUpdateMsg> entry(Route::SoulSystem, 5);

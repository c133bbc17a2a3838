#include "messages/ParserSupport.h"

class SoulSkillUpdateMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_SoulSystem_Skill_Update); }
};
static const ParserEntry<SoulSkillUpdateMsg> entry(Route::SoulSystem, 5);

#include "messages/ParserSupport.h"

struct SoulSkillEquipMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override {
        const int fighter = body->readUInt16();
        const int result = body->readByte();
        announce(EventType_SoulSystem_Skill_Equip, {{"fighterId", fighter}, {"result", result}});
    }
};
static const ParserEntry<SoulSkillEquipMsg> entry(Route::SoulSystem, 4);

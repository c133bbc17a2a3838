/*
 * Logs how equipping a soul skill went, requests the fighter's soul whatever the result, and
 * announces fighter and result.
 */
#include "base/Log.h"
#include "logic/rules/SoulRules.h"
#include "messages/ParserSupport.h"

class SoulSkillEquipMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int fighter = body->readUInt16();
        const int result = body->readByte();
        logLine("fighterId:%d", fighter);
        logLine("result:%d", result);
        // The answer does not carry the soul itself.
        SoulRules::requestSoul(fighter);
        // Carries only the outcome; the soul's new content comes through SoulInforMsg.
        announce(EventType_SoulSystem_Skill_Equip, {{"fighterId", fighter}, {"result", result}});
    }
};
static const ParserEntry<SoulSkillEquipMsg> entry(Route::SoulSystem, 4);

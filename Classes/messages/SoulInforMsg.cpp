/*
 * Builds a fighter's soul from the message in a local record, stores it under the fighter's id and
 * then fires the event, which carries no id.
 */
#include "base/Log.h"
#include "logic/records/Fighter.h"
#include "messages/ParserSupport.h"

// The soul of a fighter.
class SoulInforMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        SoulInfor soul;
        soul.fighterId = body->readUInt16();
        soul._class = body->readByte();  // chosen when the soul opens, 0 before
        soul.skill2 = body->readByte();  // the constellation
        // With class 0 nothing more is read, and level, experience and skills stay as SoulInfor
        // sets them up.
        if (soul._class) {
            soul.practice_level = body->readByte();
            soul.state_exp = body->readInt();
            const int skills = body->readByte();
            logLine("pratiseLevel:%d, exp:%d, skillNum:%d", soul.practice_level, soul.state_exp, skills);
            readList(*body, skills, [&](IPacket& in) {
                SoulSkillData skill;
                skill.skill_id = in.readByte();
                skill.skill_level = in.readByte();
                soul.skillDataList.push_back(skill);
            });
        }
        // The whole record is replaced, so skills from an earlier message do not linger.
        model().getSoulInforMap()[soul.fighterId] = soul;
        announce(EventType_SoulSystem_Infor);
    }
};
static const ParserEntry<SoulInforMsg> entry(Route::SoulSystem, 0);

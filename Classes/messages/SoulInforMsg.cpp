#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// The soul of a fighter.
struct SoulInforMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override {
        SoulInfor soul;
        soul.fighterId = body->readUInt16();
        soul._class = body->readByte();
        soul.skill2 = body->readByte();
        if (soul._class) {
            soul.practice_level = body->readByte();
            soul.state_exp = body->readInt();
            readList(*body, body->readByte(), [&](IPacket& in) {
                SoulSkillData skill;
                skill.skill_id = in.readByte();
                skill.skill_level = in.readByte();
                soul.skillDataList.push_back(skill);
            });
        }
        DataManager::sharedDataManager()->getSoulInforMap()[soul.fighterId] = soul;
        announce(EventType_SoulSystem_Infor);
    }
};
static const ParserEntry<SoulInforMsg> entry(Route::SoulSystem, 0);

#pragma once
#include <array>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "config/Config.h"
#include "config/TableReader.h"

// The animations of a figure.
enum ActionType : int {
    ActionType_Defend = 1,
    ActionType_Magic = 2,
    ActionType_Attack = 3,
    ActionType_Move = 4,
    ActionType_Ready = 5,
};

struct SkillSoundEffect {
    std::string sound = "normalattack";
    int effect = 0;  // the number of its pictures, zzz/magic/magic_0.plist and so on
};

struct SpeakInfo {
    std::string text;
    int fighterId = 0;
    int type = 0;  // 1 is said before the figure acts, 0 meanwhile
    int id = 0;    // the family of the skill
};

// How figures stand, sound and speak in battle.
class BattleConfig : public Config {
public:
    BattleConfig();
    void init();

    // The figure's anchor for the animation, in percent of its frame.
    Point getPlayerOffset(std::string modelName, ActionType action);
    // These two take a skill's family, its id / 100.
    SkillSoundEffect getSkillSoundEffect(int skillKey);
    SpeakInfo getBattleSpeak(int id, int fighterId) const;
    std::string getModelSound(std::string modelName);
    std::string getBattleBuffName(int id);

private:
    using Offsets = std::array<Point, 5>;

    TableReader offsetFile_{"config/playeroffset.xml"};
    TableReader skillSoundFile_{"config/skillsoundeffect.xml"};
    TableReader modelSoundFile_{"config/modelsound.xml"};
    TableReader buffFile_{"config/battleBuff.xml"};
    CachedTable<Offsets, std::string> offsets_;
    CachedTable<SkillSoundEffect> skillSounds_;
    CachedTable<std::string, std::string> modelSounds_;
    CachedTable<std::string> buffNames_;
    std::vector<SpeakInfo> speeches_;
};

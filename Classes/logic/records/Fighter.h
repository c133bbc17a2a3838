#pragma once
#include <cstdint>
#include <list>
#include <map>

#include "logic/records/Buff.h"
#include "logic/records/Item.h"
#include "logic/records/Skill.h"

// A fighter of the player. Ids below 10 are the player character.
struct Fighter {
    std::uint16_t id = 0;
    float potential_1 = 0;  // potential
    float potential_2 = 0;  // aptitude
    std::uint8_t level = 0;
    std::uint64_t exp = 0;
    std::uint32_t practiceExp = 0;
    std::uint32_t practiceExpMax = 0;
    std::uint16_t soul = 0;  // soul power (元神力) that his mind arts take, of soulMax
    std::uint16_t soulMax = 0;
    std::uint32_t skillID = 0;  // the peerless skill
    std::uint32_t hp = 0;
    std::uint8_t type1 = 0;    // talent: its kind
    std::uint16_t value1 = 0;  // and its value in ten-thousandths
    std::uint8_t type2 = 0;
    std::uint16_t value2 = 0;
    std::uint8_t type3 = 0;
    std::uint16_t value3 = 0;
    std::map<std::int32_t, std::uint16_t> pills;   // pill number 1 to 14 to count
    std::uint8_t c_open = 0;                       // kept for scripts
    std::map<std::int32_t, Equipment> equipments;  // by slot
    std::map<std::int32_t, std::uint8_t> acupoints;
    std::list<Skill> skills_1;  // in use
    std::list<Skill> skills_2;  // kept for scripts, like the next two
    std::list<Skill> learnskills_1;
    std::list<Skill> learnskills_2;
    std::list<std::uint32_t> citta;  // mind arts in use
    std::list<std::uint32_t> learncitta;
    std::list<Buff> buffs;
    std::int64_t retreatLeftTime = 0;  // seconds left when the answer arrived, see DataManager::isFighterInRetreat
    std::int32_t power = 0;            // see GameLogic::refreshFighterPower
    std::uint8_t hideFashion = 0;
    std::uint8_t hunHaiLevel = 0;  // stage of the soul sea, 0 to 10
};

// The attributes of a fighter as the server computed them.
struct AttributeInfo {
    std::uint16_t fighterId = 0;
    std::uint8_t attrFlag = 0;  // this and the next two are sent, but mean nothing
    float attrValue1 = 0;
    float attrValue2 = 0;
    float strength = 0;
    float agility = 0;
    float intelligence = 0;
    float will = 0;
    float vitality = 0;
    float bodyMove = 0;
    float atk = 0;
    float magatk = 0;
    float def = 0;
    float magdef = 0;
    std::uint32_t hp = 0;
    float hit = 0;
    float evade = 0;
    float magicResist = 0;
    float critical = 0;
    float pierce = 0;
    float counter = 0;
    float tough = 0;
    float criticalDamage = 0;  // a fraction, unlike the others
    float maxAura = 0;
    float aura = 0;
};

struct SoulSkillData {
    std::uint8_t skill_id = 0;
    std::uint8_t skill_level = 0;
};

// The soul of a fighter.
struct SoulInfor {
    std::uint16_t fighterId = 0;
    std::uint8_t _class = 0;          // 0 until the soul is open
    std::uint8_t skill2 = 0;          // constellation
    std::uint8_t practice_level = 0;  // soul level
    std::int32_t state_exp = 0;       // soul strength
    std::list<SoulSkillData> skillDataList;
};

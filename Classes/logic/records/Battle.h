#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

#include "logic/records/Skill.h"

// One of a side's team before the battle. Kept for scripts.
struct PreTeam {
    std::string charName;
    std::uint8_t level = 0;
    std::uint16_t portrait = 0;
};

// Someone in a battle. Everything its entry did not carry is 0.
struct Attacker {
    std::uint8_t pos = 0;   // slot + 1; 0 for an entry with hit points only
    std::uint8_t type = 0;  // of such an entry: its kind,
    std::uint8_t wpos = 0;  // its slot
    std::uint16_t whp = 0;  // and its hit points
    std::string name;
    std::uint8_t career = 0;
    std::uint8_t sex = 0;
    std::uint8_t level = 0;
    std::uint16_t portrait = 0;
    std::uint8_t buff = 0;
    std::uint8_t color = 0;
    std::uint32_t curHP = 0;
    std::uint32_t maxHP = 0;
    std::uint8_t aura = 0;
    std::uint8_t maxAura = 0;
    std::uint32_t atk = 0;  // from here on kept for scripts, except peerless
    std::uint32_t magatk = 0;
    std::uint32_t def = 0;
    std::uint32_t magdef = 0;
    std::uint16_t action = 0;  // speed
    std::uint16_t hitrate = 0;
    std::uint16_t evade = 0;
    std::uint16_t critical = 0;
    std::uint16_t pierce = 0;
    std::uint16_t counter = 0;
    std::uint16_t tough = 0;
    std::uint16_t criticaldmg = 0;
    std::uint16_t crtdmg = 0;
    std::uint16_t peerless = 0;  // not 0 for who has a peerless skill
    std::list<Skill> skills_1;
    std::list<Skill> skills_2;
    std::list<Skill> skills_3;
};

// One who acts in a step.
struct Attack {
    std::uint8_t charId = 0;      // a slot of the acting side
    std::uint8_t attackType = 0;  // kept for scripts
};

// What a step did to one target.
struct Effect {
    std::uint8_t charId = 0;        // below 25 a slot of the other side, else 25 + a slot of the acting side
    std::uint32_t effectType1 = 0;  // see battleRules::EffectKind
    std::uint8_t effectType2 = 0;   // bit 7: the target struck back
    std::uint32_t damage = 0;
    std::uint32_t hpLeft = 0;
    std::uint32_t rhp = 0;  // what healing over time gives
    std::uint32_t rhpLeft = 0;
    std::uint32_t counterDamage = 0;
    std::uint32_t counterhpLeft = 0;
};

struct Status {
    std::uint8_t charId = 0;
    std::uint32_t skillId = 0;
    std::uint8_t type = 0;  // 0 for the aura
    std::uint32_t newValue = 0;
};

// Hit points of both sides after a step, and by how much it changed them.
struct ActionBrief {
    std::int32_t att_hp_delta = 0;
    std::int32_t def_hp_delta = 0;
    std::int32_t att_hp_left = 0;
    std::int32_t def_hp_left = 0;
};

// One step of a battle.
struct Action {
    std::uint8_t side = 0;          // 0 is side A
    std::uint8_t actionType = 0;    // see battleRules
    std::uint32_t extra = 0;        // for example the skill
    std::uint8_t actionResult = 0;  // kept for scripts
    std::uint8_t attackPoint = 0;   // the target, as Effect::charId
    std::list<Attack> attacks;
    std::list<Effect> effects;
    std::list<Status> statuss;
    ActionBrief brief;
};

// A battle the server has resolved, ready to be played back. Side A is the player once the record is read.
struct Battle {
    std::uint32_t reportId = 0;    // 0 is none
    std::uint32_t reportType = 0;  // 1 when the record came with the answer to an attack
    std::uint32_t nextId = 0;      // report of the part that follows, or 0
    std::uint8_t result = 0;       // from the answer to an attack; finalResult says who has won
    std::uint32_t expGot = 0;
    std::map<std::int32_t, std::int32_t> drops;  // item to count
    std::uint8_t backgroundID = 0;
    std::uint16_t formationA = 0;
    std::uint16_t formationB = 0;
    std::uint8_t levelA = 0;
    std::uint8_t levelB = 0;
    std::uint16_t PortraitA = 0;
    std::uint16_t PortraitB = 0;
    std::string playerNameA;
    std::string playerNameB;
    std::list<PreTeam> preteamA;
    std::list<PreTeam> preteamB;
    std::map<std::uint8_t, Attacker> attNpcData;  // side A by slot
    std::map<std::uint8_t, Attacker> defNpcData;  // side B by slot
    std::map<std::uint32_t, Action> actions;      // steps, from 1
    std::uint8_t finalResult = 0;                 // 1 when side A has won, 2 when side B has
    std::uint8_t skip = 0;                        // kept for scripts
    std::uint8_t battleType = 0;                  // chooses the music
    std::string data;                             // carried along for scripts

    // Empties the record before a message fills it, but for reportType, nextId, result and data.
    void resetForMessage();
};

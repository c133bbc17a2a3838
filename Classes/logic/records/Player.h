#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>
#include <vector>

struct Buff {
    std::uint8_t buffId = 0;
    std::uint32_t timeLeft = 0;  // seconds
    std::uint32_t moneyArena = 0;
};

// A camp is 0, 1 or this.
constexpr std::uint8_t noCamp = 2;

// The player.
struct User {
    std::string name;
    std::uint8_t country = 0;  // the camp
    std::uint32_t gold = 0;
    std::uint32_t coupon = 0;
    std::uint32_t tael = 0;
    std::uint32_t coin = 0;
    std::string clanName;
    std::uint8_t status = 0;
    std::uint8_t title = 0;
    std::uint8_t reserved = 0;  // kept for scripts
    std::uint32_t vipValue = 0;
    std::uint32_t vipLevel = 0;
    std::uint8_t zwvipLv = 0;
    std::uint8_t zwvipYear = 0;
    std::uint32_t achievement = 0;
    std::uint32_t prestige = 0;
    std::uint32_t achievementScore = 0;
    std::int16_t capacity = 0;
    std::uint32_t guide1 = 0;  // not 0 once the tutorial is over
    std::uint32_t guide2 = 0;
    std::uint8_t mounts = 0;
    std::list<Buff> buffs;
    std::uint32_t moneyArena = 0;
    std::uint32_t clanProffer = 0;
};

struct Skill {
    std::uint8_t idx = 0;  // place in its line
    std::uint32_t skillid = 0;
};

struct ExProp {
    std::uint8_t type = 0;      // 1 to 9, see PurifyRules
    std::uint16_t exValue = 0;  // points for types 1 and 2, else tenths
};

// How far an artefact has grown.
struct Trump {
    std::uint8_t currentLevel = 0;
    std::uint32_t currentExp = 0;
};

// The soul levels infused into a piece, and the formulas of the next infusion.
struct Soul {
    std::uint16_t soul1 = 0;
    std::uint16_t soul2 = 0;
    std::uint16_t soul3 = 0;
    std::uint16_t soul4 = 0;
    std::uint8_t formula1 = 0;
    std::uint8_t formula2 = 0;
    std::uint8_t formula3 = 0;
};

// One attribute of a seal, in percent.
struct attrib_info_type {
    std::int16_t attribType = 0;
    std::int16_t attribValue = 0;
};

// A seal set into a divine weapon.
struct mosaic_info_type {
    std::uint32_t mosaicId = 0;
    std::vector<attrib_info_type> attribs;
};

struct god_weapon_info {
    std::uint8_t currentLevel = 0;
    std::uint32_t currentExp = 0;
    std::uint8_t current_skill_Level = 0;
    std::vector<mosaic_info_type> mosaicInfos;  // one for each seal slot
};

// One piece of equipment. eqId says what it is, itemId which one it is.
struct Equipment {
    std::uint16_t eqId = 0;    // the row of the item table
    std::uint32_t itemId = 0;  // the instance; 0 is none
    std::uint8_t binding = 0;
    std::uint8_t enhanceLevel = 0;
    std::list<std::uint16_t> jewelIds;  // in socket order; 0 is an empty hole
    std::list<ExProp> exProps;
    Trump trump;
    Soul soul;
    god_weapon_info god_weapon;
};

// A fighter of the player. Ids below 10 are the player character.
struct Fighter {
    std::uint16_t id = 0;
    float potential_1 = 0;
    float potential_2 = 0;
    std::uint8_t level = 0;
    std::uint64_t exp = 0;
    std::uint32_t practiceExp = 0;
    std::uint32_t practiceExpMax = 0;
    std::uint16_t soul = 0;
    std::uint16_t soulMax = 0;
    std::uint32_t skillID = 0;  // the peerless skill
    std::uint32_t hp = 0;
    std::uint8_t type1 = 0;    // talent: its kind
    std::uint16_t value1 = 0;  // and its value in ten-thousandths
    std::uint8_t type2 = 0;
    std::uint16_t value2 = 0;
    std::uint8_t type3 = 0;
    std::uint16_t value3 = 0;
    std::map<std::int32_t, std::uint16_t> pills;  // pill number 1 to 14 to count
    std::uint8_t c_open = 0;
    std::map<std::int32_t, Equipment> equipments;  // by slot
    std::map<std::int32_t, std::uint8_t> acupoints;
    std::list<Skill> skills_1;
    std::list<Skill> skills_2;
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
    std::uint8_t attrFlag = 0;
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

// A stack in the bag.
struct PileItem {
    std::int32_t itemId = 0;
    std::int32_t bindingNum = 0;    // bound pieces
    std::int32_t unbindingNum = 0;  // free pieces
};

struct ItemPacket {
    std::uint32_t itemId = 0;
    std::uint32_t itemNum = 0;
};

struct DecomposeResultItems {
    std::uint16_t itemId = 0;
    std::uint16_t itemCount = 0;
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

// The rune of one skill of a fighter.
struct FuWenInfo {
    std::int32_t fuwenId = 0;  // skill id / 100
    std::uint32_t attrA = 0;   // experience the next tier needs
    std::uint32_t attrB = 0;   // experience gathered
    std::uint8_t flagA = 0;    // balls lit, the tier
    std::uint8_t flagB = 0;    // balls open
};

// The formation in use, and those the player owns.
struct Form {
    std::uint16_t id = 0;
    std::map<std::uint8_t, std::uint16_t> data;  // place to fighter
    std::list<std::uint16_t> list;               // formations owned
};

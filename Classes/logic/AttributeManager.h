#pragma once
#include <cstdint>

struct Equipment;
struct ExProp;
struct Fighter;
struct ItemInfo;
struct ItemPropInfo;
struct Soul;
struct SoulInfor;

// All attributes of a fighter. _base is a plain value, _extra a multiplier or a percentage, _add further plain points.
// What is called act is the speed (身法), broke is piercing (破击), and repel the counter-attack (反击).
struct Fighter_Attribute {
    float life_base = 0;
    float life_extra = 1;
    float strength_base = 0;
    float strength_extra = 1;
    float endurance_base = 0;
    float endurance_extra = 1;
    float quick_base = 0;
    float quick_extra = 1;
    float intelligence_base = 0;
    float intelligence_extra = 1;
    float willpower_base = 0;
    float willpower_extra = 1;
    float act_base = 0;
    float act_extra = 1;
    float act_add = 0;
    float attack_base = 0;
    float attack_extra = 1;
    float attack_add = 0;
    float attack_magic_base = 0;
    float attack_magic_extra = 1;
    float attack_magic_add = 0;
    float crit_base = 0;
    float crit_extra = 0;
    float crit_add = 0;
    float crit_times = 125;
    float broke_base = 0;
    float broke_extra = 1;
    float hit_base = 0;
    float hit_extra = 1;
    float repel_base = 0;
    float repel_extra = 0;
    float repel_add = 0;
    float init_aura = 0;
    float max_aura = 100;
    float defence_base = 0;
    float defence_extra = 1;
    float defence_magic_base = 0;
    float defence_magic_extra = 1;
    float defence_magic_add = 0;
    float dodge_magic_base = 0;
    float dodge_magic_extra = 0;
    float dodge_magic_add = 0;
    float dodge_base = 0;
    float dodge_extra = 0;
    float dodge_add = 0;
    float tough_base = 0;
    float tough_extra = 0;
    float tough_add = 0;
};

// Computes a fighter's attributes from the record and the tables: class, talents, what is worn, mind arts, clan
// skills, formation and soul, in this order. Each source is a function of its own. Screens show only the maximum aura
// from here, and for all else what the server has sent.
class AttributeManager {
public:
    static AttributeManager* sharedAttributeManager();

    Fighter_Attribute caculateFighterAttribute(Fighter& fighter);

    void initWithFighterAttribute(Fighter_Attribute& attribute, Fighter& fighter);
    void caculateBasicFighterAttributeByFighterType(Fighter& fighter, Fighter_Attribute& attribute);
    // Stage 0 multiplies base values, stage 1 adds to the percentages.
    void addFighterAttributeByTalent(Fighter_Attribute& attribute, int type, int value, int stage);
    void caculateFighterAttributeByEquipment(Fighter& fighter, Fighter_Attribute& attribute);
    void caculateFighterAttributeByCitta(Fighter& fighter, Fighter_Attribute& attribute);
    void caculateFighterAttributeByClanSkill(Fighter_Attribute& attribute);
    void caculateFighterAttributeByForm(Fighter& fighter, Fighter_Attribute& attribute);
    void caculateFighterAttributeBySoul(Fighter& fighter, Fighter_Attribute& attribute);
    void caculateSeniorFighterAttributeByBasicAttribute(Fighter& fighter, Fighter_Attribute& attribute);

    // Adds a property set. The factor applies to plain values, and to those that are percentages by nature.
    void addFighterAttributeWithPropItem(Fighter_Attribute& attribute, const ItemPropInfo& prop, float factor);
    // The same rule for a single value, for callers outside: the sum itself goes by a table. SpHit is for what is a
    // percentage by nature.
    static void addItemPropLogic(int type, float value, float factor, float& plain, float& percent);
    static void addItemPropSpHit(float value, float factor, float& target) { target += value * factor; }

    // What a place of a formation gives to whoever stands there, and a fighter's soul to him.
    void addFighterAttributeWithPlace(Fighter_Attribute& attribute, int formation, int place);
    void addFighterAttributeWithSoul(Fighter_Attribute& attribute, const SoulInfor& soul);

    // The parts of what is worn.
    void addFighterAttributeWithEquipmentEnhance(Fighter_Attribute& attribute, int fighterId, int enhanceLevel,
                                                 const ItemInfo& item, const ItemPropInfo& prop);
    void addFighterAttributeWithEquipmentSoul(Fighter_Attribute& attribute, const Soul& soul, const ItemInfo& item);
    void addFighterAttributeWithEquipmentExProp(Fighter_Attribute& attribute, const ExProp& prop);
    void addFighterAttributeWithEquipmentSuit(Fighter_Attribute& attribute, Fighter& fighter);
    void addFighterAttributeWithGodEquipment(Fighter_Attribute& attribute, Fighter& fighter);
    void convertGodWeaponAttribute(Fighter_Attribute& attribute, std::int16_t type, std::int16_t value);
};

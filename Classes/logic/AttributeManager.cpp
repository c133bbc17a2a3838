/*
 * Computes a fighter's attributes from the model's records and the config tables.
 * caculateFighterAttribute runs the steps in a fixed order on one Fighter_Attribute: starting
 * values by class, basic attributes, talents, equipment, mind arts, clan skills, formation, soul,
 * and near the end the attributes derived from the basic ones. The steps after the first build on
 * what is there, so running one twice counts it twice, and the derived values need finished basic
 * ones. Equipment, sets and formations share addFighterAttributeWithPropItem, while talents, mind
 * arts and clan skills choose fields through tables of member pointers.
 */
#include "logic/AttributeManager.h"

#include <algorithm>
#include <iterator>

#include "config/CittaEffectConfig.h"
#include "config/CittaNewConfig.h"
#include "config/ClanScienceConfig.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/FormConfig.h"
#include "config/ItemPropConfig.h"
#include "config/SoulConfig.h"
#include "config/SoulSkillConfig.h"
#include "config/SoulStrengthConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/rules/SoulRules.h"

namespace {

using Field = float Fighter_Attribute::*;

// These numbers came with the game. The sample's pills are numbered otherwise, which shows nowhere: of all that is
// computed here, screens show only the maximum aura.
enum Pill {
    StrengthPill = 1,
    QuickPill,
    IntelligencePill,
    WillpowerPill,
    EndurancePill,
    // No pill has number 6 here; from 7 the numbers run on to 14 for ActPill. They are keys into
    // fighter.pills, so adding one in the middle would shift the rest.
    AttackPill = 7,
    DefencePill,
    CritPill,
    BrokePill,
    DodgePill,
    RepelPill,
    ToughPill,
    ActPill
};

int pills(const Fighter& fighter, Pill pill) {
    const auto found = fighter.pills.find(pill);
    return found == fighter.pills.end() ? 0 : found->second;
}

// 1 to 3, or 0 for everybody else.
int classOf(const Fighter& fighter) {
    const auto type = tables().getFighterConfig()->getFighterInfo(fighter.id).type;
    return type <= 3 ? int(type) : 0;
}

// Where the columns of an attribute set go: plain values, and percentages. Hit, dodge and their like are percentages by
// nature. Unlike elsewhere, PS is the aura here, MP its limit, and MAX_MP nothing.
struct PropTarget {
    // Null means that the column has no field for that kind, and a value of that kind is passed
    // over, save for the percentages of CRT_ATK, which addFighterAttributeWithPropItem handles
    // itself.
    Field plain = nullptr, percent = nullptr;
    bool always = false;
};
// Indexed by the qv column number, so the rows must stay in that order.
constexpr PropTarget propTargets[qv::BASIC_ATTRIBUTE_COUNT] = {
    {&Fighter_Attribute::strength_base, &Fighter_Attribute::strength_extra},            // STR
    {&Fighter_Attribute::endurance_base, &Fighter_Attribute::endurance_extra},          // VIT
    {&Fighter_Attribute::quick_base, &Fighter_Attribute::quick_extra},                  // AGI
    {&Fighter_Attribute::intelligence_base, &Fighter_Attribute::intelligence_extra},    // INT
    {&Fighter_Attribute::willpower_base, &Fighter_Attribute::willpower_extra},          // WP
    {&Fighter_Attribute::init_aura, nullptr},                                           // PS
    {&Fighter_Attribute::max_aura, nullptr},                                            // MP
    {},                                                                                 // MAX_MP
    {&Fighter_Attribute::attack_base, &Fighter_Attribute::attack_extra},                // ATK
    {&Fighter_Attribute::attack_magic_base, &Fighter_Attribute::attack_magic_extra},    // M_ATK
    {&Fighter_Attribute::defence_base, &Fighter_Attribute::defence_extra},              // DEF
    {&Fighter_Attribute::defence_magic_base, &Fighter_Attribute::defence_magic_extra},  // M_DEF
    {&Fighter_Attribute::life_base, &Fighter_Attribute::life_extra},                    // HP
    {nullptr, &Fighter_Attribute::tough_extra, true},                                   // TEN
    {&Fighter_Attribute::act_add, &Fighter_Attribute::act_extra},                       // SPD
    {nullptr, &Fighter_Attribute::hit_extra, true},                                     // HIT
    {nullptr, &Fighter_Attribute::dodge_extra, true},                                   // EVD
    {nullptr, &Fighter_Attribute::crit_extra, true},                                    // CRT
    {&Fighter_Attribute::crit_times, nullptr},                                          // CRT_ATK
    {&Fighter_Attribute::broke_base, &Fighter_Attribute::broke_extra},                  // AAD
    {nullptr, &Fighter_Attribute::repel_extra, true},                                   // CATT
    {nullptr, &Fighter_Attribute::dodge_magic_extra, true},                             // SR
};

// Where the columns of a mind art's effect go.
constexpr Field cittaTargets[qv::BASIC_ATTRIBUTE_COUNT] = {
    &Fighter_Attribute::strength_base,     &Fighter_Attribute::endurance_base, &Fighter_Attribute::quick_base,
    &Fighter_Attribute::intelligence_base, &Fighter_Attribute::willpower_base, nullptr,
    &Fighter_Attribute::init_aura,         &Fighter_Attribute::max_aura,       &Fighter_Attribute::attack_base,
    &Fighter_Attribute::attack_magic_base, &Fighter_Attribute::defence_base,   &Fighter_Attribute::defence_magic_base,
    &Fighter_Attribute::life_base,         &Fighter_Attribute::tough_add,      &Fighter_Attribute::act_add,
    &Fighter_Attribute::hit_base,          &Fighter_Attribute::dodge_add,      &Fighter_Attribute::crit_add,
    &Fighter_Attribute::crit_times,        &Fighter_Attribute::broke_base,     &Fighter_Attribute::repel_add,
    &Fighter_Attribute::dodge_magic_add};

// By talent type. Stage 0 knows the basic attributes, stage 1 the others.
constexpr Field multipliedByTalent[] = {nullptr,
                                        &Fighter_Attribute::strength_base,
                                        &Fighter_Attribute::endurance_base,
                                        &Fighter_Attribute::quick_base,
                                        &Fighter_Attribute::intelligence_base,
                                        &Fighter_Attribute::willpower_base};
// Type 11 is null here since addFighterAttributeByTalent adds it to crit_times on its own, with
// another divisor.
constexpr Field raisedByTalent[] = {nullptr,
                                    nullptr,
                                    nullptr,
                                    nullptr,
                                    nullptr,
                                    nullptr,
                                    &Fighter_Attribute::tough_extra,
                                    &Fighter_Attribute::act_extra,
                                    &Fighter_Attribute::hit_extra,
                                    &Fighter_Attribute::dodge_extra,
                                    &Fighter_Attribute::crit_extra,
                                    nullptr,
                                    &Fighter_Attribute::broke_extra,
                                    &Fighter_Attribute::repel_extra,
                                    &Fighter_Attribute::dodge_magic_extra};

constexpr Field raisedByClanSkill[] = {nullptr,
                                       &Fighter_Attribute::attack_base,
                                       &Fighter_Attribute::defence_base,
                                       &Fighter_Attribute::attack_magic_base,
                                       &Fighter_Attribute::defence_magic_base,
                                       &Fighter_Attribute::life_base,
                                       &Fighter_Attribute::act_add,
                                       &Fighter_Attribute::hit_base,
                                       &Fighter_Attribute::init_aura};

// Looks up a field by a number that comes from records; one outside the table gives null, like a
// gap inside it, so callers need a single test.
template <std::size_t Size>
Field at(const Field (&fields)[Size], int index) {
    return index < 0 || index >= int(Size) ? nullptr : fields[index];
}

}  // namespace

AttributeManager* AttributeManager::sharedAttributeManager() {
    static auto* const manager = new AttributeManager;
    return manager;
}

Fighter_Attribute AttributeManager::caculateFighterAttribute(Fighter& fighter) {
    const std::pair<int, int> talents[] = {
        {fighter.type1, fighter.value1}, {fighter.type2, fighter.value2}, {fighter.type3, fighter.value3}};
    Fighter_Attribute attribute;
    // Has to come first, as it replaces the whole struct.
    initWithFighterAttribute(attribute, fighter);
    caculateBasicFighterAttributeByFighterType(fighter, attribute);
    // Runs before the equipment so that a talent multiplies just what class, level, potential and
    // pills gave. Strength 200 with a talent of 500 becomes 210, and 50 from gear then makes 260
    // instead of 262.5.
    for (auto [type, value] : talents) addFighterAttributeByTalent(attribute, type, value, /*stage*/ 0);
    caculateFighterAttributeByEquipment(fighter, attribute);
    caculateFighterAttributeByCitta(fighter, attribute);
    caculateFighterAttributeByClanSkill(attribute);
    caculateFighterAttributeByForm(fighter, attribute);
    caculateFighterAttributeBySoul(fighter, attribute);
    // Endurance gives 5 life a point. This waits for the sources above, since gear, mind arts,
    // formation and soul can still raise endurance: 100 * 1.2 * 5 = 600.
    attribute.life_base += attribute.endurance_base * attribute.endurance_extra * 5;
    caculateSeniorFighterAttributeByBasicAttribute(fighter, attribute);
    for (auto [type, value] : talents) addFighterAttributeByTalent(attribute, type, value, /*stage*/ 1);
    return attribute;
}

void AttributeManager::initWithFighterAttribute(Fighter_Attribute& attribute, Fighter& fighter) {
    // By class. Dodging starts like critical hits.
    constexpr float crit[] = {0, 5, 5.1f, 5.2f};
    constexpr float repel[] = {0, 5, 5.2f, 5.1f};
    constexpr float dodgeMagic[] = {0, 5, 5.2f, 5};
    // Class 0 picks the zero at the start of each table, so such a fighter has just what the pills
    // give.
    const int type = classOf(fighter);
    // A pill is worth 0.1 here: 20 crit pills with class 2 give 2 + 5.1 = 7.1.
    const auto withPills = [&](Pill pill, float start) { return float(pills(fighter, pill) * 0.001 * 100 + start); };
    attribute = Fighter_Attribute();
    attribute.crit_base = withPills(CritPill, crit[type]);
    attribute.repel_base = withPills(RepelPill, repel[type]);
    attribute.dodge_magic_base = dodgeMagic[type];
    attribute.dodge_base = withPills(DodgePill, crit[type]);
    attribute.tough_base = withPills(ToughPill, 0);
}

void AttributeManager::caculateBasicFighterAttributeByFighterType(Fighter& fighter, Fighter_Attribute& attribute) {
    struct Basic {
        Field field;
        Pill pill;
        struct {
            float growth, start;
        } byClass[3];
    };
    // Each row holds growth and start for classes 1, 2 and 3, in that order.
    static constexpr Basic basics[] = {
        {&Fighter_Attribute::strength_base, StrengthPill, {{4, 10}, {5, 12}, {7, 14}}},
        {&Fighter_Attribute::endurance_base, EndurancePill, {{8, 15}, {9, 17}, {10, 18}}},
        {&Fighter_Attribute::quick_base, QuickPill, {{5, 12}, {4, 10}, {7, 15}}},
        {&Fighter_Attribute::intelligence_base, IntelligencePill, {{8, 16}, {7, 14}, {4, 10}}},
        {&Fighter_Attribute::willpower_base, WillpowerPill, {{5, 12}, {9, 18}, {5, 12}}}};
    constexpr int act[] = {11, 12, 10};

    const int type = classOf(fighter);
    // byClass and act are indexed by type - 1, so class 0 has to leave here and gets nothing from
    // this step.
    if (!type) return;
    for (const Basic& basic : basics) {
        const auto [growth, start] = basic.byClass[type - 1];
        // Level 1 has no growth yet. Class 1 strength at level 11 with a potential of 2 and 20
        // pills: 2 * 4 * 10 + 20 + 10 = 110.
        attribute.*basic.field +=
            fighter.potential_1 * growth * float(fighter.level - 1) + (float(pills(fighter, basic.pill)) + start);
    }
    // Class 2 at level 10 gets 10 * 12 = 120, and one more for each pill; potential plays no part.
    attribute.act_base += float(fighter.level * act[type - 1] + pills(fighter, ActPill));
}

// Types 1 to 5 act in stage 0 and 6 to 14 in stage 1, so calling both stages for a talent applies
// it once. Apart from type 11, values are ten-thousandths.
void AttributeManager::addFighterAttributeByTalent(Fighter_Attribute& attribute, int type, int value, int stage) {
    constexpr int critTimes = 11;
    if (stage == 0) {
        if (Field field = at(multipliedByTalent, type))
            attribute.*field = float(attribute.*field * (1 + value / 10000.0));
    } else if (stage == 1) {
        // Hit, dodge and their like gain a hundredth of what a worn piece adds for the same percentage. This came with
        // the game.
        if (Field field = at(raisedByTalent, type)) attribute.*field += float(value / 10000.0);
        // Counted in hundredths instead: a value of 500 adds 5 to crit_times.
        if (type == critTimes) attribute.crit_times += float(value / 100.0);
    }
}

// Spreads an attribute set over the struct. The factor scales plain values and the columns marked
// always; other percentages are added as they are, whatever the factor.
void AttributeManager::addFighterAttributeWithPropItem(Fighter_Attribute& attribute, const ItemPropInfo& prop,
                                                       float factor) {
    for (std::size_t i = 0; i < prop.values.size(); ++i) {
        const float value = prop.values[i];
        // Zero and negative entries are ignored, so a set can raise attributes but not lower them.
        if (value <= 0) continue;
        const PropTarget& target = propTargets[i];
        // With a factor of 1, a HIT of 0.05 adds 5 to hit_extra, whereas an ATK of 0.05 as a
        // percentage adds 0.05 to attack_extra. A CRT_ATK percentage is turned into points, 0.2
        // into 20.
        if (target.always)
            attribute.*target.percent += value * 100 * factor;
        else if (prop.valueTypes[i] == ATTRIBUTE_VALUE_PLAIN && target.plain)
            attribute.*target.plain += value * factor;
        else if (prop.valueTypes[i] == ATTRIBUTE_VALUE_PERCENT && target.percent)
            attribute.*target.percent += value;
        else if (prop.valueTypes[i] == ATTRIBUTE_VALUE_PERCENT && i == qv::CRT_ATK)
            attribute.crit_times += value * 100;
    }
}

void AttributeManager::addItemPropLogic(int type, float value, float factor, float& plain, float& percent) {
    if (type == ATTRIBUTE_VALUE_PLAIN) plain += value * factor;
    if (type == ATTRIBUTE_VALUE_PERCENT) percent += value;
}

void AttributeManager::caculateFighterAttributeByCitta(Fighter& fighter, Fighter_Attribute& attribute) {
    for (std::uint32_t citta : fighter.citta) {
        const int effectId = tables().getCittaNewConfig()->getCittaNewInforById(int(citta)).effect;
        const CittaEffectInfor effect = tables().getCittaEffectConfig()->getCittaEffectInforById(effectId);
        // The others act in battle.
        if (effect.skill) continue;
        // Values go in as plain numbers, without a value type. The columns differ from
        // propTargets: 5 is nothing here, and 6 and 7 are the aura and its limit, which lie at 5
        // and 6 there.
        for (std::size_t i = 0; i < effect.values.size(); ++i)
            if (effect.values[i] > 0 && cittaTargets[i]) attribute.*cittaTargets[i] += effect.values[i];
    }
}

void AttributeManager::caculateFighterAttributeByClanSkill(Fighter_Attribute& attribute) {
    constexpr int topLevel = 30;
    for (const ClanSKillItem& skill : model().getClanSkills()) {
        const Field field = at(raisedByClanSkill, skill.sId);
        // A level above 30 gives nothing at all; it isn't cut down to 30.
        if (!field || skill.level < 1 || skill.level > topLevel) continue;
        const ClanSkillDatas levels = tables().getClanScienceConfig()->GetClanSkillDatas(skill.sId);
        if (const auto row = levels.datas.find(skill.level); row != levels.datas.end())
            attribute.*field += float(row->second.main);
    }
}

void AttributeManager::caculateFighterAttributeByForm(Fighter& fighter, Fighter_Attribute& attribute) {
    const Form& form = model().getForm();
    const FormInfo info = tables().getFormConfig()->getFormInfo(form.id);
    // One that can still be raised gives nothing here, which came with the game.
    if (info.item1 || info.item2) return;
    // The formation maps a place to a fighter's id, so the search goes by value; a fighter who
    // isn't placed gets nothing.
    const auto place =
        std::find_if(form.data.begin(), form.data.end(), [&](const auto& entry) { return entry.second == fighter.id; });
    if (place != form.data.end()) addFighterAttributeWithPlace(attribute, form.id, place->first);
}

// Goes by grid, not by the key of the position. The first position on that grid settles it, and
// one without a prop gives nothing.
void AttributeManager::addFighterAttributeWithPlace(Fighter_Attribute& attribute, int formation, int place) {
    for (const auto& [number, position] : tables().getFormConfig()->getFormInfo(formation).positions) {
        if (position.grid != place) continue;
        if (position.prop >= 1)
            addFighterAttributeWithPropItem(attribute, tables().getItemPropConfig()->getItemPropInfo(position.prop), 1);
        return;
    }
}

void AttributeManager::caculateFighterAttributeBySoul(Fighter& fighter, Fighter_Attribute& attribute) {
    const auto found = model().getSoulInforMap().find(fighter.id);
    if (found != model().getSoulInforMap().end()) addFighterAttributeWithSoul(attribute, found->second);
}

void AttributeManager::addFighterAttributeWithSoul(Fighter_Attribute& attribute, const SoulInfor& soul) {
    // The soul's experience sets a common factor for the basic attributes and the constellation
    // below; the two skills in between don't use it.
    const float addition =
        tables().getSoulStrengthConfig()->getSoulStrengthConfigInforByNeed(soul.state_exp, /*next*/ 0).addition;
    const SoulConfigAttribute growth = tables().getSoulConfig()->getSoulConfigAttributeByClass(soul._class);

    const std::pair<Field, int> basics[] = {{&Fighter_Attribute::strength_base, growth.li},
                                            {&Fighter_Attribute::endurance_base, growth.nai},
                                            {&Fighter_Attribute::quick_base, growth.min},
                                            {&Fighter_Attribute::intelligence_base, growth.zhi},
                                            {&Fighter_Attribute::willpower_base, growth.yi}};
    // The index counts 1 to 5 in step with basics, and skillBonus is asked by it, so reordering
    // the rows would give bonuses to the wrong attribute.
    int index = 0;
    for (auto [field, perLevel] : basics) {
        // With addition 1.5, 4 per level and level 10 this is 60; a bonus of 0.1 then makes 66.
        const float value = addition * float(perLevel * soul.practice_level);
        attribute.*field += value + value * SoulRules::skillBonus(++index, soul.skillDataList);
    }

    // The life skill raises the percentage on life, the aura skill adds points to the maximum.
    constexpr int lifeSkill = 7, auraSkill = 11;
    for (const SoulSkillData& skill : soul.skillDataList) {
        if (skill.skill_id != lifeSkill && skill.skill_id != auraSkill) continue;
        const float value =
            tables().getSoulSkillConfig()->getSoulSkillConfigInforByIdAndLevel(skill.skill_id, skill.skill_level).value;
        (skill.skill_id == lifeSkill ? attribute.life_extra : attribute.max_aura) += value;
    }

    // Leaves out the growth of the soul's class: addition 1.5 at level 10 gives 15, so
    // constellation 1 adds 45 to both attacks. Numbers other than 1 to 4 add nothing.
    const float strength = addition * soul.practice_level;
    // By the soul's constellation.
    switch (soul.skill2) {
        case 1:
            attribute.attack_base += strength * 3;
            attribute.attack_magic_base += strength * 3;
            break;
        case 2:
            attribute.act_add += strength * 3;
            break;
        case 3:
            attribute.defence_base += strength * 10;
            attribute.defence_magic_base += strength * 10;
            break;
        case 4:
            attribute.life_base += strength * 10;
            break;
    }
}

// Turns finished basic attributes into fighting ones. Strength feeds attack and critical hits,
// quickness defence and dodging, intelligence magic attack and broke_base, willpower magic defence
// and dodging magic. Endurance isn't here because caculateFighterAttribute has already turned it
// into life.
void AttributeManager::caculateSeniorFighterAttributeByBasicAttribute(Fighter& fighter, Fighter_Attribute& attribute) {
    // Base times percentage field: 200 * 1.5 = 300, which adds 300 to attack_add and a tenth, 30,
    // to crit_add.
    const float strength = attribute.strength_base * attribute.strength_extra;
    const float quick = attribute.quick_base * attribute.quick_extra;
    const float intelligence = attribute.intelligence_base * attribute.intelligence_extra;
    const float willpower = attribute.willpower_base * attribute.willpower_extra;
    const auto count = [&](Pill pill) { return float(pills(fighter, pill)); };
    // Attack pills count for both kinds of attack, one point each, and defence pills for both
    // kinds of defence, ten each.
    attribute.attack_add += strength + count(AttackPill);
    attribute.defence_base += count(DefencePill) * 10 + quick;
    attribute.attack_magic_add += intelligence + count(AttackPill);
    attribute.defence_magic_add += count(DefencePill) * 10 + willpower;
    // Pills for crit and dodge are in the base already. That they count here, too, came with the game.
    attribute.crit_add += float(strength * 0.1 + count(CritPill));
    attribute.dodge_add += float(quick * 0.1 + count(DodgePill));
    // One whole point a pill, and this is the only place where these pills count.
    attribute.broke_base += float(intelligence * 0.1 + count(BrokePill));
    attribute.dodge_magic_add += float(willpower * 0.1);
    attribute.hit_base += fighter.level;
}

/*
 * Turns the raw numbers of a battle step into places, amounts and calls on a Figure. The first
 * functions answer questions about an Action or Effect without changing it. show() goes from fixed
 * rules to the toggles and names tables and, if neither knows the kind, to the configured steps;
 * perform() carries out what the tables ask for.
 */
#include "logic/rules/BattleRules.h"

#include <algorithm>
#include <set>
#include <vector>

#include "config/BattleBuffConfig.h"
#include "config/ConfigManager.h"
#include "logic/records/Battle.h"

namespace battleRules {

namespace {

// Numbered as in the table of the newer kinds.
enum Operation {
    // Each removal directly follows its addition, because show() gets from one to the other by
    // adding 1.
    BuffAdd = 1,
    BuffRemove,
    BodyAdd,
    BodyRemove,
    IconAdd,
    IconRemove,
    HeadAdd,
    HeadRemove,
    ChangeModel,
    ShowBuffName,
};

// An operation outside the enum does nothing.
void perform(Figure& figure, int operation, int id) {
    switch (operation) {
        case BuffAdd:
            return figure.buff_add(id);
        case BuffRemove:
            return figure.buff_remove(id);
        case BodyAdd:
            return figure.body_add(id);
        case BodyRemove:
            return figure.body_remove(id);
        case IconAdd:
            return figure.icon_add(id);
        case IconRemove:
            return figure.icon_remove(id);
        case HeadAdd:
            return figure.head_add(id);
        case HeadRemove:
            return figure.head_remove(id);
        case ChangeModel:
            return figure.change_model(id);
        case ShowBuffName:
            return figure.showBuffName(id);
    }
}

// A kind that puts something on a figure is followed by the one that takes it off.
struct Toggle {
    std::uint32_t kind;
    Operation add;
    // May differ from the kind: 153 puts on buff 152, and 154 takes it off again.
    int id;
};
constexpr Toggle toggles[] = {
    {9, HeadAdd, 9},     {11, HeadAdd, 11},   {13, HeadAdd, 13},   {26, HeadAdd, 26},   {28, HeadAdd, 28},
    {30, HeadAdd, 30},   {23, IconAdd, 23},   {32, IconAdd, 32},   {34, IconAdd, 34},   {36, IconAdd, 36},
    {44, IconAdd, 44},   {48, IconAdd, 48},   {38, BodyAdd, 38},   {40, BodyAdd, 40},   {42, BodyAdd, 42},
    {46, BodyAdd, 46},   {65, BodyAdd, 65},   {70, BodyAdd, 70},   {48, BuffAdd, 48},   {48, BuffAdd, 49},
    {101, BuffAdd, 101}, {109, BuffAdd, 109}, {133, BuffAdd, 133}, {135, BuffAdd, 135}, {137, BuffAdd, 137},
    {142, BuffAdd, 142}, {144, BuffAdd, 144}, {146, BuffAdd, 146}, {149, BuffAdd, 149}, {151, BuffAdd, 151},
    {153, BuffAdd, 152}, {155, BuffAdd, 153}, {157, BuffAdd, 154}, {167, BuffAdd, 155},
};
// These have no counterpart that takes them off, so kind + 1 means nothing here.
constexpr Toggle names[] = {{139, ShowBuffName, 139}, {140, ShowBuffName, 140}, {148, ShowBuffName, 146}};

constexpr std::uint32_t becomesOther = 131, becomesItself = 132;

}  // namespace

Place actorAt(const Action& action, int slot) {
    return {action.side == 0, slot};
}

// With side 0 acting, position 7 is slot 7 of the other side and position 30 is slot 5 of side A.
// From 50 on the slot is 25 or more, which isValid() rejects.
Place placeOf(const Action& action, int position) {
    return position < slotCount ? Place{action.side != 0, position} : actorAt(action, position - slotCount);
}

// Only a target on the other side, at a position below 25, can count as dodging.
bool isDodged(const Action& action) {
    return action.attackPoint < slotCount &&
           std::any_of(action.effects.begin(), action.effects.end(), [&](const Effect& effect) {
               return effect.charId == action.attackPoint && effect.effectType1 == Dodge;
           });
}

const Effect* counterOf(const Action& action) {
    // With several attackers, or none, no effect is taken as a counter.
    if (action.attacks.size() != 1) return nullptr;
    for (const Effect& effect : action.effects)
        if (effect.effectType2) return &effect;
    return nullptr;
}

int skillOf(const Action& action) {
    return int(action.extra);
}

int passiveSkillOf(const Effect& effect) {
    return int(effect.damage);
}

// The kinds that have no name here and below came with the game.
std::optional<std::int64_t> amountOf(const Effect& effect) {
    static const std::set<std::uint32_t> losses{0, 5, 6, 7, 38, 39, 40, 41, 43, 76}, gains{3, 16};
    if (losses.count(effect.effectType1)) return -std::int64_t(effect.damage);
    if (gains.count(effect.effectType1)) return effect.damage;
    // Healing over time has its amount in rhp; the other kinds have theirs in damage.
    if (effect.effectType1 == HealedOverTime) return effect.rhp;
    return {};
}

void show(const Effect& effect, Figure& figure) {
    static const std::set<std::uint32_t> withoutPicture{0, Dodge, 3, HealedOverTime, 15, 16, Resisted, Resisted2};
    const std::uint32_t kind = effect.effectType1;
    // Leaving here also keeps these kinds from reaching the configured table.
    if (withoutPicture.count(kind)) return;
    if (kind == becomesOther) return figure.change_model(int(effect.damage));
    if (kind == becomesItself) return figure.remove_model();

    bool known = false;
    // The loop runs on after a match because a kind may have several rows: 48 adds icon 48 and
    // buffs 48 and 49, and 49 removes all three.
    for (const Toggle& toggle : toggles) {
        if (kind != toggle.kind && kind != toggle.kind + 1) continue;
        perform(figure, kind == toggle.kind ? toggle.add : toggle.add + 1, toggle.id);
        known = true;
    }
    for (const Toggle& name : names) {
        if (kind != name.kind) continue;
        perform(figure, name.add, name.id);
        known = true;
    }
    // The configured steps are a fallback; a kind found above would otherwise be shown twice if
    // the table had it too.
    if (known) return;
    BattleBuffConfig& table = *tables().getBattleBuffConfig();
    for (const effectInfo& step : table.getEffectInfoByEffectType1Index(int(kind)))
        perform(figure, step.doType, step.imageId);
}

}  // namespace battleRules

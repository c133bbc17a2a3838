#pragma once
#include <cstdint>
#include <optional>

struct Action;
struct Effect;

// How the steps of a battle are read, for the playback and for the text replay.
namespace battleRules {

constexpr int slotCount = 25;
// Of the figure on a slot: those lower on the screen cover those behind them.
constexpr int drawingOrder(int slot) {
    constexpr int orders[slotCount]{40, 35, 31, 28, 26, 44, 39, 34, 30, 27, 47, 43, 38,
                                    33, 29, 49, 46, 42, 37, 32, 50, 48, 45, 41, 36};
    return orders[slot];
}

// What kind of step it is. A few steps are both an attack and a skill: they look like the attack and hit like the
// skill.
constexpr int statusStep = 5;  // neither, though its bits say attack: ask for it first
constexpr bool isAttack(int actionType) {
    return (actionType & 0xF) == 0 || actionType & 1;
}
constexpr bool isSkill(int actionType) {
    return actionType & 2;
}
enum HitBits { Pierced = 0x40, Critical = 0x80 };

// A position in a step: below 25 a slot of the other side, from there on one of the acting side.
struct Place {
    bool onSideA = false;
    int slot = 0;
    // Records may name positions that no side has.
    bool isValid() const { return slot < slotCount; }
};
Place placeOf(const Action& action, int position);
// Where somebody of the acting side stands.
Place actorAt(const Action& action, int slot);

// Whether the target of the step dodges.
bool isDodged(const Action& action);
// The effect in which the target strikes back at the only attacker, or null.
const Effect* counterOf(const Action& action);
// What an effect takes (below 0) or gives, if it is of a kind that does.
std::optional<std::int64_t> amountOf(const Effect& effect);

enum EffectKind { Dodge = 2, HealedOverTime = 8, Resisted = 19, Resisted2 = 20, Summon = 22, PassiveSkill = 25 };

// The skill with which a step is done, and the one that a PassiveSkill effect shows. Pictures, sounds and words know
// skills by their class, see SkillRules::classOf.
int skillOf(const Action& action);
int passiveSkillOf(const Effect& effect);

// What a figure can show. The ids name animations and pictures.
class Figure {
public:
    virtual ~Figure() = default;
    virtual void buff_add(int id) = 0;
    virtual void buff_remove(int id) = 0;
    virtual void body_add(int id) = 0;
    virtual void body_remove(int id) = 0;
    virtual void icon_add(int id) = 0;
    virtual void icon_remove(int id) = 0;
    virtual void head_add(int id) = 0;
    virtual void head_remove(int id) = 0;
    virtual void change_model(int id) = 0;
    virtual void remove_model() = 0;
    virtual void showBuffName(int id) = 0;
};
// Shows on the figure what the effect's kind stands for, by the rules of old kinds or by the table of the newer ones.
void show(const Effect& effect, Figure& figure);

}  // namespace battleRules

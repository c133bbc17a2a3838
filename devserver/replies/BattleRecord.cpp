/*
 * Turns a fought battle into the bytes that battle messages carry, and derives from the same
 * record the hit points left at the end and the battle as the other side tells it. Writing runs
 * front to back: the heads of both sides, the fighters, the steps with their hits and auras, then
 * the outcome. Counts stand ahead of what they count, so order and width are part of the format.
 * Targets are stored relative to the side that acts in a step, and the writer, the tally and the
 * mirroring rely on that. Two hand-written battles at the end serve as examples.
 */
#include "devserver/replies/BattleRecord.h"

#include <algorithm>
#include <utility>

#include "devserver/replies/Reply.h"

namespace {

using replies::push16;
using replies::push8;

// Added to the slot of a target on the acting side. Slots have to stay below 25, or a foe in slot
// 27 and a friend in slot 2 would both be written as 27.
constexpr int ownSide = 25;

void pushFighter(Buffer& body, const BattleRecord::Fighter& fighter) {
    push8(body, fighter.slot + 1);  // 0 would begin an entry with hit points only
    body.push(fighter.name);
    // Two values share this byte, so both have to stay below 16: career 2 with sex 1 gives 0x21.
    push8(body, fighter.career << 4 | fighter.sex);
    push8(body, fighter.level);
    body.push(fighter.portrait);
    push8(body, 0);  // buff
    push8(body, 1);  // colour
    body.push(fighter.hp);
    // The maximum. A fullHp left at 0 counts as unwounded: hp 100 gives 100 here, and hp 40 with
    // fullHp 100 gives 100 as well.
    body.push(std::max(fighter.hp, fighter.fullHp));
    push8(body, 0);    // aura
    push8(body, 100);  // and its maximum
    // Attack and defence go out twice in a row, cut to whole numbers: 12.9 is sent as 12. Values
    // of -1 or less must not get here, as converting them to an unsigned integer is undefined.
    for (float attribute : {fighter.attack, fighter.attack, fighter.defence, fighter.defence})
        body.push(std::uint32_t(attribute));
    for (int rating = 0; rating < 9; ++rating) push16(body, 0);
    body.push(fighter.peerless);
    push8(body, int(fighter.skills.size()));
    for (std::uint32_t skill : fighter.skills) {
        push8(body, 0);
        body.push(skill);
    }
    push8(body, 0);  // two more lists of skills
    push8(body, 0);
}

// Own means the side of whoever acts in the step, not side A: when side B acts, its own slot 4
// becomes 29, and slot 4 of side A stays 4.
int position(int slot, bool onOwnSide) {
    return onOwnSide ? ownSide + slot : slot;
}

void pushStep(Buffer& body, const BattleRecord::Step& step) {
    push8(body, step.side);
    push8(body, step.type);
    body.push(step.skill);
    push8(body, 0);  // result
    // A step without hits writes 0 here, which is also slot 0 of the foes; the count of hits
    // further down tells the two apart.
    push8(body, step.hits.empty() ? 0 : position(step.hits.front().slot, step.hits.front().ownSide));
    push8(body, 1);  // a list of who strikes, and how
    push8(body, step.slot);
    push8(body, 0);
    body.push(std::uint32_t(step.hits.size()));
    for (const BattleRecord::Hit& hit : step.hits) {
        push8(body, position(hit.slot, hit.ownSide));
        push8(body, 0);  // no further group of values
        // The bit 0x80 announces the two counter values at the end of this hit. It has to agree
        // with the test below, or a reader would start the next hit at the wrong byte.
        push8(body, hit.counter ? 0x80 : 0);
        body.push(hit.damage);
        body.push(hit.hpLeft);
        body.push(hit.kind);
        if (!hit.counter) continue;
        body.push(hit.counterDamage);
        body.push(hit.counterHpLeft);
    }
    body.push(std::uint32_t(step.auras.size()));
    for (const BattleRecord::Aura& aura : step.auras) {
        push8(body, position(aura.slot, aura.ownSide));
        body.push(std::uint32_t(0));  // no skill with it
        push8(body, 0);               // what changes is the aura
        body.push(aura.value);
    }
}

}  // namespace

void BattleRecord::appendTo(Buffer& body) const {
    body.push(nextId);
    push8(body, background);
    body.push(a.formation);
    body.push(b.formation);
    push8(body, a.level);
    push8(body, b.level);
    body.push(a.portrait);
    body.push(b.portrait);
    body.push(a.name);
    body.push(b.name);
    push8(body, 0);  // lines about teams
    push8(body, 0);
    // Both counts come before the first fighter, and nothing separates the sides after that: with
    // 2 and 3, the first two entries are A's and the next three B's.
    push8(body, int(a.fighters.size()));
    push8(body, int(b.fighters.size()));
    for (const Side* side : {&a, &b})
        for (const Fighter& fighter : side->fighters) pushFighter(body, fighter);
    body.push(std::uint32_t(steps.size()));
    for (const Step& step : steps) pushStep(body, step);
    push8(body, winner);
    push8(body, 0);  // skip
    push8(body, battleType);
}

std::string BattleRecord::bytes() const {
    Buffer body;
    appendTo(body);
    return body.data();
}

// Without what counters have cost: only the sample battles below have any.
std::map<int, std::uint32_t> BattleRecord::lifeLeft(int side) const {
    std::map<int, std::uint32_t> left;
    for (const Fighter& fighter : (side ? b : a).fighters) left[fighter.slot] = fighter.hp;
    // A hit concerns the wanted side if that side acted and hit its own, or the other acted and
    // hit its foes. Later hits overwrite earlier ones: in the sample battle, foe 0 goes from 120
    // to 70 to 0. A slot missing from the line-up, such as a summoned fighter's, is added. The
    // side has to be exactly 0 or 1, as it is compared with the step's.
    for (const Step& step : steps)
        for (const Hit& hit : step.hits)
            if ((step.side == side) == hit.ownSide) left[hit.slot] = hit.hpLeft;
    return left;
}

BattleRecord BattleRecord::mirrored() const {
    BattleRecord other = *this;
    std::swap(other.a, other.b);
    // Hits and auras stay as they are: their ownSide is relative to the acting side, which is
    // turned round here.
    for (Step& step : other.steps) step.side = step.side == 0;
    other.winner = winner == 1 ? 2 : 1;
    return other;
}

BattleRecord replies::sampleBattle(const std::string& player, int server) {
    const std::string name = player + ".S" + std::to_string(server);
    BattleRecord battle;
    battle.a = {.name = name,
                .level = 20,
                .formation = 1,
                .portrait = 1,
                .fighters = {{.slot = 0, .name = name, .level = 20, .hp = 100, .portrait = 1},
                             {.slot = 1, .name = "青儿", .level = 18, .hp = 80, .career = 2, .sex = 1, .portrait = 2}}};
    battle.b = {.name = "山贼",
                .level = 15,
                .portrait = 1020,
                .fighters = {{.slot = 0, .name = "山贼", .level = 15, .hp = 120, .portrait = 1020},
                             {.slot = 4, .name = "喽啰", .level = 12, .hp = 60, .portrait = 1020}}};
    // The hit points are written by hand and have to follow from step to step: 120 less 50 leaves
    // 70, the counter takes the player from 100 to 90, and the healing of 10 brings him back to
    // 100. The last step leaves hpLeft at its default of 0, so both foes fall.
    battle.steps = {
        {.side = 0,
         .slot = 0,
         .hits = {{.slot = 0, .damage = 50, .hpLeft = 70, .counter = true, .counterDamage = 10, .counterHpLeft = 90}}},
        {.side = 1, .slot = 4, .hits = {{.slot = 1, .damage = 30, .hpLeft = 50}}},
        {.side = 0, .slot = 1, .hits = {{.slot = 0, .ownSide = true, .damage = 10, .hpLeft = 100, .kind = 3}}},
        {.side = 0,
         .slot = 1,
         .hits = {{.slot = 0, .damage = 70}, {.slot = 4, .damage = 60}},
         .type = 2,
         .skill = 101}};
    return battle;
}

BattleRecord replies::greatBattle(const std::string& player, int server, std::uint16_t portrait) {
    // Types of steps; 0x82 is the 2 of a skill with the bit 0x80 added.
    constexpr int skill = 2, criticalSkill = 0x82, status = 5, fox = 12;
    constexpr int dodge = 2, heal = 3, resisted = 19, summon = 22, becomeOther = 131, becomeItself = 132;
    constexpr int markHead = 9, clearHead = 10, markBody = 38;
    constexpr int kindOfTable = 50;  // what it shows stands in BattleBuffConfig.xml
    constexpr std::uint32_t foxFire = 101, springWind = 501;
    // Whom a fighter calls, or turns into, stands in the place of the damage.
    constexpr std::uint32_t king = 5000, wolf = 5001;
    const std::string name = player + ".S" + std::to_string(server);
    BattleRecord battle;
    battle.a = {
        .name = name,
        .level = 45,
        .formation = 1,
        .portrait = portrait,
        .fighters = {{.slot = 2, .name = name, .level = 45, .hp = 1000, .portrait = portrait, .peerless = springWind},
                     {.slot = 5, .name = "青儿", .level = 40, .hp = 800, .portrait = fox},
                     {.slot = 8, .name = "石敢当", .level = 38, .hp = 900, .portrait = 10}}};
    battle.b = {.name = "山贼",
                .level = 40,
                .portrait = 1020,
                .fighters = {{.slot = 12, .name = "山贼", .level = 40, .hp = 700, .portrait = 1020},
                             {.slot = 2, .name = "寨主", .level = 42, .hp = 1200, .portrait = 5010},
                             {.slot = 4, .name = "喽啰", .level = 36, .hp = 500, .portrait = 1020}}};
    // Steps that name no side belong to side A. Foe 2 goes from 1200 to 940, 640 and 0, foe 12
    // from 700 to 380 and 0, foe 4 from 500 to 150, 100 and 0. Slot 14 is not in the line-up
    // above: the summoning brings it in with 300, which the last step takes again.
    battle.steps = {
        {.slot = 2, .hits = {{.slot = 2, .damage = 260, .hpLeft = 940}}},
        {.slot = 5,
         .hits = {{.slot = 12, .damage = 320, .hpLeft = 380},
                  {.slot = 2, .damage = 300, .hpLeft = 640, .kind = markBody},
                  {.slot = 4, .damage = 350, .hpLeft = 150}},
         .type = criticalSkill,
         .skill = foxFire,
         .auras = {{.slot = 2, .ownSide = true, .value = 100}}},
        {.side = 1, .slot = 12, .hits = {{.slot = 2, .hpLeft = 1000, .kind = dodge}}},
        {.side = 1, .slot = 2, .hits = {{.slot = 8, .hpLeft = 900, .kind = resisted}}, .type = skill, .skill = foxFire},
        {.slot = 8,
         .hits =
             {{.slot = 4, .damage = 50, .hpLeft = 100, .counter = true, .counterDamage = 120, .counterHpLeft = 780}}},
        // Struck down and called back in the same breath.
        {.slot = 5,
         .hits = {{.slot = 8, .ownSide = true, .damage = 780, .hpLeft = 0},
                  {.slot = 8, .ownSide = true, .damage = 400, .hpLeft = 400, .kind = heal},
                  {.slot = 2, .ownSide = true, .hpLeft = 1000, .kind = markHead}},
         .type = skill,
         .skill = springWind},
        {.side = 1,
         .slot = 2,
         .hits = {{.slot = 2, .ownSide = true, .damage = king, .hpLeft = 640, .kind = becomeOther}},
         .type = skill,
         .skill = foxFire},
        {.side = 1,
         .slot = 12,
         .hits = {{.slot = 14, .ownSide = true, .damage = wolf, .hpLeft = 300, .kind = summon}},
         .type = skill,
         .skill = foxFire},
        {.side = 1,
         .slot = 2,
         .hits = {{.slot = 2, .ownSide = true, .hpLeft = 640, .kind = becomeItself},
                  {.slot = 2, .hpLeft = 1000, .kind = clearHead},
                  {.slot = 2, .hpLeft = 1000, .kind = kindOfTable}},
         .type = status},
        {.slot = 2, .hits = {{.slot = 2, .damage = 900, .hpLeft = 0}}},
        {.slot = 5,
         .hits = {{.slot = 12, .damage = 380}, {.slot = 4, .damage = 100}, {.slot = 14, .damage = 300}},
         .type = skill,
         .skill = foxFire},
    };
    return battle;
}

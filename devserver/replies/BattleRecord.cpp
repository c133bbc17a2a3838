#include "devserver/replies/BattleRecord.h"

#include <utility>

#include "core/Buffer.h"

namespace {

constexpr int ownSide = 25;

void push8(Buffer& body, int value) {
    body.push(std::uint8_t(value));
}
void push16(Buffer& body, int value) {
    body.push(std::uint16_t(value));
}

void pushFighter(Buffer& body, const BattleRecord::Fighter& fighter) {
    push8(body, fighter.slot + 1);
    body.push(fighter.name);
    push8(body, fighter.career << 4 | fighter.sex);
    push8(body, fighter.level);
    body.push(fighter.portrait);
    push8(body, 0);  // buff
    push8(body, 1);  // colour
    body.push(fighter.hp);
    body.push(fighter.hp);
    push8(body, 0);    // aura
    push8(body, 100);  // and its maximum
    for (int attribute = 0; attribute < 4; ++attribute) body.push(std::uint32_t(10 * fighter.level));
    for (int rating = 0; rating < 9; ++rating) push16(body, 0);
    body.push(std::uint32_t(0));  // peerless
    push8(body, int(fighter.skills.size()));
    for (std::uint32_t skill : fighter.skills) {
        push8(body, 0);
        body.push(skill);
    }
    push8(body, 0);
    push8(body, 0);
}

void pushStep(Buffer& body, const BattleRecord::Step& step) {
    push8(body, step.side);
    push8(body, step.type);
    body.push(step.skill);
    push8(body, 0);  // result
    push8(body, step.hits.empty() ? 0 : step.hits.front().slot);
    push8(body, 1);
    push8(body, step.slot);
    push8(body, 0);
    body.push(std::uint32_t(step.hits.size()));
    for (const BattleRecord::Hit& hit : step.hits) {
        push8(body, hit.ownSide ? ownSide + hit.slot : hit.slot);
        push8(body, 0);  // no further group of values
        push8(body, hit.counter ? 0x80 : 0);
        body.push(hit.damage);
        body.push(hit.hpLeft);
        body.push(std::uint32_t(0));
        if (!hit.counter) continue;
        body.push(hit.counterDamage);
        body.push(hit.counterHpLeft);
    }
    body.push(std::uint32_t(0));  // changes of status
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

BattleRecord BattleRecord::mirrored() const {
    BattleRecord other = *this;
    std::swap(other.a, other.b);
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
                .fighters = {{.slot = 0, .name = name, .level = 20, .hp = 100},
                             {.slot = 1, .name = "青儿", .level = 18, .hp = 80, .career = 2, .sex = 1}}};
    battle.b = {.name = "山贼",
                .level = 15,
                .portrait = 1020,
                .fighters = {{.slot = 0, .name = "山贼", .level = 15, .hp = 120, .portrait = 1020},
                             {.slot = 2, .name = "喽啰", .level = 12, .hp = 60, .portrait = 1020}}};
    battle.steps = {
        {.side = 0,
         .slot = 0,
         .hits = {{.slot = 0, .damage = 50, .hpLeft = 70, .counter = true, .counterDamage = 10, .counterHpLeft = 90}}},
        {.side = 1, .slot = 2, .hits = {{.slot = 1, .damage = 30, .hpLeft = 50}}},
        {.side = 0, .slot = 1, .hits = {{.slot = 0, .ownSide = true, .damage = 10, .hpLeft = 100}}}};
    return battle;
}

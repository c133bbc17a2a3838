#include "devserver/messages/Form.h"

#include <algorithm>
#include <array>

#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Expedition.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Modes.h"
#include "logic/rules/BattleRules.h"
#include "logic/rules/FormRules.h"

// Formations, and the expedition with a line-up of its own.
namespace devserver {
namespace {

const startsWith start("tao", [](Player& player) {
    player.form = {.id = 101, .data = {{7, 5}, {11, 12}}, .list = {101, 201}};
    for (int material : {3001, 3002}) stock(player, material, 2);
});

bool owns(const Player& player, int formation) {
    return std::ranges::count(player.form.list, formation) > 0;
}

// Without strangers and whoever stands beside the field.
FormRules::LineUp readLineUp(Request& request) {
    FormRules::LineUp lineUp;
    for (int count = request.body.readByte(); count > 0; --count) {
        const Fighter* fighter = findFighter(request.player, request.body.readInt());
        const std::uint8_t cell = request.body.readByte();
        if (fighter && cell < battleRules::slotCount) lineUp[cell] = fighter->id;
    }
    return lineUp;
}

// -- Formations

void save(Request& request) {
    Form& form = request.player.form;
    const std::uint16_t formation = request.body.readUInt16();
    if (owns(request.player, formation)) form = {formation, readLineUp(request), form.list};
    request.answer(replies::formationInUse(form));
    tellAllAttributes(request);
}

void tellFormations(Request& request) {
    openFormations(request.player);
    request.answer(replies::formations(request.player.form));
}

void levelUp(Request& request) {
    Player& player = request.player;
    const std::uint16_t formation = request.body.readUInt16(), next = formation + 1;
    const FormInfo info = tables().getFormConfig()->getFormInfo(formation);
    const bool isHighest = !tables().getFormConfig()->getForms().contains(next);
    if (!owns(player, formation) || isHighest || !held(player, info.item1) || !held(player, info.item2)) {
        refuse(request, isHighest ? "该阵法已是最高等级" : "升级材料不足");
        return request.answer(replies::formationResult(false));
    }
    for (int material : {info.item1, info.item2}) take(request, material, 1);
    std::ranges::replace(player.form.list, formation, next);
    if (player.form.id == formation) player.form.id = next;
    // The client redraws on the result, so that comes last.
    request.answer(replies::formationUpgraded(next));
    request.answer(replies::formationResult(true));
    tellAllAttributes(request);
}

// -- The expedition

// Four points in a row. Each day the way begins anew, for fighters who have rested.
struct Journey : Expedition {
    explicit Journey(const Player& player)
        : Expedition{{{1, {{2}}}, {2, {{3}}}, {3, {{4}}}, {4, {}}}, player.form.id, player.form.data, {}} {}
    void startDay() {
        for (auto& [id, point] : points) point.state = 0;
        for (auto& [id, member] : members) member = {member.maxHp, member.maxHp};
    }
};

// Whoever has been hired, or has become stronger, brings that along. Of those who stay behind at first, one is wounded
// and one has fallen.
Journey& journeyOf(Player& player) {
    Journey& journey = player.of<Journey>();
    const bool begins = journey.members.empty();
    int behind = 0;
    for (const Fighter& fighter : player.fighters) {
        const std::uint32_t life = attributesOf(player, fighter, journey.formation, journey.lineUp).hp;
        Expedition::Member& member = journey.members[fighter.id];
        if (!member.dead) member.hp = std::min(life, member.hp + life - std::min(life, member.maxHp));
        member.maxHp = life;
        if (!begins || FormRules::cellOf(journey.lineUp, fighter.id) != FormRules::theList) continue;
        if (++behind == 1) member.hp = life * 2 / 5;
        if (behind == 2) member = {0, life, true};
    }
    return journey;
}

void saveExpedition(Request& request) {
    Journey& journey = journeyOf(request.player);
    const FormRules::LineUp lineUp = readLineUp(request);
    const std::uint16_t formation = request.body.readUInt16();
    if (owns(request.player, formation) || formation == journey.formation) {
        journey.formation = formation;
        journey.lineUp = lineUp;
    }
    request.answer(replies::expeditionLineUp(journey));
}

// The last one is of the player's level, those before him are lower.
Foe guardOf(const Player& player, int point) {
    constexpr std::array monsters{5001, 5010, 5011, 5000};
    Foe foe = monsterFoe(monsters.at(std::size_t(point - 1)));
    foe.level = std::max(1, player.fighters.front().level * (6 + point) / 10);
    return foe;
}

// Those who stand after a won fight have the life that it left them. The fallen get back theirs from before, and after
// a lost fight that is everybody: otherwise the way would end here.
void fight(Request& request) {
    Player& player = request.player;
    Journey& journey = journeyOf(player);
    const auto point = journey.points.find(std::uint8_t(request.body.readUInt()));
    if (point == journey.points.end() || point->second.state)
        return request.answer(replies::expeditionFought(journey, /*pointWon*/ 0));

    BattleRecord::Side party = partyOf(player, journey.formation, journey.lineUp);
    std::erase_if(party.fighters, [&](BattleRecord::Fighter& fighter) {
        const Expedition::Member& member = journey.members[journey.lineUp[std::uint8_t(fighter.slot)]];
        fighter.hp = member.hp;
        fighter.fullHp = member.maxHp;
        return member.dead;
    });
    const BattleRecord battle = hunt(player, party, guardOf(player, point->first));
    request.answer(replies::battle(/*reportId*/ 0, battle));
    if (!battle.isWonByA()) return request.answer(replies::expeditionFought(journey, /*pointWon*/ 0));
    for (const auto& [slot, life] : battle.lifeLeft(0))
        if (life) journey.members[journey.lineUp[std::uint8_t(slot)]].hp = life;
    point->second.state = 1;
    request.answer(replies::expeditionFought(journey, point->first));
}

const on handlers[] = {
    {239, save},
    {238, 0, tellFormations},
    {238, 1, levelUp},
    {58, 1, [](Request& request) { request.answer(replies::expedition(journeyOf(request.player))); }},
    {58, 2, saveExpedition},
    {58, 3, fight},
    {58, 50, [](Request& request) { request.answer(replies::expeditionMerit(0)); }},
};

}  // namespace

bool openFormations(Player& player) {
    auto& owned = player.form.list;
    const std::size_t before = owned.size();
    for (const auto& [id, info] : tables().getFormConfig()->getForms())
        if (info.level <= player.character().level &&
            !std::ranges::count(owned, FormRules::typeOf(id), FormRules::typeOf))
            owned.push_back(std::uint16_t(id));
    return owned.size() > before;
}

}  // namespace devserver

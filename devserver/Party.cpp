#include "devserver/Party.h"

#include <algorithm>
#include <cmath>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "config/LevelConfig.h"
#include "config/MonsterConfig.h"
#include "devserver/Goods.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/Form.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fighters.h"
#include "logic/AttributeManager.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"

namespace devserver {
namespace {

struct Souls {
    std::map<int, SoulInfor> byFighter;
};

// The client never asks for these.
void tellSoulsAndAttributes(Request& request) {
    for (const Fighter& fighter : request.player.fighters) {
        if (fighter.level >= FighterRules::soulLevel) request.answer(replies::soul(soulOf(request.player, fighter.id)));
        tellAttributes(request, fighter);
    }
}
const atLogin push(tellSoulsAndAttributes);

// By their numbers in message 211.
constexpr int experienceChange = 3, cultivationChange = 6;

std::uint32_t lifeAt(int level) {
    return std::uint32_t(500 + 120 * level);
}

}  // namespace

Fighter* findFighter(Player& player, int fighterId) {
    const auto found = std::ranges::find(player.fighters, fighterId, &Fighter::id);
    return found == player.fighters.end() ? nullptr : &*found;
}

Fighter newFighter(int fighterId, int level, float potential, float aptitude) {
    Fighter fighter;
    fighter.id = std::uint16_t(fighterId);
    fighter.level = std::uint8_t(level);
    fighter.exp = LevelConfig().getSumExpByLevel(level - 1);
    fighter.potential_1 = potential;
    fighter.potential_2 = aptitude;
    fighter.hp = lifeAt(level);
    fighter.practiceExpMax = 1000;
    fighter.soulMax = 100;
    return fighter;
}

SoulInfor& soulOf(Player& player, int fighterId) {
    SoulInfor& soul = player.of<Souls>().byFighter[fighterId];
    soul.fighterId = std::uint16_t(fighterId);
    return soul;
}

// Of gear what its window promises, with its gems and enhancement. What else is worn gives force.
struct Worn {
    Fighter_Attribute sum;
    float force = 0;
};

static Worn wornBy(const Fighter& fighter) {
    AttributeManager& rules = *AttributeManager::sharedAttributeManager();
    const auto itemOf = [](int id) { return tables().getItemConfig()->getItemInfo(id); };
    const auto propOf = [](const ItemInfo& item) { return tables().getItemPropConfig()->getItemPropInfo(item.propId); };
    Worn worn;
    for (const auto& [slot, piece] : fighter.equipments) {
        if (!piece.eqId) continue;
        const ItemInfo item = itemOf(piece.eqId);
        if (!ItemType::isGear(item.type)) {
            worn.force += 3.0f * float(std::max(1, item.level) + 10 * piece.enhanceLevel);
            continue;
        }
        const ItemPropInfo prop = propOf(item);
        rules.addFighterAttributeWithPropItem(worn.sum, prop, 1);
        rules.addFighterAttributeWithEquipmentEnhance(worn.sum, fighter.id, piece.enhanceLevel, item, prop);
        for (int gem : piece.jewelIds)
            if (gem) rules.addFighterAttributeWithPropItem(worn.sum, propOf(itemOf(gem)), 1);
    }
    return worn;
}

AttributeInfo attributesOf(Player& player, const Fighter& fighter) {
    const float base = fighter.level * fighter.potential_1 + fighter.potential_2 + FighterRules::eatenInAll(fighter);
    const auto [gear, trumps] = wornBy(fighter);
    const float force = (10 * base + trumps) * (1 + 0.05f * fighter.hunHaiLevel);

    AttributeInfo a;
    a.fighterId = fighter.id;
    a.strength = 3 * base + gear.strength_base;
    a.intelligence = 2.5f * base + gear.intelligence_base;
    a.vitality = 2.5f * base + gear.endurance_base;
    a.agility = 2 * base + gear.quick_base;
    a.will = 2 * base + gear.willpower_base;
    a.bodyMove = base + gear.quick_base / 10;
    enum { Attack = 1, Defence, Magic, Resistance, Life };
    // A point of strength is one of attack, and so on.
    const auto ofClan = [&player](int skill) { return float(clanSkillBonus(player, skill)); };
    a.atk = force + gear.attack_base + gear.strength_base + ofClan(Attack);
    a.magatk = 0.8f * force + gear.attack_magic_base + gear.intelligence_base + ofClan(Magic);
    a.def = 0.6f * force + gear.defence_base + gear.endurance_base + ofClan(Defence);
    a.magdef = 0.5f * force + gear.defence_magic_base + gear.willpower_base + ofClan(Resistance);
    a.hp = std::uint32_t(std::lround((float(fighter.hp) + gear.life_base) * gear.life_extra + ofClan(Life)));
    a.hit = 90;
    a.critical = a.evade = 5;
    a.pierce = a.counter = a.tough = a.magicResist = 2;
    a.criticalDamage = 1.5f;
    a.aura = 50;
    a.maxAura = 100;
    return a;
}

void tellAttributes(Request& request, const Fighter& fighter) {
    request.answer(replies::attributes(attributesOf(request.player, fighter)));
}

static std::uint64_t allExperience() {
    const LevelConfig levels;
    int level = 1;
    while (levels.getExpByLevel(level + 1)) ++level;
    return levels.getSumExpByLevel(level);
}

bool isComplete(const Fighter& fighter) {
    return fighter.exp >= allExperience();
}

bool gainExperience(Request& request, Fighter& fighter, std::uint64_t amount) {
    if (isComplete(fighter)) return false;
    const LevelConfig levels;
    const int before = fighter.level;
    fighter.exp += std::min(amount, allExperience() - fighter.exp);
    while (levels.getExpByLevel(fighter.level + 1) && fighter.exp >= levels.getSumExpByLevel(fighter.level))
        ++fighter.level;
    if (fighter.level > before) {
        fighter.hp += lifeAt(fighter.level) - lifeAt(before);
        request.answer(replies::fighterLevel(fighter.id, fighter.level));
        if (openFormations(request.player)) request.answer(replies::formations(request.player.form));
    }
    request.answer(replies::fighterChange(fighter.id, experienceChange, std::int64_t(fighter.exp)));
    if (fighter.level > before) tellAttributes(request, fighter);
    return true;
}

static bool isGuided(const Player& player) {
    return std::ranges::any_of(player.tasks, tutorial::isGuideTask, [](const Task& task) { return int(task.taskId); });
}

bool giveSpoils(Request& request, unsigned experience, const std::map<int, int>& items) {
    Player& player = request.player;
    if (isGuided(player)) return false;
    if (experience) gainExperience(request, player.character(), experience);
    for (const auto& [item, count] : items) give(request, item, count);
    return true;
}

void winFight(Request& request, const BattleRecord& battle, unsigned experience, const std::map<int, int>& items) {
    if (isGuided(request.player)) return request.answer(replies::attack(0, {}, battle));
    request.answer(replies::attack(experience, items, battle));
    giveSpoils(request, experience, items);
}

bool gainCultivation(Request& request, Fighter& fighter, std::uint64_t amount) {
    if (fighter.practiceExp >= fighter.practiceExpMax) return false;
    const std::uint64_t room = fighter.practiceExpMax - fighter.practiceExp;
    fighter.practiceExp += std::uint32_t(std::min(amount, room));
    request.answer(replies::fighterChange(fighter.id, cultivationChange, fighter.practiceExp));
    return true;
}

void tellAllAttributes(Request& request) {
    for (const Fighter& fighter : request.player.fighters) tellAttributes(request, fighter);
}

BattleRecord wonBattle(Player& player) {
    const int character = player.character().id;
    BattleRecord battle = replies::sampleBattle(player.user.name, player.server, std::uint16_t(character));
    battle.a.fighters[0].name = player.user.name;
    const auto companion =
        std::ranges::find_if(player.form.data, [=](const auto& place) { return int(place.second) != character; });
    if (companion != player.form.data.end()) {
        BattleRecord::Fighter& second = battle.a.fighters[1];
        second.name = tables().getFighterConfig()->getFighterInfo(companion->second).name;
        second.portrait = std::uint16_t(companion->second);
    }
    return battle;
}

Foe monsterFoe(int monster) {
    const MonsterInfo row = tables().getMonsterConfig()->getMonsterInfo(monster);
    return {row.name, row.level, std::uint16_t(monster)};
}

// The party strikes in turn until the foe falls. In between he strikes the character once.
BattleRecord hunt(Player& player, const Foe& foe) {
    constexpr std::uint32_t health = 100, blow = 20;
    constexpr int foesPlace = 12;
    const std::uint16_t character = player.character().id;
    BattleRecord battle;
    battle.a = {.name = format("%s.S%d", player.user.name.c_str(), player.server),
                .level = player.character().level,
                .formation = player.form.id,
                .portrait = character};
    battle.b = {.name = foe.name, .level = foe.level, .portrait = foe.portrait};
    int charactersPlace = 0;
    for (const auto& [place, id] : player.form.data) {
        const Fighter* fighter = findFighter(player, id);
        if (!fighter) continue;
        if (id == character) charactersPlace = place;
        battle.a.fighters.push_back(
            {.slot = place,
             .name = id == character ? player.user.name : tables().getFighterConfig()->getFighterInfo(id).name,
             .level = fighter->level,
             .hp = health,
             .portrait = id});
    }
    std::uint32_t left = blow * std::uint32_t(battle.a.fighters.size() + 1);
    battle.b.fighters = {
        {.slot = foesPlace, .name = foe.name, .level = foe.level, .hp = left, .portrait = foe.portrait}};
    const auto strike = [&](int place) {
        battle.steps.push_back({.slot = place, .hits = {{.slot = foesPlace, .damage = blow, .hpLeft = left -= blow}}});
    };
    for (const BattleRecord::Fighter& fighter : battle.a.fighters) strike(fighter.slot);
    battle.steps.push_back(
        {.side = 1, .slot = foesPlace, .hits = {{.slot = charactersPlace, .damage = blow, .hpLeft = health - blow}}});
    strike(charactersPlace);
    return battle;
}

void tellParty(Request& request) {
    request.answer(replies::fighters(request.player.fighters));
    for (const Fighter& fighter : request.player.fighters) request.answer(replies::gear(fighter));
    tellSoulsAndAttributes(request);
}

}  // namespace devserver

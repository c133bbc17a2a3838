#include "devserver/Party.h"

#include <algorithm>
#include <cmath>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/FormConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "config/LevelConfig.h"
#include "config/MonsterConfig.h"
#include "config/SoulConfig.h"
#include "config/SoulStrengthConfig.h"
#include "devserver/Goods.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/Discipline.h"
#include "devserver/messages/Form.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fighters.h"
#include "logic/AttributeManager.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/SoulRules.h"

namespace devserver {
namespace {

struct Souls {
    std::map<int, SoulInfor> byFighter;
};

// The client never asks for these.
void tellSoulsAndAttributes(Request& request, const std::vector<Fighter>& fighters) {
    for (const Fighter& fighter : fighters) {
        if (fighter.level >= FighterRules::soulLevel) request.answer(replies::soul(soulOf(request.player, fighter.id)));
        tellAttributes(request, fighter);
    }
}
const atLogin push([](Request& request) { tellSoulsAndAttributes(request, request.player.fighters); });

// By their numbers in message 211.
constexpr int experienceChange = 3, cultivationChange = 6;

std::uint32_t lifeAt(int level) {
    return std::uint32_t(40 * (level + 1));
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

// Each pill gives one point of what it is named after.
static int eaten(const Fighter& fighter, int pill) {
    const auto known = fighter.pills.find(pill);
    return known == fighter.pills.end() ? 0 : known->second;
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

// The basic attributes that the page of the soul lists, with the bonus of its skills. Its endurance is life in a fight.
static void addSoul(AttributeInfo& a, const SoulInfor& soul) {
    if (!soul._class) return;
    constexpr float lifeOfPoint = 10;
    const SoulConfigAttribute growth = tables().getSoulConfig()->getSoulConfigAttributeByClass(soul._class);
    const float tier = tables().getSoulStrengthConfig()->getSoulStrengthConfigInforByNeed(soul.state_exp, 0).addition;
    enum { Strength = 1, Endurance, Agility, Intelligence, Will };
    const auto gain = [&](int attribute, int perLevel) {
        return tier * float(perLevel * soul.practice_level) *
               (1 + SoulRules::skillBonus(attribute, soul.skillDataList));
    };
    const float endurance = gain(Endurance, growth.nai);
    a.strength += gain(Strength, growth.li);
    a.vitality += endurance;
    a.agility += gain(Agility, growth.min);
    a.intelligence += gain(Intelligence, growth.zhi);
    a.will += gain(Will, growth.yi);
    a.hp += std::uint32_t(std::lround(lifeOfPoint * endurance));
}

AttributeInfo attributesOf(Player& player, const Fighter& fighter) {
    enum Pill {
        Quickness = 1,
        Mind,
        Endurance,
        Will,
        Strength,
        Aura,
        Vitality,
        Force,
        Hit,
        Evasion,
        Critical,
        Pierce,
        Counter,
        Armour
    };
    const float base = fighter.level * fighter.potential_1 + fighter.potential_2;
    auto [gear, trumps] = wornBy(fighter);
    for (const auto& [pill, attribute] : {std::pair(Quickness, &gear.quick_base),
                                          {Mind, &gear.intelligence_base},
                                          {Endurance, &gear.endurance_base},
                                          {Will, &gear.willpower_base},
                                          {Strength, &gear.strength_base},
                                          {Vitality, &gear.life_base},
                                          {Force, &gear.attack_base},
                                          {Armour, &gear.defence_base}})
        *attribute += float(eaten(fighter, pill));
    const float force = (10 * base + trumps) * (1 + 0.05f * fighter.hunHaiLevel);

    AttributeInfo a;
    a.fighterId = fighter.id;
    a.strength = 3 * base + gear.strength_base;
    a.intelligence = 2.5f * base + gear.intelligence_base;
    a.vitality = 2.5f * base + gear.endurance_base;
    a.agility = 2 * base + gear.quick_base;
    a.will = 2 * base + gear.willpower_base;
    enum { Attack = 1, Defence, Magic, Resistance, Life, Movement, Accuracy, Spirit };
    // A point of strength is one of attack, and so on.
    const auto ofClan = [&player](int skill) { return float(clanSkillBonus(player, skill)); };
    a.atk = force + gear.attack_base + gear.strength_base + ofClan(Attack);
    a.magatk = 0.8f * force + gear.attack_magic_base + gear.intelligence_base + ofClan(Magic);
    a.def = 0.6f * force + gear.defence_base + gear.endurance_base + ofClan(Defence);
    a.magdef = 0.5f * force + gear.defence_magic_base + gear.willpower_base + ofClan(Resistance);
    a.hp = std::uint32_t(std::lround((float(fighter.hp) + gear.life_base) * gear.life_extra + ofClan(Life)));
    a.bodyMove = base + gear.quick_base / 10 + ofClan(Movement);
    // A percent weighs as much in the fighting power as 210 of attack. What begins high would hide all that a player
    // gains: so these begin low, and grow with his level, his weapon, his armour and his gems.
    a.hit = float(fighter.level) / 4 + gear.hit_extra - 1 + float(eaten(fighter, Hit)) + ofClan(Accuracy);
    a.critical = 5 + gear.crit_extra + float(eaten(fighter, Critical));
    a.evade = 5 + gear.dodge_extra + float(eaten(fighter, Evasion));
    a.pierce = gear.attack_base / 20 + gear.broke_base + float(eaten(fighter, Pierce));
    a.counter = 2 + gear.repel_extra + float(eaten(fighter, Counter));
    a.tough = gear.defence_base / 20 + gear.tough_extra;
    a.magicResist = 2 + gear.dodge_magic_extra;
    a.criticalDamage = 1.5f;
    a.aura = 50 + ofClan(Spirit);
    a.maxAura = 100 + float(eaten(fighter, Aura));
    addSoul(a, soulOf(player, fighter.id));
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
        sendGiftsOfLevel(request);
    }
    request.answer(replies::fighterChange(fighter.id, experienceChange, std::int64_t(fighter.exp)));
    if (fighter.level > before) tellAttributes(request, fighter);
    return true;
}

// His companions learn too, up to his own level.
static void teachParty(Request& request, unsigned experience) {
    Player& player = request.player;
    gainExperience(request, player.character(), experience);
    for (const auto& [place, id] : player.form.data)
        if (Fighter* companion = findFighter(player, id); companion && companion->level < player.character().level)
            gainExperience(request, *companion, experience);
}

void giveSpoils(Request& request, unsigned experience, const std::map<int, int>& items) {
    if (experience) teachParty(request, experience);
    for (const auto& [item, count] : items) give(request, item, count);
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

// --- Fights

static std::uint32_t blow(const BattleRecord::Fighter& striker, const BattleRecord::Fighter& target) {
    return std::uint32_t(std::max({striker.attack - target.defence, striker.attack / 10, 1.f}));
}

// All strike in the order of their agility, always at the first who still stands. In every third round they use a
// skill, which strikes everybody. Side A has lost when nobody has won after the last round: a final blow sweeps it away.
BattleRecord fightOut(const BattleRecord::Side& a, const BattleRecord::Side& b) {
    constexpr std::size_t mostRounds = 8;
    constexpr int skillStep = 2, skill = 101;
    BattleRecord battle{.a = a, .b = b, .winner = 2};
    // Their life goes down here, while the record keeps that of the beginning.
    std::array sides{a.fighters, b.fighters};
    std::vector<std::pair<int, BattleRecord::Fighter*>> order;
    for (int side : {0, 1})
        for (BattleRecord::Fighter& fighter : sides[side]) order.emplace_back(side, &fighter);
    std::ranges::stable_sort(order, std::greater(), [](const auto& entry) { return entry.second->agility; });

    for (std::size_t turn = 0; turn < mostRounds * order.size(); ++turn) {
        const auto [side, striker] = order[turn % order.size()];
        if (!striker->hp) continue;
        BattleRecord::Step step{.side = side, .slot = striker->slot};
        if (turn / order.size() % 3 == 2) step.type = skillStep, step.skill = skill;
        for (BattleRecord::Fighter& target : sides[1 - side]) {
            if (!target.hp || (!step.skill && !step.hits.empty())) continue;
            const std::uint32_t damage = blow(*striker, target);
            target.hp -= std::min(target.hp, damage);
            step.hits.push_back({.slot = target.slot, .damage = damage, .hpLeft = target.hp});
        }
        battle.steps.push_back(step);
        if (std::ranges::any_of(sides[1 - side], &BattleRecord::Fighter::hp)) continue;
        battle.winner = side + 1;
        return battle;
    }

    const auto last = std::ranges::find_if(sides[1], &BattleRecord::Fighter::hp);
    if (last == sides[1].end()) return battle;
    BattleRecord::Step sweep{.side = 1, .slot = last->slot, .type = skillStep, .skill = skill};
    for (const BattleRecord::Fighter& target : sides[0])
        if (target.hp) sweep.hits.push_back({.slot = target.slot, .damage = target.hp, .hpLeft = 0});
    battle.steps.push_back(sweep);
    return battle;
}

static BattleRecord::Fighter asCombatant(Player& player, const Fighter& fighter, int place) {
    const AttributeInfo numbers = attributesOf(player, fighter);
    const bool isCharacter = fighter.id == player.character().id;
    return {.slot = place,
            .name = isCharacter ? player.user.name : tables().getFighterConfig()->getFighterInfo(fighter.id).name,
            .level = fighter.level,
            .hp = numbers.hp,
            .portrait = fighter.id,
            .attack = numbers.atk,
            .defence = numbers.def,
            .agility = numbers.agility};
}

BattleRecord::Side partyOf(Player& player) {
    return partyOf(player, player.form.id, player.form.data);
}

BattleRecord::Side partyOf(Player& player, std::uint16_t formation, const FormRules::LineUp& lineUp) {
    BattleRecord::Side side{.name = format("%s.S%d", player.user.name.c_str(), player.server),
                            .level = player.character().level,
                            .formation = formation,
                            .portrait = player.character().id};
    const FormInfo info = tables().getFormConfig()->getFormInfo(formation);
    for (const auto& [place, id] : lineUp) {
        const Fighter* fighter = findFighter(player, id);
        if (!fighter) continue;
        BattleRecord::Fighter& one = side.fighters.emplace_back(asCombatant(player, *fighter, place));
        // A formation of a higher grade strengthens each of its places in another way.
        for (const auto& [number, position] : info.positions) {
            if (position.grid != place) continue;
            const ItemPropInfo bonus = tables().getItemPropConfig()->getItemPropInfo(position.prop);
            one.attack *= 1 + bonus.values[qv::ATK];
            one.defence *= 1 + bonus.values[qv::DEF];
            one.agility *= 1 + bonus.values[qv::SPD];
            one.hp = std::uint32_t(float(one.hp) * (1 + bonus.values[qv::HP]));
        }
    }
    return side;
}

Foe monsterFoe(int monster) {
    const MonsterInfo row = tables().getMonsterConfig()->getMonsterInfo(monster);
    return {row.name, row.level, std::uint16_t(monster)};
}

BattleRecord::Side sideOf(const Foe& foe) {
    constexpr int middlePlace = 12;
    const auto level = float(foe.level);
    return {.name = foe.name,
            .level = foe.level,
            .portrait = foe.portrait,
            .fighters = {{.slot = middlePlace,
                          .name = foe.name,
                          .level = foe.level,
                          .hp = lifeAt(foe.level),
                          .portrait = foe.portrait,
                          .attack = 10 * level,
                          .defence = 6 * level,
                          .agility = 2 * level}}};
}

// Against several he has more life, but only by half of what the others add to the strongest one's blows: nobody fares
// worse for a companion.
static float enduranceAgainst(const BattleRecord::Side& party, const BattleRecord::Fighter& foe) {
    float all = 0, strongest = 1;
    for (const BattleRecord::Fighter& fighter : party.fighters) {
        const auto damage = float(blow(fighter, foe));
        all += damage;
        strongest = std::max(strongest, damage);
    }
    return (1 + std::max(1.f, all / strongest)) / 2;
}

static BattleRecord::Side sideAgainst(Player& player, const BattleRecord::Side& party, const Foe& foe) {
    const float lead = 1 + 0.05f * float(std::max(0, foe.level - player.character().level));
    BattleRecord::Side side = sideOf(foe);
    BattleRecord::Fighter& one = side.fighters.front();
    one.attack *= lead;
    one.defence *= lead;
    one.hp = std::uint32_t(float(one.hp) * lead * enduranceAgainst(party, one));
    return side;
}

BattleRecord hunt(Player& player, const Foe& foe) {
    return hunt(player, partyOf(player), foe);
}

BattleRecord hunt(Player& player, const BattleRecord::Side& party, const Foe& foe) {
    return fightOut(party, sideAgainst(player, party, foe));
}

BattleRecord guidedHunt(Player& player, Foe foe) {
    const BattleRecord::Side party = partyOf(player);
    foe.level = std::min<int>(foe.level, player.character().level);
    BattleRecord::Side side = sideAgainst(player, party, foe);
    BattleRecord::Fighter& one = side.fighters.front();
    one.hp = std::min(one.hp, 2 * blow(asCombatant(player, player.character(), 0), one));
    return fightOut(party, side);
}

BattleRecord knownFight(Foe a, Foe b, bool isWonByA) {
    constexpr int winner = 90, loser = 40;
    a.level = isWonByA ? winner : loser;
    b.level = isWonByA ? loser : winner;
    return fightOut(sideOf(a), sideOf(b));
}

void settle(Request& request, const BattleRecord& battle, unsigned experience, const std::map<int, int>& items) {
    if (!battle.isWonByA()) return request.answer(replies::attack(0, {}, battle));
    request.answer(replies::attack(experience, items, battle));
    giveSpoils(request, experience, items);
}

void tellWhole(Request& request, const std::vector<Fighter>& fighters) {
    request.answer(replies::fighters(fighters));
    for (const Fighter& fighter : fighters) request.answer(replies::gear(fighter));
    tellSoulsAndAttributes(request, fighters);
}

}  // namespace devserver

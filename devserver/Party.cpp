/*
 * Works out the attributes of a player's fighters, lets them learn, and fights their battles out.
 * sumOf() gathers what a fighter has from himself, his gear, formation, soul and pills;
 * attributesOf() turns that into the numbers for the client, and partyOf() puts the same numbers
 * into a side for battle. hunt() sets a foe against that side, fightOut() writes the record blow
 * by blow, and settle() sends the record before it gives the spoils. The functions work on the
 * Player in place and read the game's rows through tables(), so whoever changes a fighter must
 * send his attributes again.
 */
#include "devserver/Party.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <ranges>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/GeneralConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "config/LevelConfig.h"
#include "config/MonsterConfig.h"
#include "config/SkillLevelConfig.h"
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
#include "logic/rules/SkillRules.h"

namespace devserver {
namespace {

// Lives in the player through of<Souls>(). soulOf() makes the entry when it is first asked for.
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

// Each pill gives one point of what it is named after.
enum Pill {
    // These numbers are the keys of Fighter::pills, so the order counts: Mind is 2, Armour 14.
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

// Level 1 has 80, level 50 has 2040. Fighters and foes share this scale.
std::uint32_t lifeAt(int level) {
    return std::uint32_t(40 * (level + 1));
}

}  // namespace

// Points into player.fighters, so it holds only until a fighter comes or goes. Null for an unknown
// id.
Fighter* findFighter(Player& player, int fighterId) {
    const auto found = std::ranges::find(player.fighters, fighterId, &Fighter::id);
    return found == player.fighters.end() ? nullptr : &*found;
}

Fighter newFighter(int fighterId, int level, float potential, float aptitude) {
    Fighter fighter;
    fighter.id = std::uint16_t(fighterId);
    fighter.level = std::uint8_t(level);
    // The sum of all levels below his own, which is where gainExperience() goes on counting.
    fighter.exp = LevelConfig().getSumExpByLevel(level - 1);
    fighter.potential_1 = potential;
    fighter.potential_2 = aptitude;
    fighter.hp = lifeAt(level);
    fighter.practiceExpMax = 1000;
    fighter.soulMax = 100;
    return fighter;
}

SoulInfor& soulOf(Player& player, int fighterId) {
    // A missing entry is made empty here, and the next line gives it its id. A soul whose _class
    // is still 0 adds nothing in sumOf().
    SoulInfor& soul = player.of<Souls>().byFighter[fighterId];
    soul.fighterId = std::uint16_t(fighterId);
    return soul;
}

static int eaten(const Fighter& fighter, Pill pill) {
    const auto known = fighter.pills.find(pill);
    return known == fighter.pills.end() ? 0 : known->second;
}

// A percent of luck is a point in the sum. From seals and talents the rules would add a hundredth of what their texts
// promise.
static int asLuck(int attribute, int value) {
    // A 3 for qv::HIT becomes 300, of which the rules add a hundredth, thus 3 points. Other
    // attributes keep their value.
    switch (attribute) {
        case qv::TEN:
        case qv::HIT:
        case qv::EVD:
        case qv::CRT:
        case qv::CATT:
        case qv::SR:
            return 100 * value;
        default:
            return value;
    }
}

// Skills decide no fight here, so those of trumps and artefacts give force. Whatever makes them better adds to it.
static float forceOfSkills(const Fighter& fighter) {
    // A trump of item level 30 with enhanceLevel 2 and currentLevel 1 gives 30 + 20 * 3 = 90.
    // Other kinds of equipment give nothing here.
    int force = 0;
    for (const auto& [slot, piece] : fighter.equipments) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
        if (ItemType::isTrump(item.type))
            force += item.level + 20 * (piece.enhanceLevel + piece.trump.currentLevel);
        else if (item.type == ItemType::Artefact)
            force += item.level + 20 * piece.god_weapon.current_skill_Level;
    }
    return float(force);
}

// What he has by himself grows with level, potential and aptitude.
static float growthOf(const Fighter& fighter) {
    // Level 10, potential 1.5 and aptitude 20 make 35.
    return fighter.level * fighter.potential_1 + fighter.potential_2;
}

static Fighter_Attribute innateOf(const Fighter& fighter) {
    // sumOf() starts from these values and attributesOf() subtracts them again to see what was
    // gained, so both have to use this function.
    const float base = growthOf(fighter);
    return {.strength_base = 3 * base,
            .endurance_base = 2.5f * base,
            .quick_base = 2 * base,
            .intelligence_base = 2.5f * base,
            .willpower_base = 2 * base};
}

// With all that promises him an attribute, but for the clan.
static Fighter_Attribute sumOf(Player& player, Fighter fighter, int formation, const FormRules::LineUp& lineUp) {
    // The fighter comes by value, because the seals are rescaled below and the player's own must
    // stay as they are.
    AttributeManager& rules = *AttributeManager::sharedAttributeManager();
    Fighter_Attribute sum = innateOf(fighter);
    for (const auto& [type, value] : {std::pair<int, int>(fighter.type1, fighter.value1),
                                      {fighter.type2, fighter.value2},
                                      {fighter.type3, fighter.value3}}) {
        constexpr int basicStage = 0, luckStage = 1;  // each adds only the talents of its own kind
        constexpr int toAttribute = 7;                // talent 6 is qv::TEN, and so on
        rules.addFighterAttributeByTalent(sum, type, value, basicStage);
        rules.addFighterAttributeByTalent(sum, type, asLuck(type + toAttribute, value), luckStage);
    }
    // Has to come before the rules for equipment, which read the seals from this copy.
    for (auto& [slot, piece] : fighter.equipments)
        for (mosaic_info_type& seal : piece.god_weapon.mosaicInfos)
            for (auto& [type, value] : seal.attribs)
                value = std::int16_t(asLuck(type - 1, value));  // seals count the same attributes from 1
    rules.caculateFighterAttributeByEquipment(fighter, sum);
    rules.caculateFighterAttributeByCitta(fighter, sum);
    rules.addFighterAttributeWithPlace(sum, formation, FormRules::cellOf(lineUp, fighter.id));
    if (const SoulInfor& soul = soulOf(player, fighter.id); soul._class) {
        // This server's own arithmetic: of all endurance, only that of the soul is life, too.
        constexpr float lifeOfPoint = 10;
        // Taken before the soul is added, so that only its share counts: endurance going from 200
        // to 230 gives 300 life.
        const float before = sum.endurance_base;
        rules.addFighterAttributeWithSoul(sum, soul);
        sum.life_base += lifeOfPoint * (sum.endurance_base - before);
    }
    // The pills that are not listed, such as Hit and Critical, have no base here; attributesOf()
    // adds them to the final numbers.
    for (const auto& [pill, attribute] : {std::pair(Quickness, &sum.quick_base),
                                          {Mind, &sum.intelligence_base},
                                          {Endurance, &sum.endurance_base},
                                          {Will, &sum.willpower_base},
                                          {Strength, &sum.strength_base},
                                          {Vitality, &sum.life_base},
                                          {Force, &sum.attack_base},
                                          {Armour, &sum.defence_base}})
        *attribute += float(eaten(fighter, pill));
    return sum;
}

AttributeInfo attributesOf(Player& player, const Fighter& fighter) {
    return attributesOf(player, fighter, player.form.id, player.form.data);
}

AttributeInfo attributesOf(Player& player, const Fighter& fighter, int formation, const FormRules::LineUp& lineUp) {
    const Fighter_Attribute own = innateOf(fighter), sum = sumOf(player, fighter, formation, lineUp);
    const float base = growthOf(fighter);
    // With a base of 35 and 90 from skills it is 440; hunHaiLevel 2 adds ten percent and makes it
    // 484.
    const float force = (10 * base + forceOfSkills(fighter)) * (1 + 0.05f * fighter.hunHaiLevel);

    AttributeInfo a;
    a.fighterId = fighter.id;
    a.strength = sum.strength_base * sum.strength_extra;
    a.intelligence = sum.intelligence_base * sum.intelligence_extra;
    a.vitality = sum.endurance_base * sum.endurance_extra;
    a.agility = sum.quick_base * sum.quick_extra;
    a.will = sum.willpower_base * sum.willpower_extra;
    // The numbers by which clanSkillBonus() knows the clan's skills, so they must keep their
    // order.
    enum { Attack = 1, Defence, Magic, Resistance, Life, Movement, Accuracy, Spirit };
    // A point of strength that he has gained is one of attack, and so on.
    const auto ofClan = [&player](int skill) { return float(clanSkillBonus(player, skill)); };
    // Only the gain counts, since what he has by himself is already in force through growthOf().
    // With 105 of his own and 150 in all, 45 go to the attack.
    const float strength = a.strength - own.strength_base, mind = a.intelligence - own.intelligence_base;
    const float endurance = a.vitality - own.endurance_base, will = a.will - own.willpower_base;
    // The clan's bonus is added behind the factor, so no percentage raises it. The lines below do
    // the same.
    a.atk = (force + sum.attack_base + strength) * sum.attack_extra + ofClan(Attack);
    a.magatk = (0.8f * force + sum.attack_magic_base + mind) * sum.attack_magic_extra + ofClan(Magic);
    a.def = (0.6f * force + sum.defence_base + endurance) * sum.defence_extra + ofClan(Defence);
    a.magdef = (0.5f * force + sum.defence_magic_base + will) * sum.defence_magic_extra + ofClan(Resistance);
    // fighter.hp is the life of his level, which gainExperience() keeps up to date. It is not what
    // a fight has left him.
    const float life = (float(fighter.hp) + sum.life_base) * sum.life_extra + ofClan(Life);
    a.hp = std::uint32_t(std::lround(life));
    a.bodyMove = (base + (a.agility - own.quick_base) / 10 + sum.act_add) * sum.act_extra + ofClan(Movement);
    // A percent weighs as much in the fighting power as 210 of attack. What begins high would hide all that a player
    // gains: so these begin low, and grow with his level, his weapon, his armour and his gems. `hit_extra` begins at 1,
    // all else that is added here at 0.
    a.hit = float(fighter.level) / 4 + sum.hit_base + sum.hit_extra - 1 + float(eaten(fighter, Hit)) + ofClan(Accuracy);
    a.critical = 5 + sum.crit_add + sum.crit_extra + float(eaten(fighter, Critical));
    a.evade = 5 + sum.dodge_add + sum.dodge_extra + float(eaten(fighter, Evasion));
    // Grows with the weapon: 200 of attack_base give 10 points before the factor.
    a.pierce = (sum.attack_base / 20 + sum.broke_base + float(eaten(fighter, Pierce))) * sum.broke_extra;
    a.counter = 2 + sum.repel_add + sum.repel_extra + float(eaten(fighter, Counter));
    a.tough = sum.defence_base / 20 + sum.tough_add + sum.tough_extra;
    a.magicResist = 2 + sum.dodge_magic_add + sum.dodge_magic_extra;
    // Turns a percentage into a share: crit_times 15 gives 0.4.
    a.criticalDamage = (25 + sum.crit_times) / 100;
    a.aura = 50 + sum.init_aura + ofClan(Spirit);
    a.maxAura = sum.max_aura + float(eaten(fighter, Aura));
    return a;
}

void tellAttributes(Request& request, const Fighter& fighter) {
    request.answer(replies::attributes(attributesOf(request.player, fighter)));
}

static std::uint64_t allExperience() {
    const LevelConfig levels;
    // The first level without experience of its own ends the table. The result includes the amount
    // of the last level that has some.
    int level = 1;
    while (levels.getExpByLevel(level + 1)) ++level;
    return levels.getSumExpByLevel(level);
}

bool isComplete(const Fighter& fighter) {
    // The highest level alone does not suffice; the experience of that level must be full, too.
    return fighter.exp >= allExperience();
}

// False means that he was complete already and nothing was sent.
bool gainExperience(Request& request, Fighter& fighter, std::uint64_t amount) {
    if (isComplete(fighter)) return false;
    const LevelConfig levels;
    const int before = fighter.level;
    // Stops at the end of the table, and the surplus is lost. The check above keeps the
    // subtraction from going below zero.
    fighter.exp += std::min(amount, allExperience() - fighter.exp);
    // One large gain may pass several levels.
    while (levels.getExpByLevel(fighter.level + 1) && fighter.exp >= levels.getSumExpByLevel(fighter.level))
        ++fighter.level;
    if (fighter.level > before) {
        // Adds only the difference, so whatever else is in his life stays: from level 3 to 5 it is
        // 240 - 160 = 80.
        fighter.hp += lifeAt(fighter.level) - lifeAt(before);
        request.answer(replies::fighterLevel(fighter.id, fighter.level));
        if (openFormations(request.player)) request.answer(replies::formations(request.player.form));
        sendGiftsOfLevel(request);
    }
    // Carries the new total and not the gain.
    request.answer(replies::fighterChange(fighter.id, replies::experienceChange, std::int64_t(fighter.exp)));
    // Comes after level and life have changed, since the attributes are computed from both.
    if (fighter.level > before) tellAttributes(request, fighter);
    return true;
}

// His companions learn too, up to his own level.
static void teachParty(Request& request, unsigned experience) {
    Player& player = request.player;
    // The character goes first, so his companions are measured against the level he has just
    // reached.
    gainExperience(request, player.character(), experience);
    // He may stand in the line-up himself, but is never below his own level, so he learns only
    // once. Places whose id belongs to no fighter are passed over.
    for (const auto& [place, id] : player.form.data)
        if (Fighter* companion = findFighter(player, id); companion && companion->level < player.character().level)
            gainExperience(request, *companion, experience);
}

void giveSpoils(Request& request, unsigned experience, const std::map<int, int>& items) {
    if (experience) teachParty(request, experience);
    for (const auto& [item, count] : items) give(request, item, count);
}

// False when it is full already. What goes beyond the maximum is lost: 900 of 1000 and a gain of
// 250 make 1000.
bool gainCultivation(Request& request, Fighter& fighter, std::uint64_t amount) {
    if (fighter.practiceExp >= fighter.practiceExpMax) return false;
    const std::uint64_t room = fighter.practiceExpMax - fighter.practiceExp;
    fighter.practiceExp += std::uint32_t(std::min(amount, room));
    request.answer(replies::fighterChange(fighter.id, replies::cultivationChange, fighter.practiceExp));
    return true;
}

void tellAllAttributes(Request& request) {
    for (const Fighter& fighter : request.player.fighters) tellAttributes(request, fighter);
}

// --- Fights

static std::uint32_t blow(const BattleRecord::Fighter& striker, const BattleRecord::Fighter& target) {
    // A tenth of the attack gets through any armour, and at least 1. Attack 100 does 40 against
    // defence 60, but 10 against defence 95.
    return std::uint32_t(std::max({striker.attack - target.defence, striker.attack / 10, 1.f}));
}

// By how much a skill has grown since its first layer.
static float skillGrowth(std::uint32_t skill) {
    // atoi() reads the number at the start of the text; without one it gives 0, and the growth is
    // then 1.
    const auto percentAt = [](int id) {
        return float(std::atoi(tables().getSkillLevelConfig()->getSkillLevelInfoBySkillId(id).main.c_str()));
    };
    // The first layer of class 12 has the id 1201. If it has 100 percent and the present layer
    // 150, the growth is 1.5.
    const float now = percentAt(int(skill)), first = percentAt(100 * SkillRules::classOf(skill) + 1);
    return now > 0 && first > 0 ? now / first : 1;
}

static void strike(BattleRecord::Step& step, const BattleRecord::Fighter& striker,
                   std::vector<BattleRecord::Fighter>& foes) {
    const float growth = step.skill ? skillGrowth(step.skill) : 1;
    for (BattleRecord::Fighter& target : foes) {
        // The fallen are passed over. Without a skill the first hit closes the list, so a plain
        // blow meets one foe and a skill meets all who stand.
        if (!target.hp || (!step.skill && !step.hits.empty())) continue;
        const auto damage = std::uint32_t(growth * float(blow(striker, target)));
        // Life is unsigned, so the minimum keeps it from wrapping round. The step still shows the
        // full damage: 50 against 30 life leaves 0.
        target.hp -= std::min(target.hp, damage);
        step.hits.push_back({.slot = target.slot, .damage = damage, .hpLeft = target.hp});
    }
}

// The companion who has lost most. False when nobody has lost half his life.
static bool heal(BattleRecord::Step& step, const BattleRecord::Fighter& healer,
                 std::vector<BattleRecord::Fighter>& side, const BattleRecord::Side& unhurt) {
    constexpr std::uint32_t healing = 3;
    BattleRecord::Fighter* patient = nullptr;
    std::uint32_t whole = 0;
    float least = 0.5f;
    // Both lists must have the same order, since unhurt gives the full life of the fighter at the
    // same index.
    for (std::size_t i = 0; i < side.size(); ++i) {
        const float left = float(side[i].hp) / float(unhurt.fighters[i].hp);
        // The healer does not treat himself, and the fallen stay down. Exactly half still counts,
        // and of two equally hurt the later one is chosen.
        if (&side[i] == &healer || !side[i].hp || left > least) continue;
        patient = &side[i];
        whole = unhurt.fighters[i].hp;
        least = left;
    }
    if (!patient) return false;
    const auto healed = std::uint32_t(1.2f * skillGrowth(step.skill) * healer.attack);
    // Never beyond full life: with 180 healed, a patient at 40 of 200 gains 160.
    const std::uint32_t gain = std::min(healed, whole - patient->hp);
    patient->hp += gain;
    step.hits = {{.slot = patient->slot, .ownSide = true, .damage = gain, .hpLeft = patient->hp, .kind = healing}};
    return true;
}

// All strike in the order of their agility, always at the first who still stands. From the third round on they use
// their skills, which strike everybody, or heal: each of the three places has its round, and an empty one is a plain
// blow. After the last round one blow ends the fight: side A's when it has nearly won against somebody who is not far
// above it, otherwise side B's.
BattleRecord fightOut(const BattleRecord::Side& a, const BattleRecord::Side& b) {
    constexpr std::size_t mostRounds = 8;
    constexpr float nearlyWon = 0.25f;
    constexpr int farAbove = 15;
    constexpr int skillStep = 2, healingClass = 5;
    const auto isHealing = [](std::uint32_t skill) { return SkillRules::classOf(skill) == healingClass; };
    // Side B counts as the winner until the fight shows otherwise.
    BattleRecord battle{.a = a, .b = b, .winner = 2};
    // Their life goes down here, while the record keeps that of the beginning.
    std::array sides{a.fighters, b.fighters};
    // Points into sides, whose lists must therefore not grow or shrink during the fight.
    std::vector<std::pair<int, BattleRecord::Fighter*>> order;
    for (int side : {0, 1})
        for (BattleRecord::Fighter& fighter : sides[side]) order.emplace_back(side, &fighter);
    // Stable, so with equal agility side A strikes before side B, and each side keeps its own
    // order.
    std::ranges::stable_sort(order, std::greater(), [](const auto& entry) { return entry.second->agility; });

    // A round has one turn for each fighter who began, and the fallen keep theirs unused. Six
    // fighters make at most 48 turns. With nobody at all the loop does not run, so nothing is
    // divided by zero.
    for (std::size_t turn = 0; turn < mostRounds * order.size(); ++turn) {
        const auto [side, striker] = order[turn % order.size()];
        if (!striker->hp) continue;
        BattleRecord::Step step{.side = side, .slot = striker->slot};
        // Rounds count from 0. With three slots the third round, number 2, takes place (2 + 1) % 3
        // = 0, the next one place 1, then 2.
        const std::size_t round = turn / order.size(), place = (round + 1) % SkillRules::skillSlots;
        if (round >= 2 && place < striker->arts.size()) step.type = skillStep, step.skill = striker->arts[place];
        // A healing skill is tried first, and only when it finds no patient does the striker turn
        // to his foes.
        if (!isHealing(step.skill) || !heal(step, *striker, sides[side], side ? b : a)) {
            // Without a patient it is a plain blow.
            if (isHealing(step.skill)) step.type = 0, step.skill = 0;
            strike(step, *striker, sides[1 - side]);
        }
        // Recorded before the check for victory, so that the deciding blow is in the record.
        battle.steps.push_back(step);
        if (std::ranges::any_of(sides[1 - side], &BattleRecord::Fighter::hp)) continue;
        battle.winner = side + 1;
        return battle;
    }

    float left = 0, whole = 0;
    for (const BattleRecord::Fighter& foe : sides[1]) left += float(foe.hp);
    for (const BattleRecord::Fighter& foe : b.fighters) whole += float(foe.hp);
    // With 240 of 1000 life left to side B, a level 30 side A wins against level 44, but not
    // against level 45.
    const int winner = left < nearlyWon * whole && b.level < a.level + farAbove ? 0 : 1;
    const auto striker = std::ranges::find_if(sides[winner], &BattleRecord::Fighter::hp);
    // Happens when both sides are empty: the record then has no steps, and side B stays the
    // winner.
    if (striker == sides[winner].end()) return battle;
    battle.winner = winner + 1;
    BattleRecord::Step lastStep{.side = winner, .slot = striker->slot};
    // The last blow shows his first skill that does not heal, or a plain blow if he has none.
    const auto art = std::ranges::find_if_not(striker->arts, isHealing);
    if (art != striker->arts.end()) lastStep.type = skillStep, lastStep.skill = *art;
    // The damage is just the life that is left, so everybody falls at once.
    for (const BattleRecord::Fighter& target : sides[1 - winner])
        if (target.hp) lastStep.hits.push_back({.slot = target.slot, .damage = target.hp, .hpLeft = 0});
    battle.steps.push_back(lastStep);
    return battle;
}

// Those that he has equipped, in the order of their places; otherwise the one that he was born with.
static std::vector<std::uint32_t> artsOf(const Fighter& fighter) {
    // The map sorts by place, and fightOut() takes the skills by their index in this order.
    std::map<int, std::uint32_t> equipped;
    for (const Skill& skill : fighter.skills_1)
        if (skill.skillid) equipped[skill.idx] = skill.skillid;
    if (equipped.empty()) return {std::uint32_t(tables().getGeneralConfig()->getGeneralInfo(fighter.id).skillId)};
    const auto arts = std::views::values(equipped);
    return {arts.begin(), arts.end()};
}

BattleRecord::Side partyOf(Player& player) {
    return partyOf(player, player.form.id, player.form.data);
}

// The numbers are worked out for the formation and line-up given, which need not be those that the
// player has set.
BattleRecord::Side partyOf(Player& player, std::uint16_t formation, const FormRules::LineUp& lineUp) {
    BattleRecord::Side side{.name = format("%s.S%d", player.user.name.c_str(), player.server),
                            .level = player.character().level,
                            .formation = formation,
                            .portrait = player.character().id};
    for (const auto& [place, id] : lineUp) {
        const Fighter* fighter = findFighter(player, id);
        // An id in the line-up without a fighter leaves its place empty.
        if (!fighter) continue;
        const AttributeInfo numbers = attributesOf(player, *fighter, formation, lineUp);
        // The character bears the player's name, a companion the one from the table.
        const bool isCharacter = id == player.character().id;
        side.fighters.push_back(
            {.slot = place,
             .name = isCharacter ? player.user.name : tables().getFighterConfig()->getFighterInfo(id).name,
             .level = fighter->level,
             .hp = numbers.hp,
             .portrait = id,
             .attack = numbers.atk,
             .defence = numbers.def,
             .agility = numbers.agility + numbers.bodyMove,
             .arts = artsOf(*fighter)});
    }
    return side;
}

Foe monsterFoe(int monster) {
    const MonsterInfo row = tables().getMonsterConfig()->getMonsterInfo(monster);
    return {row.name, row.level, std::uint16_t(monster)};
}

BattleRecord::Side sideOf(const Foe& foe) {
    // A foe stands alone and has no skills, so he only deals plain blows. At level 30 he has 1240
    // life, 300 attack, 180 defence and 90 agility.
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
                          .agility = 3 * level}}};
}

// Against several he has more life, but only by half of what the others add to the strongest one's blows: nobody fares
// worse for a companion.
static float enduranceAgainst(const BattleRecord::Side& party, const BattleRecord::Fighter& foe) {
    // Blows of 100, 60 and 40 make 200 in all, twice the strongest, so the factor is 1.5; a single
    // fighter gives 1. The 1 to begin with avoids a division by zero for an empty party.
    float all = 0, strongest = 1;
    for (const BattleRecord::Fighter& fighter : party.fighters) {
        const auto damage = float(blow(fighter, foe));
        all += damage;
        strongest = std::max(strongest, damage);
    }
    return (1 + std::max(1.f, all / strongest)) / 2;
}

static BattleRecord::Side sideAgainst(Player& player, const BattleRecord::Side& party, const Foe& foe) {
    // Five percent for each level that the foe is above the character: ten levels make 1.5. A
    // lower foe is not weakened.
    const float lead = 1 + 0.05f * float(std::max(0, foe.level - player.character().level));
    BattleRecord::Side side = sideOf(foe);
    BattleRecord::Fighter& one = side.fighters.front();
    one.attack *= lead;
    one.defence *= lead;
    // Comes after the defence was raised, because enduranceAgainst() measures the party's blows
    // against it.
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
    // At most the character's level, so sideAgainst() adds no lead. Only this copy of the foe
    // changes.
    foe.level = std::min<int>(foe.level, player.character().level);
    BattleRecord::Side side = sideAgainst(player, party, foe);
    BattleRecord::Fighter& one = side.fighters.front();
    // Leaves the foe no more life than two plain blows of the character take. blow() reads only
    // the attack of the striker, so a fighter with nothing else will do.
    one.hp = std::min(one.hp, 2 * blow({.attack = attributesOf(player, player.character()).atk}, one));
    return fightOut(party, side);
}

BattleRecord knownFight(Foe a, Foe b, bool isWonByA) {
    // Far enough apart to decide the fight: level 90 strikes first and takes 660 of 1640 life each
    // time, so three blows suffice, while level 40 does 40 against 3640.
    constexpr int winner = 90, loser = 40;
    a.level = isWonByA ? winner : loser;
    b.level = isWonByA ? loser : winner;
    return fightOut(sideOf(a), sideOf(b));
}

void settle(Request& request, const BattleRecord& battle, unsigned experience, const std::map<int, int>& items) {
    // After a defeat the record goes out without experience or items, and nothing is given.
    if (!battle.isWonByA()) return request.answer(replies::attack(0, {}, battle));
    // Goes out before the spoils, whose own messages follow from giveSpoils().
    request.answer(replies::attack(experience, items, battle));
    giveSpoils(request, experience, items);
}

void tellWhole(Request& request, const std::vector<Fighter>& fighters) {
    // The list of the fighters goes ahead of the gear, souls and attributes that belong to them.
    request.answer(replies::fighters(fighters));
    for (const Fighter& fighter : fighters) request.answer(replies::gear(fighter));
    tellSoulsAndAttributes(request, fighters);
}

}  // namespace devserver

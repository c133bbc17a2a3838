/*
 * Changes fighters at the player's request and keeps the client in step. The handlers look a
 * fighter up by the id in the request, check what can be checked before spending anything, then
 * change the record and answer. Pills come another way, as the use of an item from the bag. Gear,
 * pills, washing and the soul sea end by sending the attributes anew, while inheritance sends both
 * fighters whole. Washing follows counters kept for each player, so its results come in a fixed
 * sequence and not by chance.
 */
#include "devserver/replies/Fighters.h"

#include <json/json.h>

#include <algorithm>
#include <cmath>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterHunHaiConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Discipline.h"
#include "devserver/replies/Bag.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/WearRules.h"

// The fighter dialog, but for the soul: gear, pills, washing, the soul sea, dismissal and inheritance.
namespace devserver {
namespace {

using namespace FighterRules;

// Without it the client has no tab for inheritance (换功).
const inWebLogin inheritance([](Json::Value& result) { result["huangong"] = 1; });

const startsWith start("tao", [](Player& player) {
    constexpr int strengthPill = 9021, counterPill = 9074;
    for (int item : {strengthPill, counterPill, pillOf(Aptitude), pillOf(AptitudeSafe), pillOf(Potential),
                     pillOf(PotentialSafe), pillOf(Talents)})
        stock(player, item, 20);
    // Few enough to run out of.
    stock(player, talentCharm, 1);
});

// -- Gear

void changeGear(Request& request) {
    Player& player = request.player;
    const int id = request.body.readInt(), code = request.body.readByte();
    const unsigned number = request.body.readUInt();
    Fighter* fighter = findFighter(player, id);
    // The client waits for a change of a fighter whom it knows, be it an empty one.
    if (!fighter) return request.answer(replies::gear({.id = player.character().id}));
    // So the client asks for what he wears while it loads.
    if (code == 0) return request.answer(replies::gear(*fighter));

    const int slot = WornSlot::ofCode(code);
    // Number 0 takes off what is in the slot. A number that is not in the bag yields an empty
    // piece, which the check of itemId below turns down. The piece is copied because takePiece
    // later removes it from the bag.
    const auto inBag = std::ranges::find(player.pieces, number, &Equipment::itemId);
    const Equipment piece = inBag == player.pieces.end() ? Equipment() : *inBag;
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    // Only taking off asks for a free place: in an exchange the new piece leaves its own place to
    // the old one.
    const bool allowed =
        number
            ? piece.itemId && WearRules::isOpen(*fighter, slot) && item.type == WearRules::typeOf(slot)
            : fighter->equipments.count(slot) && (freePlaces(player) > 0 || refuse(request, "背包已满，无法卸下装备"));
    if (!allowed) return request.answer(replies::gear({.id = fighter->id}));

    const Equipment old = std::exchange(fighter->equipments[slot], piece);
    // The index above leaves an empty piece in the slot. It has to go, as the check here counts
    // slots and inheritRefusal wants the map empty.
    if (!number) fighter->equipments.erase(slot);
    request.answer(replies::worn(id, slot, piece));
    // The piece in this slot decides the fighter's skill; without one it is 0.
    if (slot == WornSlot::UniqueTrump) {
        fighter->skillID = number ? unsigned(tables().getItemPropConfig()->getItemPropInfo(item.propId).SKILL) : 0;
        request.answer(replies::peerlessSkill(*fighter));
    }
    // Taken before the old piece is given back, so that an exchange works with a full bag.
    if (number) takePiece(request, number);
    if (old.itemId) givePiece(request, old);
    // Taking a piece off counts as well, but a refused change has returned before this.
    exercise(player, Exercise::Dress);
    tellAttributes(request, *fighter);
}

void hideShapeshift(Request& request) {
    request.body.readByte();  // always 1
    // The flag follows the id in the body, so it is read only after the fighter is looked up. An
    // unknown fighter is passed over without an answer.
    if (Fighter* fighter = findFighter(request.player, request.body.readInt()))
        fighter->hideFashion = request.body.readByte();
}

// -- Pills

std::vector<int> pillItems() {
    std::vector<int> items;
    for (const Pill& pill : pills) items.push_back(pill.itemId);
    return items;
}

const onUse feeding(pillItems(), [](Request& request, const Use& use) {
    // The search cannot miss, because pillItems registers this use for just the items in pills.
    const Pill& pill = *std::ranges::find(pills, use.item, &Pill::itemId);
    // The bag names no fighter: the character eats it.
    Fighter* fighter = use.fighter ? findFighter(request.player, use.fighter) : &request.player.character();
    if (!fighter) return false;
    // All or nothing: with a limit of 10 and 8 eaten, a use of 3 is refused whole.
    if (eaten(*fighter, pill) + use.count > pill.most) return refuse(request, format("该丹药最多服用%d颗", pill.most));
    // The += inside the call stores the new count and sends that same number.
    request.answer(
        replies::fighterChange(fighter->id, replies::pillChange + pill.key, fighter->pills[pill.key] += use.count));
    tellAttributes(request, *fighter);
    return true;
});

// -- Washing

enum WashResult { Washed, Failed, NoPill };

// Kept per player and not reset with the day, so both sequences run on across fighters and days.
struct Washes {
    int ofValues = 0;
    std::size_t nextTalent = 0;
};

WashResult washValue(Request& request, Fighter& fighter, Wash wash) {
    if (!take(request, pillOf(wash), 1)) return NoPill;
    // Every third wash of a value fails, whichever fighter or value it is for. The pill is spent
    // all the same.
    const bool fails = ++request.player.of<Washes>().ofValues % 3 == 0;
    // Relies on the order of Wash: both kinds for potential come after those for aptitude.
    const bool potential = wash >= Potential, safe = wash == AptitudeSafe || wash == PotentialSafe;
    float& value = potential ? fighter.potential_1 : fighter.potential_2;
    // Reckoned in whole hundredths, so that no rounding errors add up: 1.20 becomes 120, then 125
    // on success, 115 on failure, or stays 120 with a safe pill. It does not sink below 5, that is
    // 0.05.
    const long hundredths = std::max(5L, std::lround(value * 100) + (!fails ? 5 : safe ? 0 : -5));
    value = float(hundredths) / 100;
    request.answer(
        replies::fighterChange(fighter.id, potential ? replies::potentialChange : replies::aptitudeChange, hundredths));
    return fails ? Failed : Washed;
}

WashResult washTalents(Request& request, Fighter& fighter, int lockBits) {
    constexpr Talent round[] = {{2, 900}, {3, 1800}, {10, 320}, {7, 500}, {4, 2400}, {9, 220}, {11, 480}};
    // As the places say that have no talent yet.
    const bool opensSecond = fighter.potential_1 >= 1.2;
    const bool opensOthers = fighter.potential_1 >= 1.5 && fighter.potential_2 >= 7.5;
    // Whoever meets the demands for the other places meets this one too, so one test is enough.
    // Failing here costs no pill.
    if (!talentCount(fighter) && !opensSecond) return Failed;
    const int charms = std::popcount(unsigned(lockBits));
    // The charms, one for each lock bit, are counted before the pill is taken: too few of them
    // must not cost a pill.
    if (held(request.player, talentCharm) < charms || !take(request, pillOf(Talents), 1)) return NoPill;
    take(request, talentCharm, charms);

    std::size_t& next = request.player.of<Washes>().nextTalent;
    auto wash = [&](int row, bool open, std::uint8_t& type, std::uint16_t& value) {
        // A place that already has a talent is washed even if the fighter no longer meets its
        // demands; a locked one stays as it is.
        if ((!open && !type) || lockBits & TalentLocks::bit(row)) return;
        // Only places that are really washed move the sequence on: from the start, with the middle
        // one locked, the first gets {2, 900} and the third {3, 1800}.
        const Talent talent = round[next++ % std::size(round)];
        type = talent.type;
        value = talent.value;
    };
    wash(0, opensOthers, fighter.type1, fighter.value1);
    wash(1, opensSecond, fighter.type2, fighter.value2);
    wash(2, opensOthers, fighter.type3, fighter.value3);
    request.answer(replies::talents(fighter));
    return Washed;
}

void wash(Request& request) {
    Fighter* fighter = findFighter(request.player, request.body.readInt());
    // The low four bits name the kind of wash, and 0x10 to 0x40 are the locks for talents. The
    // reply returns the whole byte.
    const int mode = request.body.readByte(), kind = mode & 0x0F;
    WashResult result = NoPill;
    if (fighter && kind == Talents) result = washTalents(request, *fighter, mode & 0x70);
    if (fighter && kind >= Aptitude && kind <= PotentialSafe) result = washValue(request, *fighter, Wash(kind));
    // The client waits for a change of the bag.
    if (result != Washed) request.answer(replies::pack({}, {}));
    request.answer(replies::washed(mode, result));
    // Any result but NoPill means that a wash function ran, so fighter is not null here.
    if (result != NoPill) tellAttributes(request, *fighter);
}

// -- The soul sea

void breakThrough(Request& request) {
    enum { Done, Impossible, TooFewItems };
    const int id = request.body.readUInt16();
    Fighter* fighter = findFighter(request.player, id);
    // Looked up before the fighter is checked, hence level 0 for a missing one. An empty cost
    // means that there is no further step to pay for.
    const auto cost =
        tables().getFighterHunHaiConfig()->getFighterHunHaiNeedInfo(id).nextCost(fighter ? fighter->hunHaiLevel : 0);
    if (!fighter || !cost) return request.answer(replies::soulSea(Impossible, id));
    // Nothing has changed yet when this fails; the level rises only once the items are taken.
    if (!take(request, cost->itemId, cost->count)) return request.answer(replies::soulSea(TooFewItems, id));
    request.answer(replies::fighterChange(id, replies::soulSeaChange, ++fighter->hunHaiLevel));
    request.answer(replies::soulSea(Done, id));
    tellAttributes(request, *fighter);
}

// -- Dismissal

void dismiss(Request& request) {
    enum { Done, Impossible = 2 };
    Player& player = request.player;
    const int id = request.body.readInt();
    const Fighter* fighter = findFighter(player, id);
    // Nobody with a soul sea can be dismissed; the fighter dialog has no button for it either.
    const bool hasSoulSea = tables().getFighterHunHaiConfig()->getFighterHunHaiNeedInfo(id).fighterId != 0;
    if (!fighter || isCharacter(id) || hasSoulSea) return request.answer(replies::dismissed(Impossible, id));

    // A copy, because the next line destroys the fighter and leaves the pointer dangling.
    const auto gear = fighter->equipments;
    std::erase_if(player.fighters, [id](const Fighter& one) { return one.id == id; });
    // The soul is kept outside the Fighter, by id, so erasing him does not clear it.
    soulOf(player, id) = {};
    request.answer(replies::dismissed(Done, id));
    for (const auto& [slot, piece] : gear) givePiece(request, piece);
    // The line-up must not name a fighter who is gone. The client is told only if he stood in it.
    if (std::erase_if(player.form.data, [id](const auto& place) { return place.second == id; }))
        request.answer(replies::formationInUse(player.form));
}

// -- Inheritance

constexpr unsigned inheritPrice = 100;

// The client has words for each of these numbers.
int inheritRefusal(Player& player, const Fighter* a, const Fighter* b, int bits) {
    // Comes first because the later tests dereference both. The first reason that applies is the
    // one told, and 0 means that nothing stands in the way.
    if (!a || !b || a == b) return 1;
    if (isCharacter(a->id) || isCharacter(b->id)) return 2;
    if (std::min(a->level, b->level) < inheritLevel) return 3;
    if (bits & InheritSoul && !(soulOf(player, a->id)._class && soulOf(player, b->id)._class)) return 6;
    if (!a->equipments.empty() || !b->equipments.empty()) return 11;
    return owned(player, Money::Gold) < inheritPrice ? 10 : 0;
}

void inherit(Request& request) {
    Player& player = request.player;
    Fighter* a = findFighter(player, request.body.readUInt16());
    Fighter* b = findFighter(player, request.body.readUInt16());
    const int bits = request.body.readByte(), refusal = inheritRefusal(player, a, b, bits);
    request.answer(replies::inherited(refusal));
    // The gold has been checked by now, so the payment and all swaps follow without another way
    // out.
    if (refusal) return;

    pay(request, Money::Gold, inheritPrice);
    // Swaps each named field between the two, so neither loses anything: levels 60 and 45 become
    // 45 and 60.
    auto swap = [&](auto Fighter::*... fields) { (std::swap(a->*fields, b->*fields), ...); };
    // Experience and life go along with the level that they belong to.
    if (bits & InheritLevel) swap(&Fighter::level, &Fighter::exp, &Fighter::hp);
    if (bits & InheritPotential) swap(&Fighter::potential_1);
    // The three talents, type and value, go with the aptitude and not with the potential.
    if (bits & InheritAptitude)
        swap(&Fighter::potential_2, &Fighter::type1, &Fighter::value1, &Fighter::type2, &Fighter::value2,
             &Fighter::type3, &Fighter::value3);
    if (bits & InheritSoul) std::swap(soulOf(player, a->id), soulOf(player, b->id));
    if (bits & InheritPills) swap(&Fighter::pills);
    // Sent last, once every chosen part has been swapped.
    tellWhole(request, {*a, *b});
}

const on handlers[] = {{208, changeGear}, {210, breakThrough}, {212, dismiss}, {223, wash}};
const onExtended extended[] = {{29, inherit}, {213, hideShapeshift}};

}  // namespace
}  // namespace devserver

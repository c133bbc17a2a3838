/*
 * Decides which pieces of the bag a fighter may wear, where they go and what equip-all would put
 * on. wearable() filters and sorts the bag, wear() finds the slot for one chosen piece or the text
 * of a refusal, and equipAll() goes through the slots and takes the first piece of the sorted list
 * that improves each. Conflicts are judged against what the fighters wear at the moment, so
 * equipAll() has to compare trumps with its own plan as well. The functions just return proposals
 * and leave the model as it is.
 */
#include "logic/rules/WearRules.h"

#include <algorithm>
#include <tuple>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/FighterRules.h"

namespace WearRules {
namespace {

using Slots = std::initializer_list<int>;
// passiveSlot() tries them in this order, so it decides which slot is filled or replaced first.
constexpr Slots passiveSlots{WornSlot::FirstPassiveTrump, WornSlot::SecondPassiveTrump, WornSlot::ThirdPassiveTrump};
// The slots for transform trumps and artefacts are not among them; whoever means those has to pass
// them.
constexpr Slots trumpSlots{WornSlot::UniqueTrump, WornSlot::FirstPassiveTrump, WornSlot::SecondPassiveTrump,
                           WornSlot::ThirdPassiveTrump, WornSlot::Implement};

constexpr int oneInParty[] = {1541, 1542, 1544};
constexpr std::pair<int, int> exclusivePairs[] = {{1529, 1532}, {1530, 1533}, {1531, 1534},
                                                  {1650, 1653}, {1651, 1654}, {1652, 1655}};
constexpr int charactersArtefact = 3522;
// Both ends belong to a run, and equal ends stand for a single id. The gaps count: 4473 lies
// between two runs and is not refined.
constexpr std::pair<int, int> refinedRuns[] = {
    {2688, 2863}, {2968, 2999}, {3032, 3063}, {3096, 3127}, {3160, 3183}, {3224, 3255}, {3288, 3319},
    {3352, 3383}, {4133, 4164}, {4233, 4264}, {4333, 4364}, {4433, 4464}, {4466, 4472}, {4474, 4480},
    {4482, 4488}, {4498, 4504}, {4506, 4512}, {4514, 4520}, {4522, 4525}, {4527, 4530}, {4532, 4535},
    {4537, 4540}, {4542, 4543}, {4545, 4546}, {4551, 4551}, {4553, 4553}};

ItemConfig& items() {
    return *tables().getItemConfig();
}

const Equipment* wornIn(const Fighter& fighter, int slot) {
    const auto found = fighter.equipments.find(slot);
    // An entry whose eqId is 0 is an empty slot, just like a missing one.
    return found != fighter.equipments.end() && found->second.eqId ? &found->second : nullptr;
}

bool wears(const Fighter& fighter, int itemId, Slots slots) {
    return std::ranges::any_of(slots, [&](int slot) {
        const Equipment* worn = wornIn(fighter, slot);
        return worn && worn->eqId == itemId;
    });
}

bool anybodyWears(int itemId, Slots slots = trumpSlots) {
    return std::ranges::any_of(model().getFighters(),
                               [&](const auto& one) { return wears(one.second, itemId, slots); });
}

// Why the piece does not go with what the party wears, or null.
const char* conflict(const Fighter& fighter, int itemId) {
    // The party includes the fighter himself, so a second copy is refused even if he wears the
    // first.
    if (std::ranges::count(oneInParty, itemId) && anybodyWears(itemId)) return "队伍中只能装备一件";
    // Either half blocks both: while somebody wears 1529, neither 1529 nor 1532 can be put on.
    for (auto [one, other] : exclusivePairs)
        if ((itemId == one || itemId == other) && (anybodyWears(one) || anybodyWears(other)))
            return "已经装备了互斥装备，不能再装备此件装备";
    // The artefact slot needs a question of its own, since the default slots leave it out.
    if (items().isOnlyEq(itemId) && (anybodyWears(itemId) || anybodyWears(itemId, {WornSlot::Artefact})))
        return "已经有散仙装备了同种装备，不能再装备此件装备";
    for (int slot : passiveSlots)
        if (const Equipment* worn = wornIn(fighter, slot); worn && items().onlyEq2GroupSame(worn->eqId, itemId))
            return "该散仙装备了同种装备，不能再装备此件装备";
    return nullptr;
}

// The first open slot that is empty, or else the first open one. The third is never closed.
int passiveSlot(const Fighter& fighter) {
    for (int slot : passiveSlots)
        if (isOpen(fighter, slot) && !wornIn(fighter, slot)) return slot;
    // Reached when the open slots are full, so the piece there will be replaced. The result may be
    // dereferenced because the third slot is open for everybody.
    return *std::ranges::find_if(passiveSlots, [&](int slot) { return isOpen(fighter, slot); });
}

// Gear, then the other kinds by their type. Among gear, and among carried trumps, the best come first.
bool precedes(const Piece& a, const Piece& b) {
    const bool sameFamily = (ItemType::isGear(a.type) && ItemType::isGear(b.type)) ||
                            (ItemType::isCarriedTrump(a.type) && ItemType::isCarriedTrump(b.type));
    if (!sameFamily) return a.type < b.type;
    // Level counts before colour here, whereas improves() weighs colour first. The comparison is
    // turned round so that greater values come earlier.
    return std::tuple(a.level, a.colour, a.enhanceLevel != 0, a.type) >
           std::tuple(b.level, b.colour, b.enhanceLevel != 0, b.type);
}

bool improves(const Fighter& fighter, int slot, const Piece& piece) {
    const Equipment* worn = wornIn(fighter, slot);
    auto worth = [](const Piece& of) { return std::tuple(of.colour, of.level, of.enhanceLevel); };
    // An equal piece is no improvement, so equip-all does not swap like for like. Here the exact
    // enhancement level counts.
    return !worn || worth(piece) > worth(Piece(*worn));
}

// Whether equip-all, which says nothing about trumps, may add this one to its plan.
bool trumpFits(const Fighter& fighter, int slot, const Piece& piece, const std::vector<Wear>& plan) {
    if (conflict(fighter, piece.itemId)) return false;
    const bool passive = piece.type == ItemType::PassiveTrump;
    // A passive trump may sit in one of three slots, so all of them are searched; for other trumps
    // the slot itself is enough.
    if (passive ? wears(fighter, piece.itemId, passiveSlots) : wears(fighter, piece.itemId, {slot})) return false;
    // Planned trumps are not worn yet, so conflict() cannot see them. Without this check two
    // passive slots could get the same trump, or two of one group.
    return std::ranges::none_of(plan, [&](const Wear& planned) {
        return planned.piece.type == ItemType::PassiveTrump &&
               (planned.piece.itemId == piece.itemId || items().onlyEq2GroupSame(planned.piece.itemId, piece.itemId));
    });
}

}  // namespace

int typeOf(int slot) {
    switch (slot) {
        case WornSlot::TransformTrump:
            return ItemType::TransformTrump;
        case WornSlot::Weapon... WornSlot::Ring:
            // Relies on the slots and the item types from weapon to ring running in the same
            // order.
            return slot - WornSlot::Weapon + ItemType::Weapon;
        case WornSlot::UniqueTrump:
            return ItemType::UniqueTrump;
        case WornSlot::Artefact:
            return ItemType::Artefact;
        case WornSlot::Implement:
            return ItemType::Implement;
        default:
            return std::ranges::count(passiveSlots, slot) ? ItemType::PassiveTrump : 0;
    }
}

bool isOpen(const Fighter& fighter, int slot) {
    switch (slot) {
        case WornSlot::FirstPassiveTrump:
            return fighter.potential_1 >= 1.5 && fighter.potential_2 >= 7;
        case WornSlot::SecondPassiveTrump:
            return fighter.level >= 60;
        case WornSlot::Artefact:
            return fighter.potential_1 >= 1.2;
        case WornSlot::Implement:
            return fighter.level >= 55;
        default:
            // Gear slots, the unique and transform trumps and the third passive slot are open from
            // the start; a number that is no slot counts as closed.
            return typeOf(slot) != 0;
    }
}

bool isRefined(int itemId) {
    return std::ranges::any_of(refinedRuns, [=](auto run) { return itemId >= run.first && itemId <= run.second; });
}

Piece::Piece(const Equipment& piece) : number(piece.itemId), itemId(piece.eqId), enhanceLevel(piece.enhanceLevel) {
    const ItemInfo item = items().getItemInfo(itemId);
    type = item.type;
    career = item.career;
    level = item.level;
    colour = item.color;
}

std::vector<Piece> wearable(const Fighter& fighter) {
    const int vocation = int(tables().getFighterConfig()->getFighterInfo(fighter.id).type);
    auto mayWear = [&](const Piece& piece) {
        // Career 0 suits everybody, otherwise it has to match the fighter's vocation.
        if (piece.level > fighter.level || (piece.career != 0 && piece.career != vocation)) return false;
        if (piece.type != ItemType::Artefact) return true;
        const int owner = items().getShenQiRestrictSanXianId(piece.itemId);
        // An owner of -1 means that the artefact is bound to no fighter. The slot is checked here
        // because wear() does not ask whether it is open.
        return isOpen(fighter, WornSlot::Artefact) && (owner == -1 || owner == fighter.id) &&
               (piece.itemId != charactersArtefact || FighterRules::isCharacter(fighter.id));
    };
    std::vector<Piece> pieces;
    for (const auto& [number, equipment] : model().getEquipments())
        if (Piece piece(equipment); mayWear(piece)) pieces.push_back(piece);
    std::ranges::stable_sort(pieces, precedes);
    return pieces;
}

Wear wear(const Fighter& fighter, const Piece& piece) {
    // A refusal comes with slot 0. Conflicts are tested first, so their text wins over that of a
    // closed slot.
    if (const char* refusal = conflict(fighter, piece.itemId)) return {piece, 0, refusal};
    if (piece.type == ItemType::Implement && !isOpen(fighter, WornSlot::Implement))
        return {piece, 0, "开启条件：等级高于55"};
    if (piece.type == ItemType::PassiveTrump) {
        if (wears(fighter, piece.itemId, passiveSlots)) return {piece, 0, "装备物品冲突了，不容许装备这件物品"};
        return {piece, passiveSlot(fighter)};
    }
    // Passive trumps have returned by now, so a type leads to one slot and the first match is the
    // right one.
    for (int slot = WornSlot::TransformTrump; slot <= WornSlot::Implement; ++slot)
        if (typeOf(slot) == piece.type) return {piece, slot};
    return {piece};
}

std::vector<Wear> equipAll(const Fighter& fighter) {
    const std::vector<Piece> pieces = wearable(fighter);
    std::vector<Wear> plan;
    for (int slot = WornSlot::TransformTrump; slot <= WornSlot::Implement; ++slot) {
        if (!isOpen(fighter, slot)) continue;
        const bool trump = ItemType::isCarriedTrump(typeOf(slot));
        // The list has the highest level first, but a candidate must also improve. Against a worn
        // piece of colour 4 and level 50, one of colour 3 and level 60 is passed over, and one of
        // colour 5 and level 40 further down is taken.
        const auto best = std::ranges::find_if(pieces, [&](const Piece& piece) {
            return piece.type == typeOf(slot) && improves(fighter, slot, piece) &&
                   (!trump || trumpFits(fighter, slot, piece, plan));
        });
        // A trump takes the slot of this turn. wear() would choose by what is worn now and could
        // name the same passive slot for two trumps of the plan. For other pieces wear() may
        // return a refusal, which then stands in the plan.
        if (best != pieces.end()) plan.push_back(trump ? Wear{*best, slot} : wear(fighter, *best));
    }
    return plan;
}

}  // namespace WearRules

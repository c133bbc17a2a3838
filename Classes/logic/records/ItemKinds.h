#pragma once

// The `type` column of the item table.
namespace ItemType {

enum : int {
    Weapon = 1,
    Head,
    Chest,
    Shoulder,
    Waist,
    Legs,
    Necklace,
    Ring,
    TransformTrump = 11,
    Artefact = 12,  // the ShenQi; its state is the `god_weapon` of a piece
    UniqueTrump = 16,
    PassiveTrump = 17,
    Implement = 18,
    TrumpMaterial = 29,
    WholeBook = 40,
    MonsterSpirit = 100,
    UpperSoulSkill = 101,  // by the row of the soul page in which the skill stands
    LowerSoulSkill = 102,
    ArtefactMaterial = 110
};

// clang-format off
constexpr bool isGear(int type)         { return type >= Weapon && type <= Ring; }
constexpr bool isArmour(int type)       { return type >= Head && type <= Legs; }
constexpr bool isCarriedTrump(int type) { return type >= UniqueTrump && type <= Implement; }
constexpr bool isTrump(int type)        { return type == TransformTrump || isCarriedTrump(type); }
constexpr bool isTrumpOrArtefact(int type) { return isTrump(type) || type == Artefact; }

constexpr bool isFormation(int type)    { return type >= 30 && type <= 39; }
constexpr bool isBook(int type)         { return type >= 40 && type <= 49; }    // teaches a mind art
constexpr bool isMaterial(int type)     { return type >= 50 && type <= 59; }    // stones, charms and other means
constexpr bool isGem(int type)          { return type >= 60 && type <= 79; }
constexpr bool isSoul(int type)         { return type >= 90 && type <= 99; }
constexpr bool isPrimalSpirit(int type) { return type >= 100 && type <= 104; }
// clang-format on

}  // namespace ItemType

// The keys of `Fighter::equipments`.
namespace WornSlot {

enum : int {
    TransformTrump = 1,
    Weapon,
    Head,
    Chest,
    Shoulder,
    Waist,
    Legs,
    Necklace,
    Ring,
    UniqueTrump,
    FirstPassiveTrump,
    SecondPassiveTrump,
    Artefact,
    ThirdPassiveTrump,
    Implement
};

// Where gear of an item type is worn.
constexpr int ofGear(int itemType) {
    return itemType - ItemType::Weapon + Weapon;
}

// How requests and the server's changes name a slot. The server has room for more trumps than the screens show.
constexpr int code(int slot) {
    if (slot <= Ring) return slot + 31;
    if (slot <= SecondPassiveTrump) return slot;
    return slot == Artefact ? 112 : slot + 114;
}
// 0 for a code that names no slot.
constexpr int ofCode(int code) {
    if (code >= 10 && code <= 12) return code;
    if (code >= 32 && code <= 40) return code - 31;
    if (code == 112) return Artefact;
    return code >= 128 && code <= 137 ? code - 114 : 0;
}

}  // namespace WornSlot

#pragma once
#include <array>
#include <string>

#include "logic/rules/UpgradeRules.h"

struct EqSoulInfor;
struct Soul;

// The souls infused into equipment: four slots a piece, each raising one attribute.
namespace EquipSoulRules {

enum Type { None = 0, Attack, Defence, Critical, Pierce, Agility, Toughness, Destruction, Life };

// Slot 0 to 3 of an item type; None where there is no such slot.
Type slotType(int itemType, int slot);

// Empty, or 0, for None and numbers outside the list.
std::string name(int type);
float value(int type, const EqSoulInfor& level);
std::string picture(int type);

// Of slot 0 to 3; 0 for any other.
int level(const Soul& soul, int slot);
// The slot that the next infusion raises; -1 for none.
int risingSlot(const Soul& soul);
// Whether there is a level above this one.
bool canRise(int level);
// Materials get finer every five levels.
int tier(int level);
// What the next infusion costs. A material that the table lacks is item 0, and none of it.
std::array<UpgradeRules::Material, 3> materials(int itemType, const Soul& soul);

}  // namespace EquipSoulRules

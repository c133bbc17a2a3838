#pragma once
#include <string>

struct EqSoulInfor;

// The souls infused into equipment: four slots a piece, each raising one attribute.
namespace EquipSoulRules {

enum Type { None = 0, Attack, Defence, Critical, Pierce, Agility, Toughness, Destruction, Life };

// Slot 0 to 3 of an item type; None where there is no such slot.
Type slotType(int itemType, int slot);

// Empty, or 0, for None and numbers outside the list.
std::string name(int type);
float value(int type, const EqSoulInfor& level);

}  // namespace EquipSoulRules

#pragma once
#include <string>

struct attrib_info_type;
struct god_weapon_info;

// Seals of artefacts.
namespace SealRules {

constexpr int slots = 4;
constexpr int resetCharm = 144, releaseCharm = 788;

// Name of an attribute, 0 to 22; empty for any other number.
std::string attributeName(int type);
// "力量+5%"
std::string attributeText(const attrib_info_type& attribute);
// How much a material may raise or lower an attribute, 0 to 14; empty for any other number.
std::string sizeWord(int size);

// The smelt level, as it is shown, from which a slot can be sealed.
int openingLevel(int slot);

// Slots are sealed in their order.
enum class Slot { Sealed, Next, Waiting, Locked };
Slot slotState(const god_weapon_info& weapon, int slot);

}  // namespace SealRules

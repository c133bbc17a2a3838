#pragma once
#include <string>

// Seals of divine weapons.
namespace SealRules {

// Name of an attribute, 0 to 22; empty for any other number.
std::string attributeName(int type);

}  // namespace SealRules

#pragma once
#include <string>

struct ItemPropInfo;

// Gems: two sets of ids, fifteen families, up to twelve levels.
namespace GemRules {

// 0 to 14, or -1 for anything that is no gem.
int family(int itemId);
// 1 to 12, or 0 for anything that is no gem.
int level(int itemId);
inline bool isGem(int itemId) {
    return family(itemId) >= 0;
}

// What the gem raises and by how much; percentages count in hundreds. Empty, or 0, for anything that is no gem.
std::string name(int itemId);
float value(int itemId);
// Whether a property set gives the gem's attribute in percent.
bool isPercent(int itemId, const ItemPropInfo& prop);

}  // namespace GemRules

#pragma once
#include <string>

struct ItemPropInfo;

// Gems: two sets of ids, fifteen families, up to twelve levels. A sixteenth kind, 5151 to 5160, is embedded and
// combined like the others and has their levels, but no family: nothing describes it.
namespace GemRules {

// 0 to 14, or -1 for anything else.
int family(int itemId);
// 1 to 12, or 0 for anything that is no gem.
int level(int itemId);
inline bool isGem(int itemId) {
    return level(itemId) > 0;
}

// What the gem raises and by how much; 5 is 5 percent where it is one. Empty, or 0, without a family.
std::string name(int itemId);
float value(int itemId);
// Whether a property set gives the gem's attribute in percent.
bool isPercent(int itemId, const ItemPropInfo& prop);

}  // namespace GemRules

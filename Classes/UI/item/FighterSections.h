#pragma once
#include "UI/item/DetailLine.h"

struct AttributeInfo;
struct ChatFlauntFighter;
struct Fighter;

// The lists of the fighter window.
namespace FighterSections {

// "儒", "释", "道" or "无".
const char* vocation(int fighterId);

DetailLines own(const Fighter& fighter, const AttributeInfo& attributes, float maxAura);
DetailLines flaunted(const ChatFlauntFighter& fighter);

}  // namespace FighterSections

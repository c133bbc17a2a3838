#pragma once
#include "UI/item/DetailLine.h"

struct Equipment;
struct ItemInfo;

// The lists of trumps and artefacts.
namespace ArtefactSections {

// Of one piece, without the rune.
DetailLines piece(const Equipment& piece, const ItemInfo& item);
// The fighter's rune for the skill of a trump.
DetailLines rune(const ItemInfo& item, int fighterId);
// Of a new one.
DetailLines preview(const ItemInfo& item);

std::vector<int> buffs(const ItemInfo& item);

}  // namespace ArtefactSections

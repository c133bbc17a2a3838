#pragma once
#include "UI/item/DetailLine.h"

struct Equipment;
struct ItemInfo;

// The lists of artefacts: trumps and divine weapons.
namespace ArtefactSections {

// Of one piece, without the rune.
DetailLines piece(const Equipment& piece, const ItemInfo& item);
// The fighter's rune for the skill of a trump.
DetailLines rune(const ItemInfo& item, int fighterId);
// Of an artefact as it is when new.
DetailLines preview(const ItemInfo& item);

std::vector<int> buffs(const ItemInfo& item);

}  // namespace ArtefactSections

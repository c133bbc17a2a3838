#pragma once
#include "UI/item/DetailLine.h"

struct Equipment;
struct ItemInfo;
struct ItemPropInfo;

// The sections in the list of a piece of equipment. One that has nothing to say has no lines.
namespace EquipmentSections {

DetailLines basic(const ItemPropInfo& prop);
DetailLines extra(const Equipment& piece, const ItemInfo& item);
// What an accessory gains depends on the fighter.
DetailLines enhancement(const Equipment& piece, const ItemInfo& item, const ItemPropInfo& prop, int fighterId);
DetailLines souls(const Equipment& piece, const ItemInfo& item);
DetailLines gems(const Equipment& piece);
DetailLines set(const Equipment& piece, const ItemInfo& item);

DetailLines all(const Equipment& piece, const ItemInfo& item, int fighterId);

}  // namespace EquipmentSections

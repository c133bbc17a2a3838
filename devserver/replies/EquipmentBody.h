#pragma once
#include "core/Buffer.h"

struct Equipment;

// The blocks of a piece of equipment, in the order in which messages have them.
namespace replies {

void pushGemsAndProperties(Buffer& body, const Equipment& piece);
void pushTrump(Buffer& body, const Equipment& piece);
void pushGodWeapon(Buffer& body, const Equipment& piece);
void pushSoul(Buffer& body, const Equipment& piece);
// One of these three, by the type in the item table. Most messages have the soul, and those that show off a piece do
// not.
void pushGrowth(Buffer& body, const Equipment& piece, bool withSoul = true);

}  // namespace replies

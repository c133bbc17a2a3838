#pragma once
#include "core/Buffer.h"

struct Equipment;

// The blocks of a piece of equipment, in the order in which messages have them.
namespace replies {

void pushGemsAndProperties(Buffer& body, const Equipment& piece);
void pushTrump(Buffer& body, const Equipment& piece);
void pushGodWeapon(Buffer& body, const Equipment& piece);
void pushSoul(Buffer& body, const Equipment& piece);
// The block that the item table asks for.
void pushGrowth(Buffer& body, const Equipment& piece, bool withSoul = true);

}  // namespace replies

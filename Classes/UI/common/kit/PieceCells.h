#pragma once
#include <string>

#include "base/Geometry.h"

class ItemCell;
class RowList;
class TouchHost;

// How the pages that list pieces of equipment draw them.

// Four pieces to a row, under the FighterFilter of a page.
RowList* addPieceGrid(TouchHost* page);
// The wearer's name along the lower edge; nothing for a piece in the bag.
void addWearer(ItemCell* cell, int fighterId);
// How many the bag holds, or "3/5", in the lower right corner.
void addAmount(ItemCell* cell, const std::string& text, Colour colour = Colour::white);

#pragma once
#include <initializer_list>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "config/ItemConfig.h"

class RowList;
struct Equipment;

// What the upgrade and artefact screens draw and say alike.
namespace upgrade {

using palette::green, palette::red, palette::purple, palette::yellow;

// The gems that the tutorial has the player set.
constexpr int firstLessonGem = 5033, secondLessonGem = 5065;

ItemInfo itemInfo(int itemId);
Colour nameColour(const ItemInfo& item);

// Four pieces to a row, under the FighterFilter of a page.
RowList* addPieceGrid(TouchHost* page);
// With its enhance level, and its running number for a tag.
ItemCell* pieceCell(const Equipment& piece, const ItemCellLook& look);
// The wearer's name along the lower edge; nothing for a piece in the bag.
void addWearer(ItemCell* cell, int fighterId);
// How many the bag holds, or "3/5", in the lower right corner.
void addAmount(ItemCell* cell, const std::string& text, Colour colour = Colour::white);
// A material that is only shown, with the bag's count.
ItemCell* heldMaterial(int itemId);

// The text of a result, if it has one.
void noticeResult(int result, std::initializer_list<const char*> texts);
// Whether his VIP level allows it. He is told when it does not.
bool mayInherit();
// Lets the player buy what he lacks.
void offerForSale(int itemId);

}  // namespace upgrade

#pragma once
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/PieceCells.h"
#include "UI/common/kit/ResultText.h"
#include "UI/common/kit/ScreenKit.h"
#include "config/ItemConfig.h"

struct Equipment;

// What several screens of the upgrade dialog show.
namespace upgrade {

ItemInfo itemInfo(int itemId);
// With its enhance level, and its running number for a tag.
ItemCell* pieceCell(const Equipment& piece, const ItemCellLook& look);
// A material that is only shown, with the bag's count.
ItemCell* heldMaterial(int itemId);

}  // namespace upgrade

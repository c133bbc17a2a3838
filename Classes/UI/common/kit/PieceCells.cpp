/*
 * Builds the grid for pieces of equipment and draws marks over its cells. The grid's measures come
 * from the frame picture, so the cells follow its size. The wearer and amount marks share one z
 * value, which lifts them above the frame.
 */
#include "UI/common/kit/PieceCells.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/records/Fighter.h"

// A cell's children are placed from its middle, and these lie over its frame.
constexpr int markZ = 5;

RowList* addPieceGrid(TouchHost* page) {
    constexpr int columns = 4, rowsInSight = 4;
    const Size frame = Sprite::create("common/item_bk5.png")->getContentSize();
    const float gap = ui().getSize(2), rowHeight = frame.height + ui().getSize(6);
    // Four columns have three gaps between them, hence the one taken off the width. The list adds
    // the gap to the cell's height again, so lines lie rowHeight apart and the view holds four of
    // them.
    RowList* grid = RowList::create(page, {.size = {columns * (frame.width + gap) - gap, rowsInSight * rowHeight},
                                           .cell = {frame.width, rowHeight - gap},
                                           .columns = columns,
                                           .gap = gap});
    ui().setPosition(grid, 5.5f, 5);
    return grid;
}

void addWearer(ItemCell* cell, int fighterId) {
    const Fighter* wearer = model().findFighter(fighterId);
    // An id without a fighter in the model leaves the cell unmarked.
    if (!wearer) return;
    Sprite* band = putPicture(cell, "upgrade/item_player_bk.png", {0, -30}, markZ);
    Label* name = putText(band, FighterLook::fighterName(fighterId), {50, 50},
                          {.size = 8, .colour = ui().getColorByFighterPotential(wearer->potential_1)});
    // A long name would reach into the next cell.
    shrinkToWidth(name, cell->getContentSize().width);
}

void addAmount(ItemCell* cell, const std::string& text, Colour colour) {
    putText(cell, text, {41, -32}, {.size = 10, .colour = colour, .align = Align::Right, .outline = true, .z = markZ});
}

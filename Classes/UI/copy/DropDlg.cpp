/*
 * Shows a map's drops as a grid of six columns, where a press on an item opens its details. The
 * type picks the config table and column, while the id of the map comes from the shared model at
 * the time init runs, so that record must be filled before the dialog is created.
 */
#include "UI/copy/DropDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/RowList.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Copy.h"
#include "logic/rules/CopyRules.h"

namespace {

// Formation returns early because its id and table are its own. The other two types share the
// dungeon's row and differ by column: Team reads goods6Values, Single reads goods5Values.
std::vector<float> goodsOf(DropType type) {
    if (type == DropType::Formation)
        return tables().getFormMapConfig()->GetFormMapInfById(model().getFormationInfo().formationID).goodsValues;
    const CopyInfo copy = tables().getCopyConfig()->GetCopyInfoById(model().getCurrentCopyInfo().copyId);
    return type == DropType::Team ? copy.goods6Values : copy.goods5Values;
}

SpriteButton* dropButton(int itemId, Press press) {
    constexpr int aboveLooks = 10;
    auto* button = SpriteButton::buttonWithFiles(std::move(press), "copy/item_pattern.png", "copy/item_highlight.png");
    const Size icon = ui().getSize(42.5f, 42.5f);
    putPicture(button, "task/headframe2.png", {0, 15}, aboveLooks);
    fitInto(put(button, ui().CreateActionSprite(itemId, /*unused*/ nullptr, icon), {0, 15}, aboveLooks), icon,
            Fit::Both);
    putText(button, tables().getItemConfig()->getItemInfo(itemId).name, {0, -30},
            {.size = 10, .colour = UIAdapter::light, .width = 65, .height = 20, .z = aboveLooks});
    return button;
}

}  // namespace

void DropDlg::init() {
    ui().setLayerPosition(this, 50, 50);
    DialogFrame::full(this, {.title = "掉 落 信 息", .resizesDialog = false, .closeByTouchOut = false});
    ui().drawFrameInRect(this, ui().getSize(8, 6, 463, 279));

    RowList* list =
        RowList::create(this, {.size = ui().getSize(460, 274), .cell = ui().getSize(75.44f, 90), .columns = 6});
    ui().setPosition(list, 2.18f, 2.96f);
    const std::vector<int> items = CopyRules::drops(goodsOf(type_));
    list->setRows(int(items.size()), [this, list, items](Node* cell, int index) {
        // The id is copied into the press handler, so a later press does not depend on the list of
        // items.
        const int id = items[index];
        list->putControl(cell, dropButton(id, {this, [this, id] { openItemInfo(this, id); }}), {53, 50});
    });
}

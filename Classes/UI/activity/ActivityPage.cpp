/*
 * Gives the native activity pages their common size and place, a conversion from design units to
 * percents, item cells and strips, and the ways into the shop.
 */
#include "UI/activity/ActivityPage.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/shop/ShopDlg.h"

constexpr float pageWidth = 480, pageHeight = 288;

ActivityPage::ActivityPage(Dialog* dialog) : Page(dialog) {
    setContentSize(ui().getSize(pageWidth, pageHeight));
    ui().setLayerPosition(this, 50, 45.5f);
}

// The middle of the page, units(240, 144), gives {50, 50}.
Point ActivityPage::units(float x, float y) {
    return {100 * x / pageWidth, 100 * y / pageHeight};
}

ItemCell* ActivityPage::createItem(const ItemPacket& item, float width) {
    ItemCell* cell = ItemCell::create(
        item.itemId, {.size = ui().getSize(width), .count = int(item.itemNum), .rule = ItemInfoRule::Ordinary});
    // A cell without a valid item has nothing to tell, so its press is emptied.
    if (cell->getItem() < 1) cell->setPress({});
    return cell;
}

void ActivityPage::putItemStrip(const ItemPackets& items, const Rect& box, float gap) {
    RowList* strip = RowList::create(
        this, {.size = ui().getSize(box.width, box.height), .cell = ui().getSize(52 + gap, box.height), .strip = true});
    strip->setPosition(ui().getSize(box.x + gap / 2), ui().getSize(box.y));
    // The items are captured by value, as a row may be built after the caller's list is gone.
    strip->setRows(int(items.size()), [strip, items](Node* cell, int index) {
        strip->putControl(cell, createItem(items[index]), {50, 50});
    });
}

void ActivityPage::openShop(int tab) {
    ShopDlg::create(getParent()->getParent(), tab);
}

void ActivityPage::leaveForShop(int tab) {
    // The shop hangs on the dialog's parent, which is reached through the dialog. It must
    // therefore open before the dialog is removed, and it outlives it.
    openShop(tab);
    if (Node* dialog = getParent()) dialog->removeFromParent();
}

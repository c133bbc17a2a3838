/*
 * Shows an item as a button made of layers: icon, frame, lock and numbers. The constructor fixes
 * the size from the frame, and the setters then place their parts by it. Each setter removes its
 * old part before adding a new one, so a cell can be used again for another item. Children are
 * placed from the cell's middle, which is why half the size is taken off corner positions.
 */
#include "UI/common/kit/ItemCell.h"

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"

namespace {
// The icon lies under the frame; the lock and the numbers lie over it.
enum : int { iconZ = 1, frameZ, markZ };
}

ItemCell::ItemCell(const ItemCellLook& look) : look_(look) {
    auto* frame = Sprite::create(look.frame);
    // The width decides and the height follows: a size of 60 for a frame 120 by 140 gives the
    // scale 0.5 and a cell of 60 by 70.
    if (look.size > 0) frame->setScale(look.size / frame->getContentSize().width);
    setContentSize(frame->getContentSize() * frame->getScaleX());
    addChild(frame, frameZ);
    setPress(look.press ? look.press : Press(this, &ItemCell::showInfo));
}

ItemCell* ItemCell::create(int itemId, const ItemCellLook& look) {
    auto* cell = autoreleased(new ItemCell(look));
    cell->setItem(itemId, look.count, look.bound);
    return cell;
}

// The enhance level is left as it is, so a cell that changes its item needs setEnhanceLevel too.
void ItemCell::setItem(int itemId, int count, bool bound) {
    itemId_ = itemId;
    removeChild(icon_);
    removeChild(lock_);
    icon_ = lock_ = nullptr;
    const Size size = getContentSize();
    if (itemId > 0) {
        if (look_.animated)
            icon_ = ui().CreateActionSprite(itemId, /*unused*/ nullptr, size);
        else
            fitInto(icon_ = Sprite::create(GameLogic::sharedGameLogic()->getItemFile(itemId)), size);
        addChild(icon_, iconZ);
    }
    if (itemId > 0 && bound) {
        addChild(lock_ = Sprite::create("common/lock.png"), markZ);
        Point corner = ui().getDockPointBySprite(lock_, 0, 0, look_.boundPlace);
        // The dock point counts from the lower left corner: in a cell of 80 by 80, (70, 70)
        // becomes (30, 30).
        lock_->setPosition(corner - Point(size.width / 2, size.height / 2));
    }
    setCount(itemId > 0 ? count : 0);
}

void ItemCell::setCount(int count) {
    removeChild(count_);
    count_ = nullptr;
    if (count < 1) return;
    constexpr float edge = 6;
    const Size size = getContentSize();
    addChild(count_ = ui().getImageNum(count, digitCount(count), /*enhance*/ false), markZ);
    // Lower right corner, by the number's own lower left: in a cell of 80, a number 20 wide stands
    // at x 40 - 6 - 20 = 14 and y 6 - 40 = -34.
    count_->setPosition(size.width / 2 - edge - count_->getContentSize().width, edge - size.height / 2);
}

void ItemCell::setEnhanceLevel(int level) {
    removeChild(level_);
    level_ = nullptr;
    if (level < 1) return;
    constexpr float edge = 6;
    constexpr int places = 3;  // for the plus and two digits
    addChild(level_ = ui().getImageNum(level, places, /*enhance*/ true), markZ);
    const Size size = getContentSize(), digits = level_->getContentSize();
    level_->setPosition(size.width / 2 - edge - digits.width, size.height / 2 - edge - digits.height);
}

// The item is read at the press, so the window follows a later setItem.
void ItemCell::showInfo() {
    openItemInfo(CommonUI::sharedCommonUI()->getCurrentScene(), itemId_, look_.rule);
}

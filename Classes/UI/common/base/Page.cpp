/*
 * Hangs a page into its dialog and claims the touches inside its box.
 */
#include "UI/common/base/Page.h"

#include "UI/common/base/Dialog.h"
#include "base/Numbers.h"

Page::Page() : TouchHost(TouchList::Repeats::RefuseAndLog) {
    setContentSize({});
}

Page::Page(Dialog* dialog, int z, int priorityOffset) : Page() {
    if (!dialog) return;
    dialog->addChild(this, z);
    // A dialog at -132 and an offset of 1 give -133. The wider type keeps the subtraction from
    // overflowing.
    takeTouches(saturated(std::int64_t(dialog->getPriority()) - priorityOffset));
}

bool Page::onTouchBegan(Touch& touch) {
    if (!isShown() || !Rect(convertToWorld({}), getContentSize() * pageScale_).contains(touch.current)) return false;
    touchList().began(touch);
    return true;
}

EmptyPage* EmptyPage::create(Dialog* dialog) {
    return autoreleased(new EmptyPage(dialog));
}

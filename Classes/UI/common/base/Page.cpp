#include "UI/common/base/Page.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"

Page::Page() : TouchHost(TouchList::Repeats::RefuseAndLog) {
    setContentSize({});
}

Page::Page(Dialog* dialog, int z, int priorityOffset) : Page() {
    if (!dialog) return;
    dialog->addChild(this, z);
    takeTouches(dialog->getPriority() - priorityOffset);
}

// A page is asked before its dialog, and so before a dialog of much the same priority that has opened over both.
static bool isCovered(const Page* page) {
    const auto* own = dynamic_cast<const Dialog*>(page->getParent());
    if (!own || !own->getParent()) return false;
    return std::ranges::any_of(own->getParent()->getChildren(), [=](const RefPtr<Node>& node) {
        const auto* other = dynamic_cast<const Dialog*>(node.get());
        return other && other != own && other->isDrawnAbove(own) && other->getPriority() > page->getPriority() &&
               other->getPriority() <= own->getPriority();
    });
}

bool Page::onTouchBegan(Touch& touch) {
    if (!isShown() || !Rect(convertToWorld({}), getContentSize() * pageScale_).contains(touch.current)) return false;
    if (isCovered(this)) return false;
    touchList().began(touch);
    return true;
}

EmptyPage* EmptyPage::create(Dialog* dialog) {
    return autoreleased(new EmptyPage(dialog));
}

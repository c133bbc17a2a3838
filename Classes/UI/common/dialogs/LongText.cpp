/*
 * Fills a dialog with a title, a frame and, by kind, a scrolling label or a web view. Both kinds
 * of content get the same body rectangle, which lies inside the frame.
 */
#include "UI/common/dialogs/LongText.h"

#include <algorithm>

#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "input/ScrollView.h"

static void showPlainText(Dialog* dialog, const std::string& text, const Rect& body) {
    Label* label = ui().createTextLabel_Lang(text, 276, 0, 12, Align::Left);
    // As high as the text, to scroll through all of it.
    label->setBox({body.width, 0});
    // At least as high as the body, so that a short text starts at the top. In a body 128 high, a
    // label of 40 gives 128 and one of 300 gives 300.
    const float height = std::max(body.height, label->getContentSize().height);
    auto* content = Layer::create();
    content->setContentSize({body.width, height});
    content->addChild(label);
    ui().dock(label, 0, 0, DockType_Top);

    auto* view = ScrollView::create(body.size(), content);
    view->setDirection(ScrollView::Direction::Vertical);
    dialog->addChild(view);
    view->setPosition(body.origin());
    // y goes up, so an offset of 0 would show the end of a long text. A body of 128 and a content
    // of 300 give -172, which shows the beginning.
    view->setContentOffset({0, body.height - height});
    dialog->addToTouchList(view);
}

void longText::show(Dialog* dialog, const std::string& title, int kind, const std::string& content) {
    DialogFrame::small(dialog, {.size = {300, 200}, .closeButton = false});
    Label* caption = ui().createTextLabel_Lang(title, 240, 14, 14);
    caption->setColour(UIAdapter::light);
    dialog->addChild(caption, 2);
    ui().dock(caption, 0, 8, DockType_Top);
    ui().drawFrameInRect(dialog, ui().getSize(5, 32, 290, 142));

    const Rect body = ui().getSize(12, 39, 276, 128);
    if (kind == Plain) showPlainText(dialog, content, body);
    if (kind == Html) WebViewDlg::create(dialog, body)->loadHTMLString(content);
    if (kind == WebAddress) WebViewDlg::create(dialog, body)->loadUrl(content);
}

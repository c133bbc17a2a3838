#include "UI/common/NewsDlg.h"

#include <algorithm>

#include "UI/common/DialogFrame.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"
#include "UI/common/WebViewDlg.h"
#include "core/Account.h"
#include "input/ScrollView.h"
#include "logic/DataManager.h"

enum NewsType { PlainText = 1, HtmlText = 2, WebAddress = 3 };

NewsDlg* NewsDlg::create(Node* parent) {
    auto* dialog = autoreleased(new NewsDlg(parent));
    dialog->init();
    return dialog;
}

void NewsDlg::init() {
    const Tnews& news = DataManager::sharedDataManager()->getAuthInfo().news;
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    DialogFrame::small(this, {.size = {300, 200}, .closeButton = false});
    Label* title = ui->createTextLabel_Lang(news.title, 240, 14, 14);
    title->setColour(UIAdapter::light);
    addChild(title, 2);
    ui->dock(title, 0, 8, DockType_Top);
    ui->drawFrameInRect(this, ui->getSize(5, 32, 290, 142), 1);
    auto* ok = ui->createCommonButton("确定", {this, &NewsDlg::onBtnOKClick});
    addChild(ok, 2);
    ui->dock(ok, 0, 6, DockType_Bottom);
    addToTouchList(ok);

    const Rect body = ui->getSize(12, 39, 276, 128);
    if (news.type == PlainText) showText(news.content, body);
    if (news.type == HtmlText) WebViewDlg::create(this, body)->loadHTMLString(news.content);
    if (news.type == WebAddress) WebViewDlg::create(this, body)->loadUrl(news.content);
}

void NewsDlg::showText(const std::string& text, const Rect& body) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    Label* label = ui->createTextLabel_Lang(text, 276, 0, 12, Align::Left);
    // As high as the text, to scroll through all of it.
    label->setBox({body.width, 0});
    float height = std::max(body.height, label->getContentSize().height);
    auto* content = Layer::create();
    content->setContentSize({body.width, height});
    content->addChild(label);
    ui->dock(label, 0, 0, DockType_Top);

    auto* view = ScrollView::create(body.size(), content);
    view->setDirection(ScrollView::Direction::Vertical);
    addChild(view);
    view->setPosition(body.origin());
    view->setContentOffset({0, body.height - height});
    addToTouchList(view);
}

/*
 * Shows the title and content of the news from the model's auth info as a long text, with a 确定
 * button docked at the bottom; create() constructs the dialog and then has init() fill it.
 */
#include "UI/common/NewsDlg.h"

#include "UI/common/LongText.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"
#include "core/Account.h"
#include "logic/DataManager.h"

NewsDlg* NewsDlg::create(Node* parent) {
    auto* dialog = autoreleased(new NewsDlg(parent));
    dialog->init();
    return dialog;
}

void NewsDlg::init() {
    const Tnews& news = DataManager::sharedDataManager()->getAuthInfo().news;
    longText::show(this, news.title, news.type, news.content);
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* ok = ui->createCommonButton("确定", {this, &NewsDlg::onBtnOKClick});
    addChild(ok, 2);
    ui->dock(ok, 0, 6, DockType_Bottom);
    addToTouchList(ok);
}

/*
 * Shows the news from the model's account data through longText::show, with news.type as the kind
 * of text, and adds the OK button below it.
 */
#include "UI/common/dialogs/NewsDlg.h"

#include "UI/common/dialogs/LongText.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/Account.h"
#include "logic/DataManager.h"

void NewsDlg::init() {
    const Tnews& news = model().getAuthInfo().news;
    longText::show(this, news.title, news.type, news.content);
    auto* ok = ui().createCommonButton("确定", {this, &NewsDlg::onBtnOKClick});
    addChild(ok, 2);
    ui().dock(ok, 0, 6, DockType_Bottom);
    addToTouchList(ok);
}

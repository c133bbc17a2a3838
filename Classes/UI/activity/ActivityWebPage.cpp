/*
 * Loads the address found under "url" in the activity's data into a web view that hangs on the
 * page.
 */
#include "UI/activity/ActivityWebPage.h"

#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Json.h"

ActivityWebPage* ActivityWebPage::create(Dialog* dialog, int activityId) {
    auto* page = autoreleased(new ActivityWebPage(dialog));
    WebViewDlg::create(page, ui().getSize(2, 2, 476, 284))->loadUrl(json::text(activity::dataOf(activityId), "url"));
    return page;
}

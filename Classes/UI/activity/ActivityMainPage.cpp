/*
 * Places each poster of the login data at its own position, size and layer. Posters of type "act"
 * or "shop" become buttons that switch the tab or leave for the shop, and the rest are plain
 * pictures.
 */
#include "UI/activity/ActivityMainPage.h"

#include "UI/activity/ActivityDlgDelegate.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/AsyncImageButton.h"
#include "UI/common/widgets/AsyncURLSprite.h"
#include "core/Account.h"
#include "logic/DataManager.h"

void ActivityMainPage::init() {
    ui().drawFrame(this);
    for (const auto& entry : model().getLoginVars().act_home) {
        const ActMenuInfo& poster = entry.second;
        const Size size = ui().getSize(float(poster.w), float(poster.h));
        const Point place(float(poster.x), float(poster.y));
        if (poster.type == "act" || poster.type == "shop") {
            // The press holds its own copy of the poster, so it doesn't depend on the login data
            // staying unchanged.
            const Press press(this, [this, poster] { onBtnCommonClick(poster); });
            putControl(this, AsyncImageButton::createWithSize(poster.file, press, size), place, poster.layer);
        } else {
            put(this, AsyncURLSprite::createWithSize(poster.file, size), place, poster.layer);
        }
    }
}

// An activity that is no longer announced makes the press do nothing.
void ActivityMainPage::onBtnCommonClick(const ActMenuInfo& poster) {
    if (poster.type == "shop")
        leaveForShop(poster.subid);
    else if (activity::find(poster.subid))
        delegate_->onBtnTabSwitchCallBack(poster.subid);
}

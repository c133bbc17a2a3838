/*
 * Asks the player to confirm a batch of paid renewals. Confirming sends the request, marks a
 * refresh as pending in the model and closes; cancelling only closes.
 */
#include "UI/hotel/HotelSelectDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/hotel/HotelRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/rules/HotelRules.h"

void HotelSelectDlg::init() {
    DialogFrame::small(this, {.size = {250, 180}, .title = format("刷新%d次", count_)});
    putText(this, text_, {50, 68}, {.size = 13, .colour = UIAdapter::light});
    putText(this, " 如果期间出现紫色或橙色散仙则会停止刷新\n并返还剩余的礼卷或仙石", {50, 40},
            {.size = 11, .colour = UIAdapter::light});
    GuideSteps::create(this)->add({4304},
                                  putButton(this, "确 定", {this, &HotelSelectDlg::onBtnRefushClick}, {30, 13}));
    putButton(this, "取 消", {this, &Dialog::close}, {70, 13});
}

void HotelSelectDlg::onBtnRefushClick() {
    // Purple is the lowest class that ends the batch, so an orange fighter ends it too.
    hotel::requestRenewals(HotelRules::Purple, count_);
    model().hotelRefreshPending() = true;
    close();
}

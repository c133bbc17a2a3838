/*
 * Runs the tavern as a strip of tabs over a single page, which is replaced rather than updated.
 * For the hire tab the offer is requested first, and the page is built when EventType_HotelList
 * arrives; the other tabs are built at once. The other registered event only leads to a new
 * request, so a changed offer reaches the screen by that same path.
 */
#include "UI/hotel/HotelDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/hotel/HotelFigherRefreshLayer.h"
#include "UI/hotel/HotelFighterHirePage.h"
#include "UI/hotel/HotelQiYuanPage.h"
#include "UI/hotel/HotelRequests.h"
#include "UI/hotel/newHotelFighterListPage.h"
#include "base/Log.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/rules/HotelRules.h"

static const Opens<&HotelDlg::create> opener(openers::hotelDlg);

void HotelDlg::init() {
    for (EventType type : {EventType_HotelList, EventType_HotelPubHire}) registerEvent(type);
    const auto [background, closeButton] = DialogFrame::full(
        this, {.titlePicture = "home/uiTitle/hotel.png", .resizesDialog = false, .closeByTouchOut = false});
    ui().drawFrameInRect(background, {0, 0, background->getContentSize().width, ui().getSize(57)});
    strip_ = TabListPage::create(this, this, {{Hire, "酒馆"}, {Roster, "名册"}, {Wishes, "祈愿"}}, Hire);
    GuideSteps::create(this)->add({805}, closeButton);
    hotel::requestOffer();
}

void HotelDlg::refreshPage() {
    removeChild(page_);
    if (tab_ == Hire)
        page_ = HotelFighterHirePage::create(this, {this, [this] { strip_->onBtnTabMakeClick(Roster); }});
    else if (tab_ == Roster)
        page_ = newHotelFighterListPage::create(this);
    else
        page_ = HotelQiYuanPage::create(this);
}

void HotelDlg::onTabListPageChanged(int key) {
    // tab_ starts as Hire, so a report of that tab before any change sends no second request.
    if (key == tab_) return;
    tab_ = key;
    key == Hire ? hotel::requestOffer() : refreshPage();
}

void HotelDlg::onEventFired(EventType type, IPair* payload) {
    type == EventType_HotelList ? onOffer(payload->getInt("refreshCount")) : hotel::requestOffer();
}

void HotelDlg::onOffer(int renewals) {
    // The weak pointer is empty again once the show is gone. While a show is running, another
    // offer rebuilds the page beneath it but starts no second show.
    if (model().hotelRefreshPending() && !cardShow_) cardShow_ = HotelFigherRefreshLayer::create(getParent());
    refreshPage();
    // A batch may have stopped early: this is what it has cost.
    if (tab_ == Hire && renewals >= 2) notice(format("消费礼券或仙石%d", renewals * HotelRules::renewalPrice));
}

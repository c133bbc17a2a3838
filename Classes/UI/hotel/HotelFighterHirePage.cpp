/*
 * Draws the offer as a row of cards with the buttons to recruit or renew, and sends the player's
 * decision to the server. Both ways of renewing first look for an unrecruited purple or orange
 * fighter and ask before he is lost. The page does not change its cards itself: a new offer makes
 * HotelDlg build a new page.
 */
#include "UI/hotel/HotelFighterHirePage.h"

#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/hotel/HotelPieces.h"
#include "UI/hotel/HotelRequests.h"
#include "UI/hotel/HotelSelectDlg.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Hotel.h"
#include "logic/records/Player.h"
#include "logic/rules/HotelRules.h"

// No handler here needs the page, which any answer of the server replaces, also under an open question.
namespace {
// A null refusal means that he may be recruited. Otherwise its text is shown and nothing is sent.
void recruit(int slot, int fighterId) {
    const char* refusal = HotelRules::recruitRefusal(model().getUserLevel(), int(model().getFighters().size()),
                                                     HotelRules::classOf(fighterId));
    refusal ? notice(refusal) : hotel::requestRecruit(slot);
}

// Zero when no rare fighter is left, so callers can use it as a condition. It reads the model at
// each call and so fits the offer of the moment.
int rareOnOffer() {
    return HotelRules::firstRareClass(model().getHotelData());
}

void askToLoseRare(Callback yes) {
    ask({.title = "提示",
         .text = format("招募紫色或橙色散仙可以获取祈愿点数，现在还有未招募的%s散仙，确定要进行刷新吗？",
                        rareOnOffer() == HotelRules::Orange ? "橙色" : "紫色"),
         .yes = yes});
}

void renew() {
    // After the question no cards are turned over.
    if (rareOnOffer()) return askToLoseRare([] { hotel::requestRenewal(); });
    // Set before the request goes out, so that HotelDlg finds it when the offer comes and starts
    // the card show.
    model().hotelRefreshPending() = true;
    hotel::requestRenewal();
}

void renewOften(int count) {
    const auto offerBatch = [count] {
        // Hung on the scene and not on the page, which may have been replaced by the time the
        // question is answered. With a renewalPrice of 20, ten renewals would be announced as 200.
        HotelSelectDlg::create(CommonUI::sharedCommonUI()->getCurrentScene(), count,
                               format("是否使用%d礼卷或仙石刷新%d次？", count * HotelRules::renewalPrice, count));
    };
    rareOnOffer() ? askToLoseRare(offerBatch) : offerBatch();
}
}  // namespace

void HotelFighterHirePage::init() {
    setContentSize(ui().getSize(440, 280));
    ui().setLayerPosition(this, 50, 46);
    guide_ = GuideSteps::create(this);
    int slot = 0;
    // Recruited places are counted too, so the slot sent to the server is the place in the offer.
    for (const HotelList& offer : model().getHotelData().fighters) addCard(slot++, offer.fighterId);
    addRenewals();
}

void HotelFighterHirePage::addCard(int slot, int fighterId) {
    // Slots are 17.2 apart: slot 0 stands at 6.8, slot 1 at 24 and slot 5 at 92.8.
    Sprite* card = put(this, hotel::card(fighterId), {6.8f + 17.2f * float(slot), 57.5f}, 1);
    // A recruited place keeps its card but can be neither tapped nor recruited from.
    if (!fighterId) return;
    // The handler is copied into the button, so a tap does not reach back into the page.
    putControl(this, card, SpriteButton::buttonWithColor([tap = onCardTap_] { tap(); }, ui().getSize(66, 190)),
               {50, 58});
    auto* button = ui().createCommonButton("招 募", [slot, fighterId] { recruit(slot, fighterId); });
    putControl(this, card, button, {50, 10});
    if (slot == 0) guide_->add({804}, button);
}

void HotelFighterHirePage::addRenewals() {
    const HotelData& tavern = model().getHotelData();
    constexpr float y = 3.5f;
    putText(this, format("付费刷新最多%d次内，必出橙色散仙", tavern.guaranteeLimit), {50, 12});
    putText(this, "免费刷新时间", {9, y});
    Label* wait = putText(this, "", {25, y});
    Countdown::create(this, tavern.timeLeft, {wait, [wait](int rest) { wait->setString(ui().getTime(rest)); }});

    // No time left means that the renewal is free, so the price and the picture of the currency
    // are both left out.
    TextButton* once =
        putButton(this, tavern.timeLeft ? format("刷新%d  ", HotelRules::renewalPrice) : "免费刷新", renew, {66, y});
    if (tavern.timeLeft) {
        constexpr int overCaption = 94;
        // A single coupon is enough to show the coupon picture; gold is shown when there are none.
        putPicture(once, model().getUser().coupon ? "icon/coupon.png" : "icon/gold.png", {88, 50}, overCaption)
            ->setScale(0.75f);
    }
    putButton(this, "刷新10次", [] { renewOften(10); }, {80, y});
    // With a rare fighter on offer the lesson ends here, rather than in a question.
    guide_->add({4303}, putButton(this, "刷新50次", [] { renewOften(50); }, {94, y}), [] {
        if (rareOnOffer()) return false;
        renewOften(50);
        return true;
    });
}

void HotelFighterHirePage::onBtnAutoRefresh() {
    // HotelAutoRefreshDlg keeps its own copy of the values, so this local need not outlive the
    // call. The type is raised by one before sending: orange is 3 in the dialog and goes out as 4.
    Pair choice;
    // The dialog counts the classes from blue on.
    CommonUI::sharedCommonUI()->showHotelAutoRefreshDlg(
        [](Pair& chosen) { hotel::requestRenewals(chosen.getInt("type") + 1, chosen.getInt("countNum")); }, choice);
}

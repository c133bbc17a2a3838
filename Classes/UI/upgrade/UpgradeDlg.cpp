/*
 * Holds the player's choice of tab, fighter and piece, and builds a picker and a page from it.
 * Choices come in through the delegate methods, which store the ids and then refresh; the server's
 * results refresh too, after which the new page gets the result to report. The picker is built
 * before the page, because it supplies the piece when none is chosen and the melting page takes it
 * as an argument. On the tabs that take two pieces a choice replaces just the picker.
 */
#include "UI/upgrade/UpgradeDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/upgrade/UpgradeEmbedDlg.h"
#include "UI/upgrade/UpgradeEnhance.h"
#include "UI/upgrade/UpgradeForgeDlg.h"
#include "UI/upgrade/UpgradeInheritPage.h"
#include "UI/upgrade/UpgradeItemPage.h"
#include "UI/upgrade/UpgradeMeltDlg.h"
#include "UI/upgrade/UpgradePurifyDlg.h"
#include "UI/upgrade/UpgradeShapeshiftPage.h"
#include "UI/upgrade/UpgradeSoulDlg.h"
#include "core/Openers.h"
#include "logic/ChatLink.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/rules/ShopRules.h"
#include "logic/rules/UpgradeRules.h"

using Tab = UpgradeRules::Tab;

static const Opens<&UpgradeDlg::create> opener(openers::upgradeDlg);

// The tab whose page shows each result.
static const std::map<EventType, Tab> results{
    {EventType_Eq_Enhance, Tab::Enhance},   {EventType_Eq_Purify, Tab::Purify}, {EventType_Eq_Activate, Tab::Purify},
    {EventType_Eq_Punch, Tab::Gems},        {EventType_Eq_Unembed, Tab::Gems},  {EventType_GemUpgrade, Tab::Gems},
    {EventType_Eq_Embedd, Tab::Gems},       {EventType_Eq_Upgrade, Tab::Forge}, {EventType_Eq_Trump_L_Order, Tab::Melt},
    {EventType_Eq_Trump_Upgrade, Tab::Melt}};

UpgradeDlg::UpgradeDlg(Node* parent, int tab, int itemId, bool slides)
    : Dialog(parent, Level::feature, /*sound*/ true, slides), tab_(tab), itemId_(itemId) {}

UpgradeDlg* UpgradeDlg::createWithItemId(Node* parent, int tab, int itemId) {
    return built(new UpgradeDlg(parent, tab, itemId, /*slides*/ true));
}

UpgradeDlg* UpgradeDlg::createWithGuide(Node* parent, int tab, int itemId, bool firstMaterial) {
    // The flag belongs to the class, not to one page, and must be set before the dialog builds its
    // first page.
    UpgradeEnhance::highlightOne = firstMaterial;
    return createWithItemId(parent, tab, itemId);
}

void UpgradeDlg::sendEquipmentFlauntRequest(Pair& piece) {
    // The test comes before the cast, which would turn a negative id into a huge one.
    if (const int itemId = piece.getInt("itemId"); itemId > 0) ChatLink::showItem(std::uint32_t(itemId));
}

// --- Layout

void UpgradeDlg::init() {
    // The table serves twice: each entry is subscribed to here and routed to its page in
    // onEventFired. Events that no page reports are named in the next loop.
    for (const auto& [result, tab] : results) registerEvent(result);
    for (EventType type : {EventType_StoreBuy, EventType_Eq_Soul, EventType_QueryUIObject}) registerEvent(type);

    const auto frame =
        DialogFrame::full(this, {.titlePicture = "common/title/upgrade.png", .closeButtonOnBackground = true});
    GuideSteps::create(this)->add({1203, 1807, 3220}, frame.closeButton);
    TabListPage::create(this, this,
                        {{Tab::Enhance, "强化"},
                         {Tab::Purify, "洗炼"},
                         {Tab::Gems, "宝石"},
                         {Tab::Forge, "炼化"},
                         {Tab::Melt, "熔炼"},
                         {Tab::Soul, "注灵"},
                         {Tab::Inherit, "传承"},
                         {Tab::Transfer, "转移"}},
                        tab_);
    refreshPage(Scroll::ToTop);
}

void UpgradeDlg::refreshPage(Scroll scroll) {
    // page_ becomes null before the picker is built, so the new picker gets no pointer to the
    // removed page. It receives the new page at the end.
    removeChild(std::exchange(page_, nullptr));
    refreshItmPage(scroll);
    // A tab outside the range has no picker, and so gets no page either.
    if (!picker_) return;
    // The lesson punches the first hole into an orange piece.
    if (itemId_ <= 0 && tab_ == Tab::Gems && NewbieLogic::sharedNewbieLogic()->isGuiding())
        itemId_ = GameLogic::sharedGameLogic()->getFirstOrangeEquipItemId();
    if (itemId_ <= 0) itemId_ = picker_->getItemId();
    page_ = createPage();
    picker_->setDelegate(page_);
}

void UpgradeDlg::refreshItmPage(Scroll scroll) {
    // The distance must be read while the old picker still exists.
    const float scrolled = picker_ && scroll == Scroll::Keep ? picker_->getScrolledAway() : 0;
    removeChild(std::exchange(picker_, nullptr));
    if (tab_ < Tab::Enhance || tab_ > Tab::Transfer) return;
    // Two chosen pieces switch the grid off; while one is missing, the tab's own kind is used.
    const int kind = itemId1_ && itemId2_ ? UpgradeItemPage::noGrid : tab_;
    const int chosen = UpgradeRules::takesTwoPieces(tab_) ? itemId1_ : itemId_;
    // page_ is null here when refreshPage calls, and the page that stays when refreshChoice does.
    picker_ = UpgradeItemPage::create(this, kind, page_, fighterId_, chosen, scrolled);
}

UpgradePage* UpgradeDlg::createPage() {
    switch (tab_) {
        case Tab::Enhance:
            return UpgradePage::create<UpgradeEnhance>(this, this, itemId_);
        case Tab::Purify:
            return UpgradePage::create<UpgradePurifyDlg>(this, this, itemId_);
        case Tab::Gems:
            return UpgradePage::create<UpgradeEmbedDlg>(this, this, itemId_);
        case Tab::Forge:
            return UpgradePage::create<UpgradeForgeDlg>(this, this, itemId_);
        case Tab::Melt:
            return UpgradePage::create<UpgradeMeltDlg>(this, this, itemId_, pageState_, picker_);
        case Tab::Soul:
            return UpgradePage::create<UpgradeSoulDlg>(this, this, itemId_);
        case Tab::Inherit:
            return UpgradePage::create<UpgradeInheritPage>(this, this, itemId1_, itemId2_);
        // This is the transfer tab: refreshItmPage has already turned away numbers outside the
        // range.
        default:
            return UpgradePage::create<UpgradeShapeshiftPage>(this, this, itemId1_, itemId2_);
    }
}

// --- The player's choices

void UpgradeDlg::onTabListPageChanged(int key) {
    tab_ = key;
    // Pieces chosen on one tab do not carry over to the next, but the fighter does.
    itemId_ = pageState_ = itemId1_ = itemId2_ = 0;
    refreshPage(Scroll::ToTop);
}

void UpgradeDlg::onBtnNameChoose(Pair& choice) {
    fighterId_ = choice.getInt("fighterId");
    refreshChoice(choice, Scroll::ToTop);
}

void UpgradeDlg::onBtnItemChoose(Pair& choice) {
    itemId_ = choice.getInt("itemId");
    refreshChoice(choice, Scroll::Keep);
}

void UpgradeDlg::onBtnItemDeselect(Pair& choice) {
    refreshChoice(choice, Scroll::Keep);
}

void UpgradeDlg::refreshChoice(Pair& choice, Scroll scroll) {
    if (!UpgradeRules::takesTwoPieces(tab_)) return refreshPage(scroll);
    itemId1_ = choice.getInt("itemId1");
    itemId2_ = choice.getInt("itemId2");
    // The page stays: it has filled its slots itself.
    refreshItmPage(scroll);
}

void UpgradeDlg::onBtnStatePage(Pair& choice) {
    pageState_ = choice.getInt("pageState");
    itemId_ = choice.getInt("itemId");
    refreshPage(Scroll::Keep);
}

// --- The server's answers

void UpgradeDlg::onEventFired(EventType type, IPair* payload) {
    // A query about this dialog is answered with a flag, and nothing is redrawn.
    if (type == EventType_QueryUIObject) {
        if (payload->getString("object") == "UpgradeDlg")
            GameLogic::sharedGameLogic()->setTempQueryBoolData("UpgradeDlg", true);
        return;
    }
    if (type == EventType_StoreBuy) return onPurchase(*payload);
    if (type == EventType_Eq_Soul) noticeResult(payload->getInt("optType"), {"注灵成功", "转魂成功"});
    // The refresh goes first: it replaces page_, and the result must reach the page that remains
    // on screen. A result of another tab refreshes this one but is not passed on. A match also
    // means that tab_ is in range, so there is a page to call.
    refreshPage(Scroll::Keep);
    if (const auto result = results.find(type); result != results.end() && result->second == tab_)
        page_->onRepRecv(type, payload);
}

void UpgradeDlg::onPurchase(IPair& answer) {
    constexpr int bagIsFull = 2;
    // A 0 gives no notice, 2 is the full bag, and any other number is put down to the currency.
    const auto result = std::uint8_t(answer.getInt("result"));
    if (result == bagIsFull)
        notice("您的背包空间不足");
    else if (result)
        notice(ShopRules::currencyName(answer.getInt("type")) + "不够");
    // Only these pages show counts of what they offer.
    if (tab_ == Tab::Enhance || tab_ == Tab::Purify) refreshPage(Scroll::Keep);
}

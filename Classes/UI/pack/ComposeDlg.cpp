/*
 * Holds the player's choices and shows them through a page that is replaced after each one. A page
 * reports a tap to a choose method, which stores the value, notes in last how far the player has
 * come and calls refreshPage. That resets the later choices and hands the new page a copy of the
 * rest. The answers to a compose request end in the same refresh, so the page is built from the
 * bag as it is then.
 */
#include "UI/pack/ComposeDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/pack/ComposeGemPage.h"
#include "UI/pack/ComposeOthersPage.h"
#include "base/Log.h"

using namespace ComposeRules;

static LuaPage* scriptPage(Dialog* dialog, const std::string& module) {
    LuaPage* page = LuaPage::create(dialog);
    page->initByLua((module + ".lua").c_str(), module.c_str());
    return page;
}

void ComposeDlg::init() {
    DialogFrame::full(this, {.titlePicture = "common/title/compose.png"});
    const std::map<int, std::string> titles{{eComposeType_BaoShi, "宝石"},
                                            {eComposeType_XingShiHeLian, "星石合炼"},
                                            {eComposeType_XingShiJingLian, "星石精炼"},
                                            {eComposeType_XinFa, "心法"},
                                            {eComposeType_ZhenFa, "阵法"},
                                            {eComposeType_FaBao, "法宝"},
                                            {eComposeType_HunPo, "魂魄"},
                                            {eComposeType_YuanShen, "元神"},
                                            {eComposeType_ShenQi, "神器"}};
    TabListPage::create(this, this, titles, tab_);
    refreshPage();
    registerEvent(EventType_GemUpgrade);
    registerEvent(EventType_PackUse);
}

// After chooseType, last is Type, so the result, the binding rule and the count all start over;
// after chooseCount nothing does. A refresh that follows an answer leaves last alone, so the
// choices survive it.
void ComposeDlg::resetLaterChoices() {
    const bool isGems = tab_ == eComposeType_BaoShi;
    // The gems' rules are numbered from FreeGemsFirst up, the others' up to BoundFirst. A rule
    // outside the range of the present page gives way to that page's default.
    const bool pageHasRule = isGems ? binding_ >= FreeGemsFirst : binding_ <= BoundFirst;
    if (chosen().last < Result) chosen().result = 0;
    if (chosen().last < Binding || !pageHasRule) binding_ = isGems ? int(FreeGemsFirst) : int(BoundFirst);
    if (chosen().last < Count) count_ = 1;
}

void ComposeDlg::refreshPage() {
    removeChild(page_);
    // Must run before the choice is copied below, or the new page would show values that no longer
    // hold.
    resetLaterChoices();
    // Another tab would compose the result by its own kind's recipe.
    const ComposeChoice choice{chosen().type, chosen().resultTab == tab_ ? chosen().result : 0, binding_, count_};
    if (tab_ == eComposeType_BaoShi)
        page_ = ComposeGemPage::create(this, choice);
    else if (tab_ == eComposeType_XingShiHeLian)
        page_ = scriptPage(this, "XingShiHeLian");
    else if (tab_ == eComposeType_XingShiJingLian)
        page_ = scriptPage(this, "XingShiJingLian");
    else
        page_ = ComposeOthersPage::create(this, tab_, choice);
}

// --- Choices

void ComposeDlg::onTabListPageChanged(int key) {
    tab_ = eComposeType(key);
    // Each kind has its own list of types, so a row of the old one means nothing here. The gem
    // level is kept in gems_ and stays.
    others_.type = 0;
    refreshPage();
}

void ComposeDlg::chooseType(int type) {
    chosen().last = Type;
    chosen().type = type;
    refreshPage();
}

void ComposeDlg::chooseResult(int itemId) {
    chosen() = {Result, chosen().type, itemId, tab_};
    // The place in the list is read before the refresh removes the old page, and given to the new
    // one, so the list does not jump to its top when a row is tapped.
    const auto* before = dynamic_cast<ComposeGemPage*>(page_);
    const float place = before ? before->getListPlace() : 0;
    refreshPage();
    if (auto* gems = dynamic_cast<ComposeGemPage*>(page_)) gems->setListPlace(place);
}

void ComposeDlg::chooseBinding(int binding) {
    // The rule and the count are shared, so both records are marked. With one marked, a change
    // between the gems and another tab would reset the value.
    gems_.last = others_.last = Binding;
    binding_ = binding;
    refreshPage();
}

void ComposeDlg::chooseCount(int count) {
    gems_.last = others_.last = Count;
    count_ = count;
    refreshPage();
}

// The bag's change has come before either answer.
void ComposeDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_PackUse)
        notice(std::uint8_t(payload->getInt("flag")) ? "合成成功" : "合成失败");
    else
        notice(format("合成成功：%d次，失败：%d次", std::uint16_t(payload->getInt("succTimes")),
                      std::uint16_t(payload->getInt("failedTimes"))));
    refreshPage();
}

/*
 * Offers a choice of gems under a row of tabs and can switch over to the shop's gems and back. The
 * mode decides both which tabs are built and which page stands below them, so setShopping replaces
 * the two together. A choice made in the list is passed on unchanged and closes the window.
 */
#include "UI/upgrade/UpgradeJewlleryDlg.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/upgrade/UpgradeJewlPages.h"
#include "core/Openers.h"
#include "logic/rules/EmbedRules.h"

static const Opens<&UpgradeJewlleryDlg::create> opener(openers::upgradeJewlleryDlg);

// The other tabs of the bag have their kind for a key.
constexpr int firstTab = 1;

UpgradeJewlleryDlg::UpgradeJewlleryDlg(Node* parent, Callback answer, int itemType)
    : Dialog(parent, Level::popUp), answer_(std::move(answer)), itemType_(itemType) {}

void UpgradeJewlleryDlg::init() {
    Layer* frame = ui().createFrameLayer(360, 240);
    addChild(frame);
    ui().setLayerPosition(frame, 50, 50);
    frame->addChild(ui().createColorLayer({0, 36, 58}, 360, 240));
    putText(frame, "选择宝石", {50, 94}, {.size = 15, .colour = UIAdapter::light});
    auto* cross = SpriteButton::buttonWithSingleFile({this, &Dialog::close}, "common/btn_close.png");
    ui().dock(putControl(this, frame, cross, {}, 10), 0, 0, DockType_CornerTR);
    const Press toggle{this, [this] { setShopping(!shopping_); }};
    switch_ = putControl(this, frame, ui().createCommonButton("购买宝石", toggle), {80, 10});
    setShopping(false);
}

void UpgradeJewlleryDlg::setShopping(bool shopping) {
    // Has to be set before the page is built, because onTabListPageChanged reads it to tell what a
    // key means.
    shopping_ = shopping;
    switch_->setText(shopping ? "返 回" : "购买宝石");
    removeChild(tabs_);
    if (shopping) {
        tabs_ = TabListPage::create(this, this, {{1, "五级"}, {2, "三级"}, {3, "一级"}}, firstTab, /*width*/ 350);
    } else {
        std::map<int, std::string> titles{{firstTab, "全部"}};
        // A kind for which holdsKind is false gets no tab of its own, though the first tab still
        // hands every kind to the list.
        for (int kind : EmbedRules::kinds(itemType_))
            if (EmbedRules::holdsKind(kind)) titles[kind] = EmbedRules::kindTitle(itemType_, kind);
        tabs_ = TabListPage::create(this, this, titles, firstTab, /*width*/ 350);
    }
    // Below the close button.
    ui().setLayerPosition(tabs_, 50, 74);
    // Called by hand so that the page of the former mode goes together with its tabs.
    onTabListPageChanged(firstTab);
}

void UpgradeJewlleryDlg::onTabListPageChanged(int key) {
    removeChild(page_);
    // The same key differs by mode: 1 is the fifth level in the shop, but all kinds in the list.
    if (shopping_)
        page_ = UpgradeJewlShopPage::create(this, key);
    else
        page_ = UpgradeJewlListPage::create(this, key == firstTab ? EmbedRules::kinds(itemType_) : std::vector{key},
                                            {this, &UpgradeJewlleryDlg::onJewlClickCallBack});
}

void UpgradeJewlleryDlg::onJewlClickCallBack(Pair& choice) {
    answer_(choice);
    close();
}

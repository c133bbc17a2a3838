/*
 * Lays a row of tabs over a scaled background and shows one item page under them; each change of
 * tab removes the old page and builds a new one for that kind.
 */
#include "UI/trade/TradeSellDlg.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/trade/TradeSellItemPage.h"
#include "core/Openers.h"

static const Opens<&TradeSellDlg::create> opener(openers::tradeSellDlg);

void TradeSellDlg::init() {
    Sprite* background = put(this, ui().createBkCommon(), {50, 50});
    background->setScale(0.72f, 0.9f);
    // On the dialog, where the background's two scales do not squeeze it.
    SpriteButton* closeButton = putPictureButton(this, "common/btn_close.png", {this, &Dialog::close}, {});
    // Reads the scaled bounding box, so the background's scale must be set first.
    closeButton->setPosition(background->getBoundingBox().right(), background->getBoundingBox().top());

    std::map<int, std::string> titles;
    // Keys count up from 1 in this order, and a key less one becomes the TradeRules::Kind, so the
    // titles must follow that enum.
    for (const char* title : {"普通", "装备", "法宝", "阵法", "心法", "宝石", "魂魄", "元神", "神器"})
        titles.emplace(titles.size() + 1, title);
    TabListPage::create(this, this, titles, /*selectedKey*/ 1, /*width*/ 320)
        ->setPosition(ui().getSize(70), ui().getSize(275));
    // Builds the page for the tab selected above; the two keys must agree.
    onTabListPageChanged(1);
}

void TradeSellDlg::onTabListPageChanged(int key) {
    removeChild(page_);
    page_ = TradeSellItemPage::create(this, TradeRules::Kind(key - 1));
    ui().setLayerPosition(page_, 50, 45);
}

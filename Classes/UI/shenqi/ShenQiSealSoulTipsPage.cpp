/*
 * Builds a small question over the dialog and carries out the answer. The seal is needed only by
 * build, for icon and name, while artefact_ and slot_ stay for the request. Confirming either
 * sends the release and closes, or offers a charm for sale and keeps the page up meanwhile.
 */
#include "UI/shenqi/ShenQiSealSoulTipsPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/rules/SealRules.h"
#include "logic/rules/ShopRules.h"

ShenQiSealSoulTipsPage::ShenQiSealSoulTipsPage(Dialog* dialog, shenqi::Piece artefact, int slot)
    : Page(dialog), artefact_(artefact), slot_(slot) {}

ShenQiSealSoulTipsPage* ShenQiSealSoulTipsPage::create(Dialog* dialog, shenqi::Piece artefact, int slot, int seal) {
    auto* page = autoreleased(new ShenQiSealSoulTipsPage(dialog, artefact, slot));
    page->build(seal);
    return page;
}

void ShenQiSealSoulTipsPage::build(int seal) {
    setContentSize(ui().getSize(204, 146.5f));
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "upgrade/tipsbg.png", {50, 50});
    // One handler serves both the corner picture and the return button.
    const Press back{this, &Page::close};
    ui().dock(putPictureButton(this, "upgrade/closeimage.png", back, {}), 3, 2, DockType_CornerTR);
    putText(this, "提  示", {50, 82.5f}, {.size = 14, .colour = UIAdapter::light});

    put(this, ItemCell::create(seal, {.size = 95}), {20, 50})->setDisable(true);
    putText(this, tables().getItemConfig()->getItemInfo(seal).name, {34, 57},
            {.colour = UIAdapter::light, .align = Align::Left});
    putText(this, "拆卸需要消耗封灵分离符一枚！", {34, 42},
            {.size = 9, .colour = UIAdapter::light, .align = Align::Left});
    putButton(this, "返 回", back, {20, 16}, asWideAsText);
    putButton(this, "确 认", {this, &ShenQiSealSoulTipsPage::onOkBtnClick}, {80, 16}, asWideAsText);
}

void ShenQiSealSoulTipsPage::onOkBtnClick() {
    if (Bag::count(SealRules::releaseCharm) > 0) {
        shenqi::requestRelease(artefact_, slot_);
        return close();
    }
    constexpr int price = 100;
    // Closing is the handler for a placed order, so a player who backs out of the purchase still
    // has the question before him. This path sends no release; that takes another confirmation
    // with the charm in the bag.
    shop::offer(SealRules::releaseCharm, price, ShopRules::goldShop, {this, &Page::close});
}

/*
 * Confirms one re-roll of a sealed slot and sends it. The button's handler counts the charms in
 * the bag, then either sends the artefact, slot and seal taken at construction, or replaces the
 * whole artefact dialog with the shop.
 */
#include "UI/shenqi/ShenQiResetDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shop/ShopDlg.h"
#include "logic/rules/SealRules.h"

using SealRules::resetCharm;

ShenQiResetDlg::ShenQiResetDlg(Node* owner, shenqi::Piece artefact, int slot, int seal)
    : Dialog(owner, Level::popUp), artefact_(artefact), slot_(slot), seal_(seal) {}

void ShenQiResetDlg::init() {
    DialogFrame::small(this);
    putText(this, "重置属性", {50, 85}, {.size = 14, .colour = UIAdapter::light});
    put(this, ItemCell::create(resetCharm), {20, 52})->setDisable(true);
    putText(this, "重置属性相当于使用了该位置封印的阵旗或阵灵再次封灵，每次需要消耗一个天仙星灵", {66, 52},
            {.size = 10, .width = 135, .align = Align::Left});
    putButton(this, "重置属性", {this, &ShenQiResetDlg::onBtnResetClick}, {50, 20});
}

void ShenQiResetDlg::onBtnResetClick() {
    if (Bag::count(resetCharm) < 1) {
        // The shop goes on the owner's parent, and the owner is removed last because this dialog,
        // its child, leaves with it.
        Node* owner = getParent();
        ShopDlg::create(owner->getParent(), ShopDlg::firstTab);
        return owner->removeFromParent();
    }
    // A bound charm is used only when no unbound one is left: 2 unbound and 3 bound give false.
    shenqi::requestReset(artefact_, slot_, seal_, /*boundCharm*/ Bag::unbound(resetCharm) < 1);
    close();
}

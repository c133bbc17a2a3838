/*
 * Puts two buttons on the widget stage that offer a material for sale.
 */
#include "app/stage/WidgetStage.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"

namespace {

// As a screen does that lacks a material.
void offer(int itemId, int price, int shop) {
    Pair offer;
    offer.set("itemId", itemId);
    offer.set("price", price);
    offer.set("type", shop);
    // The callback reads item and number from the Pair it is handed, not from offer, which holds
    // no "num".
    CommonUI::sharedCommonUI()->showShopButTipDlg(
        [](Pair& purchase) { Bag::buyItem(purchase.getInt("itemId"), purchase.getInt("num")); }, offer);
}

const StageButton shop[] = {
    {"买材料", [](Node*) { offer(788, 100, 2); }},
    {"买宝石", [](Node*) { offer(5033, 20, 4); }},
};

}  // namespace

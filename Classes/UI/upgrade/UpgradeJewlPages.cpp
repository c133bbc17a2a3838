/*
 * Fills the same kind of gem grid for two purposes: choosing a gem to set in, and buying one. In
 * the first, a tap hands a Pair to the callback given to create, directly or by way of the dialog
 * for combining gems. In the second, a tap opens the shop's offer and nothing is reported back.
 * Both pages settle their list of gems when they are created and do not refresh it.
 */
#include "UI/upgrade/UpgradeJewlPages.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RowList.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "UI/upgrade/UpgradePieces.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Shop.h"

namespace {

// Gives the page its size and place, and fills it.
RowList* addGrid(Page* page) {
    page->setContentSize(ui().getSize(360, 140));
    ui().setLayerPosition(page, 50, 47.5f);
    // This sprite is made only to be measured, so that the cells are as large as the picture
    // behind an item.
    const Size cell = Sprite::create("common/item_bk5.png")->getContentSize();
    RowList* grid =
        RowList::create(page, {.size = ui().getSize(342, 140), .cell = cell, .columns = 6, .gap = ui().getSize(6)});
    grid->setPosition(ui().getSize(9), 0);
    return grid;
}

ItemCell* gemCell(int gem, Press press) {
    ItemCell* cell = ItemCell::create(gem, {.press = std::move(press)});
    // The tag lets a cell be found by its gem id.
    cell->setTag(gem);
    return cell;
}

}  // namespace

UpgradeJewlListPage* UpgradeJewlListPage::create(Dialog* dialog, const std::vector<int>& kinds, Callback choose) {
    auto* page = autoreleased(new UpgradeJewlListPage(dialog));
    page->choose_ = std::move(choose);
    const std::vector<EmbedRules::Offer> offers = EmbedRules::offers(kinds);
    RowList* grid = addGrid(page);
    // Captures by value, so the list of offers lives on in the lambda after create has returned
    // and cells can still be drawn from it.
    grid->setRows(int(offers.size()), [=](Node* cell, int index) {
        grid->putControl(cell, page->createGem(offers[index]), {50, 50});
    });

    GuideSteps* guide = GuideSteps::create(page);
    for (int index = 0; index < int(offers.size()); ++index) {
        const EmbedRules::Offer offer = offers[index];
        // The page behind hears this step too, and sets the gem in by itself.
        if (offer.gem == EmbedRules::firstLessonGem)
            guide->addArea({1806}, grid->getRow(index)->getWorldBox(), [dialog] { dialog->close(); });
        if (offer.gem == EmbedRules::secondLessonGem)
            guide->addArea({3705}, grid->getRow(index)->getWorldBox(), [=] { page->onBtnJewlClick(offer); });
    }
    return page;
}

Node* UpgradeJewlListPage::createGem(const EmbedRules::Offer& offer) {
    ItemCell* cell = gemCell(offer.gem, {this, [this, offer] { onBtnJewlClick(offer); }});
    // A gem still to be combined carries a mark in place of the number held.
    if (offer.toCombine)
        putPicture(cell, "upgrade/jewl_combine_tip.png", {10, 10}, 5);
    else
        addAmount(cell, std::to_string(Bag::count(offer.gem)));
    // The answer serves as both test and level: 0 means no gem and gets no level picture.
    if (const int level = GameLogic::sharedGameLogic()->isJewlItem(offer.gem))
        putPicture(cell, format("common/level/%d.png", level), {28, 28}, 5);
    return cell;
}

// The callback receives jewlId alone for a gem at hand. For one to be combined it is passed on to
// the combining dialog together with the choice.
void UpgradeJewlListPage::onBtnJewlClick(const EmbedRules::Offer& offer) {
    Pair choice;
    choice.set("jewlId", offer.gem);
    if (!offer.toCombine) return choose_(choice);
    // Gems of neighbouring levels have neighbouring ids, so an offer of gem 705 would be made from
    // gem 704.
    choice.set("src_jewlId", offer.gem - 1);
    CommonUI::sharedCommonUI()->showUpgradeJewlUpgradeDlg(choose_, choice);
}

UpgradeJewlShopPage* UpgradeJewlShopPage::create(Dialog* dialog, int tab) {
    // The fifth level is sold for gold, the third for coupons, the first for silver.
    const auto [shop, level] = tab == 2 ? std::pair(4, 3) : tab == 3 ? std::pair(5, 1) : std::pair(3, 5);
    std::vector<int> gems;
    const auto& shops = model().getShopDataNormal();
    // If the shop's goods are not in the data, the list stays empty and the page shows an empty
    // grid.
    if (const auto goods = shops.find(std::uint8_t(shop)); goods != shops.end())
        for (const ShopItemNormal& good : goods->second)
            if (GameLogic::sharedGameLogic()->isJewlItem(good.itemId) == level) gems.push_back(good.itemId);

    auto* page = autoreleased(new UpgradeJewlShopPage(dialog));
    RowList* grid = addGrid(page);
    grid->setRows(int(gems.size()), [=](Node* cell, int index) {
        grid->putControl(cell, gemCell(gems[index], [gem = gems[index]] { shop::offer(gem); }), {50, 50});
    });
    return page;
}

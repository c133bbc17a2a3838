#pragma once
#include "UI/common/base/Page.h"
#include "logic/rules/TradeRules.h"

// The things of one kind that the player could sell. Listing one closes the dialog.
class TradeSellItemPage : public Page {
public:
    static TradeSellItemPage* create(Dialog* dialog, TradeRules::Kind kind) {
        return built(new TradeSellItemPage(dialog, kind));
    }
    void init() override;

private:
    TradeSellItemPage(Dialog* dialog, TradeRules::Kind kind) : Page(dialog), cells_(TradeRules::sellable(kind)) {}
    void onBtnItemClick(int index);

    std::vector<TradeRules::Sellable> cells_;
};

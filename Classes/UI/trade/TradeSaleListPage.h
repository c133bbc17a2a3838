#pragma once
#include "UI/common/base/Page.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/trade/TradeSearch.h"

class Label;
class RowList;
class SpriteButton;
struct TradeSaleListStruct;

// The search column, and beside it one page of what was found.
class TradeSaleListPage : public Page, public EditBox2Delegate {
public:
    // The search is the dialog's, so that it outlasts a look at the other tab.
    static TradeSaleListPage* create(Dialog* dialog, TradeSearch& search) {
        return built(new TradeSaleListPage(dialog, search));
    }
    void init() override;
    void refreshResult();
    void onEditBox2End(EditBox2* box) override;

private:
    using Condition = TradeSearch::Condition;
    struct Selector {
        SpriteButton* button;
        Label* text;
        Node* arrow;
    };

    TradeSaleListPage(Dialog* dialog, TradeSearch& search) : Page(dialog), search_(search) {}
    void addSearch();
    void addResult();
    void refreshSearch();
    void buildRow(Node* row, const TradeSaleListStruct& listing);
    void openOptions(Condition condition);
    void onBtnSearchClick();
    void turnPage(int by);
    void onBtnBuyClick(const TradeSaleListStruct& listing);

    TradeSearch& search_;
    std::array<Selector, TradeSearch::conditionCount> selectors_{};
    RowList* result_ = nullptr;
    Label* pageCounter_ = nullptr;
};

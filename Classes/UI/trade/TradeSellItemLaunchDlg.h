#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/EditBox2.h"
#include "core/Callback.h"

class CountStepper;

// Asks for the count and the total price of a new listing, and answers with "num" and "price". It sends nothing.
class TradeSellItemLaunchDlg : public Dialog, public EditBox2Delegate {
public:
    static TradeSellItemLaunchDlg* create(Node* parent, Callback answer, int itemId, int maxCount);

    void onEditBox2Begin(EditBox2* box) override { beforeTyping_ = box->getText(); }
    void onEditBox2TextChanged(EditBox2* box, const std::string& text) override;
    void onEditBox2Return(EditBox2*) override { drawTaxLabel(); }

private:
    TradeSellItemLaunchDlg(Node* parent, Callback answer)
        : Dialog(parent, Level::thirdPopUp), answer_(std::move(answer)) {}
    void addForm(int itemId, int maxCount);
    EditBox2* addNumberBox(Size size, float y, int digits);
    void drawTaxLabel();
    int getPrice() const;
    void onBtnLaunchClick();

    Callback answer_;
    CountStepper* count_ = nullptr;
    EditBox2* priceBox_ = nullptr;
    Node* taxLabel_ = nullptr;
    std::string beforeTyping_;
};

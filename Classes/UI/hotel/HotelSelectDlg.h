#pragma once
#include <string>

#include "UI/common/base/Dialog.h"

// Confirms a batch of renewals that stops at the first purple or orange fighter.
class HotelSelectDlg : public Dialog {
public:
    static HotelSelectDlg* create(Node* parent, int count, const std::string& text) {
        return built(new HotelSelectDlg(parent, count, text));
    }
    void init() override;

private:
    HotelSelectDlg(Node* parent, int count, std::string text)
        : Dialog(parent, Level::secondPopUp), count_(count), text_(std::move(text)) {}
    void onBtnRefushClick();

    int count_;
    std::string text_;
};

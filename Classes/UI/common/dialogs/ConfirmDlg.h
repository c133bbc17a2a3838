#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/ScreenKit.h"

// The framed question with a title. Empty button texts stand for "确 定" and "取 消". See ask().
class ConfirmDlg : public Dialog {
public:
    static ConfirmDlg* create(Node* parent, const Question& question);
    // Answers a script function with 1 or 0.
    static ConfirmDlg* createByLua(Node* parent, const std::string& title, const std::string& text,
                                   const std::string& function, int priority);

    void onBtnYesClick();
    void onBtnNoClick();
    void onBtnCloseClick() { close(); }

private:
    ConfirmDlg(Node* parent, int priority, const Question& question);

    Question question_;
};

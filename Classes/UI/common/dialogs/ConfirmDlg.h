#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "core/Callback.h"

class SpriteButton;

// The framed question with a title. Empty button texts stand for "确 定" and "取 消". See ask().
class ConfirmDlg : public Dialog {
public:
    static ConfirmDlg* create(Node* parent, const std::string& title, const std::string& text, Callback yes,
                              Callback no, const Pair& values, const std::string& yesText = "",
                              const std::string& noText = "", bool closeButton = false);
    static ConfirmDlg* create(Node* parent, const std::string& title, const std::string& text, Callback yes,
                              Callback no, const std::vector<MultiColorInforText>& runs, const Pair& values,
                              const std::string& yesText = "", const std::string& noText = "",
                              bool closeButton = false);
    // Answers a script function with 1 or 0.
    static ConfirmDlg* createByLua(Node* parent, const std::string& title, const std::string& text,
                                   const std::string& function, int priority);

    void onBtnYesClick();
    void onBtnNoClick();
    void onBtnCloseClick() { close(); }

private:
    ConfirmDlg(Node* parent, int priority) : Dialog(parent, 100, priority) {}
    // Returns the yes button.
    SpriteButton* initCommon(const std::string& title, const std::string& yesText, const std::string& noText,
                             bool closeButton);
    void initPlain(const std::string& title, const std::string& text, const std::string& yesText,
                   const std::string& noText, bool closeButton);

    Callback yes_, no_;
    Pair values_;
};

#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "core/Callback.h"
#include "draw/Label.h"

// A notice with an OK button.
class MsgDlg : public Dialog {
public:
    static MsgDlg* create(Node* parent, const std::string& text);
    void onBtnOKClick() { close(); }

private:
    explicit MsgDlg(Node* parent) : Dialog(parent, Level::message) {}
};

// The same in any size, for long rules. Sizes in design units. The caption that callers give is not shown.
class ExtendedMsgDlg : public Dialog {
public:
    static ExtendedMsgDlg* create(Node* parent, const std::string& text, const std::string& unused, float width,
                                  float height, float fontSize);
    void setContentVerticalAlignment(VAlign align);
    void setContentHorizontalAlignment(Align align);
    void onBtnOKClick() { close(); }

private:
    explicit ExtendedMsgDlg(Node* parent) : Dialog(parent, Level::message) {}

    Label* content_ = nullptr;
};

// About one item, with its picture. The Pair has "name", "infor" and "confirmText"; OK calls back with an empty one.
class MsgTypeOneDlg : public Dialog {
public:
    static MsgTypeOneDlg* create(Node* parent, const std::string& picture, Callback ok, const Pair& content);
    void onBtnOKClick();
    void onBtnCloseClick() { close(); }

private:
    explicit MsgTypeOneDlg(Node* parent) : Dialog(parent, Level::popUp) {}

    Callback ok_;
};

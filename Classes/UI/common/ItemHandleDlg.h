#pragma once
#include <functional>
#include <string>
#include <vector>

#include "UI/common/Dialog.h"
#include "core/Callback.h"

class CountStepper;
class Label;
class RowList;
class Sprite;
class TextButton;

// Asks how many of an item to use, sell, inlay and so on, and for which fighter where that matters. The buttons come
// from the "type" of the item's Pair; each calls one of the three callbacks with the answer.
class ItemHandleDlg : public Dialog {
public:
    static ItemHandleDlg* create(Node* parent, const Pair& item, Callback first, Callback second, Callback third);

    void onBtnOneClick();
    void onBtnTwoClick();
    void onBtnThreeClick();

private:
    explicit ItemHandleDlg(Node* parent) : Dialog(parent, 100, -132) {}
    void init(const Pair& item);

    Callback first_, second_, third_;
    Pair item_;
    int fighterId_ = 0;
    CountStepper* count_ = nullptr;
    std::vector<TextButton*> actionButtons_;
};

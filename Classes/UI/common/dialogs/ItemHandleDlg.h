#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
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
    // That type: to use, melt or sell it, to confirm or cancel, or to take it apart.
    enum Type { UsesMeltsOrSells = 4, Confirms = 11, Decomposes = 12 };
    static ItemHandleDlg* create(Node* parent, const Pair& item, Callback first, Callback second, Callback third);

    void onBtnOneClick();
    void onBtnTwoClick() { answerShort(second_); }
    void onBtnThreeClick() { answerShort(third_); }
    void onBtnCancelClick() { close(); }
    // Opens and closes the list of fighters.
    void onBtnTouchSelectBox();

private:
    explicit ItemHandleDlg(Node* parent) : Dialog(parent, Level::popUp) {}
    void init(const Pair& item);
    void addCount(float y);
    void addButtons();
    void createBtnSelect();
    void onBtnFighterChose(int row);
    // False when no number stands in the field; the player has been told.
    bool readCount();
    Pair makeAnswer();
    // Without the fighter and the type of the item, which only the first button tells.
    void answerShort(const Callback& callback);

    Callback first_, second_, third_;
    Pair item_;
    CountStepper* count_ = nullptr;
    std::vector<TextButton*> actionButtons_;
    // Only for items that one fighter gets.
    int fighterId_ = 0;
    std::vector<int> fighterIds_;
    RowList* fighterList_ = nullptr;
    Sprite* box_ = nullptr;
    Label* selectedName_ = nullptr;
};

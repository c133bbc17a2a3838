#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"
#include "input/TextField.h"

class SpriteButton;

// Asks up to which level, and with how many materials at most, a piece is to be enhanced. It reads "maxLevel",
// "maxCount" and "minLevel", the piece's own, and hands them back with "levelNum" and "countNum".
// Its numbers are no CountSteppers: one beyond its limit stays as it was typed, and is refused in words.
class UpgradeAutoEnhanceDlg : public Dialog, public TextFieldDelegate {
public:
    static UpgradeAutoEnhanceDlg* create(Node* parent, Callback answer, Pair& limits) {
        return built(new UpgradeAutoEnhanceDlg(parent, std::move(answer), limits));
    }
    void init() override;
    bool onTextFieldInsert(TextField* field, const std::string& text) override;

private:
    struct Row {
        int lowest, highest;
        TextField* field = nullptr;
        SpriteButton *add = nullptr, *max = nullptr;

        int get() const;
        void set(int number);
    };
    UpgradeAutoEnhanceDlg(Node* parent, Callback answer, const Pair& limits);
    void addRow(Row& row, const std::string& caption, float y);
    bool acceptTyped();
    void onBtnAutoEnhanceClick();

    Callback answer_;
    Pair values_;
    Row level_, count_;
};

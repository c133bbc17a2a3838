#pragma once
#include "UI/common/base/Dialog.h"
#include "base/Handler.h"

class Label;

// Asks before a rune is dispersed, and whether a charm is to buy the full refund. It sends nothing itself.
class SkillFuWenDestroyDlg : public Dialog {
public:
    // `confirm` is told whether the charm is used.
    static SkillFuWenDestroyDlg* create(Node* parent, Handler<bool> confirm) {
        return built(new SkillFuWenDestroyDlg(parent, std::move(confirm)));
    }

private:
    SkillFuWenDestroyDlg(Node* parent, Handler<bool> confirm);
    void init() override;
    void putSwitch();
    void showSwitch();
    Point getKnobPlace() const;
    void onBtnUseItemClick();
    void onBtnYesClick();

    Handler<bool> confirm_;
    bool usesCharm_;
    Node *on_ = nullptr, *off_ = nullptr, *knob_ = nullptr;
    Label* switchLabel_ = nullptr;
};

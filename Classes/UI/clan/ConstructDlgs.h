#pragma once
#include "UI/common/base/Dialog.h"

class TextField;

// The small dialogs of the construction page. Their parent is the clan dialog.

// Takes silver for a science.
class ConstructScienceDlg : public Dialog {
public:
    static ConstructScienceDlg* create(Node* parent, int science) {
        return built(new ConstructScienceDlg(parent, science));
    }

private:
    ConstructScienceDlg(Node* parent, int science) : Dialog(parent, Level::popUp), science_(science) {}
    void init() override;
    void donate();

    int science_;
    TextField* amount_ = nullptr;
};

// Raises a skill for contribution.
class ConstructSkillDlg : public Dialog {
public:
    static ConstructSkillDlg* create(Node* parent, int skill) { return built(new ConstructSkillDlg(parent, skill)); }

private:
    ConstructSkillDlg(Node* parent, int skill) : Dialog(parent, Level::popUp), skill_(skill) {}
    void init() override;
    void upgrade();

    int skill_;
};

// Tells how contribution is earned, and leads to the clan's tasks.
class ConstructInfoDlg : public Dialog {
public:
    static ConstructInfoDlg* create(Node* parent) { return built(new ConstructInfoDlg(parent)); }

private:
    explicit ConstructInfoDlg(Node* parent) : Dialog(parent, Level::popUp) {}
    void init() override;
    void goToSteward();
};

#pragma once
#include "UI/idle/AutoRunPanel.h"
#include "logic/records/Idle.h"

// The window of an automatic run through a formation map.
class FormationAutoFightPanel : public AutoRunPanel {
public:
    // Mode 1 for a new run, 2 for one that goes on. Switches the model's flag for such runs on.
    static FormationAutoFightPanel* create(Node* parent, int mode);

private:
    using AutoRunPanel::AutoRunPanel;

    Report report() const override;
    Opponent opponent() const override;
    std::string mapName() const override;
    void showCount(Node* frame, int count) const override;
    bool renewsHead(int type) const override { return type == AutoFightNews::Won; }
};

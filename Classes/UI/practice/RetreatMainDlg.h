#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class RowList;

// Sends fighters into retreat for experience: the party on the left, those in retreat on the right.
class RetreatMainDlg : public Dialog, public EventHandler {
public:
    static RetreatMainDlg* create(Node* parent) { return built(new RetreatMainDlg(parent)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit RetreatMainDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void createSanXianBtnsScrollUI();
    void createRetreatBtnsScrollUI();
    // False for a fighter who cannot go.
    bool chooseFighter(int fighterId);

    RowList *heads_ = nullptr, *retreats_ = nullptr;
};

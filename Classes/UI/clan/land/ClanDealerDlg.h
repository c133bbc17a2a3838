#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;

// The shop of the merchant who visits the clan land. It closes when he leaves.
class ClanDealerDlg : public Dialog, public EventHandler {
public:
    static ClanDealerDlg* create(Node* parent) { return built(new ClanDealerDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClanDealerDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void showGoods();
    void drawGood(Node* cell, int index);
    void showContribution();
    void showTimeLeft();

    Node* shelf_ = nullptr;
    Label *contribution_ = nullptr, *timeLeft_ = nullptr;
};

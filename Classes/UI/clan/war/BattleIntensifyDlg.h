#pragma once
#include <set>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
class RowList;

// Sells strengthenings for one round of the clan war.
class BattleIntensifyDlg : public Dialog, public EventHandler {
public:
    static BattleIntensifyDlg* create(Node* parent) { return built(new BattleIntensifyDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit BattleIntensifyDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void showGold();
    void readBought();
    void showOffers();
    void drawOffer(Node* cell, int id);
    void askToBuy(int id);

    // The model's list does not learn of a purchase.
    std::set<int> bought_;
    RowList* list_ = nullptr;
    Label* gold_ = nullptr;
};

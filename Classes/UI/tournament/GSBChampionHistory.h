/*
 * Declares a dialog that fills its rows from a server event and keeps two child nodes to switch
 * between: the list and a notice for an empty history.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class RowList;

// The champions of past tournaments.
class GSBChampionHistory : public Dialog, public EventHandler {
public:
    static GSBChampionHistory* create(Node* parent) { return built(new GSBChampionHistory(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit GSBChampionHistory(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;

    RowList* list_ = nullptr;
    Node* nobody_ = nullptr;
};

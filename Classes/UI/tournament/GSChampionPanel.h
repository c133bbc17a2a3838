#pragma once
#include "UI/tournament/GSPanelBase.h"

// The last champion, to be adored once a day.
class GSChampionPanel : public GSPanelBase {
public:
    static GSChampionPanel* create(Node* parent) { return built(new GSChampionPanel(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit GSChampionPanel(Node* parent) : GSPanelBase(parent, GSPanel_Champion) {}
    void init();
    void showChampion();

    WeakPtr<Node> figure_;
};

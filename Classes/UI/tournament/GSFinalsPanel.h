#pragma once
#include "UI/tournament/GSPanelBase.h"

// The finals of both lists, one above the other.
class GSFinalsPanel : public GSPanelBase {
public:
    static GSFinalsPanel* create(Node* parent) { return built(new GSFinalsPanel(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit GSFinalsPanel(Node* parent) : GSPanelBase(parent, GSPanel_Finals) {}
    void init();
    void addChart(int division, Point place);

    Node* charts_ = nullptr;
};

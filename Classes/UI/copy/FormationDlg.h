#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The entrance of the formation map that the server has just told about.
class FormationDlg : public Dialog, public EventHandler {
public:
    static FormationDlg* create(Node* parent);

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit FormationDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;

    void enter();
    void offerPaidEntry(int mapId, int gold);
    void reset();

    int mapId_ = 0;
};

#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The war between the camps. It asks for nothing: the server tells whoever stands on the battlefield.
class CTWarDlg : public Dialog, public EventHandler {
public:
    static CTWarDlg* create(Node* parent) { return built(new CTWarDlg(parent)); }

    void refreshPage();
    // Between the player's own reports and those of the others.
    void switchReports();
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit CTWarDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void checkPageDirty();

    Node* page_ = nullptr;
    bool ownReports_ = true, dirty_ = false;
};

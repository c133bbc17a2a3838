#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The map of the practice sites. It closes when practice has begun on one.
class PracticeDlg : public Dialog, public EventHandler {
public:
    static PracticeDlg* create(Node* parent) { return built(new PracticeDlg(parent)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit PracticeDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void addSite(int site);
};

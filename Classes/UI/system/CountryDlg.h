#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The choice of one of the two camps. It stays until the server has confirmed one.
class CountryDlg : public Dialog, public EventHandler {
public:
    static CountryDlg* create(Node* parent);
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Dialog::Dialog;
    void addCamp(int camp, float x);
    void choose(int camp);
};

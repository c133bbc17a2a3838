#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class MyTextField;

// Looks a clan up by its name or its leader's. The list below shows what is found.
class ClanSearchDlg : public Dialog, public EventHandler {
public:
    // In one camp, or in clan::bothCamps.
    static ClanSearchDlg* create(Node* parent, int camp) { return built(new ClanSearchDlg(parent, camp)); }

    void onEventFired(EventType, IPair*) override { close(); }

private:
    ClanSearchDlg(Node* parent, int camp) : Dialog(parent, Level::feature), camp_(camp) {}
    void init() override;
    MyTextField* putField(const char* caption, float y);
    void search();

    int camp_;
    MyTextField *name_ = nullptr, *leader_ = nullptr;
};

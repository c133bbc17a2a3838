#pragma once
#include "UI/arena/ArenaDlg.h"

// The trials: the choice of one, or the opponents of the one that is running.
class ArenaPractiseDlg : public ArenaDlg {
public:
    static ArenaPractiseDlg* create(Node* parent) { return built(new ArenaPractiseDlg(parent)); }

    void onEventFired(EventType type, IPair*) override;

private:
    using ArenaDlg::ArenaDlg;
    void init() override;
    void refreshPage() override;

    Node* page_ = nullptr;
    bool running_ = false;
};

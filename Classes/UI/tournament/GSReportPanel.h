#pragma once
#include "UI/tournament/GSPanelBase.h"

class RowList;

// The qualifying round and the top 32: the player's own matches, or why he has none.
class GSReportPanel : public GSPanelBase {
public:
    static GSReportPanel* create(Node* parent, GSPanelID stage) { return built(new GSReportPanel(parent, stage)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using GSPanelBase::GSPanelBase;
    void init();
    bool isQualifying() const { return getID() == GSPanel_Group; }
    void showReports();

    Label *record_ = nullptr, *remaining_ = nullptr, *status_ = nullptr;
    RowList* list_ = nullptr;
};

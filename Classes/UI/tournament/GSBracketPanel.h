#pragma once
#include <array>

#include "UI/tournament/GSPanelBase.h"

// The top 8, the top 4 and the semi-final: eight players of the sky or ground list, in two charts. The 32 who fight for
// the top 8 come in four such groups.
class GSBracketPanel : public GSPanelBase {
public:
    static GSBracketPanel* create(Node* parent, GSPanelID stage) { return built(new GSBracketPanel(parent, stage)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using GSPanelBase::GSPanelBase;
    void init();
    bool hasGroups() const { return getID() == GSPanel_8; }
    // An area that shows its picture while it is the chosen one. Returns the picture. Tours find the area by the tag.
    Node* addChoice(const std::string& picture, Point place, int tag, Press choose);
    void addDivisions();
    void addGroups();

    void chooseDivision(int division);
    void chooseGroup(int group);
    void markGroup(int group);
    void showCharts();
    void addChart(int first, Point place);

    std::array<Node*, 2> divisionMarks_{};
    std::array<Node*, 4> groupMarks_{};
    Node* charts_ = nullptr;
    // Until the answer, the model's lists are those of some other stage.
    bool answered_ = false;
};

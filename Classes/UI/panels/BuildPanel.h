#pragma once
#include <vector>

#include "UI/panels/StripPanel.h"
#include "logic/records/NpcObject.h"

// Who stands at a building of the home map, and the next step with them.
class BuildPanel : public StripPanel {
public:
    static BuildPanel* create(Node* parent, int buildingId);

    void RemoveSelf();

private:
    using StripPanel::StripPanel;

    void init(int buildingId);
    void addPerson(const NpcObject& npc, float x);
    // The task that the single button leads to, if there is one.
    void CreateOnlyButton(const std::vector<NpcObject>& people);
    void onNPCClicked(const NpcObject& npc);
    void onTaskClicked();
    void onLevelClicked();  // the button that leaves

    int chosenNpc_ = 0;
};

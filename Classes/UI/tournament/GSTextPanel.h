#pragma once
#include "UI/tournament/GSPanelBase.h"
#include "UI/tournament/TournamentTexts.h"

// The rules, the awards, and the word that the tournament is closed.
class GSTextPanel : public GSPanelBase {
public:
    static GSTextPanel* create(Node* parent, GSPanelID id);

private:
    using GSPanelBase::GSPanelBase;
    void addLines(tournament::Lines lines);
};

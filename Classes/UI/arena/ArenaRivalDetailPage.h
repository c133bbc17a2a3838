#pragma once
#include <string>

#include "UI/arena/ArenaPage.h"
#include "UI/arena/ArenaRequests.h"

class ArenaRivalDlg;
struct ArenaInfo;

// Five rivals on their platforms, and the player's own standing.
class ArenaRivalDetailPage : public ArenaPage {
public:
    static ArenaRivalDetailPage* create(ArenaRivalDlg* dialog);

    // From the tap on a rival until the challenge goes out.
    bool isChallenging() const { return challenging_; }

private:
    using ArenaPage::ArenaPage;
    void addRival(const ArenaInfo& rival, int index);
    void addStanding(ArenaRivalDlg* dialog);

    void chooseRival(Node* figure, const std::string& name);
    void challenge(const std::string& name);
    static void flipPage(arena::Rivals which);

    bool challenging_ = false;
};

#pragma once
#include "UI/upgrade/UpgradePage.h"

// The six holes of a piece. A tap punches a closed one, fills an empty one and empties a full one.
class UpgradeEmbedDlg : public UpgradePage {
public:
    using UpgradePage::UpgradePage;
    void init() override;
    void onRepRecv(EventType type, IPair* result) override;

private:
    // The gem in it, 0 for none, or `closed`.
    int stateOf(int hole) const;
    SpriteButton* addHole(int hole);
    void offerPunch();
    void offerGems();
    void offerRemoval(int hole);
};

/*
 * Supplies the owner, the records and the tap rules of another member's stones to the base class,
 * which draws and times them.
 */
#pragma once
#include "UI/clan/land/StonesDlg.h"

// Another member's dragon-soul stones, to steal from.
class ClanOtherStoneDlg : public StonesDlg {
public:
    static ClanOtherStoneDlg* create(Node* parent, std::uint64_t owner);

    void onEventFired(EventType type, IPair* payload) override;

private:
    using StonesDlg::StonesDlg;
    bool isUnlocked(int stone) const override;
    void decorate(Node* layer, int stone, float x) override;
    void onStoneClicked(int stone) override;

    // Goes with the harvest request.
    std::uint64_t owner_ = 0;
};

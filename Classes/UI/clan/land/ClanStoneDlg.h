/*
 * Adds to the common stone dialog what an owner may do: harvest everything ripe, and pay for
 * unlocking or for skipping a wait.
 */
#pragma once
#include "UI/clan/land/StonesDlg.h"

// The player's dragon-soul stones.
class ClanStoneDlg : public StonesDlg {
public:
    static ClanStoneDlg* create(Node* parent);

private:
    using StonesDlg::StonesDlg;
    void init() override;
    bool isUnlocked(int stone) const override;
    void decorate(Node* layer, int stone, float x) override;
    void onStoneClicked(int stone) override;
    void harvestAll();
    void askToRipen(int stone);
};

#pragma once
#include <array>

#include "UI/upgrade/UpgradePage.h"

// Raises a piece's enhance level, once or up to a target.
class UpgradeEnhance : public UpgradePage {
public:
    // Whether the first of the two materials is chosen. The choice outlives the dialog.
    static inline bool highlightOne = true;

    using UpgradePage::UpgradePage;
    void init() override;
    void onRepRecv(EventType type, IPair* result) override;

private:
    SpriteButton* createMixUI(bool first, Point place);
    void addMarkers();
    void createEnhanceValueUI();
    void addValue(float x, float fontSize, const std::string& now, const std::string& next);
    void addButtons(SpriteButton* secondMaterial);

    int material(bool first) const;
    int maxLevel() const;
    void onBtnMaterialChoose(bool first);
    void onBtnEnhance();
    void onBtnAutoEnhance();
    void sparkle(int marker, bool success);

    std::array<Node*, 2> frames_{};  // around the materials
};

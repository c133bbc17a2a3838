/*
 * Declares a page holding the ids of two fighters, one for each Side, along with their face nodes,
 * the row nodes of what can be exchanged, and the ticks. Taps on faces, ticks and buttons arrive
 * at the private handlers, and hasBoth tells whether both sides are filled.
 */
#pragma once
#include <array>

#include "UI/common/base/Page.h"
#include "UI/common/kit/TickBox.h"
#include "UI/fighter/FighterTexts.h"

// Two fighters exchange what the player ticks: level, potential, soul, pills.
class FighterInheritPage : public Page {
public:
    static FighterInheritPage* create(Dialog* dialog) { return built(new FighterInheritPage(dialog)); }

private:
    enum Side { Left, Right };

    explicit FighterInheritPage(Dialog* dialog) : Page(dialog, /*z*/ 2, /*priorityOffset*/ 3) {}
    void init() override;
    void addRow(Node* background, fighter::InheritRow row, const char* caption, float y);
    void show(Side side);
    // Null until one is chosen.
    const Fighter* chosen(Side side) const;
    bool hasBoth() const { return chosen(Left) && chosen(Right); }

    void onBtnFaceClick(Side side);
    void onFighterSelected(Side side, int fighterId);
    void onBtnCheckClick(fighter::InheritRow row);
    void onBtnPreviewClick();
    void onBtnInheritClick();

    // Both start at 0, before a fighter is chosen.
    std::array<int, 2> ids_{};
    std::array<Node*, 2> faces_{};
    std::array<Node*, fighter::inheritRows> rows_{};
    Ticks ticks_;
};

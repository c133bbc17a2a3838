/*
 * The panel keeps the hint on show in hint_, so that its regular check touches the nodes only when
 * the advice changes.
 */
#pragma once
#include "UI/common/base/Panel.h"
#include "UI/panels/MapDelegates.h"

class Sprite;
class StrokeLabel;

// What the player might do next on the clan land. A tap leads him there.
class LandDirectPanel : public Panel {
public:
    static LandDirectPanel* create(Node* parent, LandInfoNodeDelegate* land) {
        return built(new LandDirectPanel(parent, land));
    }

private:
    // The values are row numbers of the table of hints in the source file; a new one needs its row
    // there.
    enum Hint { None = 0, TakeAward = 1, TakeSeat = 2, VisitStone = 3, Stroll = 4 };

    LandDirectPanel(Node* parent, LandInfoNodeDelegate* land) : Panel(parent), land_(land) {}
    void init();
    static Hint findHint();
    void onCheckDirect();
    void onChangeDirect(Hint hint);
    void onButtonClicked();

    // Weak, as the scene may be gone before a tap.
    WeakPtr<LandInfoNodeDelegate> land_;
    Hint hint_ = None;
    Node* button_ = nullptr;
    Sprite *title_ = nullptr, *picture_ = nullptr;
    StrokeLabel* text_ = nullptr;
};

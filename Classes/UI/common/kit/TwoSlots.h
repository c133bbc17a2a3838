#pragma once
#include <array>
#include <functional>

#include "core/Callback.h"
#include "core/EventManager.h"
#include "scene/Node.h"

class ItemCell;
class TouchHost;

// The two pieces of an inheritance at the top of a page: the source on the left, the target on the right. They are
// filled in this order and emptied in the other. It also shows the server's answer. The page needs its size before.
//   slots_ = TwoSlots::create(this, {.openInfo = [this](int piece, Callback takeDown) { … }});
//   slots_->onTakenDown = slots_->onSuccess = {this, &InheritPage::refresh};
//   if (slots_->fill(piece)) refresh();
class TwoSlots : public Node, public EventHandler {
public:
    struct Look {
        float y = 89;  // percent of the page
        bool showsEnhanceLevels = false;
        // Opens the window of a piece, whose "拆下" is to call `takeDown`.
        std::function<void(int piece, Callback takeDown)> openInfo;
    };
    // Whether his VIP level allows an inheritance. He is told when it does not.
    static bool mayInherit();

    // Pieces go by their running numbers; 0 is an empty slot.
    static TwoSlots* create(TouchHost* page, const Look& look, int source = 0, int target = 0);

    int getSource() const { return pieces_[Source]; }
    int getTarget() const { return pieces_[Target]; }
    bool isFull() const { return getSource() && getTarget(); }
    // Into the first empty slot. False when there is none, or when the piece is the source already.
    bool fill(int piece);

    Handler<> onTakenDown;
    // The model has the new values by then.
    Handler<> onSuccess;

    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    enum Slot { Source, Target };
    void show();
    void takeDown(Slot slot);
    void celebrate();

    Look look_;
    std::array<int, 2> pieces_{};
    std::array<ItemCell*, 2> cells_{};
    bool celebrating_ = false;
};

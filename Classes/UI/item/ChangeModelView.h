#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/FightingPlayer.h"

// The figure into which a trump turns its wearer. A tap makes it attack.
class ChangeModelView : public Dialog, public FightingPlayerDelegate {
public:
    // To the right of the reference, which may be null.
    static ChangeModelView* create(Node* parent, int itemId, Node* reference);

    void onActionNextId(int) override;

private:
    explicit ChangeModelView(Node* parent) : Dialog(parent, Level::itemWindow) {}
    void place(Node* reference);
    void build(int itemId);

    FightingPlayer* figure_ = nullptr;
};

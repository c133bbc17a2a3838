#pragma once
#include "scene/Layer.h"

// An equipped skill in its release slot. Each is drawn twice: as a card that stays, and under it as an icon that moves.
class PSkill : public Layer {
public:
    // The middle of a slot, in percents of the page.
    static Point placeOf(int slot);

protected:
    PSkill(Node* page, int z, int skillId, int slot);
    void goHome();

    const int skillId_, slot_;
};

class DockPSkill : public PSkill {
public:
    static DockPSkill* create(Node* page, int skillId, int slot);

private:
    DockPSkill(Node* page, int skillId, int slot);
};

// Dropped at the height of another slot, it asks the server for that slot and waits there for the answer.
class DragPSkill : public PSkill {
public:
    static DragPSkill* create(Node* page, int skillId, int slot, int fighterId);

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;

private:
    DragPSkill(Node* page, int skillId, int slot, int fighterId);
    // Its own slot when the height belongs to none.
    int slotAt(float y);

    const int fighterId_;
};

#pragma once
#include "UI/shenqi/ShenQiRequests.h"

struct Equipment;

// The artefact that the player has picked. The list page sets it and says so by EventType_ShenQiSelectChanged, which is
// also how the server's results arrive: its "type" tells them apart.
class ShenQiInterData {
public:
    static ShenQiInterData* get();

    // By its running number; 0 is none.
    void select(int itemId) { itemId_ = itemId; }
    // Null without one, and when it has left the model.
    const Equipment* artefact() const;
    // The same as requests name it, with item 0 then.
    shenqi::Piece selected() const;

private:
    int itemId_ = 0;
};

#pragma once
#include <vector>

#include "logic/records/Pack.h"

// For the compose dialog's script pages: the bag's stacks as they were when it was made, one after the other.
class ComposeLuaDlg {
public:
    ComposeLuaDlg();

    // The next one by item id, whatever the scripts pass; an empty one after the last.
    PileItem getPacketItem(int unused);
    int getPacketItemSize() const { return int(stacks_.size()); }

private:
    std::vector<PileItem> stacks_;
    std::size_t next_ = 0;
};

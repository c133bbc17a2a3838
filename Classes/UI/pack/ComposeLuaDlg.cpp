/*
 * Copies the stacks once and deals out one per call, so later changes of the bag do not show.
 */
#include "UI/pack/ComposeLuaDlg.h"

#include "logic/DataManager.h"

ComposeLuaDlg::ComposeLuaDlg() {
    for (const auto& [id, stack] : model().getItems()) stacks_.push_back(stack);
}

PileItem ComposeLuaDlg::getPacketItem(int /*whatever the scripts pass*/) {
    return next_ < stacks_.size() ? stacks_[next_++] : PileItem();
}

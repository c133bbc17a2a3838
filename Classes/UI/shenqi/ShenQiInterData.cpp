/*
 * Holds one selection for the whole program as a number, and looks the piece up at each call, so
 * no pointer to it can go stale.
 */
#include "UI/shenqi/ShenQiInterData.h"

#include "logic/DataManager.h"

ShenQiInterData* ShenQiInterData::get() {
    static ShenQiInterData selection;
    return &selection;
}

const Equipment* ShenQiInterData::artefact() const {
    return model().findEquipment(std::uint32_t(itemId_));
}

shenqi::Piece ShenQiInterData::selected() const {
    return upgrade::pieceNamed(artefact() ? itemId_ : 0);
}

#pragma once
#include "UI/upgrade/UpgradeRequests.h"

// What the artefact dialog asks of the server. Seal slots count from 0.
namespace shenqi {

using upgrade::Piece;

void requestSmelt(Piece artefact, const Bag::Cell& fragments);
// The material is a stack's item or the running number of a second artefact of the same kind.
void requestEnhance(Piece artefact, int material, bool bound);

void requestSeal(Piece artefact, int slot, int material, bool bound);
// `seal` is the material that is in the slot.
void requestReset(Piece artefact, int slot, int seal, bool boundCharm);
void requestRelease(Piece artefact, int slot);

// The flags are those of ArtefactRules.
void requestExchange(Piece source, Piece target, int optionFlags);

}  // namespace shenqi

#pragma once
#include "UI/pack/PackRequests.h"

class Node;

// What the player does with the things in his bag. None of it belongs to the grid, which any change of the bag renews:
// the cell travels by value through count dialog and question.
namespace pack {

// Browsing, or choosing cells for one of the batches.
enum class Mode { Browse, IntoCauldron, Sell, Decompose };

// One of ItemInfor::Function: asks how many, and whatever else has to be asked, then sends.
void operate(Node* bag, const PackRules::Cell& cell, int function);
// The chosen cells, without those that are too good for a batch.
void submit(PackRules::Tab tab, Mode mode, const Cells& selection);

}  // namespace pack

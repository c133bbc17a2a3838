#pragma once
#include <string>

class Node;

// An item's icon in a frame, only to be looked at. Its position is its middle.
Node* framedItem(int itemId, const std::string& frame = "common/item_bk5.png");

#pragma once
#include "base/Geometry.h"

class Node;
struct CTRelationInfo;

// One person in the friends dialog.
namespace FriendListItem {

constexpr Colour nameColour{7, 238, 7};

Size size();
void draw(Node* row, const CTRelationInfo& person);
void mark(Node* row, bool selected);
// In its frame, around its middle.
Node* portrait(const CTRelationInfo& person);

}  // namespace FriendListItem

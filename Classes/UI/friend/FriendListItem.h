#pragma once
#include "UI/common/base/Palette.h"
#include "base/Geometry.h"

class Node;
struct CTRelationInfo;

// One person in the friends dialog.
namespace FriendListItem {

constexpr Colour nameColour = palette::green;

Size size();
void draw(Node* row, const CTRelationInfo& person);
void mark(Node* row, bool selected);
// In its frame, around its middle.
Node* portrait(const CTRelationInfo& person);

}  // namespace FriendListItem

#pragma once
#include <initializer_list>
#include <string>

#include "base/Geometry.h"

class Dialog;
class EditBox2;
class Label;
class Node;
class Sprite;

// What the hall, the room and their small dialogs share. Places are percents of the parent.
namespace team {

// Makes the dialog as large as the window, with the chat's button in its corner. Returns the panel in its middle.
Sprite* putPanel(Dialog* dialog, const char* title);

// Across a card or a slot.
void putDividers(Node* parent, std::initializer_list<float> heights);
Sprite* putHead(Node* parent, const char* frame, int headId, Point place, float scale);
// A player's name, cut to a width; both numbers in design units. It stands on its middle.
Label* putName(Node* parent, const std::string& name, Point place, float width, float fontSize, Colour colour);

EditBox2* putNumberBox(Dialog* dialog, int digits, Point place);
EditBox2* putPasswordBox(Dialog* dialog, Point place);

}  // namespace team

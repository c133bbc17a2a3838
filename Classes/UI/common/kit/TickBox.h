#pragma once
#include "base/Handler.h"

class SpriteButton;

// A box that a tap ticks and unticks, and that then tells which. For the caller to place:
//   putControl(this, tickBox(false, {this, &CreateRoomDlg::showPasswordBox}), {10, 45});
SpriteButton* tickBox(bool ticked, Handler<bool> changed);

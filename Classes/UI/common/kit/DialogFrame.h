#pragma once
#include <string>

#include "UI/common/widgets/SpriteButton.h"

class Dialog;
class Sprite;

// The two frames in which dialogs come. The close button closes the dialog unless it gets something else to do.
//   DialogFrame::full(this, {.titlePicture = "common/title/fighter.png"});
//   guide->add({505}, DialogFrame::full(this).closeButton);
//   guide->add({505}, DialogFrame::small(this, {.size = {230, 168}, .title = "购买"}));
namespace DialogFrame {

struct Full {
    std::string titlePicture = {};
    std::string title = {};
    bool titleBar = true;
    // Where the close button stands: on the dialog's corner or on the background's.
    bool closeButtonOnBackground = false;
    // Makes the dialog as large as the background, in the middle of the window. Otherwise it keeps its size, by which
    // its pages are placed.
    bool resizesDialog = true;
    bool closeByTouchOut = true;
    Press close = {};
};
struct Parts {
    Sprite* background;
    SpriteButton* closeButton;
};
Parts full(Dialog* dialog, const Full& look = {});

struct Small {
    Size size{220, 140};  // design units
    std::string title = {};
    bool divider = false;
    bool closeButton = true;
    int opacity = 242;
    Press close = {};
};
// The dialog takes the size and stands in the middle of its parent. Returns the close button, if it has one.
SpriteButton* small(Dialog* dialog, const Small& look = {});
// The small frame in another look: 230 by 168, an outlined title over a golden line, the full frame's close button.
SpriteButton* ruled(Dialog* dialog, const std::string& title);

}  // namespace DialogFrame

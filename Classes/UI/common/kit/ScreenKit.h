#pragma once
#include <string>
#include <vector>

#include "UI/common/base/TouchHost.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "core/Callback.h"
#include "draw/Sprite.h"

// The words of a layout. Each adds something at a place, in percents of the parent, and returns it:
//   putPicture(this, "common/line.png", {50, 80});
//   putText(this, "等级", {20, 70}, {.size = 14, .colour = UIAdapter::light});
//   putButton(this, "确 定", {this, &DepotDlg::confirm}, {50, 15});
//   putControl(this, ItemCell::create(itemId), {50, 50});

inline UIAdapter& ui() {
    return *UIAdapter::sharedUIAdapter();
}

// Null is ignored. A layer lands there with its lower left corner.
template <class T>
T* put(Node* parent, T* node, Point place, int z = 0) {
    parent->addChild(node, z);
    ui().setPosition(node, place.x, place.y);
    return node;
}

Sprite* putPicture(Node* parent, const std::string& picture, Point place, int z = 0);

// In design units.
struct TextLook {
    float size = 12;
    Colour colour = Colour::white;
    // With a width the text wraps in a box, and the place is the middle of that box. Without one, a text aligned to the
    // left begins at the place, and one aligned to the right ends there.
    float width = 0;
    float height = 0;
    Align align = Align::Centre;
    bool outline = false;
    int z = 2;
};
Label* putText(Node* parent, const std::string& text, Point place, const TextLook& look = {});

// A control also enters the screen's touch list. The parent is the screen, or some node on it.
template <class T>
T* putControl(TouchHost* screen, Node* parent, T* control, Point place, int z = 1) {
    screen->addToTouchList(control);
    return put(parent, control, place, z);
}
template <class T>
T* putControl(TouchHost* screen, T* control, Point place, int z = 1) {
    return putControl(screen, screen, control, place, z);
}
// The common text button; the width is in design units, or asWideAsText.
TextButton* putButton(TouchHost* screen, const std::string& text, Press press, Point place, int width = 60);
// An empty picture, for buttons over what is drawn already.
constexpr char emptyPicture[] = "chat/btnClick.png";
SpriteButton* putPictureButton(TouchHost* screen, const std::string& picture, Press press, Point place);

// To tell the player something:
//   notice(text)                      what he may miss: a yellow line that floats over the middle of the screen
//   ChoiceDlg::createForPrompt(text)  why his tap did nothing: a small prompt that any touch closes
//   CommonUI::showMsgDlg(text)        the same in a frame with a button, for scripts and whoever is below the screens
//   ExtendedMsgDlg::create(...)       long rules, in a frame of any size
void notice(const std::string& text);

// To let him type:
//   ui().createEditBox(size)    a name or a number: a tap opens the device's own dialog, which covers the screen
//   ui().createTextField(...)   a text of several lines, or what has to be seen beside it: typed in its place, with a
//                               KeyboardLift where the keyboard would cover it
//   MyTextField                 the same as one line on a dark box, in the clan's search and on its memo board only
//   CountStepper                how many: with buttons, and either of the first two to type into

// A question over the current scene:
//   ask("确定取出该物品？", [id] { clan::requestTakeOut(id); });
// An answer that only sends a request needs no target and goes out even when the page that asked is gone.
Node* ask(const std::string& text, Handler<> yes);

// The framed question, with a title and what else it needs.
struct Question {
    std::string title;
    std::string text;
    Callback yes;
    Callback no = {};
    Pair values = {};          // handed to yes and no
    std::string yesText = {};  // "确 定"
    std::string noText = {};   // "取 消"
    std::vector<MultiColorInforText> runs = {};
    bool closeButton = false;
};
Node* ask(const Question& question);

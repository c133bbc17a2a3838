#pragma once
#include "UI/common/base/Palette.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/RowList.h"

class Dialog;

// What the clan's screens have in common. Sizes in design units, places in percents.
namespace clan {

using palette::green, palette::yellow;
constexpr Colour grey{100, 100, 100};
constexpr const char* emblem = "home/left/clan.png";

// A text in the usual colour, around its place or from it on.
constexpr TextLook centred(float size, Colour colour = UIAdapter::light) {
    return {.size = size, .colour = colour};
}
constexpr TextLook leftAligned(float size, Colour colour = UIAdapter::light) {
    return {.size = size, .colour = colour, .align = Align::Left};
}
constexpr TextLook outlined(TextLook look) {
    look.outline = true;
    return look;
}

// One platform has no chat groups, so its clans have no number of one.
bool hasGroups();
std::string sciencePicture(int science);
std::string skillPicture(int skill);

void write(Label* label, const std::string& text, Colour colour);
void drawFrame(Node* node, const Rect& box);
// A separating line, stretched to the width.
void putRule(Node* parent, const std::string& picture, Point place, float width);

// With its lower left corner at the place.
RowList* putList(TouchHost* screen, Size size, float rowHeight, Point place, int columns = 1);
// A row for each item. The list keeps a copy of them, since it draws rows only as they come into sight.
template <class Items, class Draw>
void showRows(RowList* list, const Items& items, Draw draw) {
    list->setRows(int(items.size()), [draw, kept = std::vector(items.begin(), items.end())](Node* row, int index) {
        draw(row, kept[std::size_t(index)]);
    });
}

// A face or an icon in its frame. `shrink` is taken off the scale at which it would fill that.
struct Framed {
    Sprite* frame;
    Sprite* picture;  // null when there is none
};
Framed putFramed(Node* parent, const std::string& picture, Point place, float shrink = 0.2f);

// A cell of the grids of sciences, skills and items.
struct Card {
    std::string picture;
    float shrink = 0;
    std::string level = {};
    std::string name, number;
    Press press;
};
void putCard(RowList* grid, Node* cell, const Card& card);

// A player's own words, hanging from the middle of the box's upper edge. What the box cannot hold is cut off.
Label* putParagraph(Node* parent, const std::string& text, Point place, Size box);

// The frame of a short field, from the place to the right.
Sprite* putFieldFrame(Node* parent, Point place, float scaleX);
// A tap on the frame opens the keyboard for the field.
void typeOnTap(TouchHost* screen, Node* frame, Handler<> attach);

// How far a dialog rises, in points, for the low and the high keyboard of tablets and of phones.
struct Raises {
    float tabletLowKeyboard = 0, tabletHighKeyboard = 0, phoneLowKeyboard = 0, phoneHighKeyboard = 0;
};
KeyboardLift* liftForKeyboard(Node* dialog, std::function<Raises()> raises);
KeyboardLift* liftForKeyboard(Node* dialog, const Raises& raises);

void prompt(const std::string& text);

}  // namespace clan

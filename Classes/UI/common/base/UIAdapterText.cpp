/*
 * Makes labels, text fields and drawn numbers, and finds the words and colours that go with
 * values. The makers of boxed texts work alike: boxHeight finds the room in design units, getSize
 * turns it into points, and the widget is created with the common font. Overloads for numbers and
 * the _Lang forms pass their work on to the plain ones. The tables of numerals and colours keep a
 * neutral entry at index 0, which also answers for values out of range.
 */
#include <algorithm>
#include <array>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "base/Utf8.h"
#include "input/TextField.h"
#include "logic/FighterLook.h"
#include "scene/Layer.h"

// Room for the lines of a text: a little more without a width, where nothing wraps.
static float boxHeight(float width, float height, float fontSize, int lines) {
    // At font size 12 a line needs 16 units with a width and 17 without. A height of 14 is
    // therefore raised to 16, and three lines with a width get at least 48.
    return std::max(height, (fontSize + (width > 0 ? 4 : 5)) * float(lines));
}

Label* UIAdapter::createTextLabel(const std::string& text, float width, float height, float fontSize, Align align, bool,
                                  int lines) const {
    // A negative width counts as none. boxHeight gets the raw value but treats it the same way, as
    // it only asks whether the width is above 0.
    Size box = getSize(std::max(width, 0.0f), boxHeight(width, height, fontSize, lines));
    return Label::create(text, getFontName(), getSize(fontSize), box, align);
}

Label* UIAdapter::createTextLabel(int number, float width, float height, float fontSize, Align align, bool flag,
                                  int lines) const {
    return createTextLabel(std::to_string(number), width, height, fontSize, align, flag, lines);
}

// Of the _Lang forms only the StrokeLabel converts texts, and only those that are set later, which came with the game.
Label* UIAdapter::createTextLabel_Lang(const std::string& text, float width, float height, float fontSize, Align align,
                                       bool flag, int lines) const {
    return createTextLabel(text, width, height, fontSize, align, flag, lines);
}

Label* UIAdapter::createSimpleLabel(const std::string& text, float fontSize, bool) const {
    return Label::create(text, getFontName(), getSize(fontSize));
}

Label* UIAdapter::createSimpleLabel_Lang(const std::string& text, float fontSize, bool flag) const {
    return createSimpleLabel(text, fontSize, flag);
}

TextField* UIAdapter::createTextField(const std::string& placeholder, float width, float height, float fontSize,
                                      Align align, bool, int lines) const {
    constexpr float anyWidth = 1;  // a field without a width has the lower box, too
    // At font size 12 the box is at least 16 high whatever the width, where a label without a
    // width would have 17.
    Size box = getSize(std::max(width, 0.0f), boxHeight(anyWidth, height, fontSize, lines));
    return TextField::create(placeholder, getFontName(), getSize(fontSize), box, align);
}

StrokeLabel* UIAdapter::createStrokeLabel(const std::string& text, float width, float height, float fontSize,
                                          Align align, Colour colour, bool, int lines) const {
    Size box = getSize(std::max(width, 0.0f), boxHeight(width, height, fontSize, lines));
    // Everything is in points by now: the box was converted as a whole, the font size is converted
    // here.
    return StrokeLabel::create(text, box.width, box.height, getSize(fontSize), getFontName(), colour, align);
}

StrokeLabel* UIAdapter::createStrokeLabel(int number, float width, float height, float fontSize, Align align,
                                          Colour colour, bool flag, int lines) const {
    return createStrokeLabel(std::to_string(number), width, height, fontSize, align, colour, flag, lines);
}

StrokeLabel* UIAdapter::createStrokeLabel_Lang(const std::string& text, float width, float height, float fontSize,
                                               Align align, Colour colour, bool flag, int lines) const {
    StrokeLabel* label = createStrokeLabel(text, width, height, fontSize, align, colour, flag, lines);
    // Switched on once the label exists, so the text it was created with stays as given and later
    // ones are converted.
    label->setLang(true);
    return label;
}

std::string UIAdapter::getFontName(bool) const {
    return "DroidSansFallback";
}

std::vector<std::string> UIAdapter::splitString(const std::string& text) const {
    // Cuts between characters, not bytes. A common Chinese character takes three bytes in UTF-8
    // and would be broken by a cut inside it.
    return utf8::split(text);
}

std::string UIAdapter::getTime(int seconds) const {
    // 3725 seconds are 1 hour, 125 seconds over, which hold 2 minutes, and 5 seconds: "01:02:05".
    // Hours do not start again after a day, so 90000 gives "25:00:00".
    return format("%02d:%02d:%02d", seconds / 3600, seconds % 3600 / 60, seconds % 60);
}

std::string UIAdapter::getChineseNumByNum(int number) const {
    // The zero at the front makes the index equal to the number.
    constexpr std::array names{"零", "一", "二",   "三",   "四",   "五",   "六",   "七",  "八",
                               "九", "十", "十一", "十二", "十三", "十四", "十五", "十六"};
    // Zero, negative numbers and those from 17 on give "零".
    return names[number > 0 && number < int(names.size()) ? number : 0];
}

namespace {
// For what is good or rare. Most differ a little from the palette's colours of the same names.
constexpr Colour green{54, 255, 0}, blue{11, 218, 255}, purple{226, 63, 255}, yellow{255, 240, 0}, orange{247, 141, 37},
    red{249, 50, 23};
}  // namespace

// By the class of the fighter's potential, counted from 1.
Colour UIAdapter::getColorByFighterColorLevel(int level) const {
    // Level 1 is green and 5 is orange. Level 0 and all others outside the table are white.
    constexpr std::array colours{Colour::white, green, blue, purple, yellow, orange};
    return colours[level > 0 && level < int(colours.size()) ? level : 0];
}

Colour UIAdapter::getColorByItemColorType(int type) const {
    // Shifted by one against the fighters' table: blue is type 3 here but level 2 there. Types 1
    // and 6 are white like the unknown ones, and 7 is red.
    constexpr std::array colours{Colour::white, Colour::white, green, blue, purple, yellow, Colour::white, red};
    return colours[type > 0 && type < int(colours.size()) ? type : 0];
}

Colour UIAdapter::getColorByFighterPotential(float potential) const {
    // The added 1 turns a class into a level: class 0 is level 1 and so green.
    return getColorByFighterColorLevel(FighterLook::potentialClass(potential) + 1);
}

Layer* UIAdapter::getImageNum(int number, int digits, bool enhance, const std::string& sheet, float digitWidth,
                              float digitHeight) const {
    // A sheet that is named goes before both usual ones, whatever `enhance` says.
    std::string name = !sheet.empty() ? sheet : enhance ? "enhancenum" : "itemnum";
    // The usual digits are given in design units and converted; those of a named sheet are in
    // points already and must not be scaled again.
    Size cell = sheet.empty() ? getSize(8, 12) : Size(digitWidth, digitHeight);
    // With three cells of 16 by 24 points, digits start 15 points apart and the layer is 48 + 2 +
    // 2 = 52 wide and 26 high.
    int cells = digits > 0 ? digits : digitCount(number);
    // Neighbours overlap by a point, yet the row is as wide as if a point lay between them.
    return digitRow(number, {.sheet = "zzz/" + name + ".plist",
                             .format = name + "_%d.png",
                             .cell = cell,
                             .cells = cells,
                             .step = cell.width - 1,
                             .size = {cell.width * cells + 2 + (cells - 1), cell.height + 2},
                             .margin = 1,
                             .sign = enhance ? "enhancenum_11.png" : ""});
}

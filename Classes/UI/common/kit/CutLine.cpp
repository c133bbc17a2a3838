/*
 * Fits a line of text into a given width, either by dropping characters from its end or by scaling
 * the finished label.
 */
#include "UI/common/kit/CutLine.h"

#include "UI/common/kit/ScreenKit.h"
#include "base/Utf8.h"
#include "logic/ChatMarkup.h"

Label* cutLine(const std::string& text, float width, float fontSize, Colour colour) {
    std::string line = ChatMarkup::shown(text);
    if (Label::measure(line, fontSize) > width) {
        std::string fitting;
        // Room for the ellipsis comes off first: of a width of 100 with an ellipsis of 10, the
        // characters get 90.
        float room = width - Label::measure("…", fontSize);
        for (const std::string& character : utf8::split(line)) {
            if ((room -= Label::measure(character, fontSize)) < 0) break;
            fitting += character;
        }
        line = fitting + "…";
    }
    Label* label = Label::create(line, ui().getFontName(), fontSize);
    label->setColour(colour);
    label->setAnchor({0, 0.5f});
    return label;
}

void shrinkToWidth(Label* line, float width) {
    const float natural = line->getContentSize().width;
    // Going back to 1 lets a label shrunk for a longer text grow again.
    line->setScale(natural > width ? width / natural : 1);
}

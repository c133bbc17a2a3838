/*
 * Colours and lays out a text character by character. The text is split into UTF-8 characters,
 * coloursOf() finds a colour for each by looking for the runs, and layOut() gives each its own
 * label, from the top left onwards. Colours and characters are matched by index, so both have to
 * come from the same split.
 */
#include "UI/common/widgets/MultiColorLabel.h"

#include <algorithm>

#include "base/Utf8.h"
#include "draw/Label.h"

using Characters = std::vector<std::string>;

// A run that goes on beyond the end of the text matches too, which came with the game.
static bool matches(const Characters& text, size_t from, const Characters& run) {
    // In the text "abc" the run "cd" matches at index 2, since just the "c" is compared.
    for (size_t i = 0; i < run.size() && from + i < text.size(); ++i)
        if (text[from + i] != run[i]) return false;
    return true;
}

static std::vector<Colour> coloursOf(const Characters& text, Colour base,
                                     const std::vector<MultiColorInforText>& runs) {
    if (runs.empty()) return std::vector<Colour>(text.size(), Colour::white);
    std::vector<Characters> words;
    for (const auto& run : runs) words.push_back(utf8::split(run.text));

    std::vector<Colour> colours(text.size(), base);
    for (size_t i = 0; i < text.size();) {
        // The first run in the list that matches wins, so with "ab" listed before "abc" the longer
        // one is not reached. The search goes on behind the coloured characters, which keeps a
        // later match from recolouring them.
        size_t run = 0;
        while (run < runs.size() && !matches(text, i, words[run])) ++run;
        if (run == runs.size()) {
            ++i;
            continue;
        }
        // An empty run fits anywhere and takes two characters; that came with the game, too.
        size_t end = std::min(text.size(), i + (words[run].empty() ? 2 : words[run].size()));
        while (i < end) colours[i++] = runs[run].colour;
    }
    return colours;
}

MultiColorLabel* MultiColorLabel::createWithMultiColor(const std::string& text, float fontSize, Colour base,
                                                       const std::vector<MultiColorInforText>& runs, float width,
                                                       float height, const std::string& font) {
    auto* label = autoreleased(new MultiColorLabel);
    label->setContentSize({width, height});
    label->layOut(utf8::split(text), fontSize, coloursOf(utf8::split(text), base, runs), font);
    return label;
}

void MultiColorLabel::layOut(const std::vector<std::string>& text, float fontSize, const std::vector<Colour>& colours,
                             const std::string& font) {
    Size box = getContentSize();
    // With a height of 0 the lines lie below the node's origin.
    float x = 0, top = box.height, lineHeight = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        bool isBreak = text[i] == "\n";
        // A line break is measured as a space, so that an empty line has a height too. This label
        // is not added to the node.
        Label* character = Label::create(isBreak ? " " : text[i], font, fontSize);
        Size size = character->getContentSize();
        lineHeight = std::max(lineHeight, size.height);
        if (!isBreak) {
            character->setColour(colours[i]);
            character->setPosition(x + size.width / 2, top - size.height / 2);
            addChild(character);
            x += size.width;
        }
        // The character that reaches the edge stays on its line.
        if (!isBreak && x < box.width) continue;
        // In a box 30 wide, characters of 12 bring x to 12, 24 and 36, so the third still stands
        // here and sticks out by 6. At a width of 0 each character gets its own line.
        top -= lineHeight;
        x = lineHeight = 0;
    }
}

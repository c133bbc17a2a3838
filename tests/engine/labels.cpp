/*
 * Measures labels without a window: their size with and without a box, where lines break and what
 * a shown part leaves, then the UTF-8 reading and the glyph pictures below them. Many expected
 * numbers rest on a Chinese character being as wide as the font size, so four of them at size 20
 * take 80. Heights are counted in multiples of the line height that the fixture reads once.
 */
#include "draw/Label.h"

#include <gtest/gtest.h>

#include "base/Utf8.h"
#include "draw/Font.h"

namespace {
// A zero in the box leaves that direction to the text.
Size sizeOf(const std::string& text, float size, Size box = {}) {
    return Label::create(text, "DroidSansFallback", size, box)->getContentSize();
}
}  // namespace

class engine_labels : public testing::Test {
protected:
    // No frame runs in these tests, so the pool is emptied by hand and the labels do not outlive
    // their test.
    ~engine_labels() override { releasePool::drain(); }
    const float line = Label::lineHeight(20);
};

TEST_F(engine_labels, HaveTheirSizeWithoutAWindowAndOneLineHeightForAllScripts) {
    EXPECT_EQ(sizeOf("你好", 20), Size(40, line));
    for (std::string text : {"Lv.30", "●", "é", "", "\xFF", "\U0001F600"})
        EXPECT_EQ(sizeOf(text, 20).height, line) << text;
    // The interface font lacks these letters, and an unknown glyph would be as wide for each.
    EXPECT_GT(sizeOf("W", 20).width, sizeOf("i", 20).width * 1.5f);
    EXPECT_NEAR(sizeOf("0", 100).width, 56, 1) << "layouts leave no more room for a digit";
    EXPECT_EQ(sizeOf("一\n二三", 20), Size(40, 2 * line));
}

TEST_F(engine_labels, ABoxIsTheSizeUntilTheTextIsTaller) {
    EXPECT_EQ(sizeOf("a", 20, {20, 30}), Size(20, 30));
    // 50 holds two characters of 20, so four need two lines, and those are taller than the 30 of
    // the box.
    EXPECT_EQ(sizeOf("一二三四", 20, {50, 30}), Size(50, 2 * line));
    EXPECT_EQ(sizeOf("一二三四", 20, {0, 90}), Size(80, 90));
    Label* label = Label::create("一二三四", "DroidSansFallback", 20, {50, 0});
    // Both setters have to measure again: without the box one character is 20 wide and one line
    // high.
    label->setBox({});
    label->setString("一");
    EXPECT_EQ(label->getContentSize(), Size(20, line));
}

TEST_F(engine_labels, WrapAtChineseCharactersAndSpacesButNotInWords) {
    // Latin widths depend on the font, so the limits below are built from a measured word.
    float word = Label::measure("word", 20);
    struct Case {
        std::string text;
        float width;
        int lines;
    };
    // A comma may not begin a line, so at 40 the third case breaks as 一 / 二， / 三 / 四， / 五六. With
    // nothing but commas the rule gives way. Trailing spaces open no new line. A word moves down
    // whole when it does not fit beside 一, which needs 20 where 19 are left, but is split when it
    // is wider than the line. A line takes at least one character, even at width 5.
    for (const Case& it : std::vector<Case>{{"一二三四五", 60, 2},
                                            {"一二三四五", 100, 1},
                                            {"一二，三四，五六", 40, 5},
                                            {"一二三。」", 60, 2},
                                            {"一二!三四~五六", 40, 5},
                                            {"，，，", 40, 2},
                                            {"一二三\n四五", 60, 2},
                                            {"word word", word + 1, 2},
                                            {"word   ", word + 1, 1},
                                            {"一word", word + 19, 2},
                                            {"wordword", word + 1, 2},
                                            {"一二", 5, 2},
                                            {"一\n\n二", 60, 3}})
        EXPECT_EQ(sizeOf(it.text, 20, {it.width, 0}).height, float(it.lines) * line) << it.text;
}

TEST_F(engine_labels, AShownPartIsHeldToTheText) {
    Label* label = Label::create("一二三四", "DroidSansFallback", 20);
    // The text is 80 wide, so of the 100 asked for from 60 on, 20 remain, and the height is cut to
    // the line.
    label->setShownPart({60, 0, 100, 100});
    EXPECT_EQ(label->getContentSize(), Size(20, line));
    // The size is that of the whole new text; a part from 60 on would have left nothing of its 40.
    label->setString("一二");
    EXPECT_EQ(label->getContentSize(), Size(40, line));
}

TEST_F(engine_labels, BrokenUtf8ReadsAsReplacementCharacters) {
    // A sequence cut short and an encoded surrogate become one mark as a whole, while \xC0\x80
    // gives one for each byte. A good character right after a broken one is not swallowed.
    for (auto [bytes, whole] : std::vector<std::pair<std::string, std::string>>{{"a\x80z", "a\uFFFDz"},
                                                                                {"\xE4\xBD", "\uFFFD"},
                                                                                {"\xE4\xBD你", "\uFFFD你"},
                                                                                {"\xC0\x80", "\uFFFD\uFFFD"},
                                                                                {"\xED\xA0\x80", "\uFFFD"},
                                                                                {"\U0001F600é你a", "\U0001F600é你a"}})
        EXPECT_EQ(utf8::encode(utf8::decode(bytes)), whole);
    EXPECT_EQ(utf8::length("你好a"), 3);
    EXPECT_EQ(utf8::split("你a"), (std::vector<std::string>{"你", "a"}));
}

TEST_F(engine_labels, OutlinesLieAroundTheirGlyphs) {
    Font& font = Font::ofSize(24);
    // The loop also meets the zero that ends the literal. Glyphs without a texture have nothing to
    // compare.
    for (char32_t code : U"国一jgWf●Å") {
        const auto &glyph = font.getPicture(code), &outline = font.getOutline(code);
        if (!glyph.texture) continue;
        // The soft edges of the two may differ by a pixel.
        EXPECT_NEAR(outline.offset.x, glyph.offset.x - 1, 1) << int(code);
        EXPECT_NEAR(outline.offset.y, glyph.offset.y - 1, 1) << int(code);
        EXPECT_NEAR(outline.part.width, glyph.part.width + 2, 1) << int(code);
        EXPECT_NEAR(outline.part.height, glyph.part.height + 2, 1) << int(code);
    }
}

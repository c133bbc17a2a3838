/*
 * Checks how a chat line's raw text is turned into something to draw or to click, how typed text
 * is stripped of link marks, and how much history is kept. The reader takes a line apart at its
 * separators, and the number of fields decides the kind, so most cases differ by one field or one
 * character from a valid line. The last test works on the shared model and therefore resets it
 * before and after.
 */
#include <gtest/gtest.h>

#include "base/Utf8.h"
#include "devserver/messages/HostileLines.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"

using namespace ChatMarkup;

namespace {
// Faces stand in brackets.
std::string drawn(const Glyphs& glyphs) {
    // Face 0 means an ordinary character, so a number in brackets stands for a glyph that was
    // recognised as a face.
    std::string text;
    for (const Glyph& glyph : glyphs)
        text += glyph.face ? "[" + std::to_string(glyph.face) + "]" : utf8::encode({glyph.character});
    return text;
}
}  // namespace

TEST(chat_markup, APlainLineHasAColourAndFaces) {
    const std::optional<Colour> none;
    // The letter after the first # is not checked, and a bad hex digit counts as 0: zF, -1 and G0
    // give 15, 1 and 0. A colour with no text behind it stays text. Faces need exactly two digits
    // from 01 to 35, so !051 is left alone. The explicit length 5 keeps the NUL inside the string;
    // it is drawn as a space, like the line break.
    for (const auto& [text, colour, glyphs] : std::vector<std::tuple<std::string, std::optional<Colour>, std::string>>{
             {"#a00a8ff#hello", Colour(0, 168, 255), "hello"},
             {"#af78d25#hi", Colour(255, 255, 255), "hi"},
             {"#?zF-1G0#x", Colour(15, 1, 0), "x"},
             {"#a00a8ff#", none, "#a00a8ff#"},
             {"!05!12好!35", none, "[5][12]好[35]"},
             {"!5 !005 !36 !00 ！05 !051 !", none, "!5 !005 !36 !00 ！05 !051 !"},
             {std::string("a\n\0b\xFF", 5), none, "a  b\uFFFD"}}) {
        const Line line = read(text);
        EXPECT_EQ(line.kind, Kind::Plain) << text;
        EXPECT_EQ(line.colour, colour) << text;
        EXPECT_EQ(drawn(line.glyphs), glyphs);
    }
}

TEST(chat_markup, KindAndNumberFollowFromTheFields) {
    // Gives eight fields, counting the colour. A ninth, the owner's id, makes the line a fighter,
    // and a tenth makes it nothing. Ids from 30000 on are equipment.
    const auto item = [](const std::string& id) { return "#bFF11EE#|gm|" + id + "|gm|Bob|gm|剑|gm|1|gm|0|gm|1|gm|0"; };
    for (const auto& [text, kind, id] :
         std::vector<std::tuple<std::string, Kind, int>>{{"|&0|123|7", Kind::Voice, 123},
                                                         {"#af78d25#|&0|12a|7", Kind::Voice, 0},
                                                         {"|&0|../x|7", Kind::Voice, 0},
                                                         {"|&0|123", Kind::Nothing, 0},
                                                         {"|&0|1|2|3", Kind::Nothing, 0},
                                                         {item("29999"), Kind::Item, 29999},
                                                         {item(" 30000x"), Kind::Equipment, 30000},
                                                         {item("4294967798"), Kind::Item, 0},  // would wrap to 502
                                                         {item("10") + "|gm|7", Kind::Fighter, 10},
                                                         {item("10") + "|gm|7|gm|", Kind::Nothing, 0},
                                                         {"|gm|", Kind::Nothing, 0},
                                                         {"1|gm|2|gm|3|gm|4|gm|5|gm|6|gm|7", Kind::Nothing, 0}}) {
        EXPECT_EQ(read(text).kind, kind) << text;
        EXPECT_EQ(read(text).id, id) << text;
    }
    EXPECT_EQ(read("|&0|123|7").seconds, 7);
    // The number is 2^48 + 30002, which shows that the owner's id keeps its upper bits.
    EXPECT_EQ(read(item("10") + "|gm|281474976740658").ownerId, (1ull << 48) + 30002);
}

TEST(chat_markup, ATeamLinkNamesItsRoom) {
    const auto numbers = [](const Line& line) {
        const Team& team = line.team;
        return std::tuple(team.room, team.dungeon, team.difficulty, team.hasPassword, team.minLevel);
    };
    const Line whole = read("#b36ff00#5|gm|12|gm|3,1|gm|来!01|gm|1|gm|40");
    EXPECT_EQ(numbers(whole), std::tuple(12, 3, 1, true, 40));
    EXPECT_EQ(whole.colour, Colour(54, 255, 0));
    EXPECT_EQ(whole.title, "来!01");

    // The older form has four fields instead of six. Without a comma in the third, dungeon and
    // difficulty are both -1, and the missing fields give no password and level 0.
    const Line old = read("#b36ff00#|gm|12|gm|3|gm|来");
    EXPECT_EQ(numbers(old), std::tuple(12, -1, -1, false, 0));
    EXPECT_EQ(old.colour, Colour(0, 0, 0));
}

TEST(chat_markup, OnlyTheBeginningOfALongLineIsShown) {
    // One character of four bytes in UTF-8, so 200 of them are 800 bytes: the limit counts
    // characters. The 201 below is 200 and the ellipsis.
    const std::string wide = "\U00020000";
    std::string full;
    for (int i = 0; i < 200; ++i) full += wide;
    EXPECT_EQ(shown(full), full);
    EXPECT_EQ(shown(full + wide), full + "…");

    for (const std::string& text : devserver::hostileLines()) {
        const Line line = read(text);
        EXPECT_LE(line.glyphs.size(), 201u);
        EXPECT_LE(utf8::length(line.title), 201);
        EXPECT_LE(utf8::length(line.owner), 201);
    }
    // What makes it a link may come last.
    EXPECT_EQ(read(std::string(60000, 'x') + "|gm|7|gm|1,0|gm|来").team.room, 7);
}

TEST(chat_markup, TypedTextIsNeverALinkOrAClip) {
    // Removal has to be repeated, because taking out one mark can join the halves of another:
    // |g|gm|m|x becomes |gm|x and then x. The voice mark is removed only at the beginning, also
    // when it forms there late, as in the fourth case.
    for (const auto& [typed, sent] : std::vector<std::pair<std::string, std::string>>{
             {"a|gm|b", "ab"}, {"|g|gm|m|x", "x"}, {"|&0||&0|x", "x"}, {"|&|gm|0|12|3", "12|3"}, {"a|&0|b", "a|&0|b"}})
        EXPECT_EQ(clean(typed), sent);
}

TEST(chat_markup, TheHistoryForgetsItsOldestLinesOnlyBeyondSixteenMegabytes) {
    model().init();
    const ChatStruct large{.msg = std::string(60000, 'x')};
    for (int i = 0; i < 275; ++i) model().addChatLine(large);
    EXPECT_EQ(model().getChatList().back()._id, 1);
    for (int i = 0; i < 100; ++i) model().addChatLine(large);
    // 279 lines of 60000 bytes are 16740000, and one more would exceed 16777216. The newest line
    // stands in front.
    EXPECT_EQ(model().getChatList().size(), 279u);
    EXPECT_EQ(model().getChatList().front()._id, 375);
    model().init();
}

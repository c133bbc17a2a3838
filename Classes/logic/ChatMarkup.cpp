/*
 * Takes chat lines apart for showing and prepares text for writing them. read splits a line at the
 * separator and lets the number of fields choose the reader: one for speech and voice clips, four
 * or six for a team, eight or nine for something shown off, while other numbers give an empty
 * Line. Shown text passes through glyphsOf, which limits its length, blanks control characters and
 * picks out faces if asked. withoutMarks and clean take the marks out of text that is to go into a
 * line.
 */
#include "logic/ChatMarkup.h"

#include <algorithm>
#include <charconv>

#include "base/Log.h"
#include "base/Utf8.h"
#include "logic/Bag.h"

namespace ChatMarkup {
namespace {

constexpr std::string_view separator = "|gm|", voiceMark = "|&0|";
// "#a00a8ff#". That of a team has one byte more.
constexpr std::size_t colourTag = 9;
constexpr std::size_t faceLength = 3;

// The fields, but no more than ten: no kind of line has so many.
std::vector<std::string_view> split(std::string_view text, std::string_view at) {
    // The fields are views into the text, which must outlive them. After nine cuts the tenth field
    // takes all that is left, separators included, and read has no case for ten.
    std::vector<std::string_view> fields;
    for (std::size_t end; fields.size() < 9 && (end = text.find(at)) != text.npos; text.remove_prefix(end + at.size()))
        fields.push_back(text.substr(0, end));
    // The rest is added even when empty, so there is at least one field.
    fields.push_back(text);
    return fields;
}

// --- Numbers

enum class Rest { Ignored, Spoils };

// 0 when there is none, or one that does not fit.
template <class T = int>
T number(std::string_view text, Rest rest = Rest::Ignored) {
    while (!text.empty() && (text[0] == ' ' || (text[0] >= '\t' && text[0] <= '\r'))) text.remove_prefix(1);
    // from_chars accepts neither leading blanks nor a plus sign, so both are cut off first.
    if (text.starts_with('+')) text.remove_prefix(1);
    T value = 0;
    const char* end = text.data() + text.size();
    // With Spoils, anything behind the digits makes the result 0: "12x" gives 0, but 12 with
    // Ignored.
    return std::from_chars(text.data(), end, value).ptr == end || rest == Rest::Ignored ? value : 0;
}

// Reads fixed positions, so callers check the length first. "#a00a8ff#" gives 0, 168 and 255; a
// character that is no hex digit counts as 0.
Colour colourOf(std::string_view tag) {
    const auto digit = [&](std::size_t at) {
        int value = 0;
        std::from_chars(&tag[at], &tag[at] + 1, value, 16);
        return value;
    };
    return {digit(2) * 16 + digit(3), digit(4) * 16 + digit(5), digit(6) * 16 + digit(7)};
}

// --- Shown text

bool isDigit(char32_t character) {
    return character >= '0' && character <= '9';
}

// The face that three characters name, or 0.
int faceOf(char32_t mark, char32_t tens, char32_t ones) {
    if (mark != '!' || !isDigit(tens) || !isDigit(ones)) return 0;
    const int face = int(tens - '0') * 10 + int(ones - '0');
    return face <= faces ? face : 0;
}

Glyphs glyphsOf(std::string_view text, bool withFaces) {
    // No glyph takes more than four bytes, so what lies beyond cannot be shown.
    const std::vector<char32_t> characters = utf8::decode(text.substr(0, 4 * (mostShown + 2)));
    // Behind the end this gives 0, which is no digit, so a face may be looked for at the very end
    // of the text.
    const auto at = [&](std::size_t i) { return i < characters.size() ? characters[i] : 0; };
    Glyphs glyphs;
    for (std::size_t i = 0; i < characters.size();) {
        // The ellipsis comes on top of the limit, so a cut text has mostShown + 1 glyphs.
        if (glyphs.size() == mostShown) {
            glyphs.push_back({U'…'});
            break;
        }
        // All digits behind the mark count: "!123" is text.
        const int face = withFaces && !isDigit(at(i + faceLength)) ? faceOf(at(i), at(i + 1), at(i + 2)) : 0;
        const bool isControl = at(i) < ' ' || (at(i) >= 0x7F && at(i) < 0xA0);
        glyphs.push_back(face ? Glyph{.face = face} : Glyph{isControl ? U' ' : at(i)});
        i += face ? faceLength : 1;
    }
    return glyphs;
}

// --- The kinds of lines

Line readTeam(const std::vector<std::string_view>& fields) {
    Line line;
    line.kind = Kind::Team;
    line.colour = fields[0].size() == colourTag + 1 ? colourOf(fields[0]) : Colour(0, 0, 0);
    line.team.room = number(fields[1]);
    if (const auto place = split(fields[2], ","); place.size() == 2) {
        line.team.dungeon = number(place[0]);
        line.team.difficulty = number(place[1]);
    }
    line.title = shown(fields[3]);
    // The line with four fields says nothing of password and level, which then keep their
    // defaults.
    if (fields.size() == 6) {
        line.team.hasPassword = number(fields[4]) != 0;
        line.team.minLevel = number(fields[5]);
    }
    return line;
}

Line readShownOff(std::string_view text, const std::vector<std::string_view>& fields) {
    Line line;
    line.id = number(fields[1]);
    line.owner = shown(fields[2]);
    line.title = shown(fields[3]);
    line.kind = line.id >= int(Bag::firstPiece) ? Kind::Equipment : Kind::Item;
    // A ninth field makes it a fighter whatever the id, so this overrides the kind chosen above.
    if (fields.size() == 9) {
        line.kind = Kind::Fighter;
        // ChatLink writes the owner as a signed number, so a very large id arrives negative, and
        // the cast restores it.
        line.ownerId = std::uint64_t(number<std::int64_t>(fields[8]));
        line.glyphs = readFaces(text);
    }
    return line;
}

Line readSpoken(std::string_view text) {
    Line line;
    // Both hashes must be in place and some text must follow; otherwise the tag is shown as
    // ordinary text.
    if (text.size() > colourTag && text[0] == '#' && text[colourTag - 1] == '#') {
        // The orange that the world channel sends is shown as white.
        const Colour colour = colourOf(text);
        line.colour = colour == Colour(247, 141, 37) ? Colour::white : colour;
        text.remove_prefix(colourTag);
    }
    if (!text.starts_with(voiceMark)) {
        line.kind = Kind::Plain;
        line.glyphs = readFaces(text);
    } else if (const auto items = split(text.substr(voiceMark.size()), "|"); items.size() == 2) {
        line.kind = Kind::Voice;
        line.id = number(items[0], Rest::Spoils);
        line.seconds = number(items[1], Rest::Spoils);
    }
    return line;
}

}  // namespace

Line read(std::string_view text) {
    const auto fields = split(text, separator);
    switch (fields.size()) {
        case 1:
            return readSpoken(text);
        case 4:
        case 6:
            return readTeam(fields);
        case 8:
        case 9:
            return readShownOff(text, fields);
        default:
            return {};
    }
}

Glyphs readFaces(std::string_view text) {
    return glyphsOf(text, true);
}

// The way through glyphs and back applies the length limit and the blanks, while faces stay as
// their three characters.
std::string shown(std::string_view text) {
    return written(glyphsOf(text, false));
}

// --- Writing

std::string written(const Glyphs& glyphs) {
    std::string text;
    for (const Glyph& glyph : glyphs) {
        if (glyph.face)
            text += faceCode(glyph.face);
        else
            utf8::append(text, glyph.character);
    }
    return text;
}

std::string faceCode(int face) {
    return format("!%02d", face);
}

// Clip 12 of 5 seconds becomes "|&0|12|5", which readSpoken takes apart again.
std::string voiceLine(int clip, int seconds) {
    return std::string(voiceMark) + format("%d|%d", clip, seconds);
}

// Both drop from the end of what they have written, so what closes up is found in the same pass.
std::string withoutFaces(std::string_view text) {
    std::string result;
    for (char byte : text) {
        result += byte;
        const std::size_t size = result.size();
        if (size >= faceLength && faceOf(char32_t(result[size - 3]), char32_t(result[size - 2]), char32_t(byte)))
            result.resize(size - faceLength);
    }
    return result;
}

// In "|g|gm|m|" the inner mark goes first, the outer halves then meet, and nothing is left.
std::string withoutMarks(std::string_view text) {
    std::string result;
    for (char byte : text) {
        result += byte;
        if (result.ends_with(separator)) result.resize(result.size() - separator.size());
    }
    return result;
}

// Separators have to go first, since removing one can form a voice mark: "|&|gm|0|" becomes
// "|&0|". Only marks at the start are dropped, where readSpoken looks for them.
std::string clean(std::string_view typed) {
    const std::string text = withoutMarks(typed);
    std::string_view rest = text;
    while (rest.starts_with(voiceMark)) rest.remove_prefix(voiceMark.size());
    return std::string(rest);
}

}  // namespace ChatMarkup

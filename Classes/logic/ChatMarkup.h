#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Geometry.h"

// The one reader of chat lines; ChatLink writes their links. Every line is a stranger's and may have 65,535 bytes: its
// kind and numbers come from all of it, but only its beginning is shown.
//   #a00a8ff#hello!07                    a colour, text and faces
//   |&0|5001|6                           a voice clip and its seconds
//   #bFF11EE#|gm|502|gm|Bob|gm|Pill|gm|… a link, whose kind follows from the number of its fields
namespace ChatMarkup {

constexpr int faces = 35;
// What is longer ends in "…".
constexpr int mostShown = 200;

// A character, or from 1 on a face.
struct Glyph {
    char32_t character = 0;
    int face = 0;
};
using Glyphs = std::vector<Glyph>;

enum class Kind { Plain, Voice, Item, Equipment, Fighter, Team, Nothing };

struct Team {
    int room = -1, dungeon = -1, difficulty = -1;
    bool hasPassword = false;
    int minLevel = 0;
};

struct Line {
    Kind kind = Kind::Nothing;
    std::optional<Colour> colour;
    // What a plain line shows. Of a fighter's link, its whole markup: the link takes as much height as that would.
    Glyphs glyphs;
    // What a link shows: the name of the item or fighter, the call of the team.
    std::string title;
    std::string owner;
    std::uint64_t ownerId = 0;
    // The clip, item, piece or fighter.
    int id = 0;
    int seconds = 0;
    Team team;
};

Line read(std::string_view text);
// Text and faces, whatever marks it holds.
Glyphs readFaces(std::string_view text);
// Any outside text made fit for one label: limited, whole UTF-8, blanks for control characters.
std::string shown(std::string_view text);

// The glyphs as they are typed, with "!07" for a face.
std::string written(const Glyphs& glyphs);
std::string faceCode(int face);
std::string voiceLine(int clip, int seconds);
// Without face codes, also those that digits follow and those that only form when another is taken out.
std::string withoutFaces(std::string_view text);

// Without the separator of links, which may not come from a name.
std::string withoutMarks(std::string_view text);
// Typed text that cannot be read as a link or a voice clip.
std::string clean(std::string_view typed);

}  // namespace ChatMarkup

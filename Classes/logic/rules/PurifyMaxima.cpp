/*
 * Tells how large an extra attribute can get, by its type, colour, level and career. Both public
 * functions go the same way: a key without a row gives 0, an exact row is taken if there is one,
 * and only then is the value computed. Equipment has a step in between, since colours 5 and 7 can
 * be derived from each other's rows. Types start at 1 and columns at 0, so the range check has to
 * come before a table is indexed.
 */
#include <algorithm>
#include <iterator>

#include "logic/rules/PurifyRules.h"

// How far the extra attributes of equipment and trumps reach. The rows listed here came with the game and are exact. A
// formula that was fitted to them gives the others, to within two percent.

namespace {

// The first three fields together are the key; type t is found at maxima[t - 1]. Career 0 is a key
// of its own and does not match the other careers.
struct Listed {
    int colour;
    int level;  // vlevel of equipment, melt level of trumps
    int career;
    float maxima[9];  // types 1 to 9
};

constexpr Listed listedEquipment[] = {
    {3, 10, 1, {0.33f, 0.038f, 0.309f, 0.309f, 0.309f, 0.344f, 0.309f, 0.275f, 0.309f}},
    {3, 10, 2, {0.405f, 0.041f, 0.344f, 0.309f, 0.275f, 0.309f, 0.344f, 0.309f, 0.344f}},
    {3, 10, 3, {0.48f, 0.034f, 0.275f, 0.344f, 0.344f, 0.275f, 0.275f, 0.344f, 0.309f}},
    {3, 10, 0, {0.405f, 0.038f, 0.309f, 0.321f, 0.309f, 0.309f, 0.309f, 0.309f, 0.321f}},
    {4, 45, 1, {1.84f, 0.316f, 2.588f, 2.588f, 2.588f, 2.875f, 2.588f, 2.3f, 2.588f}},
    {5, 127, 1, {7.04f, 1.1f, 9, 9, 9, 10, 9, 8, 9}},
    {5, 127, 2, {8.786f, 1.2f, 10, 9, 8, 9, 10, 9, 10}},
    {5, 127, 3, {10.533f, 1, 8, 10, 10, 8, 8, 10, 9}},
    {5, 127, 0, {8.786f, 1.1f, 9, 9.333f, 9, 9, 9, 9, 9.333f}},
    {5, 217, 1, {13.75f, 2.146f, 17.575f, 17.575f, 17.575f, 19.533f, 17.575f, 15.617f, 17.575f}},
    {7, 217, 3, {30.909f, 2.937f, 23.4255f, 29.2995f, 29.2995f, 23.4255f, 23.4255f, 29.2995f, 26.3625f}},
};

constexpr Listed listedTrumps[] = {
    {3, 0, 0, {0.243f, 0.02269f, 0.1856f, 0.1925f, 0.1856f, 0.1856f, 0.1856f, 0.1856f, 0.1925f}},
    {3, 9, 0, {4.56435f, 0.41923f, 3.4301f, 3.5571f, 3.4301f, 3.4301f, 3.4301f, 3.4301f, 3.5571f}},
    {3, 0, 1, {0.198f, 0.02269f, 0.1856f, 0.1856f, 0.1856f, 0.2063f, 0.1856f, 0.165f, 0.1856f}},
    {3, 9, 3, {5.46998f, 0.38112f, 3.0489f, 3.8112f, 3.8112f, 3.0489f, 3.0489f, 3.8112f, 3.4301f}},
    {4, 0, 0, {0.324f, 0.04538f, 0.3713f, 0.385f, 0.3713f, 0.3713f, 0.3713f, 0.3713f, 0.385f}},
    {4, 9, 0, {6.0858f, 0.83846f, 6.8601f, 7.1142f, 6.8601f, 6.8601f, 6.8601f, 6.8601f, 7.1142f}},
    {5, 0, 0, {0.4455f, 0.05672f, 0.4641f, 0.4813f, 0.4641f, 0.4641f, 0.4641f, 0.4641f, 0.4813f}},
    {5, 9, 0, {8.36798f, 1.04807f, 8.5751f, 8.8927f, 8.5751f, 8.5751f, 8.5751f, 8.5751f, 8.8927f}},
    {5, 9, 3, {10.02829f, 0.95279f, 7.6223f, 9.5279f, 9.5279f, 7.6223f, 7.6223f, 9.5279f, 8.5751f}},
};

template <std::size_t Rows>
const Listed* find(const Listed (&rows)[Rows], int colour, int level, int career) {
    // The rows need no order, as they are searched from the top and the first match is taken.
    const Listed* row = std::find_if(std::begin(rows), std::end(rows), [&](const Listed& listed) {
        return listed.colour == colour && listed.level == level && listed.career == career;
    });
    return row == std::end(rows) ? nullptr : row;
}

// By career, 0 to 3, and type.
constexpr double careerFactors[4][9] = {
    {1.24, 1, 1, 28 / 27.0, 1, 1, 1, 1, 28 / 27.0},
    {1, 1, 1, 1, 1, 10 / 9.0, 1, 8 / 9.0, 1},
    {1.24, 12 / 11.0, 10 / 9.0, 1, 8 / 9.0, 1, 10 / 9.0, 1, 10 / 9.0},
    {1.48, 10 / 11.0, 8 / 9.0, 10 / 9.0, 10 / 9.0, 8 / 9.0, 8 / 9.0, 10 / 9.0, 1},
};

struct ColourFactors {
    double life, others;
};
// Colour 5 is the measure for the others and gets its factors of 1 from the default branch.
ColourFactors colourFactors(int colour) {
    switch (colour) {
        case 3:
            return {6 / 11.0, 0.4};
        case 4:
            return {8 / 11.0, 0.8};
        case 7:
            return {1.5, 1.5};
        default:
            return {1, 1};
    }
}

// Growth carries the level, and the other factors do not depend on it. With growth 128, colour 5
// and career 1, type 1 gives 128 * 0.055 = 7.04 and type 3 gives 128 * 9 / 128 = 9, the same as
// the row for level 127. Type and career index the factors unchecked, so callers test them with
// isAttribute() first.
float computed(int type, int colour, double growth, int career) {
    const double perStep = type == 1 ? 0.055 : type == 2 ? 1.1 / 128 : 9 / 128.0;
    const ColourFactors factors = colourFactors(colour);
    return float(growth * perStep * careerFactors[career][type - 1] * (type == 1 ? factors.life : factors.others));
}

// The levels of equipment that each colour has.
bool hasLevel(int colour, int vlevel) {
    const bool isTen = vlevel >= 10 && vlevel % 10 == 0;
    switch (colour) {
        case 3:
            return isTen && vlevel <= 120;
        case 4:
            return (isTen && vlevel <= 120) || vlevel == 45;
        case 5:
        case 7:
            // Tens up to 210, and besides them 57, 67 and so on up to 217.
            return (isTen && vlevel <= 210) || (vlevel >= 57 && vlevel <= 217 && vlevel % 10 == 7);
        default:
            return false;
    }
}

bool isAttribute(int type, int career) {
    return type >= 1 && type <= 9 && career >= 0 && career <= 3;
}

}  // namespace

float PurifyRules::maximum(int type, int colour, int vlevel, int career) {
    // Equipment of a level that no colour has counts as the lowest.
    if (!hasLevel(4, vlevel) && !hasLevel(5, vlevel)) vlevel = 10;
    // A level that belongs only to another colour is still refused here: 45 exists for colour 4
    // alone, so colour 5 at level 45 gives 0.
    if (!isAttribute(type, career) || !hasLevel(colour, vlevel)) return 0;

    // An exact row goes before the derived one below, where 12 - colour turns 5 into 7 and 7 into
    // 5. Career 1 at level 217 is listed for colour 5 only, so type 1 of colour 7 becomes 13.75 *
    // 1.5 = 20.625.
    if (const Listed* row = find(listedEquipment, colour, vlevel, career)) return row->maxima[type - 1];
    // Colour 7, the red above orange, is colour 5 times 1.5, whichever of the two is listed.
    if (colour == 5 || colour == 7)
        if (const Listed* row = find(listedEquipment, 12 - colour, vlevel, career))
            return colour == 7 ? row->maxima[type - 1] * 1.5f : row->maxima[type - 1] / 1.5f;
    // Growth is the level plus 1 up to 127 and gains 1.3556 a level from there. Level 217 gives
    // 128 + 1.3556 * 90, about 250.
    return computed(type, colour, vlevel <= 127 ? vlevel + 1 : 128 + 1.3556 * (vlevel - 127), career);
}

float PurifyRules::trumpMaximum(int type, int colour, int meltLevel, int career) {
    if (!isAttribute(type, career) || colour < 3 || colour > 5 || meltLevel < 0 || meltLevel > 9) return 0;
    if (const Listed* row = find(listedTrumps, colour, meltLevel, career)) return row->maxima[type - 1];
    // Melt level 0 has growth 6.6, so type 1 of colour 3 and career 1 gets 6.6 * 0.055 * 6 / 11 =
    // 0.198, as listed.
    return computed(type, colour, 6.6 + 12.82 * meltLevel, career);
}

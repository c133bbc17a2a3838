/*
 * Looks up which fire a pair of materials may bring, and how likely.
 */
#include "logic/rules/CauldronRules.h"

using namespace CauldronRules;

namespace {

struct Pair {
    int first, second;
    Prospect prospect;
};
// clang-format off
constexpr Pair pairs[] = {
    {48, 51, {Hell, 10}}, {49, 51, {Hell, 20}}, {50, 51, {Hell, 50}}, {47, 51, {Hell, 100}},
    {48, 49, {Wood, 20}}, {48, 50, {Wood, 50}}, {47, 48, {Wood, 100}},
    {49, 50, {Samadhi, 50}}, {47, 49, {Samadhi, 100}},
    {47, 50, {NineHeavens, 100}},
};
// clang-format on

}  // namespace

Prospect CauldronRules::prospectOf(int firstItem, int secondItem) {
    for (const Pair& pair : pairs)
        if (pair.first == firstItem && pair.second == secondItem) return pair.prospect;
    // The empty Prospect also says Hell, whose value is 0, so only chance tells that the pair is
    // unknown, as with 51 before 48.
    return {};
}

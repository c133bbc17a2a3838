/*
 * Derives a trump's melt level from its experience, the factors on its attributes from that level
 * and its colour, and its worth as material for another trump. thresholds() feeds level(), on
 * which progress() and needsConfirmation() rest. Colour 2 is row 0 in each table. A colour outside
 * 2 to 5 is moved to the nearest row by thresholds(), whereas factors() and value() do without a
 * row.
 */
#include "logic/rules/MeltRules.h"

#include <algorithm>

#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "logic/records/Item.h"
#include "logic/rules/EnhanceRules.h"

namespace {

// Colours 2 to 5.
constexpr std::array<std::array<std::uint32_t, 9>, 4> experiences{
    {{100, 900, 2600, 5400, 9500, 15100, 22400, 31600, 42900},
     {200, 1800, 5200, 10800, 19000, 30200, 44800, 63200, 85800},
     {300, 2700, 7800, 16200, 28500, 45300, 67200, 94800, 128700},
     {400, 3600, 10400, 21600, 38000, 60400, 89600, 126400, 171600}}};

// By melt level: strength, agility, intelligence and will of colours 2 to 5, endurance of colours 2 to 5, and the two
// kinds of aura. Melting costs a trump all its other attributes.
struct Level {
    float basic[4], endurance[4], aura, maxAura;
};
// The first row is melt level 1, as level 0 has no factors.
constexpr Level levels[] = {{{1.154f, 1.385f, 2.308f, 2.885f}, {2.654f, 3.115f, 4.038f, 5.077f}, 2, 2},
                            {{1.8f, 2.16f, 3.6f, 4.5f}, {4.14f, 4.86f, 6.3f, 7.92f}, 4, 4},
                            {{2.5f, 3, 5, 6.25f}, {5.75f, 6.75f, 8.75f, 11}, 6, 6},
                            {{3.261f, 3.913f, 6.522f, 8.152f}, {7.5f, 8.804f, 11.413f, 14.348f}, 9, 8},
                            {{4.091f, 4.909f, 8.182f, 10.227f}, {9.409f, 11.045f, 14.318f, 18}, 12, 10},
                            {{5, 6, 10, 12.5f}, {11.5f, 13.5f, 17.5f, 22}, 15, 12},
                            {{6, 7.2f, 12, 15}, {13.8f, 16.2f, 21, 26.4f}, 18, 14},
                            {{7.105f, 8.526f, 14.211f, 17.763f}, {16.342f, 19.184f, 24.868f, 31.263f}, 21, 16},
                            {{8.333f, 10, 16.667f, 20.833f}, {19.167f, 22.5f, 29.167f, 36.667f}, 25, 18}};

using Factors = std::array<float, qv::BASIC_ATTRIBUTE_COUNT>;

// Spreads the short table over all the columns of a property set at compile time. Columns that are
// not assigned here keep the factor 0, and that is what wipes out the other attributes in scale().
constexpr auto allFactors = [] {
    std::array<std::array<Factors, 4>, std::size(levels)> result{};
    for (std::size_t level = 0; level < std::size(levels); ++level) {
        for (int colour = 0; colour < 4; ++colour) {
            Factors& row = result[level][std::size_t(colour)];
            row[qv::STR] = row[qv::AGI] = row[qv::INT] = row[qv::WP] = levels[level].basic[colour];
            row[qv::VIT] = levels[level].endurance[colour];
            row[qv::MP] = levels[level].aura;
            row[qv::MAX_MP] = levels[level].maxAura;
        }
    }
    return result;
}();

// What enhancing adds to the worth of a trump, by colour and enhance level.
constexpr float worth[4][9] = {{1, 1.1f, 1.23f, 1.46f, 1.78f, 2.19f, 2.96f, 3.59f, 4.56f},
                               {1, 1.1f, 1.25f, 1.55f, 1.94f, 2.69f, 3.96f, 4.75f, 6.56f},
                               {1, 1.1f, 1.29f, 1.61f, 2.24f, 3.03f, 4.46f, 5.59f, 7.56f},
                               {1, 1.1f, 1.34f, 1.71f, 2.44f, 3.69f, 5.96f, 7.25f, 9.23f}};

// Guards the tables that are indexed by colour - 2 without clamping.
bool hasRow(int colour) {
    return colour >= 2 && colour <= 5;
}

}  // namespace

// Returns a reference and so must always find a row, hence the clamp: colour 1 reads the row of 2,
// and colour 7 that of 5.
const std::array<std::uint32_t, 9>& MeltRules::thresholds(int colour) {
    return experiences[std::size_t(std::clamp(colour, 2, 5) - 2)];
}

// Counts the thresholds that have been reached. One that is met exactly counts: in colour 2, 99 is
// level 0, 100 is level 1 and 42900 is level 9. The rows must stay in ascending order for the
// search to work.
int MeltRules::level(std::uint32_t experience, int colour) {
    const auto& row = thresholds(colour);
    return int(std::upper_bound(row.begin(), row.end(), experience) - row.begin());
}

int MeltRules::level(const Equipment& trump, const ItemInfo& item) {
    return level(trump.trump.currentExp, item.color);
}

// The pointer leads into a constant table, so it stays valid and nobody has to free it.
const std::array<float, 22>* MeltRules::factors(int level, int colour) {
    if (level < 1 || level > int(std::size(levels)) || !hasRow(colour)) return nullptr;
    return &allFactors[std::size_t(level - 1)][std::size_t(colour - 2)];
}

// Changes the set in place, so a second call would multiply again. Without a row the values stay
// untouched instead of becoming 0. At level 1 and colour 2, a strength of 100 becomes 115.4.
void MeltRules::scale(ItemPropInfo& prop, int level, int colour) {
    const Factors* row = factors(level, colour);
    if (!row) return;
    for (std::size_t i = 0; i < row->size(); ++i) prop.values[i] *= (*row)[i];
}

// The experience that a trump has gathered counts only once it is enhanced, which came with the game.
float MeltRules::value(const Equipment& trump, const ItemInfo& item) {
    // Without enhancement, or without a row for the colour, only the item's own trumpExp counts.
    if (!trump.enhanceLevel || !hasRow(item.color)) return float(item.trumpExp);
    // Colour 2 at enhance level 2 with a trumpExp of 100 and 301 gathered gives 1.23 * 100 + 150 =
    // 273; the halving is done in integers and drops the odd point.
    return worth[item.color - 2][std::min<int>(trump.enhanceLevel, EnhanceRules::topTrumpLevel)] *
               float(item.trumpExp) +
           float(trump.trump.currentExp / 2);
}

// One reason is enough: enhancement, a third attribute, a colour outside the tables or a melt
// level above 0.
bool MeltRules::needsConfirmation(const Equipment& trump, const ItemInfo& item) {
    const bool isUnsealed = trump.exProps.size() > 2;  // a third attribute takes a stone
    return trump.enhanceLevel || isUnsealed || !hasRow(item.color) || level(trump, item) > 0;
}

MeltRules::Progress MeltRules::progress(std::uint32_t experience, int colour) {
    const auto& steps = thresholds(colour);
    // `next` is the index of the threshold ahead, which equals the level. At level 9 none is
    // ahead, so the last one is used again.
    const int next = std::min(level(experience, colour), int(steps.size()) - 1);
    const std::uint32_t start = next ? steps[next - 1] : 0;
    // In colour 2, 500 is level 1, between 100 and 900, which gives 400 of 800. Capping the
    // experience at the threshold makes level 9 read 11300 of 11300.
    return {std::min(experience, steps[next]) - start, steps[next] - start};
}

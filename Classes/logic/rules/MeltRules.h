#pragma once
#include <array>
#include <cstdint>

struct Equipment;
struct ItemInfo;
struct ItemPropInfo;

// Trumps grow by melting others into them.
namespace MeltRules {

// Materials that are melted by count.
constexpr int crystal = 129, essence = 130;

// The nine thresholds of a colour; colours outside 2 to 5 take the nearest.
const std::array<std::uint32_t, 9>& thresholds(int colour);
// 0 to 9.
int level(std::uint32_t experience, int colour);
int level(const Equipment& trump, const ItemInfo& item);

// How far the experience has come within its level. The last level is always full.
struct Progress {
    std::uint32_t done = 0, needed = 0;
};
Progress progress(std::uint32_t experience, int colour);

// One factor for each attribute of a property set, in the order of its columns. Null where the attributes stay as they
// are: at level 0 and for colours outside 2 to 5.
const std::array<float, 22>* factors(int level, int colour);
void scale(ItemPropInfo& prop, int level, int colour);

// What the trump is worth when it is melted.
float value(const Equipment& trump, const ItemInfo& item);
// Whether it is too good to be melted without a question.
bool needsConfirmation(const Equipment& trump, const ItemInfo& item);

}  // namespace MeltRules

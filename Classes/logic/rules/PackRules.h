#pragma once
#include <cstdint>
#include <vector>

struct Equipment;
struct PileItem;

// The bag as its grid shows it, and what may leave it without a question.
namespace PackRules {

// By the keys of the bag's tabs.
enum class Tab { Common = 1, Gear, Trumps, Formations, Books, Gems, Souls, Spirits, Artefacts = 50 };
bool shows(Tab tab, int itemType);

// One place of the bag: a piece, or a pile out of one half of a stack.
struct Cell {
    int itemId = 0;
    int count = 1;
    bool bound = false;
    std::uint32_t number = 0;  // of a piece
    int enhanceLevel = 0;

    // How requests name it.
    std::uint32_t id() const { return number ? number : std::uint32_t(itemId); }
    bool operator==(const Cell&) const = default;
};
// How many places a stack takes.
int places(const PileItem& stack);
// Stacks by their id, the bound half first; then the pieces, the best first.
std::vector<Cell> cells(Tab tab);

// What the player would lose with a cell besides the item itself.
enum class Risk { None, HighGems, EnhancedGear, Gems, EnhancedTrump, Artefact };
Risk riskOf(const Equipment& piece);
Risk riskOf(const Cell& cell);

// Several cells at once: those with a risk stay behind, and one of their risks is told. A single cell always goes.
struct Batch {
    std::vector<Cell> cells;
    Risk leftOut = Risk::None;
};
Batch batch(const std::vector<Cell>& selection);

}  // namespace PackRules

#pragma once
#include <cstdint>
#include <vector>

struct Equipment;
struct Fighter;

// What a fighter may wear, and where. Slots are those of WornSlot. The server has the last word.
namespace WearRules {

// The item type that a slot takes, 0 for a slot that does not exist.
int typeOf(int slot);
bool isOpen(const Fighter& fighter, int slot);
// Refined gear glows.
bool isRefined(int itemId);

// A piece with what the rules need of its row.
struct Piece {
    explicit Piece(const Equipment& piece);

    std::uint32_t number;
    int itemId, enhanceLevel;
    int type = 0, career = 0, level = 0, colour = 0;
};
// What the fighter may wear of the bag, in the order in which it is offered.
std::vector<Piece> wearable(const Fighter& fighter);

// Either a slot or the reason why not. Neither for what nobody can wear.
struct Wear {
    Piece piece;
    int slot = 0;
    const char* refusal = nullptr;
};
Wear wear(const Fighter& fighter, const Piece& piece);
// For each open slot the first offered piece that beats what is worn now.
std::vector<Wear> equipAll(const Fighter& fighter);

}  // namespace WearRules

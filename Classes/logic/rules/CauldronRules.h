#pragma once

// The cauldron fills with time. Its fire decides what it yields; the player prays for it with two of five materials.
namespace CauldronRules {

constexpr int filledPerSecond(unsigned vipLevel) {
    return vipLevel > 4 ? 20 : 10;
}

// Items with consecutive ids.
constexpr int firstMaterial = 47, materials = 5;

// The rows of FIRE_STATIC_CONFIG.
enum Fire : int { Hell, Wood, Samadhi, NineHeavens };

struct Prospect {
    Fire fire;
    int chance;  // in percent; 0 for what is no pair
};
// What two materials may bring. The one with the lower id comes first, as in requests.
Prospect prospectOf(int firstItem, int secondItem);

}  // namespace CauldronRules

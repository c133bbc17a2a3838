#pragma once

// The cauldron's fire, for which the player prays with two of five materials.
namespace CauldronRules {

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

#pragma once

class Node;

// Where the daily screens send the player.
namespace daily {

enum class Destination { Books = 1, Tavern, Trial, Enhance, Purify, Shop, Practice, Bag, IdleSpot, Retreat, Cauldron };
void goTo(Node* scene, Destination destination);

// For the scripts of the discipline: the tens say which feature, the last digit which of its tabs.
void jumpToPage(Node* scene, int jumpPageId);

// Offers the download first, when the building's city is not on the device.
void walkTo(int building);

}  // namespace daily

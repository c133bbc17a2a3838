#pragma once

struct CTLockEvilTowerInfo;

// The lock-evil tower, whose layers are sealed from the lowest up, every day anew.
namespace LockEvilRules {

constexpr int speedUpCharm = 465, spiritDew = 466;

// Of the layer that is looked at.
bool isSealed(const CTLockEvilTowerInfo& tower);
bool isOwn(const CTLockEvilTowerInfo& tower);  // the one that the player guards

// Sealing the layers from today's record up to the best ever, for silver.
constexpr unsigned autoSealPrice = 50;  // for each layer
bool canAutoSeal(const CTLockEvilTowerInfo& tower);
struct AutoSealOffer {
    int first, last;
    int layers;  // that are paid for
    unsigned cost;
};
AutoSealOffer autoSealOffer(const CTLockEvilTowerInfo& tower);

}  // namespace LockEvilRules

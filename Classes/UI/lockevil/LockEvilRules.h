#pragma once
#include <string>

struct CTLockEvilTowerInfo;

namespace lockEvil {

constexpr int speedUpCharm = 465, spiritDew = 466;

// "第一百零五层"
std::string layerTitle(int layer);

// Of the layer that is looked at.
bool isSealed(const CTLockEvilTowerInfo& tower);
bool isOwn(const CTLockEvilTowerInfo& tower);

// Sealing the layers from today's record up to the best ever, for silver.
bool canAutoSeal(const CTLockEvilTowerInfo& tower);
struct AutoSealOffer {
    int layers;
    unsigned cost;
    std::string question;
};
AutoSealOffer autoSealOffer(const CTLockEvilTowerInfo& tower);

}  // namespace lockEvil

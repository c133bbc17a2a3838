/*
 * Compares layer numbers of the tower with today's record and the best one, which suffices because
 * layers are sealed upwards without gaps.
 */
#include "logic/rules/LockEvilRules.h"

#include "logic/records/LockEvil.h"

namespace LockEvilRules {

bool isSealed(const CTLockEvilTowerInfo& tower) {
    return tower.currentLayerCursor <= tower.my_todayLayerRecord;
}

bool isOwn(const CTLockEvilTowerInfo& tower) {
    return tower.currentLayerCursor == tower.my_deamon_layer;
}

bool canAutoSeal(const CTLockEvilTowerInfo& tower) {
    return tower.my_historyLayerRecord > tower.my_todayLayerRecord;
}

// Today's record 10 and the best 30 give layers 11 to 30, 20 in number, for 1000. With equal
// records `first` lies one above `last` and nothing is to pay.
AutoSealOffer autoSealOffer(const CTLockEvilTowerInfo& tower) {
    const int first = tower.my_todayLayerRecord + 1, last = tower.my_historyLayerRecord;
    const std::uint8_t layers = std::uint8_t(last - first + 1);  // as many as the request can carry
    return {first, last, layers, layers * autoSealPrice};
}

}  // namespace LockEvilRules

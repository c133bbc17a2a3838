/*
 * Answers questions about the tower's record and words the layer titles and the offer of automatic
 * sealing. The functions only read the record they are given.
 */
#include "UI/lockevil/LockEvilRules.h"

#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/records/Modes.h"

namespace lockEvil {

// The tens always have their digit: 10 is "一十".
static std::string numeral(int number) {
    const auto digit = [](int value) -> std::string { return ScreenTables::at(ScreenTables::m_a2h, value); };
    if (number < 0 || number > 999) return std::to_string(number);
    if (number < 10) return digit(number);
    const int hundreds = number / 100, tens = number / 10 % 10, units = number % 10;
    // 105 becomes "一百零五", 110 "一百一十" and 100 "一百". The zero is needed only for units without tens,
    // and numbers below 10 have already returned.
    std::string text = hundreds ? digit(hundreds) + "百" : "";
    if (tens) text += digit(tens) + "十";
    if (units) text += tens ? digit(units) : digit(0) + digit(units);
    return text;
}

std::string layerTitle(int layer) {
    return "第" + numeral(layer) + "层";
}

bool isSealed(const CTLockEvilTowerInfo& tower) {
    return tower.currentLayerCursor <= tower.my_todayLayerRecord;
}

bool isOwn(const CTLockEvilTowerInfo& tower) {
    return tower.currentLayerCursor == tower.my_deamon_layer;
}

bool canAutoSeal(const CTLockEvilTowerInfo& tower) {
    return tower.my_historyLayerRecord > tower.my_todayLayerRecord;
}

// Meant for a tower that passes canAutoSeal. With 10 layers sealed today and a best of 13 it
// offers layers 11 to 13, which is 3 layers for 150 silver, and the question says "11~13".
AutoSealOffer autoSealOffer(const CTLockEvilTowerInfo& tower) {
    constexpr unsigned silverPerLayer = 50;
    const int first = tower.my_todayLayerRecord + 1, last = tower.my_historyLayerRecord;
    const std::uint8_t layers = std::uint8_t(last - first + 1);  // as many as the request can carry
    const unsigned cost = layers * silverPerLayer;
    const std::string range = first == last ? std::to_string(first) : format("%d~%d", first, last);
    return {layers, cost, format("确定花费%u银币封印第%s层吗?", cost, range.c_str())};
}

}  // namespace lockEvil

/*
 * Words the layer titles and the question asked before automatic sealing. The figures of the offer
 * come ready from LockEvilRules.
 */
#include "UI/lockevil/LockEvilTexts.h"

#include "base/Log.h"
#include "config/ScreenTables.h"

namespace lockEvil {

// The tens always have their digit: 10 is "一十".
static std::string numeral(int number) {
    const auto digit = [](int value) -> std::string { return ScreenTables::at(ScreenTables::m_a2h, value); };
    if (number < 0 || number > 999) return std::to_string(number);
    if (number < 10) return digit(number);
    const int hundreds = number / 100, tens = number / 10 % 10, units = number % 10;
    std::string text = hundreds ? digit(hundreds) + "百" : "";
    // For 15 the tens give "一十" and the units "五"; 105 has no tens and gets a zero in between.
    if (tens) text += digit(tens) + "十";
    if (units) text += tens ? digit(units) : digit(0) + digit(units);
    return text;
}

std::string layerTitle(int layer) {
    return "第" + numeral(layer) + "层";
}

std::string autoSealQuestion(const LockEvilRules::AutoSealOffer& offer) {
    // The names are bound by position, so they must follow the order of the fields in
    // AutoSealOffer.
    const auto [first, last, layers, cost] = offer;
    const std::string range = first == last ? std::to_string(first) : format("%d~%d", first, last);
    return format("确定花费%u银币封印第%s层吗?", cost, range.c_str());
}

}  // namespace lockEvil

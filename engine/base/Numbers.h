#pragma once
#include <climits>
#include <type_traits>

// A number from outside, or what was reckoned from one, held to the range of an int. What is no number is 0.
template <class Number>
requires std::is_signed_v<Number>
int saturated(Number value) {
    if (value != value) return 0;
    if (value <= Number(INT_MIN)) return INT_MIN;
    return value >= Number(INT_MAX) ? INT_MAX : int(value);
}

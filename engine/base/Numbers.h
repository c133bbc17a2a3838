#pragma once
#include <climits>

// A number from outside, or what was reckoned from one, held to the range of an int. What is no number is 0.
template <class Number>
int saturated(Number value) {
    if (value != value) return 0;
    if (value <= Number(INT_MIN)) return INT_MIN;
    return value >= Number(INT_MAX) ? INT_MAX : int(value);
}

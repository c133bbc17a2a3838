#pragma once
#include <algorithm>

// How full a bar is, from 0 to 1. Numbers of the server or a table may be 0 or contradict each other.
inline float barShare(double part, double whole) {
    return whole > 0 ? float(std::clamp(part / whole, 0.0, 1.0)) : 0;
}

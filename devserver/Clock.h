#pragma once
#include <algorithm>
#include <cstdint>

#include "time/WallClock.h"

namespace devserver {

// 0 for a moment that has passed.
inline std::uint32_t secondsUntil(std::int64_t moment) {
    return std::uint32_t(std::max<std::int64_t>(0, moment - wallClock::seconds()));
}

}  // namespace devserver

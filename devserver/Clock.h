#pragma once
#include <algorithm>
#include <cstdint>

#include "time/WallClock.h"

namespace devserver {

constexpr std::int64_t wholeDay = 86400;

// Days and hours are those of UTC+8.
inline std::int64_t gameTime() {
    return wallClock::seconds() + 8 * 3600;
}

inline std::int64_t gameDay() {
    return gameTime() / wholeDay;
}

// From Monday to Sunday; the first day ever was a Thursday.
inline std::int64_t gameWeek() {
    return (gameDay() + 3) / 7;
}

inline std::uint32_t secondsUntilMidnight() {
    return std::uint32_t(wholeDay - gameTime() % wholeDay);
}

// 0 for a moment that has passed.
inline std::uint32_t secondsUntil(std::int64_t moment) {
    return std::uint32_t(std::max<std::int64_t>(0, moment - wallClock::seconds()));
}

// Until the clock shows this again.
inline std::uint32_t secondsUntil(int hour, int minute) {
    return std::uint32_t((wholeDay + 3600 * hour + 60 * minute - gameTime() % wholeDay) % wholeDay);
}

}  // namespace devserver

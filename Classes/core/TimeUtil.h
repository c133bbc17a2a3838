#pragma once
#include <cstdint>
#include <ctime>
#include <string>

// The clocks of the game, for scripts: numbers for them, where std::time_t would be a handle.
class TimeUtil {
public:
    static TimeUtil* sharedTimeUtil();

    // The device's clock.
    std::int64_t getAbsSecond() const;
    // What the server sent last, and the server's time now.
    std::int64_t getRawServerStartTime() const;
    std::int64_t getRawServerTime() const;
    // In UTC, month from 0 and year from 1900.
    std::tm getRawServerTM() const;
    // The game's clock is UTC+8: month from 1, the year in full, the hour shifted. The date stays that of UTC, and
    // scripts know it so.
    std::tm getGameTM() const;
    // In the device's time zone.
    std::tm getLocaleTM() const;

    int getSecondInOneDay(int h, int m, int s) const;
    // "25:01:01"
    std::string getFormatTimeBySeconds(int secs) const;
};

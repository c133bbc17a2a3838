/*
 * Takes the time from the device's clock or from the account and splits the server's time into
 * calendar parts. getGameTM builds on getRawServerTM and changes its fields in place, so its
 * result is for display and not for mktime.
 */
#include "core/TimeUtil.h"

#include <algorithm>

#include "base/Log.h"
#include "core/Account.h"
#include "time/WallClock.h"

TimeUtil* TimeUtil::sharedTimeUtil() {
    static auto* util = new TimeUtil;
    return util;
}

std::int64_t TimeUtil::getAbsSecond() const {
    return wallClock::seconds();
}
std::int64_t TimeUtil::getRawServerStartTime() const {
    return account().serverStartTime;
}
std::int64_t TimeUtil::getRawServerTime() const {
    return account().getServerTime();
}

std::tm TimeUtil::getRawServerTM() const {
    const std::time_t now = getRawServerTime();
    std::tm parts{};
    gmtime_r(&now, &parts);
    return parts;
}

std::tm TimeUtil::getGameTM() const {
    std::tm parts = getRawServerTM();
    parts.tm_mon += 1;
    parts.tm_year += 1900;
    // 20:00 UTC gives 28 % 24 = 4, still under the old day.
    parts.tm_hour = (parts.tm_hour + 8) % 24;  // the date stays that of UTC, as scripts know it
    return parts;
}

std::tm TimeUtil::getLocaleTM() const {
    const std::time_t now = getRawServerTime();
    std::tm parts{};
    localtime_r(&now, &parts);
    return parts;
}

int TimeUtil::getSecondInOneDay(int h, int m, int s) const {
    // Summed in 64 bits, because 596524 hours already exceed an int in seconds.
    return int(std::clamp<std::int64_t>(h * 3600LL + m * 60LL + s, INT32_MIN, INT32_MAX));
}

std::string TimeUtil::getFormatTimeBySeconds(int secs) const {
    // Hours do not wrap at 24: 90061 gives 25, then 61 / 60 = 1 and 1.
    return format("%d:%02d:%02d", secs / 3600, secs % 3600 / 60, secs % 60);
}

/*
 * Works out the experience from a retreat in two separate ways. The hourly rate depends on the
 * fighter's level and is computed from a base value, while the forecast for a running retreat is
 * read from fixed tables by the time left. The fill of the experience bar is independent of both.
 */
#include "logic/rules/RetreatRules.h"

#include <algorithm>

#include "config/LevelConfig.h"

namespace RetreatRules {

// Each range of levels has its own rule. Level 47 takes the entry for 40 and adds 5 * 4 for each
// of its 7 levels above that: 625 + 140 = 765.
static int trainExp(int level) {
    static constexpr int atTens[]{325, 625, 1025, 1525, 2125, 2825};  // 30 to 80
    static constexpr int from161[]{6946,  7122,  7303,  7476,  7668,  7865,  8067,  8274,  8487,  8705,
                                   8928,  9156,  9389,  9627,  9871,  10120, 10374, 10633, 10897, 11167,
                                   11442, 11722, 12007, 12297, 12593, 12894, 13200, 13511, 13827, 14149,
                                   14476, 14808, 15145, 15487, 15835, 16188, 16546, 16909, 17277};
    if (level <= 25) return 175;
    if (level < 30) return 175 + 10 * (level - 25);
    if (level < 90) return atTens[level / 10 - 3] + 5 * (level / 10) * (level % 10);
    if (level <= 160) return 3625 + 45 * (level - 90);
    // The table ends at level 199, so higher levels share its last entry.
    return from161[std::min(level, 199) - 161];
}

int expPerHour(int level, Ground ground) {
    return trainExp(level) * (ground == Advanced ? 2400 : 1500);
}

int expectedExp(std::uint32_t secondsLeft, int ground) {
    // Only what the list shows: by the hours begun, and the same for fighters of every level.
    static constexpr int advanced[mostHours]{84000,   168000,  338400,  537600,  751200,  1051200, 1360800, 1680000,
                                             2008800, 2337600, 2676000, 3014400, 3362400, 3710400, 4058400, 4416000,
                                             4773600, 5131200, 5498400, 5865600, 6232800, 6609600, 6986400, 7363200};
    static constexpr int normal[mostHours]{31500,   63000,   94500,   127800,  166500,  230400,  299700,  371700,
                                           446400,  523800,  603900,  686700,  769500,  882000,  994500,  1110600,
                                           1226700, 1342800, 1462500, 1582200, 1701900, 1825200, 1948500, 2071800};
    // Subtracting 1 keeps a full hour in its own row: 3600 seconds read row 0 and 3601 read row 1.
    // Zero is handled apart, because the unsigned subtraction would wrap round and end up in the
    // last row.
    const std::uint32_t row = secondsLeft ? std::min<std::uint32_t>((secondsLeft - 1) / 3600, mostHours - 1) : 0;
    return (ground == Advanced ? advanced : normal)[row];
}

float expRatio(int level, std::uint64_t exp) {
    const LevelConfig levels;
    // The whole bar is the next level's experience, not his own level's as on other bars.
    const std::uint64_t start = levels.getSumExpByLevel(level - 1), span = levels.getExpByLevel(level + 1);
    // The test for exp > start keeps the unsigned difference from wrapping, and the one for span
    // avoids a division by zero. Experience beyond the span leaves the bar at 1.
    return span && exp > start ? float(std::min(exp - start, span)) / float(span) : 0;
}

}  // namespace RetreatRules

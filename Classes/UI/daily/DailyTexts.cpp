/*
 * Supplies the fixed texts of the daily screens and the measure of the points bar. The functions
 * depend on their argument alone.
 */
#include "UI/daily/DailyTexts.h"

const daily::Weekday& daily::weekday(int number) {
    static constexpr Weekday week[] = {
        {.number = 1, .name = "一", .bonus = "阵营战荣誉奖励加倍", .fillWidth = 18},
        {.number = 2, .name = "二", .bonus = "师门、衙门日常任务奖励加倍", .fillWidth = 50},
        {.number = 3, .name = "三", .bonus = "斗剑历练获得声望加倍", .fillWidth = 79},
        {.number = 4, .name = "四", .bonus = "世界BOSS经验奖励加倍", .fillWidth = 108},
        {.number = 5, .name = "五", .bonus = "斗剑天梯获得声望加倍", .fillWidth = 137},
        {.number = 6, .name = "六", .bonus = "【副本】免费次数加倍,经验加倍", .fillWidth = 166},
        {.number = 7, .name = "天", .bonus = "【阵法】免费次数加倍,经验加倍", .fillWidth = 217},
    };
    // 3 gives index 2, the Wednesday, while 0 or 8 gives index 0. The table is static, so the
    // reference stays valid after the call.
    return week[number >= 1 && number <= 7 ? number - 1 : 0];
}

const char* daily::makeUpRefusal(unsigned state) {
    // clang-format off
    switch (state) {
        case 2:  return "世界Boss讨伐尚未结束，暂时无法领取";
        case 3:  return "您已经参加了上次世界Boss讨伐或已经补领了奖励，无法继续领取";
        case 4:  return "在世界Boss讨伐开始后三小时内才可以补领经验";
        case 5:  return "世界Boss逃之夭夭，无法补领经验";
        default: return "暂时无法补领经验";
    }
    // clang-format on
}

float daily::barFraction(int points) {
    // The boxes stand evenly along the bar, the first one near its beginning: each stretch has its own measure.
    constexpr struct {
        int upTo;
        float whole;
    } stretches[] = {{60, 2800}, {80, 470}, {100, 310}, {120, 255}, {140, 227}, {160, 209}, {180, 196}};
    // The first stretch that reaches the points wins, so the rows must stay in rising order. 60
    // points give 60/2800, about 0.02; 70 give 70/470, about 0.15; 180 give about 0.92, and more
    // than 180 the constant below.
    for (const auto& [upTo, whole] : stretches)
        if (points <= upTo) return float(points) / whole;
    return 0.98f;
}

#include "logic/rules/SealRules.h"

#include <iterator>

std::string SealRules::attributeName(int type) {
    static constexpr const char* names[] = {"",         "力量", "耐力", "敏捷",     "智力", "意志", "元神",    "灵气",
                                            "最大灵气", "物攻", "法攻", "物防",     "法防", "生命", "坚韧",    "身法",
                                            "命中",     "闪避", "暴击", "暴击伤害", "破击", "反击", "法术抵抗"};
    return type < 0 || type >= int(std::size(names)) ? "" : names[type];
}

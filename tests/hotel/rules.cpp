/*
 * Pins the exact refusal texts for recruiting, with nullptr for leave, and the limit on renewals.
 */
#include "logic/rules/HotelRules.h"

#include <gtest/gtest.h>

using namespace HotelRules;

TEST(hotel_rules, RecruitingCapAndRenewals) {
    EXPECT_STREQ(recruitRefusal(9, 1, Blue), "等级达到10级才能招募第二位散仙");
    EXPECT_STREQ(recruitRefusal(9, 1, Purple), nullptr);
    EXPECT_STREQ(recruitRefusal(10, 1, Green), nullptr);
    EXPECT_STREQ(recruitRefusal(39, 4, Green), "等级达到40级才能招募第五位散仙");
    EXPECT_STREQ(recruitRefusal(40, 49, Green), nullptr);
    EXPECT_STREQ(recruitRefusal(120, 50, Blue), "已经招募了第五十位散仙，无法继续招募");
    EXPECT_EQ(mostRenewals(95, 130), 11);
    // The count stops at 65535, the largest 16-bit number, instead of wrapping.
    EXPECT_EQ(mostRenewals(UINT32_MAX, 21), 65535);
}

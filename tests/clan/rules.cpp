/*
 * Checks the clan's rules and requests without opening a dialog: the bytes of each request listed,
 * who may give which post, the checks on forms and donations, and the wording of times. Refusals
 * are texts, and a null pointer means that nothing is refused. The numbers come from the leader
 * set up in ClanTest, unless a test replaces them first.
 */
#include "UI/clan/ClanRequests.h"
#include "UI/clan/ClanTexts.h"
#include "tests/clan/ClanTest.h"

using namespace ClanRules;

namespace {
struct clan_rules : ClanTest {};

std::string said(const char* refusal) {
    // A std::string must not be built from a null pointer, so no refusal becomes the empty text.
    return refusal ? refusal : "";
}

std::time_t at10(int year, int month, int day) {
    std::tm fields{.tm_min = 5, .tm_hour = 10, .tm_mday = day, .tm_mon = month - 1, .tm_year = year - 1900};
    // Lets mktime find out whether summer time applies, so that the hour stays 10 in local time.
    fields.tm_isdst = -1;
    return std::mktime(&fields);
}
}  // namespace

TEST_F(clan_rules, RequestsHaveTheirFieldsInWireOrder) {
    // The top bit is set to show how the id is widened: leaving sends it as 01000080ffffffff, with
    // the sign carried on. The length 0x105 likewise shows its width, going out whole in the clan
    // list but as 05 for the ranks. In the same way 258 ends as 02 in the depot log.
    model.getLoginVars().uid = 0x80000001;
    model.getClanRanks().all_len = 0x105;
    const std::pair<void (*)(), const char*> cases[] = {
        {[] { clan::requestSearch(clan::SearchBy::Name, clan::bothCamps, "青云"); }, "96:01000000020600e99d92e4ba91 "},
        {[] { clan::requestClans(1, 10); }, "96:000a0005010000 "},
        {[] { clan::requestAllRanks(); }, "91:000005 "},
        {[] { clan::requestFound("ab", "1", ""); }, "98:020061620100310000 "},
        {[] { clan::requestStanding(); }, "89:0000 "},
        {[] { clan::requestText(clan::Text::Declaration, "a"); }, "101:02010061 "},
        {[] { clan::requestLeave(); }, "100:0401000080ffffffff "},
        {[] { clan::requestExpel(30002); }, "254:0200053275000000000000 100:013275000000000000 "},
        {[] { clan::requestPost(30002, Elder); }, "100:06327500000000000002 "},
        {[] { clan::requestDonate(4, 1500); }, "105:020401dc050000 "},
        {[] { clan::requestUpgrade(3); }, "105:0503 "},
        {[] { clan::requestHandOut(30002, 502, 3); }, "107:023275000000000000f6010300 "},
        {[] { clan::requestDepotLog(258); }, "108:000002 "},
    };
    for (auto [request, bytes] : cases) {
        request();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(clan_rules, PostsAreGivenFromAboveAndNeverTwice) {
    auto offered = [](int own, int held) {
        std::string posts;
        for (int post = Member; post <= Leader; ++post)
            if (mayChangePost(own, held) && mayAppoint(own, held, post)) posts += char('0' + post);
        return posts;
    };
    EXPECT_EQ(offered(Leader, ViceLeader), "0124");
    // Post 9 is unknown, and since it equals none of the five, the leader may give any of them.
    EXPECT_EQ(offered(Leader, 9), "01234");
    EXPECT_EQ(offered(ViceLeader, Elder), "01");
    EXPECT_EQ(offered(ViceLeader, ViceLeader), "");
    EXPECT_EQ(offered(Elder, Member), "");
    EXPECT_TRUE(mayLeave(Leader, 1) && mayLeave(ViceLeader, 2) && !mayLeave(Leader, 2));
}

TEST_F(clan_rules, AFormIsRefusedForItsFirstFault) {
    // The order is: forbidden words in the name, then in the declaration, then the name's length,
    // then the group. So the name a with a bad declaration is refused for the declaration. Length
    // is not counted in characters, as 梅 passes and a does not; in UTF-8 the five-character name
    // has exactly 15 bytes. A group may have 20 digits.
    const std::array<std::string, 4> cases[] = {
        {"梅", "", "", ""},
        {"踏雪寻梅阁", std::string(20, '1'), "", ""},
        {"a", "", "", "请输入正确的帮派名称，2 - 15个字符之间"},
        {std::string(16, 'a'), "x", "", "请输入正确的帮派名称，2 - 15个字符之间"},
        {"a", "", "坏蛋", "帮派宣言中含有敏感信息,  请重新输入 !"},
        {"坏蛋", "", "坏蛋", "帮派名称中含有敏感信息,  请重新输入 !"},
        {"ab", "12a", "", "帮派群组中有无效字符，必须全部为数字"},
        {"ab", std::string(21, '1'), "", "请输入正确的群组"},
    };
    for (const auto& [name, group, declaration, refusal] : cases)
        EXPECT_EQ(said(refusalOfFounding(name, group, declaration)), refusal) << name;
}

TEST_F(clan_rules, DonationsFillOneLevelAfterTheOther) {
    const ClanScienceDatas rows{{{1, {.donateNeed = 1000}}, {2, {.donateNeed = 2000}}}};
    // Level 2 begins at 1000 and is filled at 3000. Levels without a row hold nothing back, so
    // 3007 runs on to level 10 with 7 left over.
    for (auto [donated, level, progress] : {std::array{999, 1, 999}, {1000, 2, 0}, {2999, 2, 1999}, {3007, 10, 7}}) {
        EXPECT_EQ(scienceLevel(rows, std::uint64_t(donated)).level, level);
        EXPECT_EQ(scienceLevel(rows, std::uint64_t(donated)).progress, std::uint64_t(progress));
    }
    EXPECT_EQ(scienceLevel({{{-100, {.donateNeed = 5}}}}, 0).level, 10);
}

// 200 are there; level 4 begins at 6000 and needs a clan of level 4.
TEST_F(clan_rules, ADonationMustBeANumberAffordableAndWithinTheClansLevel) {
    // With the 200 already given, 5799 makes 5999 and stays in level 3, while 5800 reaches 6000.
    // The long number is 2^64 + 1 and must not wrap to 1. Leading zeros do no harm, and 0 itself
    // is not refused.
    const std::pair<const char*, const char*> cases[] = {
        {"0", ""},
        {"0000000000000000000000005799", ""},
        {"5800", "当前帮派等级不足，无法捐献 !!!"},
        {"900001", "您当前银币不足，请重新输入 !!!"},
        {"18446744073709551617", "您当前银币不足，请重新输入 !!!"},
        {"-1", "输入金额有误，请重新输入 !!!"},
    };
    for (auto [typed, refusal] : cases) EXPECT_EQ(said(checkDonation(4, typed).refusal), refusal) << typed;
}

TEST_F(clan_rules, ASkillNeedsItsScienceAndTheContributionOfItsPresentLevel) {
    model.getClanSkills() = {{1, 1}};
    EXPECT_EQ(said(refusalOfUpgrade(1)), "当前需要的帮派科技等级不足，无法升级 !!!");
    // With no sciences at all, the science no longer refuses and the contribution decides: level 1
    // needs 100.
    model.getClanSciences().clear();
    model.getClanSelfInfo().proffer = 100;
    EXPECT_EQ(said(refusalOfUpgrade(1)), "");
    model.getClanSelfInfo().proffer = 99;
    EXPECT_EQ(said(refusalOfUpgrade(1)), "您当前的个人贡献值不足，无法升级 !!!");
}

TEST_F(clan_rules, TimesGoByTheCalendar) {
    // One day apart, yet a year ago: the years are compared first, then the months, then the days,
    // not the time that has passed.
    EXPECT_EQ(clan::lastOnlineText(at10(2025, 12, 31), at10(2026, 1, 1)), "1年前");
    EXPECT_EQ(clan::lastOnlineText(at10(2026, 2, 28), at10(2026, 3, 1)), "1个月前");
    EXPECT_EQ(clan::lastOnlineText(at10(2026, 3, 1), at10(2026, 3, 4)), "3天前");
    EXPECT_EQ(clan::lastOnlineText(at10(2026, 3, 4), at10(2026, 3, 4)), "10:05  3月4日");
    EXPECT_EQ(clan::logTimeText(at10(2026, 2, 3)), "10:05   02-03");
}

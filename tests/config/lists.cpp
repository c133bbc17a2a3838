/*
 * Pins down how the config classes read lists packed into one attribute. Most tests run a table of
 * texts and expected results through a static parser and print the text when a case fails. The
 * parsers differ on purpose in what they do with fractions, surplus fields and bad entries, so a
 * rule proved for one must not be carried over to another.
 */
#include <gtest/gtest.h>

#include <tuple>

#include "config/BuffConfig.h"
#include "config/ClimbTowerConfig.h"
#include "config/CopyConfig.h"
#include "config/FighterHunHaiConfig.h"
#include "config/FormMapConfig.h"
#include "config/ItemPropConfig.h"
#include "config/ListText.h"
#include "config/LuaPageConfig.h"
#include "config/TimeLimitGiftConfig.h"

using Numbers = std::vector<float>;
using Pairs = std::map<int, int>;

TEST(config_lists, NumbersKeepTheirFractionsWhereTheTableSaysSo) {
    // The second column is for copy, where all but the last number lose their fraction; the third
    // is for formMap, which keeps them all. So "1.5,2.5" gives 1 and 2.5 or 1.5 and 2.5. Empty
    // entries count as 0, trailing letters are ignored, and "nan" and the overflowing 1e999 become
    // 0.
    for (auto [text, lastOnly, all] : std::vector<std::tuple<const char*, Numbers, Numbers>>{
             {"1001,1002,1003", {1001, 1002, 1003}, {1001, 1002, 1003}},
             {"1.5,2.5", {1, 2.5}, {1.5, 2.5}},
             {"", {0}, {0}},
             {"1,2,", {1, 2, 0}, {1, 2, 0}},
             {",5", {0, 5}, {0, 5}},
             {" -4x,+.5", {-4, 0.5}, {-4, 0.5}},
             {"0.1,1234.567", {0, 1234.567f}, {0.1f, 1234.567f}},
             {"12.5em,1.5e2", {12, 150}, {12.5, 150}},
             {"nan,1e999", {0, 0}, {0, 0}}}) {
        Numbers copy, map;
        CopyConfig::SetGoodsSub(text, copy);
        FormMapConfig::SetGoodsSub(text, map);
        EXPECT_EQ(copy, lastOnly) << text;
        EXPECT_EQ(map, all) << text;
    }
}

TEST(config_lists, EachTableHasItsOwnRuleForEntriesThatAreNoPair) {
    // The last two fields of an entry make the pair, so "7,1001,2" gives 1001 with 2. An entry
    // without a comma or with an id of 0 or less is dropped, an empty count is 0, and a repeated
    // id keeps its later count.
    for (auto [text, expected] : std::vector<std::pair<const char*, Pairs>>{{"1001,2|1002,5", {{1001, 2}, {1002, 5}}},
                                                                            {"7,1001,2", {{1001, 2}}},
                                                                            {"1001", {}},
                                                                            {"", {}},
                                                                            {"0,5|-3,1", {}},
                                                                            {"1001,2|1001,9|", {{1001, 9}}},
                                                                            {"1001,", {{1001, 0}}}}) {
        Pairs tower;
        ClimbTowerConfig::SetValueTpyesSub(text, tower);
        EXPECT_EQ(tower, expected) << text;
    }

    Pairs gift;
    // Here an entry needs exactly two fields: "1,2,3" and "9" are dropped, and the second 1001
    // replaces the count 2 with 3.
    TimeLimitGiftConfig::initInfoMap("1001,2;1002,5;1001,3;1,2,3;9;", gift);
    EXPECT_EQ(gift, (Pairs{{1001, 3}, {1002, 5}}));

    std::map<std::string, std::string> types;
    LuaPageConfig::SetValueTpyesSub("", types);
    EXPECT_TRUE(types.empty());
    // Again the last two fields count, but a lone word is kept under an empty key.
    LuaPageConfig::SetValueTpyesSub("1,gold|2,coin|a,b,c|alone", types);
    EXPECT_EQ(types, (std::map<std::string, std::string>{{"1", "gold"}, {"2", "coin"}, {"b", "c"}, {"", "alone"}}));
}

TEST(config_lists, OneBadPieceEmptiesTheNeedsOfABreakThrough) {
    using Groups = std::vector<std::vector<Item_Pack>>;
    // Two bars separate groups, one bar separates items within a group. An empty piece counts as
    // bad, so a trailing bar is enough to lose the good entries before it.
    for (auto [text, expected] :
         std::vector<std::pair<const char*, Groups>>{{"501,2", {{{501, 2}}}},
                                                     {"501,2|502,1||503,5", {{{501, 2}, {502, 1}}, {{503, 5}}}},
                                                     {"501", {}},
                                                     {"501,2,3", {}},
                                                     {"", {}},
                                                     {"501,2||", {}},
                                                     {"501,2|", {}}}) {
        // Starts filled, so that an empty result proves the parser cleared it.
        Groups groups{{{1, 1}}};
        FighterHunHaiConfig::parseStr(text, groups);
        EXPECT_EQ(groups, expected) << text;
    }
}

TEST(config_lists, AttributesArePlainOrPercent) {
    // A percent sign divides by 100 and gives kind 2: "12.5%" is 0.125. Without it the number
    // stays as it is, with kind 1.
    for (auto [text, number, kind] : std::vector<std::tuple<const char*, float, int>>{
             {"12.5%", 0.125f, 2}, {"30", 30, 1}, {"%", 0, 2}, {"", 0, 1}}) {
        // No case expects -1, so a value left unwritten would show.
        float value = -1;
        ATTRIBUTE_VALUE_TYPE type{};
        ItemPropConfig::parseAttribute(text, value, type);
        EXPECT_EQ(std::tuple(value, int(type)), std::tuple(number, kind)) << text;
    }
}

TEST(config_lists, BuffIdsAreHexadecimal) {
    // The prefix 0x is optional and both letter cases are read: 1F is 16 + 15 = 31. One wrong
    // character makes the whole id 0, and so does a value above the largest int, such as 80000000.
    for (auto [text, id] : std::vector<std::pair<const char*, int>>{{"0x1F", 31},
                                                                    {"1f", 31},
                                                                    {"00A", 10},
                                                                    {"0x", 0},
                                                                    {"", 0},
                                                                    {"1G", 0},
                                                                    {"1 0", 0},
                                                                    {"7FFFFFFF", 2147483647},
                                                                    {"80000000", 0},
                                                                    {"123456789ABCDEF0123456789", 0}})
        EXPECT_EQ(BuffConfig::dig16StrToDig10(text), id) << text;
}

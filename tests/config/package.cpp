/*
 * Checks the sample package's configuration tables against one another and against the picture
 * files beside them. A test reads the package anew, walks the rows of one or two tables and
 * compares their numbers as integers or their keys as text. Loops over rows would pass on an empty
 * table, so several tests also demand a minimum count. Failures carry the row's key or name,
 * because the expectation alone would not tell which row is at fault.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>
#include <sstream>

#include "tests/config/PackageData.h"
#include "tools/Folders.h"

namespace {
// Gives the caller a PackageData of its own, so the test that removes a row does so on its own
// object.
PackageData samplePackage() {
    return PackageData(sourceFolder() + "/package/config");
}

// Ends each entry with a line break, so an empty list gives "" and a whole entry can be searched
// for together with its end.
std::string lines(const std::vector<std::string>& list) {
    std::string text;
    for (const std::string& line : list) text += line + "\n";
    return text;
}
}  // namespace

TEST(config_package, EveryNumberThatNamesARowOfAnotherTableFindsIt) {
    EXPECT_EQ(lines(samplePackage().brokenReferences()), "");
}

TEST(config_package, ADeletedMonsterIsMissedByNameWhereverItIsNeeded) {
    PackageData data = samplePackage();
    data.remove("monster", "5010");
    std::string missed = lines(data.brokenReferences());
    // The first four texts include the line break and so pin the whole message. The last one stops
    // before the name, so it matches whatever name follows.
    for (const char* line : {"ClientTaskConf.xml, task 300: step 5010 is not in monster.xml\n",
                             "mapobject.xml, object 5010: id 5010 is not in monster.xml\n",
                             "formMap.xml, map 1, flag 2: npcID 5010 is not in monster.xml\n",
                             "towerCfg.xml, layer 2: monsterId 5010 is not in monster.xml\n",
                             "copy.xml, copy 1, floor 1, npc 2: no monster in monster.xml is called"})
        EXPECT_NE(missed.find(line), std::string::npos) << line << missed;
}

// One without a picture shows a question mark.
TEST(config_package, EveryItemHasItsPicture) {
    const std::string pictures = buildFolder() + "/package/Resources/640/item/";
    PackageData data = samplePackage();
    // Without this a table that came back empty would pass, since the loop below would have
    // nothing to check.
    EXPECT_GT(data.rows("item_new").size(), 100u);
    for (const PackageRow& row : data.rows("item_new"))
        EXPECT_TRUE(std::filesystem::exists(pictures + row.values.at("imageId") + ".jpg")) << row.key;
}

// Names are drawn by number, and the dungeon page counts through its lists: a gap shows as an empty name or page.
TEST(config_package, NumbersThatScreensCountThroughHaveNoGaps) {
    PackageData data = samplePackage();
    // Here "last" is the lowest number up to which keys must exist, and "most" is the highest one
    // that still belongs to the range. Dungeons 1 to 99 may therefore grow beyond the two
    // required, without being mixed with those from 101 on.
    for (auto [table, element, first, last, most] :
         std::vector<std::tuple<std::string, std::string, int, int, int>>{{"name", "s", 1, 495, 495},
                                                                          {"name", "f", 1, 1464, 1464},
                                                                          {"copy", "copy", 1, 2, 99},
                                                                          {"copy", "copy", 101, 101, 150},
                                                                          {"activeAward", "box", 200, 206, 206},
                                                                          {"vipactive", "level", 1, 16, 16}}) {
        std::set<int> keys;
        // The key is converted before the element is compared, so a key that is not a number
        // throws, whichever element it belongs to.
        for (const PackageRow& row : data.rows(table))
            if (int key = std::stoi(row.key); row.element == element && key >= first && key <= most) keys.insert(key);
        // This has to stop the test, because rbegin() of an empty set must not be read in the next
        // check.
        ASSERT_GE(int(keys.size()), last - first + 1) << table;
        // The span equals the count only without gaps: keys 1, 2 and 4 span 4 numbers but count 3.
        EXPECT_EQ(*keys.rbegin() - first + 1, int(keys.size())) << table << " " << element;
    }
}

// The windows describe the skill of a trump or an artefact at the level that the piece has reached, 0 to 8.
TEST(config_package, EveryLevelThatAnItemsSkillCanReachHasItsNumbers) {
    PackageData data = samplePackage();
    std::set<int> described;
    for (const PackageRow& skill : data.rows("skillLevel")) described.insert(std::stoi(skill.key));
    // Leads from an item's propId to the first skill number of its set.
    std::map<std::string, int> skills;
    for (const PackageRow& set : data.rows("itemProp2")) skills[set.key] = std::stoi(set.values.at("SKILL"));

    int items = 0;
    for (const PackageRow& item : data.rows("item_new")) {
        // A propId without a set gets 0 from the map's operator[], and 0 means that the item has
        // no skill to check.
        const int skill = std::set<std::string>{"11", "12", "16", "17", "18"}.contains(item.values.at("type"))
                              ? skills[item.values.at("propId")]
                              : 0;
        // Levels follow the skill's number directly: a skill 500 would need the rows 500 to 508.
        for (int level = 0; skill && level <= 8; ++level)
            EXPECT_TRUE(described.contains(skill + level)) << item.values.at("name") << " " << level;
        // Adds one per item that has a skill, so the check after the loop proves that the types
        // and the join still match something.
        items += skill > 0;
    }
    EXPECT_GT(items, 10);
}

// Numbers from 30000 on are those of the pieces that players own.
TEST(config_package, ItemsKeepBelowTheNumbersOfOwnedPiecesAndAreThereOnce) {
    PackageData data = samplePackage();
    std::set<std::string> seen;
    for (const PackageRow& item : data.rows("item_new")) {
        EXPECT_LT(std::stoi(item.key), 30000);
        // insert() reports false for a key that is already in the set.
        EXPECT_TRUE(seen.insert(item.key).second) << item.key << " is there twice";
    }
}

// Its strength and how many it reaches.
TEST(config_package, NoLayerOfASkillPromisesLessThanTheOneBefore) {
    PackageData data = samplePackage();
    std::map<int, std::vector<int>> promises;
    for (const PackageRow& skill : data.rows("skillLevel")) {
        std::istringstream fields(skill.values.at("main"));
        // atoi turns a field that is not a number into 0, where stoi would throw.
        for (std::string field; std::getline(fields, field, ',');)
            promises[std::stoi(skill.key)].push_back(std::atoi(field.c_str()));
    }
    for (const auto& [skill, now] : promises) {
        const auto before = promises.find(skill - 1);
        // Skills are grouped by hundreds. Number 200 is not compared with 199, as 199 / 100 is 1
        // and 200 / 100 is 2.
        if (before == promises.end() || before->first / 100 != skill / 100) continue;
        // Rows may differ in their number of fields, so the comparison ends with the shorter one.
        for (std::size_t i = 0; i < std::min(now.size(), before->second.size()); ++i)
            EXPECT_GE(now[i], before->second[i]) << skill;
    }
}

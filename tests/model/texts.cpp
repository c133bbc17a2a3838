/*
 * Covers two passes over text: replacing bracketed codes by names, and masking forbidden words.
 * Item names and the word list come from a temporary package, which has to be written before the
 * logic reads them.
 */
#include <gtest/gtest.h>

#include <utility>
#include <vector>

#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "tests/model/GameFiles.h"

TEST(model_texts, CodesBecomeNames) {
    GameFiles folder;
    folder.writeToPackage("config/item_new.xml",
                          "<items><i id='7' name='[4:7]'/><i id='8' name='青铜剑'/><i id='9' name='([4:8])'/></items>");
    DataManager::sharedDataManager()->getLoginVars().sid = 7;
    GameLogic& rules = *GameLogic::sharedGameLogic();
    // Names are expanded in turn, so item 9 leads to item 8 inside its brackets. Unclosed codes
    // stay as they are, and unknown ones vanish.
    const std::vector<std::pair<std::string, std::string>> texts{
        {"得到[4:8]和[4:9]！", "得到青铜剑和(青铜剑)！"},
        {"a]b[4:8]", "a]b青铜剑"},
        {"[4:8][4:8", "青铜剑[4:8"},
        {"[p:0:Bob\x07]胜[f:0:Bob\x05\x02]", "Bob胜Bob.S36"},
        {"<[e:0:文字][x:0:文字][ee:0:文字][3:5][4:99][]>", "<文字>"}};
    for (const auto& [text, shown] : texts) EXPECT_EQ(rules.parseSystemInfo(text), shown);
    EXPECT_EQ(rules.parseSystemInfo("[4:7]"), "[4:7]") << "a name that is its own code has to end";
}

TEST(model_texts, ForbiddenWordsAreMaskedLetterByLetter) {
    GameFiles folder;
    // Empty entries and one made of stars must not count as words.
    folder.writeToPackage("config/dirtywords.xml", "<words>\n <words content='|坏蛋||ab|bc|**|'/>\n</words>");
    GameLogic& rules = *GameLogic::sharedGameLogic();
    EXPECT_FALSE(rules.hasDirtyWord("你是好人|"));
    EXPECT_TRUE(rules.hasDirtyWord("你是坏蛋吗"));
    // Masking ab uses up the b, so bc no longer matches and c stays. A Chinese letter gets one
    // star, not one per byte.
    EXPECT_EQ(rules.getCleanWord("坏蛋abc坏蛋"), "****c**");
    EXPECT_EQ(rules.getCleanWord("a***"), "a***");
}

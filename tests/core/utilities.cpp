/*
 * Checks the small helpers for digests, compression, JSON, files, strings, XML, language and time,
 * each mostly by a table of inputs with their expected results. The weight is on the edges: empty,
 * cut, oversized or wrongly typed input has to give a defined result. The tests are independent of
 * each other, but language and server time are set in the shared account.
 */
#include <gtest/gtest.h>
#include <json/json.h>
#include <unistd.h>

#include <algorithm>
#include <tuple>

#include "core/Account.h"
#include "core/Digest.h"
#include "core/FileUtil.h"
#include "core/Json.h"
#include "core/JsonText.h"
#include "core/Lang.h"
#include "core/StringUtil.h"
#include "core/TimeUtil.h"
#include "core/XmlParser.h"
#include "core/Zlib.h"
#include "files/Files.h"
#include "tests/core/Folder.h"

TEST(core_utilities, DigestsAreTheStandardOnes) {
    EXPECT_EQ(Md5Util::getDataHash(""), "d41d8cd98f00b204e9800998ecf8427e");
    // Around the end of a block the padding takes one block or two.
    for (auto [size, hash] : std::vector<std::pair<int, std::string>>{{55, "ef1772b6dff9a122358552954ad0df65"},
                                                                      {56, "3b0c8ac703f828b04c6c197006d17218"},
                                                                      {64, "014842d480b571495a4a0363793f7367"},
                                                                      {1000, "cabe45dcc9ae5b66ba86600cca6b8ba8"}})
        EXPECT_EQ(Md5Util::getDataHash(std::string(size, 'a')), hash) << size;
    EXPECT_EQ(Md5Util::getFileHash("/dev/null/none"), "");
    EXPECT_EQ(sha512("abc").substr(0, 32), "ddaf35a193617abacc417349ae204131");
    // The length takes 16 bytes here and a block 128, so 112 + 1 + 16 = 129 is the first size to
    // spill over.
    EXPECT_EQ(sha512(std::string(112, 'a')).substr(0, 32), "c01d080efd492776a1c43bd23dd99d0a");
}

TEST(core_utilities, StreamsComeBackWholeOrFail) {
    std::string packed, plain, text;
    for (int i = 0; i < 3000; ++i) text += std::to_string(i * i);
    ASSERT_EQ(zlib_util_t::compress(text, packed), 0);
    EXPECT_EQ(zlib_util_t::uncompress(packed, plain), 0);
    EXPECT_EQ(plain, text);
    // Without its last byte the checksum is incomplete, so the stream counts as unfinished
    // although all of its text was there.
    EXPECT_EQ(zlib_util_t::uncompress(packed.substr(0, packed.size() - 1), plain), -1);
    EXPECT_EQ(zlib_util_t::uncompress("no stream at all", plain), -3);
    zlib_util_t::compress("", packed);
    // The length is given because the bytes contain zeros, at which the string would otherwise
    // end.
    EXPECT_EQ(packed, std::string("\x78\x9c\x03\0\0\0\0\x01", 8));
}

TEST(core_utilities, JsonStringsAreDecoded) {
    // The text begins behind the opening quote and ends at the first quote without a backslash. A
    // surrogate pair becomes one character: 0x10000 + 0x3d * 0x400 + 0x200 = 0x1f600. An unknown
    // escape loses only its backslash and letter, while half a pair or a cut escape empties the
    // whole result, even the x before it.
    for (auto [text, expected] :
         std::vector<std::pair<const char*, std::string>>{{"a\\\"b\"c", "a\"b"},
                                                          {"\\u00e9", "\xc3\xa9"},
                                                          {"\\ud83d\\ude00!", "\xf0\x9f\x98\x80!"},
                                                          {"\\ud83d", ""},
                                                          {"a\\qb\\n", "ab\n"},
                                                          {"x\\u12", ""},
                                                          {"x\\", ""}})
        EXPECT_EQ(decodeJsonString(text), expected) << text;
}

TEST(core_utilities, AnswersOfAnyShapeAreReadWithoutHarm) {
    Json::Value result;
    // An error number from the service is passed on, even without a result. All else that cannot
    // be used gives 1: an errno that is no number, a missing result, no object at the top, or
    // nesting too deep to follow.
    for (auto [text, error] : std::vector<std::pair<std::string, int>>{{R"({"errno":0,"result":{"a":"x","n":5}})", 0},
                                                                       {R"({"errno":7})", 7},
                                                                       {R"({"errno":[0],"result":1})", 1},
                                                                       {R"({"errno":0})", 1},
                                                                       {R"([1])", 1},
                                                                       {std::string(5000, '['), 1},
                                                                       {"", 1}})
        EXPECT_EQ(json::parseAnswer(text, result), error) << text.substr(0, 40);
    json::parseAnswer(R"({"errno":0,"result":{"a":"x","n":5,"big":1e99,"minus":-1,"list":[]}})", result);
    EXPECT_EQ(json::text(result, "n"), "5");
    int kept = 3;
    // A wrong type, a number too large for an int, a list and an absent key all leave the variable
    // as it was, so callers can put a default in it.
    for (const char* key : {"a", "big", "list", "absent"}) EXPECT_FALSE(json::read(result, key, kept)) << key;
    EXPECT_EQ(kept, 3);
    // A negative number becomes 0 and does not wrap to a huge unsigned one.
    EXPECT_EQ(json::number(result, "minus"), 0u);
    EXPECT_EQ(json::text(result["n"], "deeper"), "");
}

TEST(core_utilities, FoldersAreMadeAndRemovedWithoutFollowingLinks) {
    Folder folder, other;
    const std::string deep = folder.path + "a/b//c";
    EXPECT_EQ(mkpath(deep, 0775), 0);
    EXPECT_EQ(mkpath(deep + "/", 0775), 0);
    ASSERT_TRUE(files::write(other.path + "kept", "12345"));
    ASSERT_TRUE(files::write(folder.path + "a/file", ""));
    EXPECT_EQ(mkpath(folder.path + "a/file/x", 0775), -1);
    // Has to follow the failed call directly, since other calls may overwrite errno.
    EXPECT_EQ(errno, ENOTDIR);
    ASSERT_EQ(symlink(other.path.c_str(), (deep + "/link").c_str()), 0);

    std::list<std::string> found;
    enumDir(folder.path, found);
    // The folders a, a/b and a/b/c are not counted; they alone would be three.
    EXPECT_EQ(found.size(), 2u);
    EXPECT_EQ(FSUtil::deletePath((folder.path + "a").c_str()), 0);
    EXPECT_FALSE(isFileExist(folder.path + "a"));
    // The link pointed here, so the file survives only if deleting removed the link and not what
    // lies behind it.
    EXPECT_EQ(getFileLength(other.path + "kept"), 5);
}

TEST(core_utilities, TextsAreSplitAndPathsCut) {
    std::vector<std::string> pieces;
    EXPECT_EQ(string_split("a::b", ":", pieces, 0), 3);
    // The result is the size of the whole vector, to which the second call adds. With 1 the empty
    // piece is left out: 3 + 2 = 5.
    EXPECT_EQ(string_split("a::b", ":", pieces, 1), 5);
    EXPECT_EQ(StringUtility::splitStringByString("1|2||3|", "|"), (std::list<std::string>{"1", "2", "", "3", ""}));
    // A path without a slash comes back unchanged, not empty.
    for (auto [path, directory] : std::vector<std::pair<std::string, std::string>>{
             {"dir/sub/file.txt", "dir/sub"}, {"/file.txt", "/"}, {"file.txt", "file.txt"}, {"dir/", "dir"}, {"", ""}})
        EXPECT_EQ(getDirPart(path), directory);
    EXPECT_FALSE(isXXXFile(".zip", ".zip"));
    EXPECT_TRUE(isXXXFile("x.zip", ".zip"));
}

TEST(core_utilities, XmlGivesElementsOnly) {
    const XmlDocument document = XMLParser::parse("<r>\n <!-- no --> <a n='12px'/>\n <b n='99999999999'/> text</r>");
    std::string names;
    for (XmlElement child : document.root()) names += child.name();
    EXPECT_EQ(names, "ab");
    // Reading stops at the first character that is no digit, and a number too large for an int is
    // held at its maximum.
    EXPECT_EQ(document.root().firstChild().integer("n"), 12);
    EXPECT_EQ(document.root().firstChild().next().integer("n"), 2147483647);
    EXPECT_EQ(document.root().firstChild().text("absent"), "");
    EXPECT_FALSE(XMLParser::parse("<r>"));
    // Even a document that failed to parse can be asked for its root and a child, which are then
    // empty as well.
    EXPECT_FALSE(XMLParser::parse("<r>").root().firstChild());
}

TEST(core_utilities, TraditionalTextOnlyForItsLanguage) {
    Lang* lang = Lang::sharedLang();
    lang->init();
    account().clientInfo.lang = "TW";
    EXPECT_EQ(lang->encode("爱国"), "爱国");
    account().clientInfo.lang = "tw";
    EXPECT_EQ(lang->encode("爱国 in里, 准备游戏"), "愛國 in裡, 準備遊戲");
    // This replaces whole words, at each place they occur, and leaves the other characters
    // simplified; encode converts the characters.
    EXPECT_EQ(lang->convertTaiwanWord("服务器列表充值充值"), "伺服器列表储值储值");
    account().clientInfo.lang = "";
}

TEST(core_utilities, GameClockShiftsTheHourAndKeepsTheDate) {
    account().setServerStartTime(1718742600);  // 18 June 2024, 20:30 UTC
    const std::tm game = TimeUtil::sharedTimeUtil()->getGameTM();
    // Eight hours later than 20 is 28, thus 4 on the next day, yet the day stays 18. Unlike in a
    // usual std::tm, the month counts from 1 and the year is the full one.
    EXPECT_EQ(game.tm_hour, 4);
    EXPECT_EQ(game.tm_mday, 18);
    EXPECT_EQ(game.tm_mon, 6);
    EXPECT_EQ(game.tm_year, 2024);
    // 90061 is 25 * 3600 + 61; the hours run on past 24.
    EXPECT_EQ(TimeUtil::sharedTimeUtil()->getFormatTimeBySeconds(90061), "25:01:01");
}

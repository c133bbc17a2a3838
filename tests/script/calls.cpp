/*
 * Pins down the values and error texts that scripts get from the binding, by a table of
 * expressions, by a record that C++ and Lua both write, and by a second Lua state beside the one
 * of ScriptHost.
 */
#include "core/Account.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "tests/script/Scripts.h"

struct script_calls : Scripts {};

TEST_F(script_calls, GiveTheAnswersScriptsAreUsedTo) {
    using namespace std::string_literals;
    // An answer with a blank may be two results: fromHex(65) gives 10 for the letter 'A' and then
    // its own argument. In the names a single byte after the text is the server's number itself,
    // and a second byte of 2 adds 31, so \5\2 is 5 + 31 = 36 and \1\2 is 1 + 31 = 32.
    for (const auto& [expression, answer] : std::vector<std::pair<std::string, std::string>>{
             {"fromHex(65)", "10 65"},
             {"fromHex(57)", "9 57"},
             {"ToHex(11)", "66"},
             {"ToHex(9)", "57"},
             {"readUserName('Bob\\5\\2')", "Bob.S36"},
             {"readUserName('Bob \\3')", "Bob .S3"},
             {"readUserName('Bob')", "Bob.S0"},
             {"readUserName('')", ""},
             {"writeUserName('abc.S32')", "abc\1\2 abc.S32"},
             {"writeUserName('abc.S0')", "abc.S0 abc.S0"},
             {"writeUserName('J.Sun.S5')", "J.Sun\5 J.Sun.S5"},
             {"compareVersion('1.2', '1.2.0.0')", "0"},
             {"compareVersion('1.9', '1.10')", "-1"},
             {"compareVersion('1.2.10', '1.2.9')", "1"},
             {"decodeJsonString('\\\\u4f60')", "你"},
             {"MsgCenter:sharedMsgCenter():send('x')",
              "error in function 'send'.\n     argument #2 is 'string'; 'number' expected.\n"},
             {"ConfigManager:sharedConfigManager():getItemConfig():getItemInfo(502).id", "502"},
             {"tolua.type(ConfigManager:sharedConfigManager())", "ConfigManager"},
             {"tolua.type(DataManager:sharedDataManager():getUser())", "User"},
             {"CommonUI:sharedCommonUI():showTradeSellLaunchDlg(nil, 1, 2, false)", "nil"},
             {"CommonUI:sharedCommonUI():showTradeSellLaunchDlg(print, 1, 2, false)",
              "error in function 'showTradeSellLaunchDlg'.\n     argument #2 is 'function'; 'nil' expected.\n"},
             {"type(TimeUtil:sharedTimeUtil():getRawServerTime())", "number"},
             {"type(DataManager:sharedDataManager():getServerTime())", "userdata"},
         })
        EXPECT_EQ(eval(expression), answer) << expression;
}

TEST_F(script_calls, RecordsAreReadAndWrittenFieldByField) {
    ClanWarInSideFightInfo& war = DataManager::sharedDataManager()->getClanWarInSideFightInfo();
    war.results[5] = 9;
    EXPECT_TRUE(run("war = DataManager:sharedDataManager():getClanWarInSideFightInfo()"));
    EXPECT_EQ(eval("war.results[5]"), "9");
    EXPECT_EQ(eval("war.results[6]"), "array indexing out of range.");
    // Numbers are cut to the width of the field: 257 - 256 leaves 1 in a byte, and -1 becomes the
    // highest value of 32 bits.
    EXPECT_TRUE(run("war.results[0] = 257 war.dstName = 'Ann' war.score1 = -1"));
    EXPECT_EQ(war.results[0], 1);
    EXPECT_EQ(war.dstName, "Ann");
    EXPECT_EQ(war.score1, 4294967295u);
    EXPECT_FALSE(run("war.score1 = 'much'"));
    EXPECT_NE(log.find("invalid type in variable assignment.\n     value is 'string'; 'number' expected."),
              std::string::npos)
        << log;
    EXPECT_EQ(eval("type(war.pId)"), "userdata");
}

extern "C" int luaopen_game(lua_State* L);

TEST_F(script_calls, AnotherStateLoadsTheBindingAsALibrary) {
    lua_State* other = luaL_newstate();
    luaL_openlibs(other);
    // The 1 is the count of results left on the stack, as Lua expects from a library.
    EXPECT_EQ(luaopen_game(other), 1);
    // What it leaves behind is given back when it closes.
    EXPECT_EQ(luaL_dostring(other,
                            "p = Pair() p:setLuaInt('n', EventType_Levelup) assert(p:getLuaInt('n') == 220)"
                            " m = MsgCenter:sharedMsgCenter() item = Buffer:new_local()"),
              0);
    lua_close(other);
    // The other state held the same shared MsgCenter in its global m. Closing it may free its own
    // Pair and Buffer but not this object, which the first state must still reach.
    EXPECT_EQ(eval("tolua.type(MsgCenter:sharedMsgCenter())"), "MsgCenter");
}

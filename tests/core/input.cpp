/*
 * Feeds the client answers, file names and messages that are damaged or hostile, and checks that
 * it reports failures and carries on. Web answers pass through a local server and come back as the
 * payload of the event they cause. Messages go straight into the dispatcher. The account and the
 * data manager are shared by the process, so the checks after the loops see what all the inputs
 * before them left behind.
 */
#include <filesystem>

#include "core/LuaHelper.h"
#include "core/MsgCenter.h"
#include "logic/DataManager.h"
#include "logic/records/Hotel.h"
#include "script/ScriptHost.h"
#include "tests/core/Web.h"

using namespace std::string_literals;

// Answers of every command, as strangers may send them. The client runs on and reports a failure.
TEST(core_input, DamagedWebAnswersAreFailures) {
    Web web;
    web.listen({EventType_Version, EventType_Auth, EventType_Vars, EventType_ActResult, EventType_ActRed,
                EventType_ClanMemo, EventType_Pay, EventType_PrivacyPolicy});
    // A parser that calls itself for each bracket would go 5000 levels deep. It is tried alone and
    // inside an otherwise proper answer.
    const std::string depth(5000, '[');
    // The number 1e99 does not fit an int, and the last text has the elements of a version answer
    // but none of their attributes. The commands report under different keys, so each is paired
    // with its own, and 1 is the failure in both.
    for (const std::string& body :
         {std::string(), depth, std::string("7"), std::string("{\"errno\":[0],\"result\":{}}"),
          std::string("{\"errno\":0,\"result\":") + depth, std::string("{\"errno\":1e99,\"result\":{}}"),
          std::string("<x><server><s/></server><client/><install/></x>")})
        for (auto [type, key] : std::vector<std::pair<CommandType, const char*>>{{CommandType_Version, "result"},
                                                                                 {CommandType_Auth, "ret"},
                                                                                 {CommandType_Act, "result"},
                                                                                 {CommandType_ActRed, "result"},
                                                                                 {CommandType_Pay, "ret"},
                                                                                 {CommandType_PrivacyPolicy, "ret"}})
            EXPECT_EQ(web.answer(type, body).getInt(key), 1) << type << " " << body.substr(0, 40);

    // The right shape outside, anything inside
    for (const char* inside :
         {"[]", "[[],5,\"x\"]", "\"text\"", "-3", "null",
          R"({"uid":-1,"land":[],"act_home":[3,[]],"act_list":["x",{"id":[]}],"promotion":{"a":[],"b":7},
                                   "vip":{"type":1,"level":[]},"pay":[],"system":"x","id":{},"list":[1,{"id":"x"}],"sid":{}})"})
        for (CommandType type : {CommandType_Auth, CommandType_Login, CommandType_Act, CommandType_ActRed,
                                 CommandType_ClanMemo, CommandType_PrivacyPolicy}) {
            // For most commands it is enough that an answer still comes back, since some of these
            // values may count as merely empty.
            const Pair heard = web.answer(type, std::string(R"({"errno":0,"result":)") + inside + "}");
            // Without a user nobody is logged in.
            if (type == CommandType_Auth) {
                EXPECT_NE(heard.getInt("ret"), 0) << inside;
            }
        }
    EXPECT_EQ(account().authInfo.token, "");
}

// A service that has been tampered with must not reach other files of the device.
TEST(core_input, NamesFromOutsideStayInTheWritableDirectory) {
    Web web;
    web.listen({EventType_Version, EventType_File});
    // Both names try to climb out of the directory, one with slashes and one with backslashes,
    // which are ordinary characters in Linux file names but not on every system.
    const std::string answer = R"(<x><client version="2.0" minimum="1" cdnroot="http://files/" pack640="x"/>
        <install><p height="640" size="9" hash="ab"/></install><server><s sid="5" open="2"/></server>
        <files><f name="../../x" hash_640="cd" size_640="3"/><f name="a\..\..\..\y" hash_640="cd" size_640="3"/></files></x>)";
    ASSERT_EQ(web.answer(CommandType_Version, answer).getInt("result"), 0);
    ASSERT_EQ(account().updateInfo.files.size(), 2u);
    web.server.on("/files/", {"stranger"});
    // The list itself was accepted with both names in it, so the refusal has to come from the
    // request for the file.
    for (const auto& [name, file] : account().updateInfo.files) {
        Network::sharedNetwork()->requestFile(name, files::getWritableDirectory() + name, "");
        EXPECT_EQ(web.next().getInt("result"), 1) << name;
    }
    ASSERT_TRUE(files::write(files::getWritableDirectory() + "outside.lua", "escaped = true"));
    ScriptHost::get().start();
    EXPECT_EQ(LuaHelper::sharedLuaHelper()->execFile("../outside.lua"), -1);
    // The variable stays nil unless the file ran, so this proves more than the return value does.
    EXPECT_TRUE(ScriptHost::get().runText("assert(not escaped)"));
    // The writable directory is the only thing allowed in the folder, so a file written one level
    // too high would show up here.
    for (const auto& entry : std::filesystem::directory_iterator(web.folder.path))
        EXPECT_EQ(entry.path().filename(), "data");
}

// Every message, and every member of the families, without what should follow.
TEST(core_input, FramesWithoutABodyHarmNobody) {
    // Thirteen prefixes with 256 members each. The empty prefix makes the member itself the
    // message id, which also sends the family ids without their member byte.
    for (const std::string& family : {""s, "\x8B\2"s, "\x8E"s, "\x99"s, "\xE2"s, "\xFA"s, "\xFE"s, "\xFE\2\0"s,
                                      "\xFE\3\0"s, "\xFE\4\0"s, "\xFE\5\0"s, "\xFE\6\0"s, "\xFE\7\0"s})
        for (int member = 0; member < 256; ++member) {
            // After FE alone the member is a number of two bytes, so it needs a zero as its high
            // byte to be complete.
            const std::string frame = family + char(member) + (family == "\xFE" ? "\0"s : "");
            MsgCenter::sharedMsgCenter()->processPacketData(std::uint8_t(frame[0]), frame.data() + 1,
                                                            int(frame.size()) - 1);
        }
    // The wish points of the tavern
    MsgCenter::sharedMsgCenter()->processPacketData(45, "\0\x39\x30\0\0", 5);
    EXPECT_EQ(DataManager::sharedDataManager()->getHotelData().wishPoints, 12345u);
}

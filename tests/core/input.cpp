#include "tests/core/Web.h"

// Answers of every command, as strangers may send them. The client runs on and reports a failure.
TEST(core_input, DamagedWebAnswersAreFailures) {
    Web web;
    web.listen({EventType_Version, EventType_Auth, EventType_Vars, EventType_ActResult, EventType_ActRed,
                EventType_ClanMemo, EventType_Pay, EventType_PrivacyPolicy});
    const std::string depth(5000, '[');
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
                                 CommandType_ClanMemo, CommandType_PrivacyPolicy})
            web.answer(type, std::string(R"({"errno":0,"result":)") + inside + "}");
}

/*
 * Calls the binding with wrong arguments and compares the exact text that comes back. The rows
 * share the globals b and m, and self counts as argument 1, so "argument #2" is the first one
 * within the brackets.
 */
#include "tests/script/Scripts.h"

struct script_bad : Scripts {};

// Each ends the script function, gives nil or a log line. The next call works.
TEST_F(script_bad, CallsChangeNothingAndStopNobody) {
    ASSERT_TRUE(run("b = Buffer:new_local() m = MsgCenter:sharedMsgCenter()"));
    for (const auto& [expression, answer] : std::vector<std::pair<std::string, std::string>>{
             {"b:pushUInt8({})", "error in function 'pushUInt8'.\n     argument #2 is 'table'; 'number' expected.\n"},
             {"b:pushUInt8(1, 2)",
              "error in function 'pushUInt8'.\n     argument #3 is 'number'; '[no object]' expected.\n"},
             {"b:pushUInt8(1e300)", ""},
             {"Label:create('\\255\\192', 'DroidSansFallback', 20):getString() == '\\255\\192'", "true"},
             {"tolua.cast(b, 'Node')", "nil"},
             {"tolua.cast(nil, 'Node')", "nil"},
             {"tolua.takeownership", "nil"},
             {"b.pushUInt8(nil, 1)", "invalid 'self' in function 'pushUInt8'"},
             {"b:pushLua64(nil)", "error in function 'pushLua64'.\n     argument #2 is 'nil'; 'value' expected.\n"},
             {"Sequence:create{b}", "the list holds an object of another class"},
             {"pcall(SkillDlg.unknown, SkillDlg)", "false attempt to call a nil value"},
             {"b:getString()", ""},
         })
        EXPECT_EQ(eval(expression), answer) << expression;

    // The buffer that all the refused calls went to still takes a byte and gives it back, 65 being
    // 'A'. It is cleared first because the 1e300 above was accepted without an error.
    EXPECT_TRUE(run("b:clear() b:pushUInt8(65) assert(b:getString() == 'A')")) << log;
}

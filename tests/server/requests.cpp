/*
 * Holds the server's table of message handlers against the client's sources, and checks that no
 * entry can be registered twice. The first test searches the text of the C++ and Lua files for
 * sending calls, turns the names it finds into numbers and asks for a handler for each. The second
 * lets a repeated registration end a child process and reads its last words.
 */
#include "devserver/Requests.h"

#include <gtest/gtest.h>

#include "devserver/Goods.h"
#include "tests/core/Sources.h"

namespace {

// A number as it stands, or what the same file has called so.
std::vector<std::string> valuesOf(const std::string& id, const std::string& text) {
    static const std::regex number(R"((\d+))");
    // A name is resolved only by an assignment such as " name = 142" in the same text. Ids that
    // reach the call in another way have to be entered by hand in the test below.
    return std::isdigit(id[0]) ? std::vector{id} : sources::behind(" " + id + " = ", number, text);
}

}  // namespace

TEST(server_requests, EveryMessageThatTheClientSendsHasItsHandler) {
    // Where the id comes out of a table, a parameter or a family's name.
    std::map<int, std::string> sent{{0, "the heartbeat"}};
    for (int id : {142, 153, 226, 250, 254}) sent[id] = "SendRequest.h";
    for (int id : {65, 67, 193, 194}) sent[id] = "MailRequests.cpp or PackRequests.cpp";
    for (int id : {150, 152}) sent[id] = "IdleRequests.cpp";
    sent[58] = "ExpeditionPage.lua";

    // Both patterns look through an unawaited() wrapper. The second also skips one leading word,
    // so "page, 142)" and "142)" both give 142.
    const char *first = R"((?:unawaited\()?(\w+)[,)])", *once = R"((?:\w+, )?(?:unawaited\()?(\w+)\))";
    for (auto [folder, call, argument] : {std::tuple{"Classes", "sendRequest(", first},
                                          {"Classes", "once(", once},
                                          {"package/scripts", ":send(", first}})
        for (const auto& [file, text] : sources::below(folder))
            for (const std::string& id : sources::behind(call, std::regex(argument), text))
                for (const std::string& value : valuesOf(id, text)) sent[std::stoi(value)] = file;

    // Only the early ranking screen could ask that, and never does.
    sent.erase(219);

    // If a folder moved or the calls were written differently, little more than the ids entered by
    // hand would be left, and the loop would pass without having checked much.
    EXPECT_GT(sent.size(), 120u) << "the search finds too little";
    for (const auto& [id, file] : sent) EXPECT_TRUE(devserver::handlerFor(id)) << "message " << id << " of " << file;
}

TEST(server_requests, SecondRegistrationStopsTheServerWithBothPlaces) {
    using namespace devserver;
    // In this style the child runs the test binary anew instead of going on from a fork, which
    // suits a process that may have threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    // Message 195 is registered as a whole and 198 by its sub-number 1. Together the four cases
    // cover a whole and a part, each laid over a whole and over a part.
    EXPECT_DEATH(on(195, Handle()), "message 195 .*Pack.cpp:[0-9]+ and .*requests.cpp:[0-9]+");
    EXPECT_DEATH(on(195, 1, Handle()), "message 195 ");
    EXPECT_DEATH(on(198, 1, Handle()), "message 198/1 ");
    EXPECT_DEATH(on(198, Handle()), "message 198 ");
    EXPECT_DEATH(onSale(2, {{506, 10}}), "sale of item 506");
}

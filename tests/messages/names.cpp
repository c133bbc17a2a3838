/*
 * Checks how a name that carries its server in trailing bytes is shown, announced and sent back.
 * The client turns those bytes into a suffix such as ".S36" for display, but has to keep the raw
 * form for its own requests.
 */
#include "core/Account.h"
#include "devserver/replies/Clan.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Mail.h"
#include "logic/records/Clan.h"
#include "logic/records/Fighter.h"
#include "logic/records/Mail.h"
#include "logic/records/Player.h"
#include "tests/core/Connection.h"
#include "tests/messages/Bench.h"

TEST(messages_names, ServersShowUnlessTheyAreThePlayersOwn) {
    // Each row gives the name as sent, the player's server and the name as shown. Server 36 hides
    // its own mark, and a name without a mark gets no suffix on any server.
    for (const auto& [sent, server, shown] :
         {std::tuple("Bob\x05\x02", 1, "Bob.S36"), {"Bob\x05\x02", 36, "Bob"}, {"Bob", 36, "Bob"}}) {
        Bench client;
        client.model.getLoginVars().sid = server;
        client.receive(replies::loggedIn(sent));
        EXPECT_EQ(client.model.getUser().name, shown);
        EXPECT_EQ(client.payload(EventType_Login).getString("name"), shown);
        client.receive(replies::mailHeads({{7, sent}}));
        EXPECT_EQ(client.model.getMailLists()[7].sender, shown);
        ClanSelfInfo clan;
        clan.name = sent;
        client.receive(replies::clan(clan));
        EXPECT_EQ(client.model.getClanSelfInfo().name, shown);
    }
}

TEST(messages_names, LevelIsAnnouncedWithTheFightersName) {
    Bench client;
    client.model.getUser().name = "Lin";
    Fighter own, hired;
    own.id = 1;
    hired.id = 11;
    client.receive(replies::fighters({own, hired}));
    // Reading the events also clears them, so this call throws away those of the fighters'
    // arrival.
    client.heard();
    client.receive(replies::fighterLevel(1, 12));
    // Fighter 1 is announced under the player's name and raises one event more than the hired
    // fighter below.
    EXPECT_EQ(client.heard(), "103 220");
    client.receive(replies::fighterLevel(11, 13));
    EXPECT_EQ(client.heard(), "103");
    EXPECT_EQ(client.texts(), "Lin升到了12级\n苏小小升到了13级");
}

TEST(messages_names, IdOfANewClanIsAskedForUnderTheNameThatTheServerKnows) {
    Bench client;
    Connection connection;
    connection.open();
    // A stale id, so that the reset to 0 can be seen.
    client.model.getClanID() = 5;
    client.receive(replies::noClan());
    EXPECT_EQ(client.model.getClanID(), 0u);

    ClanSelfInfo clan;
    clan.name = "abc\x0C";
    client.receive(replies::clan(clan));
    ASSERT_TRUE(connection.until([&] {
        for (auto& request : connection.server.poll()) connection.requests.push_back(request);
        return !connection.requests.empty();
    }));
    EXPECT_EQ(connection.requests[0].id, 96);
    // The length is given because the literal contains zeros. The name is preceded by its size, 4
    // in two bytes, and keeps the raw 0x0C instead of ".S12".
    EXPECT_EQ(connection.requests[0].body, std::string("\x01\0\0\0\x02\x04\0abc\x0C", 11));
    // A clan of the same name on another side is not the player's.
    client.receive(
        replies::clans(2, 0, {{7, clan.name, "Lin", 1}, {8, clan.name, "Lin", client.model.getUser().country}}));
    EXPECT_EQ(client.model.getClanID(), 8u);
}

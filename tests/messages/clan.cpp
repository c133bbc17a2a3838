/*
 * Checks the clan, its depot, the chat, the two maps where players walk about, and the clan war.
 * Most tests send replies and look at the model and the event numbers; the first also opens a
 * connection, because there the client has to ask the server something by itself. Member is a
 * bench whose login gives the player the id ownId, which the client needs to tell his own steps
 * from those of others. The last tests send numbers beyond a list, a slot or a stock.
 */
#include "logic/records/Clan.h"
#include "core/Account.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Boss.h"
#include "logic/records/Chat.h"
#include "logic/records/Player.h"
#include "tests/core/Connection.h"
#include "tests/messages/Bench.h"

using namespace replies;

namespace {

// The player is number 7 of server 3.
constexpr std::uint64_t ownId = 3ull << 48 | 7;

struct Member : Bench {
    Member() {
        model.getLoginVars().uid = 7;
        model.getLoginVars().sid = 3;
    }
};

}  // namespace

// Everything that is asked of the clan goes by its id, which only the list of clans tells.
TEST(messages_clan, WhoChangesTheClanLearnsTheIdOfTheNewOne) {
    Member client;
    Connection connection;
    connection.open();
    client.heard();
    // Stands for the old clan; the change must clear it, or later requests would go to the wrong
    // clan.
    client.model.getClanID() = 55;
    client.receive(plain(104, fields(2_1, ownId)));
    EXPECT_EQ(client.heard(), "225");
    EXPECT_EQ(client.model.getClanSelfInfo().flag, 1);
    EXPECT_EQ(client.model.getClanID(), 0u);

    // This describes the new clan without its id, so the client looks it up by sending request 96
    // with the name.
    client.receive(plain(97, fields(0_1, 0_1, 1_1, 50_1, 0x25_1, 60000_4, 1_4, 2_4, 3_1,  //
                                    "abc\x0C", "Bob\x0C", "Bob\x0C", "", "123", "notice", "declaration")));
    std::string request;
    EXPECT_TRUE(connection.until([&] {
        for (const auto& sent : connection.server.poll())
            if (sent.id == 96) request = sent.body;
        return !request.empty();
    }));
    // The length is given because the text contains zero bytes: 4 + 1 + 2 for the numbers, the
    // last of them the length of the name, and 4 for the name make 11.
    EXPECT_EQ(request, std::string("\x01\0\0\0\x02\x04\0abc\x0C", 11));

    const int country = client.model.getUser().country;
    // Two clans are called abc. The final byte \x0C belongs to the name and marks the server, so
    // just the second one, 77, is the player's.
    client.receive(plain(96, fields(2_2, 0_2, 2_1,                                              //
                                    76_4, "abc", "Eve", std::uint8_t(country), 1_1, 1_1, 50_1,  //
                                    77_4, "abc\x0C", "Bob\x0C", std::uint8_t(country), 1_1, 1_1, 50_1)));
    EXPECT_EQ(client.model.getClanID(), 77u);
}

TEST(messages_clan, DepotHoldsWhatTheLastListSays) {
    Member client;
    const auto& items = client.model.getClanDepotItemList().Items;
    client.receive(plain(107, fields(1_1, 2_2, 502_2, 20_2, 503_2, 30_2)));
    // A leading 1 brings the whole list, so item 503 disappears and 502 drops to 10.
    client.receive(plain(107, fields(1_1, 1_2, 502_2, 10_2)));
    ASSERT_EQ(items.size(), 1u);
    // A leading 2 brings one change: with 1 next, four are taken and 6 remain; with 0, as below,
    // three are added, even for an item not there yet.
    client.receive(plain(107, fields(2_1, 1_1, 502_2, 4_2)));
    EXPECT_EQ(items.at(502).itemNum, 6);
    client.receive(plain(107, fields(2_1, 0_1, 504_2, 3_2)));
    EXPECT_EQ(items.at(504).itemNum, 3);
    EXPECT_EQ(client.heard(), "231 231 231 231");
}

TEST(messages_clan, ChatShowsTheNewestLineFirstAndNoneTwice) {
    Member client;
    client.model.getChatList().clear();
    const Reply line = plain(32, fields(8_1, "Bob\x0C", 1_1, 0_1, 0_1, 0_1, "hello"));
    client.receive(line);
    client.receive(line);
    client.receive(plain(34, fields(0_8)));
    const auto& lines = client.model.getChatList();
    // The repeated line is neither stored nor numbered: the system's line, which message 34 adds
    // in front, has the very next id. The byte \x0C after the name is shown as server 12.
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_EQ(lines.front().name, "系统");
    EXPECT_EQ(lines.back().name, "Bob.S12");
    EXPECT_EQ(lines.front()._id, lines.back()._id + 1);
    EXPECT_EQ(client.payload(EventType_Chat).getInt("love_type"), 1);
    EXPECT_EQ(client.heard(), "163 163 164");
}

// The land and the boss map send the same messages, but differ in what the player's own steps do.
TEST(messages_clan, RoomsKnowWhoIsThere) {
    Member client;
    const auto eve = fields(1_2, 8_8, "Eve", 1_1, 2_1, 3_1, "abc", 4_4, 5_2, 6_2, 70_4, 80_4);
    client.receive(extended(2, 4, eve));
    client.receive(family(250, 4, eve));
    EXPECT_EQ(client.heard(), "511 502");
    const Reply away = family(250, 2, fields(0_1, 8_8));
    client.receive(away);
    EXPECT_EQ(client.heard(), "") << "the player has not entered yet";

    // Puts the player into both rooms without the messages for it. Before that, the departure of
    // another player is ignored.
    client.model.getBossRoom().result = client.model.getLandRoom().result = 0;
    client.model.getBossRoom().uid = client.model.getLandRoom().uid = ownId;
    client.receive(family(250, 3, fields(0_1, ownId, 1_1, 5_4, 6_4)));
    EXPECT_EQ(client.payload(EventType_BossPlayerMove).getString("uid"), std::to_string(ownId));
    EXPECT_EQ(client.model.getBossRoom().my.pos_y, 6u);
    client.receive(extended(2, 3, fields(0_1, ownId, 5_4, 6_4)));
    client.receive(extended(2, 3, fields(0_1, 8_8, 5_4, 6_4)));
    EXPECT_EQ(client.model.getLandRoom().players.at(8).pos_x, 5u);
    client.receive(away);
    client.receive(family(250, 2, fields(0_1, ownId)));
    // Five messages but four events: the player's own step on the land fires none, while on the
    // boss map it does.
    EXPECT_EQ(client.heard(), "504 513 503 505");
    client.receive(extended(2, 2, fields(0_1, 8_8)));
    EXPECT_EQ(client.payload(EventType_LandPlayerLeave).getString("uid"), "8");
    EXPECT_TRUE(client.model.getLandRoom().players.empty());
    client.receive(extended(2, 1, fields(0_1, 9_8, "Ann", 1_1, 2_1, 3_1, "abc", 4_4, 5_2, 6_2, 70_4, 81_4)));
    EXPECT_EQ(std::pair(int(client.model.getLandRoom().uid), int(client.model.getLandRoom().my.pos_y)),
              std::pair(9, 81));
}

TEST(messages_clan, NewStateOfASignedUpMemberFindsHimOnAnyField) {
    Bench client;
    auto& signs = client.model.getClanWarInSideFightInfo().SignsList;
    // The first entry is a bare 7, equal to the low part of ownId but without the server, so a
    // comparison of less than the full id would change the wrong member.
    signs = {{0, {{7}}}, {4, {{8}, {ownId}}}};
    client.receive(plain(90, fields(9_1, ownId, 2_1)));
    EXPECT_EQ(signs[4].back().status, 2);
    EXPECT_EQ(signs[4].front().status + signs[0].front().status, 0);
    EXPECT_EQ(client.heard(), "234");
}

// Numbers from the server that are too big for their place.

TEST(messages_bounds, BattlefieldBeyondTheSixth) {
    Bench client;
    auto& war = client.model.getClanWarInSideFightInfo();
    war = ClanWarInSideFightInfo();
    client.receive(plain(90, fields(11_1, 9_1, 200_1, 1_4, 2_4, 3_4)));
    // Field 9 has no place among the six, so its result of 200 is dropped, yet the scores behind
    // it are still read.
    EXPECT_EQ(war.results, (std::array<std::uint8_t, 6>()));
    EXPECT_EQ(war.score2, 2u);
    EXPECT_EQ(war.playerNum1, 0);
    EXPECT_EQ(client.heard(), "234");
}

TEST(messages_bounds, FourthStoneHasNoCountdown) {
    Bench client;
    auto& countdowns = client.model.getUserBuffList();
    // The stones use the keys from 207 on, so a fourth would land on 210, which belongs to another
    // countdown. The second stone has no time left and gets no entry; the fourth keeps its 90
    // seconds in the stone's own record.
    countdowns = {{210, 5}};
    client.receive(extended(4, 1,
                            fields(1_4, 2_2, 3_2, 4_2, 4_2,  //
                                   60_4, 0_2, 0_2, 0_4, 0_2, 0_2, 80_4, 0_2, 0_2, 90_4, 0_2, 0_2)));
    EXPECT_EQ(countdowns, (std::map<int, std::uint32_t>{{207, 60}, {209, 80}, {210, 5}}));
    EXPECT_EQ(client.model.getClanStone().selfStoneInfoes.at(3).cd_time, 90u);
}

TEST(messages_bounds, TakingMoreThanTheDepotHolds) {
    Bench client;
    client.receive(plain(107, fields(1_1, 1_2, 502_2, 20_2)));
    client.receive(plain(107, fields(2_1, 1_1, 502_2, 21_2)));
    // Taking 21 of 20 removes the item instead of leaving a negative or wrapped number.
    EXPECT_TRUE(client.model.getClanDepotItemList().Items.empty());
}

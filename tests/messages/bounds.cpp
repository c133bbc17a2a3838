#include "devserver/replies/Fields.h"
#include "logic/records/Clan.h"
#include "tests/messages/Bench.h"

using namespace replies;

// Numbers from the server that are too big for their place.

TEST(messages_bounds, BattlefieldBeyondTheSixth) {
    Bench client;
    auto& war = client.model.getClanWarInSideFightInfo();
    war = ClanWarInSideFightInfo();
    client.receive(plain(90, fields(11_1, 9_1, 200_1, 1_4, 2_4, 3_4)));
    EXPECT_EQ(war.results, (std::array<std::uint8_t, 6>()));
    EXPECT_EQ(war.score2, 2u);
    EXPECT_EQ(war.playerNum1, 0);
    EXPECT_EQ(client.heard(), "234");
}

TEST(messages_bounds, FourthStoneHasNoCountdown) {
    Bench client;
    auto& countdowns = client.model.getUserBuffList();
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
    EXPECT_TRUE(client.model.getClanDepotItemList().Items.empty());
}

/*
 * Feeds message bodies to a Bench and checks what the client's model then holds and which events
 * it raises. Most bodies are laid out by hand with fields(), where a literal's suffix is its width
 * in bytes, and wrapped by plain() or extended() under a message number. After receive() a test
 * reads client.model, the payload of an event type, or heard(), which gives event numbers in order
 * of arrival.
 */
#include "devserver/replies/Day.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Daily.h"
#include "logic/records/Skill.h"
#include "logic/records/Trade.h"
#include "tests/messages/Bench.h"

using namespace replies;

// A piece ends with a block that its number decides about, and the next offer begins right behind it.
TEST(messages_features, MarketPageIsReadToItsLastOffer) {
    Bench client;
    Buffer body = fields(0_2, 5_2, 9_2, 1_4, 3_1);
    // Appends one offer; growth is the block that belongs to its piece number. A block read a byte
    // too short or too long would shift the offers behind it, so Eve's plain offer at the end
    // comes out right only if the three blocks were measured right.
    const auto offer = [&](std::uint32_t id, std::uint16_t piece, const Buffer& growth) {
        body.pushRaw(fields(id, 0_1, "Bob\x0C", 50_4, 1_1, 30001_4, 0_1, 1_2, piece, 5_1, 1_1, 5001_2, 0_1));
        body.pushRaw(growth);
    };
    offer(2, 2600, fields(11_2, 12_2, 13_2, 14_2, 1_1, 2_1, 3_1));
    offer(3, 3500, fields(6_1, 700_4, 2_1, 1_2, 8_4, 1_2, 1_2, 2_2));
    offer(4, 1600, fields(7_1, 800_4));
    body.pushRaw(fields(5_4, 0_1, "Eve", 60_4, 2_1, 502_4, 0_1, 20_2));
    client.receive(extended(133, body));

    const auto& page = client.model.getCurrentTradeSaleList();
    ASSERT_EQ(page.size(), 5u);
    EXPECT_EQ(page.front().hasNotify, 3);
    EXPECT_EQ(page.back().name, "Eve");
    EXPECT_EQ(page.back().is.itemNums, 20u);
    auto& offers = client.model.getTradeSaleLists();
    // Offer 1 carries just its id and the 3 seen in hasNotify, so it counts on the page but gets
    // no details.
    EXPECT_EQ(offers.count(1), 0u);
    // The byte 0x0C that closes the name is 12, and it comes out as the text ".S12".
    EXPECT_EQ(offers[2].name, "Bob.S12");
    EXPECT_EQ(offers[2].is.eq.soul.soul4, 14);
    EXPECT_EQ(offers[3].is.type, 12u);
    EXPECT_EQ(offers[3].is.eq.god_weapon.mosaicInfos.at(0).attribs.at(0).attribValue, 2);
    EXPECT_EQ(offers[4].is.eq.trump.currentExp, 800u);
    EXPECT_EQ(client.payload(EventType_SaleList).getInt("num"), 5);
}

TEST(messages_features, FailedInheritanceIsNoSuccess) {
    Bench client;
    // The low byte of 256 is zero, so a reader that kept one byte of the result would report 0.
    client.receive(plain(188, fields(256_4, 3_4)));
    EXPECT_EQ(client.payload(EventType_UpgradeInheritSuccess).getInt("result"), 256);
}

TEST(messages_features, SkillHasOneRune) {
    Bench client;
    // Puts runes 1201 and 3001 under key 1. Of the two single runes that follow, 1205 takes the
    // place of 1201, while 1305 replaces nothing and goes to the end.
    client.receive(plain(88, fields(0_1, 1_1, 1_4, 2_1, 1201_4, 5_4, 6_4, 1_1, 2_1, 3001_4, 5_4, 6_4, 1_1, 2_1)));
    client.receive(plain(88, fields(1_1, 1_4, 1205_4, 5_4, 6_4, 1_1, 2_1)));
    client.receive(plain(88, fields(1_1, 1_4, 1305_4, 5_4, 6_4, 1_1, 2_1)));
    std::vector<int> runes;
    for (const FuWenInfo& rune : client.model.fuwenInfos()[1]) runes.push_back(rune.fuwenId);
    EXPECT_EQ(runes, (std::vector{1205, 3001, 1305}));
    EXPECT_EQ(client.payload(EventType_SkillStrengthen).getInt("skill_id"), 1305);
}

TEST(messages_features, CountersOfTheDayArriveInTheirPlaces) {
    Bench client;
    DailyData sent;
    sent.hotelTime = 600;
    sent.copyData = {{.curCount = 1, .mDiamondCount = 4, .holdId = {3, 7}, .normal = {1, 2, 3}, .hard = {4, 5, 6}}};
    sent.pkData = {{.payCount = 5, .holdId = {9}}};
    client.receive(dailyData(sent));
    const DailyData& day = client.model.getDailyData();
    ASSERT_EQ(day.copyData.size(), 1u);
    EXPECT_EQ(day.hotelTime, 600);
    EXPECT_EQ(day.copyData.front().mDiamondCount, 4);
    EXPECT_EQ(day.copyData.front().holdId, (std::list<std::uint8_t>{3, 7}));
    EXPECT_EQ(day.copyData.front().hard.payCount, 6);
    EXPECT_EQ(day.pkData.front().payCount, 5);
    EXPECT_EQ(client.heard(), "159 314");

    // The reward block in front of the points is skipped, whatever it holds.
    client.receive(plain(74, fields(3_1, 0_8, 0_8, 0_4, 0_1, 0_1, 2_1, 1_1, 1_4, 2_1, 2_4,  //
                                    50_1, 100_1, 7_4, 0_1, 0_2, 0_1, 0_2, 1_1, 1_1, 2_1, 3_1, 0x0104_2)));
    auto& points = client.model.getActiveData();
    EXPECT_EQ(points.currActive, 50);
    EXPECT_EQ(points.activeList[0].totalActive, 3);
    // 0x0104 has bits 2 and 8 set, which show up as entries 1 and 7. The entries between them must
    // be present with 0, not left out.
    EXPECT_EQ(points.isAwardList, (std::map<int, int>{{1, 1}, {2, 0}, {3, 0}, {4, 0}, {5, 0}, {6, 0}, {7, 1}}));
}

TEST(messages_features, VoyagesReachTheScriptsAsText) {
    Bench client;
    Buffer body = fields(1_1, 2_1, 1_1, 2_1, 300_2, 1_1, 5_1, 6_1);
    pushFloat(body, 1.5f);
    body.pushRaw(fields(3_1, 1_1, 10_4, 20_4, 2_1, 7_2, 8_2, 100_4, 200_4));
    // The second slot has empty lists, and its 0_4 is read as a float. The text still holds a 0
    // for each empty list's count, which gives "2,1,0,0,0,0,0,0" after the bar.
    body.pushRaw(fields(2_1, 1_1, 0_2, 0_1, 0_4, 0_1, 0_1, 0_1));
    body.pushRaw(fields(1_1, 1_1, 600_4, 2_1, 12_2, 13_2, 9_1, 4_1, 5_2, 6_4));
    client.receive(plain(59, body));
    const Pair& event = client.payload(EventType_Voyage);
    EXPECT_EQ(event.getString("slotInfo"), "1,2,300,1,5,6,1.5,3,1,10,20,2,7,8,100,200|2,1,0,0,0,0,0,0");
    EXPECT_EQ(event.getString("onGoingExplores"), "1,600,12,13");
    EXPECT_EQ(event.getInt("exectuableVoyageNumber"), 1);
    EXPECT_EQ(event.getInt("exploredCount"), 6);
}

// The home scene asks for the flag; before it exists nobody would hear the event.
TEST(messages_features, IdleFightsOutliveTheLoadingScene) {
    const Reply fights = plain(157, fields(7_4, 1_1, 2_2, 600_4, 3_1));
    {
        Bench loading(SceneType_Loading);
        // Cleared first, so that the true below can only come from the message.
        loading.model.getIsHooking() = false;
        loading.receive(fights);
        EXPECT_TRUE(loading.model.getIsHooking());
        EXPECT_EQ(loading.heard(), "");
    }
    Bench client;
    client.receive(fights);
    // The same run with 0 in place of 600 seconds left; it is heard as 203 after the 202 of the
    // first.
    client.receive(plain(157, fields(7_4, 1_1, 2_2, 0_4, 3_1)));
    EXPECT_EQ(client.heard(), "202 203");
    EXPECT_EQ(client.model.getUserBuffList().count(200), 0u);
}

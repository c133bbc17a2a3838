/*
 * Sends the bag's requests to a played server and checks what its answers do to the player's
 * buffs, goods and money. A test enters as a player, sends a request and waits with next() for the
 * event that the answer raises; only then are the counts compared. Some tests reach into the
 * server's own record of the player to stock goods or count them there.
 */
#include "UI/pack/PackRequests.h"
#include "core/XmlParser.h"
#include "devserver/Goods.h"
#include "logic/Bag.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"
#include "tests/server/Played.h"

namespace {

struct pack_server : testing::Test, Played {
    pack_server() {
        // The tests wait for these events, so they are registered before anything is sent.
        for (EventType type : {EventType_PackUse, EventType_GemUpgrade, EventType_UserInfoChange}) registerEvent(type);
    }
    // Returns the successes and failures that the server reports, in this order. It waits for the
    // answer, so the caller may count gems and charms straight afterwards.
    std::pair<int, int> composeGems(ComposeRules::Spent spent, bool withCharm) {
        pack::requestComposeGems(5001, spent, withCharm);
        const Pair answer = next(EventType_GemUpgrade);
        return {answer.getInt("succTimes"), answer.getInt("failedTimes")};
    }
};

}  // namespace

TEST_F(pack_server, CharmAddsToItsBuffAndEndsTheOthers) {
    enterAs("tao");
    for (int charm : {9133, 9093, 9093}) {
        Bag::useItem(charm, false, 1);
        EXPECT_EQ(next(EventType_PackUse).getInt("flag"), 1);
    }
    EXPECT_EQ(model().buffSecondsLeft(22), 0u);
    // Two uses of 9093 add up to two hours. The tolerance of 60 seconds covers the time that has
    // run since.
    EXPECT_NEAR(model().buffSecondsLeft(23), 7200, 60);
}

TEST_F(pack_server, FailedGemsAreLostUnlessACharmSavesThem) {
    world.set("upgrade.fail=1");
    enterAs("tao");
    const int gems = Bag::count(5001), charms = Bag::count(513);
    // Far more gems than are held: the request counts neither as a success nor as a failure.
    EXPECT_EQ(composeGems({3000, 0}, false), std::pair(0, 0));
    EXPECT_EQ(composeGems({3, 0}, true), std::pair(0, 1));
    // The failed attempt with a charm cost the charm and left all gems.
    EXPECT_EQ(std::pair(Bag::count(5001), Bag::count(513)), std::pair(gems, charms - 1));
    EXPECT_EQ(composeGems({1, 2}, false), std::pair(0, 1));
    // Without a charm the one unbound and two bound gems are gone, three in all, and no further
    // charm.
    EXPECT_EQ(std::pair(Bag::count(5001), Bag::count(513)), std::pair(gems - 3, charms - 1));
}

TEST_F(pack_server, OnlyWhatIsHeldAndHasAPriceIsSold) {
    enterAs("tao");
    const unsigned silver = model().getUser().tael;
    // Only two entries bring money: three pieces at 50 and the gear once for 1000, together 1150.
    // The 4000 pieces are more than are held, 9076 has no price and stays, and the second entry
    // for 30011 finds the gear already sold.
    pack::requestSell({{502, 3, true}, {502, 4000}, {9076, 1}, {2230, 1, false, 30011}, {2230, 1, false, 30011}});
    next(EventType_UserInfoChange);
    EXPECT_EQ(model().getUser().tael, silver + 3 * 50 + 1000);
    EXPECT_EQ(Bag::count(9076), 1);
    EXPECT_FALSE(model().findEquipment(30011));
}

// Gear is worn, and a loudspeaker speaks.
TEST_F(pack_server, WhateverTheBagOffersToUseHasAnEffect) {
    enterAs("tao");
    constexpr int companion = 19;
    devserver::Player& player = world.player(10003, 1);
    int used = 0;
    const XmlDocument items = XMLParser::parserXmlFile(world.package + "config/item_new.xml");
    for (XmlElement item : items.root()) {
        const int id = item.integer("id"), type = item.integer("type");
        if (!item.integer("useable") || ItemType::isGear(type) || ItemType::isTrumpOrArtefact(type) ||
            std::ranges::count(ChatRules::loudspeakers, id, &ChatRules::Loudspeaker::item))
            continue;
        // Each item is stocked just before its use, so the result does not depend on what the
        // player happens to own.
        devserver::stock(player, id, 1);
        Bag::useItem(id, false, 1, companion);
        EXPECT_EQ(next(EventType_PackUse).getInt("flag"), 1) << item.text("name");
        ++used;
    }
    // Guards against a table that could not be read or a filter that skips too much, where the
    // loop would pass without testing anything.
    EXPECT_GT(used, 40);
}

TEST_F(pack_server, EachLineOfALoudspeakerUsesOneUp) {
    registerEvent(EventType_Chat);
    enterAs("tao");
    devserver::Player& player = world.player(10003, 1);
    for (const auto& [item, channel] : ChatRules::loudspeakers) {
        devserver::stock(player, item, 1);
        ChatRules::requestLine(channel, "诸位安好");
        // The count below is right only once the server has answered.
        next(EventType_Chat);
        EXPECT_EQ(devserver::held(player, item), 0);
    }
}

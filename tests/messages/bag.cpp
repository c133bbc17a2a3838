/*
 * Checks how the client stores the pack and the gear of fighters. The first test spells out the
 * bytes of a message, so that it does not depend on the reply builders; the others use these
 * builders and compare the model with what went in. The number of occupied places is checked along
 * with the contents.
 */
#include "devserver/replies/Bag.h"

#include "devserver/replies/Fighters.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "tests/messages/Bench.h"

// Turns "C0 00" into two bytes. Each byte takes three characters, two digits and a space; the last
// may lack the space.
static std::string bytes(const std::string& hex) {
    std::string result;
    for (std::size_t i = 0; i < hex.size(); i += 3) result += char(std::stoi(hex.substr(i, 2), nullptr, 16));
    return result;
}

TEST(messages_bag, PieceWithSoulIsFollowedByTheNextEntry) {
    Bench client;
    // Numbers have their low byte first. 31 75 00 00 is piece 30001, 28 0A is 2600, 89 13 is jewel
    // 5001, 64 00 is 100, and 01 00 up to 07 is the soul. F6 01 00 00 then starts item 502 with 1B
    // 00, or 27, which comes out wrong if the soul is read at a wrong length.
    client.receive({254, bytes("C0 00 02 00 31 75 00 00 01 01 00 28 0A 03 01 89 13 01 02 64 00 01 00 02 00 03 00 04 00 "
                               "05 06 07 F6 01 00 00 00 1B 00")});
    const Equipment& piece = client.model.getEquipments()[30001];
    EXPECT_EQ(piece.eqId, 2600);
    EXPECT_EQ(piece.binding, 1);
    EXPECT_EQ(piece.enhanceLevel, 3);
    EXPECT_EQ(piece.jewelIds, std::list<std::uint16_t>{5001});
    EXPECT_EQ(piece.exProps.front().exValue, 100);
    EXPECT_EQ(piece.soul.soul1, 1);
    EXPECT_EQ(piece.soul.soul4, 4);
    EXPECT_EQ(piece.soul.formula3, 7);
    EXPECT_EQ(client.model.getItems()[502].unbindingNum, 27);
    EXPECT_EQ(client.model.getCurPackNum(), 3);
    EXPECT_EQ(client.heard(), "108");
}

TEST(messages_bag, TotalsReplaceWhatWasThereAndEmptyStacksGo) {
    Bench client;
    Equipment trump{1600, 30002};
    trump.trump = {4, 77};
    Equipment weapon{3500, 30003};
    weapon.god_weapon.mosaicInfos = {{7001, {{1, 20}, {2, -30}}}};
    client.receive(replies::pack({{502, 7, 1}, {9999, 3, 3}}, {trump, weapon, {2200, 30004}}));
    EXPECT_EQ(client.model.getEquipments()[30002].trump.currentExp, 77u);
    EXPECT_EQ(client.model.getEquipments()[30003].god_weapon.mosaicInfos[0].attribs[1].attribValue, -30);
    EXPECT_EQ(client.model.getEquipments()[30004].trump.currentExp, 0u);
    // An item that no table knows still takes its places.
    EXPECT_EQ(client.model.getCurPackNum(), 3 + 2 + 2);

    // The numbers are new totals, not differences: five unbound ones remain, not 1 + 5. Two zeros
    // remove item 9999 altogether.
    client.receive(replies::pack({{502, 0, 5}, {9999, 0, 0}}, {}));
    client.receive(replies::pieceGone(30003));
    EXPECT_EQ(client.model.getItems()[502].bindingNum, 0);
    EXPECT_EQ(client.model.getItems()[502].unbindingNum, 5);
    EXPECT_EQ(client.model.getItems().count(9999), 0u);
    EXPECT_EQ(client.model.getCurPackNum(), 2 + 1);
}

TEST(messages_bag, GearOfAFighterIsToldApartFromTheOthers) {
    Bench client;
    Fighter fighter;
    fighter.id = 1;
    fighter.equipments[1] = {2600, 30001};
    fighter.equipments[1].soul.soul2 = 9;
    fighter.equipments[2] = {2304, 30002};
    fighter.equipments[11] = {1600, 30003};
    fighter.equipments[14] = {2200, 30004};
    client.receive(replies::fighters({fighter}));
    // The list of fighters tells just the ids of the worn pieces; their details come with the
    // gear.
    EXPECT_EQ(client.model.findWorn(1, 1), nullptr);
    EXPECT_EQ(client.model.findFighter(1)->equipments[14].itemId, 30004u);
    client.receive(replies::gear(fighter));
    EXPECT_EQ(client.model.findWorn(1, 1)->soul.soul2, 9);
    // The soul of the first piece must not carry over to the next.
    EXPECT_EQ(client.model.findWorn(1, 2)->soul.soul2, 0);
    EXPECT_EQ(client.model.findWorn(1, 11)->eqId, 1600);
    EXPECT_EQ(client.model.findWorn(1, 14)->eqId, 2200);
    EXPECT_EQ(client.heard(), "102 103 306");
}

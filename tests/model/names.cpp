/*
 * Checks how a player's name turns from its wire form, with the server in trailing control bytes,
 * into the shown form with ".S" and a number, and back again. It also checks how a fighter's name
 * in a battle is split into its parts.
 */
#include <gtest/gtest.h>

#include <tuple>
#include <vector>

#include "logic/ServerName.h"

TEST(model_names, ShownNameKeepsEveryLetterAndGoesBackToItsBytes) {
    // The low byte comes first and both start at 1: bytes 5 and 2 give 5 + (2 - 1) * 31 = 36, and
    // 2 and 3 give 2 + 2 * 31 = 64.
    for (const auto& [wire, server, shown] :
         std::vector<std::tuple<std::string, int, std::string>>{{"Bob", 7, "Bob"},
                                                                {"Bob\x05\x02", 7, "Bob.S36"},
                                                                {"MS05\x09", 7, "MS05.S9"},
                                                                {"MS05\x07", 5, "MS05.S7"},
                                                                {"Bob\x01", 10, "Bob.S1"},
                                                                {"Al.S1x\x02", 1, "Al.S1x.S2"},
                                                                {"Bob \x1F", 7, "Bob .S31"},
                                                                {"\x02\x03", 7, ".S64"},
                                                                {"", 7, ""}}) {
        EXPECT_EQ(ServerName::shown(wire, server), shown);
        EXPECT_EQ(ServerName::wire(shown), wire);
    }
    // The viewer's own server is not shown, so the bytes cannot be won back from this name and it
    // stays out of the table.
    EXPECT_EQ(ServerName::shown("Bob\x07", 7), "Bob");
    EXPECT_EQ(ServerName::shown("Al.S1x\x01", 1), "Al.S1x");
}

TEST(model_names, TextThatIsNoServerStaysInTheName) {
    for (const char* name : {"abc.S", "abc.Sx", "abc.S0", "abc.S5x", "abcS5", "abc.S-5", "abc.S99999999999"})
        EXPECT_EQ(ServerName::wire(name), name);
    // A small s is accepted as well, and 12 becomes the byte 0x0C.
    EXPECT_EQ(ServerName::wire("abc.s12"), "abc\x0C");
    // The last ".S" decides; the earlier one belongs to the name.
    EXPECT_EQ(ServerName::wire("a.Sb.S5"), "a.Sb\x05");
    EXPECT_EQ(ServerName::bare("Bob\x05\x02"), "Bob");
}

TEST(model_names, BattleNameHasThreePartsOrNone) {
    const auto name = ServerName::splitBattleName("Pet\n mid\n Bob\x05\x02", false);
    EXPECT_TRUE(name.inParts);
    EXPECT_EQ(name.fighter + "|" + name.middle + "|" + name.owner, "Pet|mid|Bob.S36");
    // With two parts or an empty middle the text is not split, and the whole of it counts as the
    // owner.
    for (const char* whole : {"Bob", "Pet\n Bob", "Pet\n \n Bob"}) {
        EXPECT_FALSE(ServerName::splitBattleName(whole, false).inParts);
        EXPECT_EQ(ServerName::splitBattleName(whole, false).owner, whole);
    }
}

/*
 * Sends a fighter a list of changes with an unknown kind in it, and checks that known changes
 * before it are kept and nothing after it is misread.
 */
#include "devserver/replies/Fighters.h"
#include "logic/records/Fighter.h"
#include "tests/messages/Bench.h"

TEST(messages_bounds, ValueOfAnUnknownChangeIsNotTakenForFurtherChanges) {
    Bench client;
    Fighter fighter;
    fighter.id = 1;
    fighter.hp = 500;
    client.receive(replies::fighters({fighter}));
    client.heard();
    Buffer body;
    replies::push32(body, 1);
    replies::push8(body, 3);
    replies::push8(body, 2);
    replies::push32(body, 40);
    // The width of its value is unknown, so reading has to stop here.
    replies::push8(body, 99);
    replies::push32(body, 1);
    client.receive(replies::extended(211, body));
    EXPECT_EQ(client.model.findFighter(1)->level, 40);
    EXPECT_EQ(client.model.findFighter(1)->hp, 500u);
    EXPECT_EQ(client.heard(), "103 220");
}

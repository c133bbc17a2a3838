/*
 * Sends each sample cut at every length and with overwritten numbers, and shows by a whole login
 * bonus afterwards that the client still works.
 */
#include "core/Account.h"
#include "devserver/replies/Login.h"
#include "tests/messages/Bench.h"

TEST(messages_cut, NoDamageReachesBeyondTheMessage) {
    Bench client;
    for (const Reply& whole : everyMessage()) {
        for (std::size_t length = 0; length <= whole.body.size(); ++length)
            client.receive({whole.id, whole.body.substr(0, length)});
        // Every count is somewhere among these.
        for (std::size_t width : {1, 2, 4})
            for (std::size_t i = 0; i + width <= whole.body.size(); ++i) {
                // A fresh copy each time, so that a single number is damaged.
                std::string body = whole.body;
                client.receive({whole.id, body.replace(i, width, width, '\xFF')});
            }
        client.heard();
        client.receive(replies::loginBonus(true, whole.id % 7));
        EXPECT_EQ(client.heard(), "255");
        EXPECT_EQ(client.model.getLoginBonusDay(), whole.id % 7) << "after message " << int(whole.id);
    }
}

TEST(messages_cut, ACountWithoutEntriesStoresNothing) {
    Bench client;
    // The count claims 4294967295 gifts but none follow; the event still fires, with an empty
    // list.
    client.receive({38, "\x01\xFF\xFF\xFF\xFF"});
    EXPECT_EQ(client.heard(), "754");
    EXPECT_TRUE(client.model.timeLimitGifts().empty());
}

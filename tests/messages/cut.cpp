#include <chrono>

#include "devserver/replies/Fields.h"
#include "logic/records/Clan.h"
#include "tests/messages/Bench.h"

using namespace replies;

// The sanitizers watch over these.
class messages_cut : public testing::Test {
protected:
    // Whatever it was, the client takes it at once and reads the next message right.
    void survives(const Reply& damaged) {
        const auto start = std::chrono::steady_clock::now();
        client_.receive(damaged);
        client_.receive(plain(102, fields(++clan_, "", "")));
        ASSERT_EQ(client_.model.getClanSomeOneInfo().clanID, clan_);
        ASSERT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(2));
    }

    Bench client_;
    std::uint32_t clan_ = 0;
};

TEST_F(messages_cut, EndsAnywhere) {
    for (const Reply& whole : Sample::all())
        for (std::size_t length = 0; length <= whole.body.size(); ++length) {
            SCOPED_TRACE("message " + std::to_string(whole.id) + ", " + std::to_string(length) + " bytes");
            survives({whole.id, whole.body.substr(0, length)});
        }
}

// Every number that may be a count is at its highest once.
TEST_F(messages_cut, PromisesMoreThanFollows) {
    for (const Reply& whole : Sample::all())
        for (const std::size_t width : {1, 2, 4})
            for (std::size_t at = whole.id == 254 ? 2 : 0; at + width <= whole.body.size(); ++at) {
                SCOPED_TRACE("message " + std::to_string(whole.id) + ", byte " + std::to_string(at));
                std::string body = whole.body;
                survives({whole.id, body.replace(at, width, width, '\xFF')});
            }
}

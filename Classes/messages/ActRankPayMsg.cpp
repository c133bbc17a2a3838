/*
 * Takes in three kinds of ranking message, told apart by the first byte, and writes them into the
 * shared ActRankPayData. The full list and a single place go through the same two readers, while
 * the player's own standing is two plain numbers. Any other first byte changes nothing.
 */
#include "logic/records/Activity.h"
#include "messages/ParserSupport.h"

// The ranking of a recharge event: all of it, one place, or the player's own standing.
class ActRankPayMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ActRankPayData& ranking = model().getActRankPayData();
        switch (body->readByte()) {
            case 0: {
                ranking.users.clear();
                int place = 0;
                readList(*body, body->readByte(), [&](IPacket& in) {
                    // Places are counted from 1 in order of arrival, since the list carries none.
                    ActRankPayUserInfo& user = ranking.users[++place];
                    readUser(in, user);
                    readDetail(in, user);
                });
                break;
            }
            case 1: {
                ActRankPayUserInfo user;
                readUser(*body, user);
                // The place stands between the total and the detail byte, hence two readers.
                const int place = body->readByte();
                readDetail(*body, user);
                ranking.users[place] = user;
                break;
            }
            case 2:
                ranking.my_total = body->readUInt();
                ranking.my_rank = body->readByte();
                break;
        }
    }

private:
    static void readUser(IPacket& body, ActRankPayUserInfo& user) {
        user.name = readName(body);
        user.total = body.readUInt();
    }

    static void readDetail(IPacket& body, ActRankPayUserInfo& user) {
        // Two halves of one byte: 0x21 gives country 2 and sex 1.
        const int detail = body.readByte();
        user.country = std::uint8_t(detail >> 4);
        user.sex = std::uint8_t(detail & 15);
    }
};
static const ParserEntry<ActRankPayMsg> entry(Route::ActRank, 1);

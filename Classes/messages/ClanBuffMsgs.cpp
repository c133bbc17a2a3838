#include "logic/records/CountdownId.h"
#include "messages/ParserSupport.h"

// How long the merchant stays on the clan land, and how long the array there gives its reward.
static int countdownOf(int kind) {
    return kind == 0 ? Countdown_Merchant : kind == 1 ? Countdown_ArrayReward : 0;
}

class ClanBuffListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        readList(*body, body->readByte(), [](IPacket& in) {
            const int buff = countdownOf(in.readByte());
            const std::uint32_t seconds = in.readUInt();
            if (buff) setCountdown(buff, seconds);
        });
    }
};
static const ParserEntry<ClanBuffListMsg> list(Route::ClanBuff, 1);

class ClanBuffChangeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int buff = countdownOf(body->readByte());
        const std::uint32_t seconds = body->readUInt();
        // Unlike the list, this keeps a 0, which came with the game. The next second takes it out, as it does every
        // countdown that is over.
        if (buff) model().getUserBuffList()[buff] = seconds;
    }
};
static const ParserEntry<ClanBuffChangeMsg> change(Route::ClanBuff, 2);

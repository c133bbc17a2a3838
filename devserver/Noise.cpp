#include "devserver/Noise.h"

#include "time/WallClock.h"

namespace devserver {

constexpr double pause = 0.05;
// These two would only end the visit.
constexpr int checkMarkMessage = 5, loginMessage = 224;
constexpr int extendedMessage = 254;

void Noise::remember(const Reply& reply) {
    if (reply.id == checkMarkMessage || reply.id == loginMessage) return;
    // The first byte of a body tells its kind, of an extended message the first three.
    sent_[char(reply.id) + reply.body.substr(0, reply.id == extendedMessage ? 3 : 1)] = reply;
}

std::optional<Reply> Noise::next(unsigned seed) {
    if (sent_.empty() || wallClock::now() < due_) return {};
    due_ = wallClock::now() + pause;
    std::mt19937& lot = lot_ ? *lot_ : lot_.emplace(seed);

    Reply reply = std::next(sent_.begin(), long(lot() % sent_.size()))->second;
    if (reply.body.empty()) return reply;
    const std::size_t at = lot() % reply.body.size();
    switch (lot() % 3) {
        case 0:
            reply.body.resize(at);
            break;
        case 1:
            reply.body[at] = char(lot());
            break;
    }
    return reply;
}

}  // namespace devserver

#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Buffer.h"

// A message of the game server: its id and its whole body. The local server sends it, tests hand it to the dispatcher.
//
// Beside this file stands one function for each message, which builds its body from what the server wants to tell:
//   Reply replies::packExtended(int capacity);
// What the client keeps of it is compared in tests/messages/kept.cpp. If it keeps nothing, the function's source adds a
// Sample, so that tests can damage one of every kind.
struct Reply {
    std::uint8_t id = 0;
    std::string body;
};

namespace replies {

Reply plain(int id, const Buffer& body);
// Message 254 with an extended id, and with a family in place of one.
Reply extended(int id, const Buffer& body);
Reply extended(int family, int sub, const Buffer& body);
// A message whose first byte says which of its family it is, such as 142 or 153.
Reply family(int id, int sub, const Buffer& body);

// Numbers by their width on the wire, whatever type they come in.
inline void push8(Buffer& body, std::int64_t value) {
    body.push(std::uint8_t(value));
}
inline void push16(Buffer& body, std::int64_t value) {
    body.push(std::uint16_t(value));
}
inline void push32(Buffer& body, std::int64_t value) {
    body.push(std::uint32_t(value));
}
void pushFloat(Buffer& body, float value);

// One for each such message, filled in so that every list and block of it has entries.
//   static const Sample extended([] { return packExtended(60); });
struct Sample {
    using Build = Reply (*)();
    explicit Sample(Build build);
    static std::vector<Reply> all();
};

}  // namespace replies

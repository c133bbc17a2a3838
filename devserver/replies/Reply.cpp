/*
 * Wraps bodies into messages by putting ids and sub bytes in front, and keeps the registry of
 * samples. Both extended() forms end in message 254.
 */
#include "devserver/replies/Reply.h"

#include <bit>

namespace replies {

Reply plain(int id, const Buffer& body) {
    return {std::uint8_t(id), body.data()};
}

Reply extended(int id, const Buffer& body) {
    Buffer whole;
    push16(whole, id);
    whole.pushRaw(body);
    return {254, whole.data()};
}

Reply extended(int family, int sub, const Buffer& body) {
    Buffer whole;
    push8(whole, sub);
    whole.pushRaw(body);
    // The body becomes the 16-bit family, one byte of `sub`, then the content.
    return extended(family, whole);
}

Reply family(int id, int sub, const Buffer& body) {
    Buffer whole;
    push8(whole, sub);
    whole.pushRaw(body);
    return plain(id, whole);
}

void pushFloat(Buffer& body, float value) {
    body.push(std::bit_cast<std::uint32_t>(value));
}

static std::vector<Sample::Build>& samples() {
    // Created on first use, since samples in other sources may be constructed before this file's
    // statics.
    static std::vector<Sample::Build> builds;
    return builds;
}

Sample::Sample(Build build) {
    samples().push_back(build);
}

std::vector<Reply> Sample::all() {
    std::vector<Reply> replies;
    for (Build build : samples()) replies.push_back(build());
    return replies;
}

}  // namespace replies

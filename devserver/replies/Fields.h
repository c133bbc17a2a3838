#pragma once
#include "core/SendRequest.h"

// A body in one line. The suffix of a number is its width on the wire, in bytes:
//   using namespace replies::literals;
//   plain(107, fields(2_1, 0_1, 502_2, 20_2))
// A variable goes with the width of its type, or with another as in the client's requests; a body is a field too:
//   plain(90, fields(5_1, u8(outcome), scores(war)))
namespace replies {

template <class... Values>
Buffer fields(const Values&... values) {
    Buffer body;
    [[maybe_unused]] const auto push = [&body](const auto& value) {
        if constexpr (requires { pushField(body, value); })
            pushField(body, value);
        else
            body.push(value);
    };
    (push(values), ...);
    return body;
}

inline namespace literals {
constexpr std::uint8_t operator""_1(unsigned long long value) {
    return std::uint8_t(value);
}
constexpr std::uint16_t operator""_2(unsigned long long value) {
    return std::uint16_t(value);
}
constexpr std::uint32_t operator""_4(unsigned long long value) {
    return std::uint32_t(value);
}
constexpr std::uint64_t operator""_8(unsigned long long value) {
    return std::uint64_t(value);
}
}  // namespace literals

}  // namespace replies

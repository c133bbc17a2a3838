#pragma once
#include <algorithm>
#include <array>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>

#include "core/Buffer.h"
#include "core/EventType.h"

// A request is one line of wire, each field with its width written out:
//   sendRequest(107, u8(HandOut), u64(memberId), u16(itemId), text);
//   sendRequest(unawaited(155), u8(kind));
//   sendRequest(groupRequest(4), u32(roomId));
//   sendRequest(once(211), u8(Renew));

// A number with its width on the wire. What does not fit is cut off.
template <class T>
struct WireNumber {
    template <class V>
    requires std::is_integral_v<V> || std::is_enum_v<V>
    constexpr explicit WireNumber(V number) : value(T(number)) {}
    T value;
};
using u8 = WireNumber<std::uint8_t>;
using u16 = WireNumber<std::uint16_t>;
using u32 = WireNumber<std::uint32_t>;
using u64 = WireNumber<std::uint64_t>;

// Where a request goes. A plain id opens the waiting indicator that belongs to the message, if it has one; the other
// forms never do.
struct RequestId {
    enum Way { Awaited, Unawaited };
    constexpr RequestId(int number, Way way = Awaited, std::initializer_list<int> family = {})
        : number(number), way(way), familySize(family.size()) {
        std::copy(family.begin(), family.end(), this->family.begin());
    }
    int number;
    Way way;
    // The bytes in front of the body that name a message inside its family.
    std::array<char, 3> family{};
    std::size_t familySize;
    // Set by once().
    bool holdsScreen = false;
    EventType answer{};
};
// clang-format off
constexpr RequestId unawaited(int id, std::initializer_list<int> family = {}) { return {id, RequestId::Unawaited, family}; }
constexpr RequestId groupRequest(int sub)     { return unawaited(153, {sub}); }
constexpr RequestId soulRequest(int sub)      { return unawaited(142, {sub}); }
constexpr RequestId bossRequest(int sub)      { return unawaited(250, {sub}); }
constexpr RequestId basicInfoRequest(int sub) { return unawaited(226, {sub}); }
constexpr RequestId landRequest(int sub)      { return unawaited(254, {2, 0, sub}); }
constexpr RequestId dealerRequest(int sub)    { return unawaited(254, {3, 0, sub}); }
constexpr RequestId stoneRequest(int sub)     { return unawaited(254, {4, 0, sub}); }
constexpr RequestId turnTableRequest(int sub) { return unawaited(254, {5, 0, sub}); }
// clang-format on

// For what a double tap would lose for good: a waiting indicator holds the screen for half a second, or until the event
// comes. That has to come with a refusal too, or the indicator tells of a dead line after 15 seconds.
constexpr RequestId once(RequestId id) {
    id.holdsScreen = true;
    return id;
}
constexpr RequestId once(EventType answer, RequestId id) {
    id.answer = answer;
    return once(id);
}

// One field: a number with its width, a text behind its length, or fields collected before, as those of a list.
template <class T>
void pushField(Buffer& body, WireNumber<T> number) {
    body.push(number.value);
}
inline void pushField(Buffer& body, const std::string& text) {
    body.push(text);
}
inline void pushField(Buffer& body, const Buffer& fields) {
    body.pushRaw(fields.data());
}
// A bare number has no width; a bare 0 would even pass for a text.
template <class T>
requires std::is_arithmetic_v<T> || std::is_enum_v<T>
void pushField(Buffer& body, T) = delete;

// For lists:  for (auto& place : places) pushFields(list, u8(place.cell), u32(place.fighter));
template <class... Fields>
void pushFields(Buffer& body, const Fields&... fields) {
    (pushField(body, fields), ...);
}

void sendRequestBody(RequestId id, std::string_view body);

template <class... Fields>
void sendRequest(RequestId id, const Fields&... fields) {
    Buffer body;
    pushFields(body, fields...);
    sendRequestBody(id, body.data());
}

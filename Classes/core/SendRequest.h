#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "core/Buffer.h"
#include "core/EventType.h"

// A request is one line of wire, each field with its width written out:
//   sendRequest(107, u8(HandOut), u64(memberId), u16(itemId), text);
//   sendRequest(unawaited(155), u8(kind));
//   sendRequest(groupRequest(4), u32(roomId));
//   sendRequest(answeredBy(EventType_HotelList, 211), u8(Renew));
//   sendRequest(answeredBy(EventType_SaleList, 135, listingId), u8(Withdraw), u32(listingId));
//   sendRequest(shownUntil(EventType_StoreBuy, 221), u8(shop), u16(itemId), u16(count));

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
    enum Way { Awaited, Unawaited, Extended, Group, SoulSystem, Boss, ChangeBasicInfo, Land, Dealer, Stone, TurnTable };
    constexpr RequestId(int number, Way way = Awaited, EventType answer = {}, std::uint64_t thing = 0)
        : number(number), way(way), answer(answer), thing(thing) {}
    int number;
    Way way;
    // What a request that must not go out twice waits for, see core/Answers.h.
    EventType answer;
    std::uint64_t thing;
    bool blocksScreen = false;
};
// clang-format off
constexpr RequestId unawaited(int id)         { return {id, RequestId::Unawaited}; }
constexpr RequestId extendedRequest(int id)   { return {id, RequestId::Extended}; }          // its own frame, not 254
constexpr RequestId groupRequest(int sub)     { return {sub, RequestId::Group}; }            // 153
constexpr RequestId soulRequest(int sub)      { return {sub, RequestId::SoulSystem}; }       // 142
constexpr RequestId bossRequest(int sub)      { return {sub, RequestId::Boss}; }             // 250
constexpr RequestId basicInfoRequest(int sub) { return {sub, RequestId::ChangeBasicInfo}; }  // 226
constexpr RequestId landRequest(int sub)      { return {sub, RequestId::Land}; }             // 254, family 2
constexpr RequestId dealerRequest(int sub)    { return {sub, RequestId::Dealer}; }           // 254, family 3
constexpr RequestId stoneRequest(int sub)     { return {sub, RequestId::Stone}; }            // 254, family 4
constexpr RequestId turnTableRequest(int sub) { return {sub, RequestId::TurnTable}; }        // 254, family 5
// clang-format on

// A request that spends, moves or destroys something names the event after which the player sees the result; it has to
// come with a refusal too. While that is out, this one and all that name the same event are dropped in silence, as by a
// disabled button. Where the next thing is meant too, as in a list, the request names its thing, and only the same one
// is dropped.
constexpr RequestId answeredBy(EventType answer, RequestId id, std::uint64_t thing = 0) {
    return {id.number, id.way, answer, thing};
}
// The same for one whose window closes at once, or that changes nothing in sight before its answer: the screen is
// blocked until then, with a waiting sign after half a second. Not for what is pressed many times in a row.
constexpr RequestId shownUntil(EventType answer, RequestId id, std::uint64_t thing = 0) {
    RequestId shown = answeredBy(answer, id, thing);
    shown.blocksScreen = true;
    return shown;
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

// For one that is pressed many times in a row: only the sign, until its answer has come or is lost.
void blockScreenUntil(EventType answer);

// False when it was dropped because its answer is still out.
bool sendRequestBody(RequestId id, std::string_view body);

template <class... Fields>
bool sendRequest(RequestId id, const Fields&... fields) {
    Buffer body;
    pushFields(body, fields...);
    return sendRequestBody(id, body.data());
}

/*
 * Builds outgoing frames and hands them to the network's queue. The sending methods all end in
 * queue, by way of commit for one-byte ids or commitEx for two-byte ids. A result of 0 means that
 * the message was dropped, 1 that it waits to be sent.
 */
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/MsgCenter.h"
#include "core/Network.h"
#include "core/Zlib.h"

constexpr std::uint8_t plainMarker = 0xFF, compressedMarker = 0xFE;
constexpr std::uint8_t loginMessage = 224;
constexpr std::size_t largestPayload = 0xFFFF;

// Lower byte first: 300 is 0x012C and gives 2C 01. Higher bits are lost, so callers compare with
// largestPayload beforehand.
static std::string twoBytes(std::size_t value) {
    return {char(value), char(value >> 8)};
}

MsgCenter* MsgCenter::sharedMsgCenter() {
    static auto* center = new MsgCenter;
    return center;
}

void MsgCenter::init() {
    checkMark_ = 0xFF;
}

int MsgCenter::send(std::uint8_t id, std::string_view body, bool showPending) {
    const int result = commit(id, body);
    if (showPending) CommonUI::sharedCommonUI()->showSmartPending(id);
    return result;
}

int MsgCenter::sendEx(std::uint16_t id, std::string_view body) {
    return commitEx(id, body);
}

int MsgCenter::commit(std::uint8_t id, std::string_view body) {
    // A login without a body goes out plain, like the other messages.
    if (id != loginMessage || body.empty()) return queue(body, plainMarker, id);
    std::string compressed;
    // The length before compression has 16 bits too.
    if (body.size() > largestPayload || zlib_util_t::compress(std::string(body), compressed)) {
        logLine("message %d cannot be sent: %zu bytes", id, body.size());
        return 0;
    }
    // The two bytes of the original length count as payload, so queue measures them along with the
    // compressed bytes.
    return queue(twoBytes(body.size()) + compressed, compressedMarker, id);
}

// The upper byte of the id travels in the marker's place: 0x0105 is sent as marker 1 and id 5.
int MsgCenter::commitEx(std::uint16_t id, std::string_view body) {
    return queue(body, id >> 8, std::uint8_t(id));
}

int MsgCenter::queue(std::string_view payload, std::uint8_t marker, std::uint8_t id) {
    if (payload.size() > largestPayload) {
        logLine("message %d cannot be sent: %zu bytes", id, payload.size());
        return 0;
    }
    // Counts the payload alone, without the five bytes of length, check, marker and id.
    std::string frame = twoBytes(payload.size());
    frame += {char(checkMark_ ^ checkMask), char(marker), char(id)};
    frame += payload;
    return Network::sharedNetwork()->sendData(frame);
}

void MsgCenter::sendHeartMsg() {
    commit(0, std::string(4, '\0'));
}

void MsgCenter::sendFamily(std::uint8_t id, std::string prefix, std::string_view body) {
    commit(id, prefix.append(body));
}

/*
 * Takes numbers and texts from the body, lower byte first, and moves the position past them. A
 * read that finds too few bytes moves to the end, so later fields come out empty instead of
 * shifted.
 */
#include "core/Packet.h"

#include <bit>

#include "base/Log.h"

// 2C 01 gives 300. With three bytes left, a read of four gives 0 and skips those three.
std::uint64_t Packet::number(int bytes) {
    if (getLength() - position_ < bytes) {
        position_ = getLength();
        return 0;
    }
    std::uint64_t value = 0;
    for (int i = 0; i < bytes; ++i) value |= std::uint64_t(std::uint8_t(body_[position_++])) << i * 8;
    return value;
}

LuaUInt64 Packet::readUInt64ForLua() {
    const std::uint64_t value = readUInt64();
    logLine("readUInt64ForLua value = %llu", (unsigned long long)value);  // the line came with the game
    return {std::uint32_t(value >> 32), std::uint32_t(value)};
}

float Packet::readFloat() {
    // Reinterprets the four bytes as a float; converting the number would give another value.
    return std::bit_cast<float>(readUInt());
}
std::string Packet::readString() {
    return read(readUInt16());
}

std::string Packet::read(int count) {
    // Compares with what is left, because adding a huge count to the position could overflow.
    if (count < 0 || count > getLength() - position_) {
        position_ = getLength();
        return {};
    }
    std::string bytes = body_.substr(position_, count);
    position_ += count;
    return bytes;
}

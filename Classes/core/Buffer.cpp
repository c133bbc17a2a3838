#include "core/Buffer.h"

#include <algorithm>
#include <cmath>

#include "base/Log.h"

void Buffer::append(std::uint64_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) data_ += char(value >> i * 8);
}

void Buffer::push(const char* text) {
    push(std::string(text ? text : ""));
}

void Buffer::push(const std::string& text) {
    // The count has 16 bits. A longer text is cut at a character, so that the rest of the body stays readable.
    std::size_t size = std::min<std::size_t>(text.size(), 0xFFFF);
    while (size < text.size() && size && (text[size] & 0xC0) == 0x80) --size;
    append(size, 2);
    data_.append(text, 0, size);
}

std::uint64_t Buffer::truncated(double v) {
    if (!std::isfinite(v)) return 0;
    // Far outside of any field; within this range the low bytes are exact.
    return std::uint64_t(std::int64_t(std::clamp(v, -9e15, 9e15)));
}

void Buffer::pushLua64(const LuaUInt64& x) {
    logLine("pushLua64 value = %llu", (unsigned long long)x.value());  // the line came with the game
    push(x.value());
}

#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "base/Ref.h"

// A 64-bit number for scripts, whose own numbers are doubles.
struct LuaUInt64 {
    std::uint32_t h = 0, l = 0;
    std::uint64_t value() const { return std::uint64_t(h) << 32 | l; }
};

// Writes the body of a request: little-endian numbers, texts behind a 16-bit length.
//   Buffer body;
//   body.push(std::uint16_t(fighterId));
// The type of the argument is its width on the wire.
class Buffer : public Ref {
public:
    void push(std::int8_t v) { append(std::uint8_t(v), 1); }
    void push(std::uint8_t v) { append(v, 1); }
    void push(std::int16_t v) { append(std::uint16_t(v), 2); }
    void push(std::uint16_t v) { append(v, 2); }
    void push(std::int32_t v) { append(std::uint32_t(v), 4); }
    void push(std::uint32_t v) { append(v, 4); }
    void push(std::int64_t v) { append(std::uint64_t(v), 8); }
    void push(std::uint64_t v) { append(v, 8); }
    void push(bool v) { append(v, 1); }
    // Null is the empty text.
    void push(const char* text);
    void push(const std::string& text);
    // Bytes as they are, without a length.
    void pushRaw(std::string_view bytes) { data_.append(bytes); }

    const std::string& data() const { return data_; }
    operator std::string_view() const { return data_; }
    void clear() { data_.clear(); }

    // For scripts, whose texts end at the first zero byte and whose numbers are cut to the width.
    std::string getString() const { return data_.c_str(); }
    void pushUInt8(double v) { append(truncated(v), 1); }
    void pushUInt16(double v) { append(truncated(v), 2); }
    void pushInt16(double v) { append(truncated(v), 2); }
    void pushUInt32(double v) { append(truncated(v), 4); }
    void pushInt32(double v) { append(truncated(v), 4); }
    void pushString(const char* text) { push(text); }
    void pushLua64(const LuaUInt64& x);

private:
    void append(std::uint64_t value, int bytes);
    static std::uint64_t truncated(double v);

    std::string data_;
};

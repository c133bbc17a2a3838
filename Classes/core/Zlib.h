#pragma once
#include <cstdint>
#include <string>

class zlib_util_t {
public:
    // 0 on success.
    static int compress(const std::string& in, std::string& out);
    // What anything from outside may take in memory.
    static constexpr std::int64_t mostBytes = 64 << 20;
    // 0 when the text is one complete stream of at most so many bytes, negative otherwise.
    static int uncompress(const std::string& in, std::string& out);
    // The same for a gzip stream.
    static int gunzip(const std::string& in, std::string& out);
};

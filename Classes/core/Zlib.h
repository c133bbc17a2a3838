#pragma once
#include <string>

class zlib_util_t {
public:
    // 0 on success.
    static int compress(const std::string& in, std::string& out);
    // 0 when the text is one complete stream of at most so many bytes, negative otherwise.
    static constexpr std::size_t mostBytes = 64 << 20;
    static int uncompress(const std::string& in, std::string& out, std::size_t most = mostBytes);
    // The same for a gzip stream.
    static int gunzip(const std::string& in, std::string& out, std::size_t most = mostBytes);
};

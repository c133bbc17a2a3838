#pragma once
#include <string>

class zlib_util_t {
public:
    // 0 on success.
    static int compress(const std::string& in, std::string& out);
    // 0 when the text is one complete stream, negative otherwise.
    static int uncompress(const std::string& in, std::string& out);
    // The same for a gzip stream.
    static int gunzip(const std::string& in, std::string& out);
};

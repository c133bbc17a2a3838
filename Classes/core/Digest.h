/*
 * Declares the MD5 and SHA-512 digests, which take data in pieces of any size, and shortcuts that
 * hash a whole text or file in one call.
 */
#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

class MD5 {
public:
    void update(const void* data, std::size_t size);
    void update(const std::string& text) { update(text.data(), text.size()); }
    // Ends the digest: 32 lower-case hexadecimal digits.
    const std::string& toString();

private:
    void block(const unsigned char* bytes);

    std::uint32_t state_[4] = {0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    // All bytes so far, padding included; the remainder by 64 is what waits in buffer_.
    std::uint64_t size_ = 0;
    unsigned char buffer_[64];
    // Empty until toString has ended the digest.
    std::string text_;
};

class Md5Util {
public:
    static std::string getDataHash(const std::string& data);
    // Empty when the file cannot be read.
    static std::string getFileHash(const std::string& path);
};

class SHA512 {
public:
    SHA512() { init(); }
    void init();
    void update(const unsigned char* data, unsigned size);
    void final(unsigned char* digest);
    void transform(const unsigned char* data, unsigned blocks);

private:
    std::uint64_t state_[8];
    unsigned size_ = 0;
    unsigned char buffer_[128];
};

// 128 lower-case hexadecimal digits.
std::string sha512(const std::string& text);

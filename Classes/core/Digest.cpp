/*
 * Computes MD5 and SHA-512 digests as hexadecimal text, for data in memory and, with MD5, for
 * files. Both classes work alike: update fills a buffer and mixes each full block into the state,
 * and the byte count also tells how much of the buffer is in use. The end pads the data through
 * the same update, appends the length in bits and writes out the state. MD5 puts the low byte
 * first everywhere, SHA-512 the high byte.
 */
#include "core/Digest.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdio>
#include <cstring>

// The high half of a byte comes first: 0xaf gives "af".
static std::string hex(const unsigned char* bytes, std::size_t count) {
    static const char digits[] = "0123456789abcdef";
    std::string text;
    for (std::size_t i = 0; i < count; ++i) text += {digits[bytes[i] >> 4], digits[bytes[i] & 15]};
    return text;
}

void MD5::block(const unsigned char* bytes) {
    // Filled once, at the first block. Entry 0 is the sine of 1 radian times 2 to the 32nd,
    // rounded down: 0xd76aa478.
    static const struct Sines {
        Sines() {
            for (int i = 0; i < 64; ++i)
                value[i] = std::uint32_t(std::floor(std::fabs(std::sin(i + 1)) * 4294967296.0));
        }
        std::uint32_t value[64];
    } sines;
    static const int turns[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};

    std::uint32_t words[16];
    // Low byte first, whatever the machine's own order. The top byte is widened before its shift,
    // because as a signed int it could run into the sign bit.
    for (int i = 0; i < 16; ++i)
        words[i] =
            bytes[i * 4] | bytes[i * 4 + 1] << 8 | bytes[i * 4 + 2] << 16 | std::uint32_t(bytes[i * 4 + 3]) << 24;
    // These are copies. The old state must stay whole until the sums after the last round.
    auto [a, b, c, d] = state_;
    // Four rounds of 16 steps, each with its own mixing function and its own order of the words.
    // Step 17, for instance, takes word 5 * 17 + 1 = 86, and 86 % 16 = 6.
    for (int i = 0; i < 64; ++i) {
        std::uint32_t f;
        int word;
        switch (i / 16) {
            case 0:
                f = (b & c) | (~b & d), word = i;
                break;
            case 1:
                f = (d & b) | (~d & c), word = 5 * i + 1;
                break;
            case 2:
                f = b ^ c ^ d, word = 3 * i + 5;
                break;
            default:
                f = c ^ (b | ~d), word = 7 * i;
        }
        // Must come before the shift of the four values, which overwrites a.
        f += a + sines.value[i] + words[word % 16];
        a = d, d = c, c = b;
        b += std::rotl(f, turns[i / 16][i % 4]);
    }
    state_[0] += a, state_[1] += b, state_[2] += c, state_[3] += d;
}

void MD5::update(const void* data, std::size_t size) {
    auto bytes = static_cast<const unsigned char*>(data);
    while (size) {
        // With 60 bytes held and 10 given, the first pass takes 4 and mixes the block, and the
        // second stores the other 6 at the front of the buffer.
        const std::size_t held = size_ % 64;
        const std::size_t taken = std::min(size, 64 - held);
        std::memcpy(buffer_ + held, bytes, taken);
        size_ += taken;
        bytes += taken;
        size -= taken;
        if (held + taken == 64) block(buffer_);
    }
}

// The first call ends the digest and keeps the text. Later calls return that text, even if more
// data was added in between.
const std::string& MD5::toString() {
    if (!text_.empty()) return text_;
    // Taken before the padding, which update counts too. For "abc" this is 24, and 1 + (119 - 3) %
    // 64 = 53 bytes of padding lead to 56. With 56 bytes held there is no room for the mark, so 64
    // bytes are added and the length lands in the next block.
    const std::uint64_t bits = size_ * 8;
    static const unsigned char padding[64] = {0x80};
    // Up to the last 8 bytes of a block, which hold the length.
    update(padding, 1 + (119 - size_ % 64) % 64);
    unsigned char bytes[16];
    for (int i = 0; i < 8; ++i) bytes[i] = (unsigned char)(bits >> i * 8);
    // These 8 bytes fill the block exactly, so the state is final before it is read below.
    update(bytes, 8);
    for (int i = 0; i < 16; ++i) bytes[i] = (unsigned char)(state_[i / 4] >> i % 4 * 8);
    return text_ = hex(bytes, sizeof bytes);
}

std::string Md5Util::getDataHash(const std::string& data) {
    MD5 digest;
    digest.update(data);
    return digest.toString();
}

// Reads in pieces, so the file's size does not matter for memory. An empty file still gives 32
// digits, which tells it from one that cannot be read.
std::string Md5Util::getFileHash(const std::string& path) {
    std::FILE* file = std::fopen(path.c_str(), "rb");
    if (!file) return {};
    MD5 digest;
    char piece[1024];
    while (std::size_t count = std::fread(piece, 1, sizeof piece, file)) digest.update(piece, count);
    // A directory opens like a file.
    const bool failed = std::ferror(file);
    // The error flag had to be read first, since the stream is gone after this.
    std::fclose(file);
    return failed ? std::string() : digest.toString();
}

// One for each round of transform, in order. The SHA-512 standard fixes them, and a single changed
// digit gives digests that match no other implementation.
static const std::uint64_t roundConstants[80] = {
    0x428a2f98d728ae22, 0x7137449123ef65cd, 0xb5c0fbcfec4d3b2f, 0xe9b5dba58189dbbc, 0x3956c25bf348b538,
    0x59f111f1b605d019, 0x923f82a4af194f9b, 0xab1c5ed5da6d8118, 0xd807aa98a3030242, 0x12835b0145706fbe,
    0x243185be4ee4b28c, 0x550c7dc3d5ffb4e2, 0x72be5d74f27b896f, 0x80deb1fe3b1696b1, 0x9bdc06a725c71235,
    0xc19bf174cf692694, 0xe49b69c19ef14ad2, 0xefbe4786384f25e3, 0x0fc19dc68b8cd5b5, 0x240ca1cc77ac9c65,
    0x2de92c6f592b0275, 0x4a7484aa6ea6e483, 0x5cb0a9dcbd41fbd4, 0x76f988da831153b5, 0x983e5152ee66dfab,
    0xa831c66d2db43210, 0xb00327c898fb213f, 0xbf597fc7beef0ee4, 0xc6e00bf33da88fc2, 0xd5a79147930aa725,
    0x06ca6351e003826f, 0x142929670a0e6e70, 0x27b70a8546d22ffc, 0x2e1b21385c26c926, 0x4d2c6dfc5ac42aed,
    0x53380d139d95b3df, 0x650a73548baf63de, 0x766a0abb3c77b2a8, 0x81c2c92e47edaee6, 0x92722c851482353b,
    0xa2bfe8a14cf10364, 0xa81a664bbc423001, 0xc24b8b70d0f89791, 0xc76c51a30654be30, 0xd192e819d6ef5218,
    0xd69906245565a910, 0xf40e35855771202a, 0x106aa07032bbd1b8, 0x19a4c116b8d2d0c8, 0x1e376c085141ab53,
    0x2748774cdf8eeb99, 0x34b0bcb5e19b48a8, 0x391c0cb3c5c95a63, 0x4ed8aa4ae3418acb, 0x5b9cca4f7763e373,
    0x682e6ff3d6b2b8a3, 0x748f82ee5defb2fc, 0x78a5636f43172f60, 0x84c87814a1f0ab72, 0x8cc702081a6439ec,
    0x90befffa23631e28, 0xa4506cebde82bde9, 0xbef9a3f7b2c67915, 0xc67178f2e372532b, 0xca273eceea26619c,
    0xd186b8c721c0c207, 0xeada7dd6cde0eb1e, 0xf57d4f7fee6ed178, 0x06f067aa72176fba, 0x0a637dc5a2c898a6,
    0x113f9804bef90dae, 0x1b710b35131c471b, 0x28db77f523047d84, 0x32caab7b40c72493, 0x3c9ebe0a15c9bebc,
    0x431d67c49c100d4c, 0x4cc5d4becb3e42b6, 0x597f299cfc657e2a, 0x5fcb6fab3ad6faec, 0x6c44198c4a475817};

// Also makes a used object ready for new data. The buffer needs no clearing, as a size of 0 marks
// it as empty.
void SHA512::init() {
    static const std::uint64_t start[8] = {0x6a09e667f3bcc908, 0xbb67ae8584caa73b, 0x3c6ef372fe94f82b,
                                           0xa54ff53a5f1d36f1, 0x510e527fade682d1, 0x9b05688c2b3e6c1f,
                                           0x1f83d9abfb41bd6b, 0x5be0cd19137e2179};
    std::copy(start, start + 8, state_);
    size_ = 0;
}

// Mixes whole blocks of 128 bytes and does not add them to size_. Data that final should account
// for must go through update.
void SHA512::transform(const unsigned char* data, unsigned blocks) {
    for (; blocks--; data += 128) {
        std::uint64_t w[80] = {};
        // Each word takes 8 bytes, high byte first. The shifts rely on the words starting at zero.
        for (int i = 0; i < 128; ++i) w[i / 8] = w[i / 8] << 8 | data[i];
        for (int i = 16; i < 80; ++i) {
            const std::uint64_t x = w[i - 15], y = w[i - 2];
            w[i] = w[i - 16] + (std::rotr(x, 1) ^ std::rotr(x, 8) ^ x >> 7) + w[i - 7] +
                   (std::rotr(y, 19) ^ std::rotr(y, 61) ^ y >> 6);
        }
        auto [a, b, c, d, e, f, g, h] = state_;
        for (int i = 0; i < 80; ++i) {
            const std::uint64_t t1 = h + (std::rotr(e, 14) ^ std::rotr(e, 18) ^ std::rotr(e, 41)) +
                                     ((e & f) ^ (~e & g)) + roundConstants[i] + w[i];
            const std::uint64_t t2 =
                (std::rotr(a, 28) ^ std::rotr(a, 34) ^ std::rotr(a, 39)) + ((a & b) ^ (a & c) ^ (b & c));
            // The order matters: each value takes its neighbour's old one, and e needs d before d
            // is replaced.
            h = g, g = f, f = e, e = d + t1, d = c, c = b, b = a, a = t1 + t2;
        }
        const std::uint64_t sums[8] = {a, b, c, d, e, f, g, h};
        for (int i = 0; i < 8; ++i) state_[i] += sums[i];
    }
}

void SHA512::update(const unsigned char* data, unsigned size) {
    while (size) {
        const unsigned held = size_ % 128;
        const unsigned taken = std::min(size, 128 - held);
        std::memcpy(buffer_ + held, data, taken);
        size_ += taken;
        data += taken;
        size -= taken;
        if (held + taken == 128) transform(buffer_, 1);
    }
}

void SHA512::final(unsigned char* digest) {
    // Widened before the multiplication, because from 512 MiB on the number of bits no longer fits
    // 32 bits. For 3 bytes the padding is 1 + (239 - 3) % 128 = 109, which leads to 112.
    const std::uint64_t bits = std::uint64_t(size_) * 8;
    static const unsigned char padding[128] = {0x80};
    // Up to the last 16 bytes of a block, which hold the length.
    update(padding, 1 + (239 - size_ % 128) % 128);
    unsigned char length[16] = {};
    // Fills the last 8 of the 16 bytes from the end backwards. The first 8 stay zero.
    for (int i = 0; i < 8; ++i) length[15 - i] = (unsigned char)(bits >> i * 8);
    update(length, 16);
    // Needs room for 64 bytes. The state stays as the padding left it, so init must come before
    // any new data.
    for (int i = 0; i < 64; ++i) digest[i] = (unsigned char)(state_[i / 8] >> (7 - i % 8) * 8);
}

std::string sha512(const std::string& text) {
    SHA512 sum;
    sum.update(reinterpret_cast<const unsigned char*>(text.data()), unsigned(text.size()));
    unsigned char digest[64];
    sum.final(digest);
    return hex(digest, sizeof digest);
}

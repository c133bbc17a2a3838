/*
 * Packs and unpacks whole strings through a small buffer on the stack. In both directions an outer
 * loop feeds the input in pieces and an inner one empties the output buffer until it is no longer
 * filled to the brim. uncompress reads what compress writes; gunzip shares its loop and differs
 * only in the window bits.
 */
#include "core/Zlib.h"

#include <zlib.h>

#include <algorithm>

constexpr std::size_t pieceSize = 2048;

// Gives the stream the piece of the input that begins at the position, and moves that on.
static void feed(z_stream& stream, const std::string& in, std::size_t& position) {
    const std::size_t count = std::min(pieceSize, in.size() - position);
    // The cast only satisfies zlib's type; the input is not written to.
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(in.data() + position));
    stream.avail_in = uInt(count);
    position += count;
}

int zlib_util_t::compress(const std::string& in, std::string& out) {
    out.clear();
    z_stream stream{};
    if (deflateInit(&stream, Z_DEFAULT_COMPRESSION) != Z_OK) return -1;
    char piece[pieceSize];
    std::size_t position = 0;
    // Runs once even for an empty input, which still needs a complete stream.
    do {
        feed(stream, in, position);
        do {
            stream.next_out = reinterpret_cast<Bytef*>(piece);
            stream.avail_out = pieceSize;
            // feed has already moved the position, so the last piece goes in with Z_FINISH: 5000
            // bytes are fed as 2048, 2048 and 904, and the third call finishes.
            if (deflate(&stream, position == in.size() ? Z_FINISH : Z_NO_FLUSH) == Z_STREAM_ERROR) {
                deflateEnd(&stream);
                return -1;
            }
            out.append(piece, pieceSize - stream.avail_out);
        } while (!stream.avail_out);
    } while (position < in.size());
    deflateEnd(&stream);
    return 0;
}

static int inflateAll(const std::string& in, std::string& out, int windowBits) {
    out.clear();
    z_stream stream{};
    if (int error = inflateInit2(&stream, windowBits)) return error;
    char piece[pieceSize];
    int result = Z_OK;
    // An empty input skips the loop, leaves Z_OK and so ends as -1.
    for (std::size_t position = 0; position < in.size() && result != Z_STREAM_END;) {
        feed(stream, in, position);
        do {
            stream.next_out = reinterpret_cast<Bytef*>(piece);
            stream.avail_out = pieceSize;
            result = inflate(&stream, Z_NO_FLUSH);
            // Z_NEED_DICT is positive and would slip past the test for errors below.
            if (result == Z_NEED_DICT) result = Z_DATA_ERROR;
            // No progress only means that the next piece of input is wanted.
            if (result < 0 && result != Z_BUF_ERROR) {
                inflateEnd(&stream);
                return result == Z_STREAM_ERROR ? -1 : result;
            }
            out.append(piece, pieceSize - stream.avail_out);
            // A few bytes can stand for gigabytes.
            if (std::int64_t(out.size()) > zlib_util_t::mostBytes) {
                inflateEnd(&stream);
                return -1;
            }
        } while (!stream.avail_out && result != Z_STREAM_END);
    }
    inflateEnd(&stream);
    // Input that ran out before the end of the stream is a failure, though out then holds what was
    // unpacked so far.
    return result == Z_STREAM_END ? 0 : -1;
}

int zlib_util_t::uncompress(const std::string& in, std::string& out) {
    return inflateAll(in, out, MAX_WBITS);
}
int zlib_util_t::gunzip(const std::string& in, std::string& out) {
    // The added 16 makes zlib expect a gzip header and trailer.
    return inflateAll(in, out, MAX_WBITS + 16);
}

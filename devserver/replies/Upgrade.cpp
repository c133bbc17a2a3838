/*
 * Turns the outcome of an operation on a piece into a small message. Each function hands its
 * values to fields, where the casts set the width of a value, so a changed cast changes the
 * message. Plain and extended messages are numbered apart: 176 occurs in both.
 */
#include "devserver/replies/Upgrade.h"

#include "devserver/replies/Fields.h"

namespace replies {

using std::uint16_t, std::uint32_t, std::uint8_t;

// Some of these messages have but one byte for the fighter's id.
Reply pieceResult(int id, int result, PieceNamed piece) {
    // The fighter has to lie within 0 to 255 here, while enhanced and soulChanged have room up to
    // 65535.
    return plain(id, fields(uint8_t(result), uint8_t(piece.fighter), piece.number));
}

Reply enhanced(int result, PieceNamed piece, int successes, int failures) {
    return plain(
        176, fields(uint8_t(result), uint16_t(piece.fighter), piece.number, uint16_t(successes), uint16_t(failures)));
}

Reply gemRemoved(int result, PieceNamed piece, int hole) {
    return plain(179, fields(uint8_t(result), uint8_t(piece.fighter), piece.number, uint8_t(hole)));
}

Reply soulChanged(int operation, PieceNamed piece) {
    return plain(186, fields(uint8_t(operation), uint16_t(piece.fighter), piece.number));
}

Reply artefactResult(int number, int result, PieceNamed artefact) {
    return extended(number, fields(uint8_t(result), uint16_t(artefact.fighter), artefact.number));
}

// Behind the result stands a count, which the client only logs.
Reply pieceInherited(int id, int result) {
    // Result 0 sends the count 1, any other result the count 0.
    return plain(id, fields(uint32_t(result), uint32_t(result == 0)));
}

constexpr PieceNamed sword{5, 30001};
static const Sample samples[]{
    Sample([] { return pieceResult(177, 0, sword); }), Sample([] { return enhanced(0, sword, 3, 1); }),
    Sample([] { return gemRemoved(0, sword, 2); }),    Sample([] { return soulChanged(0, sword); }),
    Sample([] { return pieceInherited(188, 0); }),     Sample([] { return artefactResult(176, 0, sword); }),
};

}  // namespace replies

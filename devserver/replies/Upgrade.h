#pragma once
#include "devserver/replies/Reply.h"

// How a request about a piece went. The piece itself is told before, by other messages.
namespace replies {

struct PieceNamed {
    int fighter = 0;
    unsigned number = 0;
};

// Messages 41, 177, 178, 180, 183 to 185 and 187.
Reply pieceResult(int id, int result, PieceNamed piece);
Reply enhanced(int result, PieceNamed piece, int successes, int failures);
Reply gemRemoved(int result, PieceNamed piece, int hole);
Reply soulChanged(int operation, PieceNamed piece);
// The extended messages 176 to 180.
Reply artefactResult(int number, int result, PieceNamed artefact);
// Message 188, or 71 for artefacts.
Reply pieceInherited(int id, int result);

}  // namespace replies

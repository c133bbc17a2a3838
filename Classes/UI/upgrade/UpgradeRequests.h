#pragma once
#include <vector>

#include "logic/Bag.h"

// What the upgrade dialog asks of the server. Gems are combined by pack::requestComposeGems and materials bought by
// Bag::buyItem.
namespace upgrade {

// A piece as requests name it: who wears it, 0 in the bag, and its running number.
struct Piece {
    int fighterId = 0, itemId = 0;
};
Piece pieceNamed(int itemId);

// With a count the server tries until the level is reached or the count used up.
void requestEnhance(Piece piece, bool fineMaterial, int count = 0, int targetLevel = 0);

void requestPunch(Piece piece);
void requestEmbed(Piece piece, int gem, bool bound);
// Holes count from 1.
void requestUnembed(Piece piece, int hole, bool fineStone);

// One bit for each locked attribute.
void requestPurify(Piece piece, unsigned locks);
// Brings one more extra attribute, for an unsealing stone.
void requestUnseal(Piece piece);

void requestForge(Piece piece);
// With the slot in which it is worn. The second is for what becomes a unique trump.
void requestForgeTrump(Piece piece, int slot);
void requestForgeUniqueTrump(Piece piece, int slot);

void requestRankUp(Piece trump);
void requestMeltTrumps(Piece trump, const std::vector<int>& materials);
void requestMeltStack(Piece trump, const Bag::Cell& material);

enum SoulOperation { Infuse, TransferSoul };
void requestSoul(SoulOperation operation, Piece piece);

// The flags are those of InheritRules.
void requestInherit(Piece source, Piece target, int flags);

}  // namespace upgrade

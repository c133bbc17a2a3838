#pragma once
#include <vector>

#include "logic/rules/ComposeRules.h"
#include "logic/rules/PackRules.h"

// What the bag, the cauldron and the compose dialog ask of the server. Plain use is Bag::useItem.
namespace pack {

using Cells = std::vector<PackRules::Cell>;

void requestSell(const Cells& cells);
void requestIntoCauldron(const Cells& cells);
void requestDecompose(const Cells& cells);
void requestSplitSouls(const PackRules::Cell& cell);
void requestMorePlaces();

void requestCauldron();
void requestFire(int firstMaterial, int secondMaterial);
void requestCauldronReward();

void requestComposeGems(int material, ComposeRules::Spent spent, bool withCharm);
void requestCompose(int firstMaterial, int binding, int count);

}  // namespace pack

// Pieces that between them show every section of the information windows. The windows themselves ask for nothing.
#include "devserver/Goods.h"

namespace devserver {

static const startsWith start("tao", [](Player& player) {
    player.pieces.push_back({.eqId = 2301,
                             .itemId = 30901,
                             .binding = 1,
                             .enhanceLevel = 10,
                             .jewelIds = {5002, 0, 5501},
                             .exProps = {{1, 300}, {3, 420}, {5, 720}},
                             .soul = {.soul1 = 2}});
    player.pieces.push_back(
        {.eqId = 1529, .itemId = 30902, .enhanceLevel = 1, .trump = {.currentLevel = 3, .currentExp = 3600}});
    player.pieces.push_back({.eqId = 2501,
                             .itemId = 30903,
                             .god_weapon = {.currentLevel = 4, .mosaicInfos = {{2701, {{1, 5}, {13, -3}}}}}});
});

}  // namespace devserver

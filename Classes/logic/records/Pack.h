#pragma once
#include <cstdint>

// A stack in the bag.
struct PileItem {
    std::int32_t itemId = 0;
    std::int32_t bindingNum = 0;    // bound pieces
    std::int32_t unbindingNum = 0;  // free pieces
};

struct DecomposeResultItems {
    std::uint16_t itemId = 0;
    std::uint16_t itemCount = 0;
};

// The fire under the cauldron.
struct CTCurrentDanDingInfo {
    std::uint8_t fire_type = 0;
    std::uint8_t fire_quality = 0;
    std::uint8_t item_count = 0;  // what it yields: so many pieces
    std::uint32_t item_id = 0;    // of this item
};

/*
 * Gives seven text colours as compile-time constants, their parts in the order red, green, blue.
 */
#pragma once
#include "base/Geometry.h"

// The game's text colours.
namespace palette {
constexpr Colour beige{248, 230, 175};
constexpr Colour green{7, 238, 7};
constexpr Colour red{249, 50, 23};
constexpr Colour blue{0, 168, 255};
constexpr Colour purple{228, 81, 255};
constexpr Colour yellow{243, 236, 38};
constexpr Colour orange{247, 141, 37};
}  // namespace palette

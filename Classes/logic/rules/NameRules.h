#pragma once
#include <cstddef>

// The player's name.
namespace NameRules {

// In letters, Chinese or others.
constexpr std::size_t longest = 5;
// In gold, for another one.
constexpr unsigned renamingPrice = 300;

}  // namespace NameRules

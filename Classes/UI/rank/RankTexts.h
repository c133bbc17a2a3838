#pragma once
#include <cstdint>
#include <string>

namespace rankList {

// "99999", "10万", "1亿"
std::string parseValueToString(std::uint64_t value);
// Of the player in the model's list: "我的排行:10"
std::string ownPlaceText();

}  // namespace rankList

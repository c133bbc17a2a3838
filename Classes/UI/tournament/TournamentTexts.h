#pragma once
#include <span>
#include <string>

class GSBData;

namespace tournament {

// "我的战绩: 3胜2负"
std::string recordText(const GSBData& data);
// Why the player has no reports.
const char* qualifyingStatus(const GSBData& data);
const char* top32Status(const GSBData& data);

using Lines = std::span<const char* const>;
Lines awardLines();
Lines ruleLines();

}  // namespace tournament

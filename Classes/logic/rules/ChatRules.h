#pragma once
#include <string>

namespace ChatRules {

// The name of a channel, empty for an unknown one.
std::string channelName(int channel);

constexpr int blackList = 1;
// Asks for a part of the player's relations of one kind.
void requestRelations(int kind, int first, int count);

}  // namespace ChatRules

#pragma once
#include <string>
#include <vector>

#include "logic/records/Friend.h"

namespace devserver {

struct Player;

// The other players of chat, friends and mail: the land's neighbours "道友01" to "道友25", and "远客" of server 12.
// Their names are as messages carry them.
constexpr int neighbourCount = 25;
const std::vector<CTRelationInfo>& otherPlayers();
const CTRelationInfo& neighbour(int number);
const CTRelationInfo& guest();
// Null for an unknown one.
const CTRelationInfo* otherPlayer(const std::string& name);
const CTRelationInfo* otherPlayer(std::uint64_t id);
// The player as others see him.
CTRelationInfo asOthersSee(const Player& player);

// Whom a player knows.
struct Relations {
    std::vector<CTRelationInfo> friends, blocked;
    std::string signature;

    void befriend(const CTRelationInfo& person);
    void forget(const CTRelationInfo& person);
};

}  // namespace devserver

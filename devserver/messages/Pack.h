#pragma once
#include <cstdint>
#include <functional>
#include <map>

// What the bag shares with the cauldron, with composing and with whatever lasts for a time.
namespace devserver {

struct Player;
struct Request;

// The effects of charms and whatever else lasts for a time, with the seconds that each has left.
std::map<int, std::uint32_t> runningBuffs(Player& player);
// It runs out by itself, also while the player is away.
void setBuff(Request& request, int buff, std::uint32_t seconds);

// Reads a list of stacks and pieces and takes out of the bag what is there, but no more of an item than is wanted.
void takeListed(Request& request, const std::function<int(int itemId)>& wanted,
                const std::function<void(int itemId, int count)>& taken);

// The two further modes of using an item. False when nothing was made. `binding` is one of ComposeRules::Binding.
bool compose(Request& request, int firstMaterial, int binding, int count);
bool splitSouls(Request& request, int soul, bool bound, int count);

}  // namespace devserver

#pragma once
#include <functional>

// What the bag shares with the cauldron and with composing.
namespace devserver {

struct Request;

// Reads a list of stacks and pieces and takes out of the bag what is there and wanted.
void takeListed(Request& request, const std::function<bool(int itemId)>& wanted,
                const std::function<void(int itemId, int count)>& taken);

// The two further modes of using an item. False when nothing was made.
bool compose(Request& request, int firstMaterial, int binding, int count);
bool splitSouls(Request& request, int soul, bool bound, int count);

}  // namespace devserver

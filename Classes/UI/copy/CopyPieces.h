#pragma once
#include <string>

class Node;

// What the entrances of dungeons and formation maps share.
namespace dungeon {

// The map's picture, over the whole window; the second one when the device lacks the first.
void putBackdrop(Node* dialog, const std::string& picture, const char* otherwise);

void promptForGold();

}  // namespace dungeon

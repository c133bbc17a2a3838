#pragma once
#include <memory>
#include <optional>
#include <string>

#include "base/Geometry.h"

class Node;

// Something on the screen as a tour names it:
//   "购买"  "common/quit.png"  tag 7     what is in the topmost dialog goes before the rest, a whole text before a part
//                                        of one, and among equals what is drawn last
//   exactly "贡献 : 100"                  the whole text, not the beginning of "贡献 : 1000"
//   "购买" #2                            the second of those in sight, as one reads
//   "购买" near "回春丹"                 the one in the same row, or else the closest
struct Target {
    std::string text;
    bool exactly = false;
    std::optional<int> tag;
    int number = 0;
    std::shared_ptr<Target> near;

    // Null when it is not in sight.
    Node* find() const;
    // Leafs through the lists of the topmost dialog and leaves the one that has it there. Null when none has.
    Node* scrollTo() const;
};

// Where to press a node.
Point middleOf(const Node* node);

#pragma once
#include <vector>

#include "base/Handler.h"

class Node;
class SpriteButton;

// A box that a tap ticks and unticks, and that then tells which. For the caller to place:
//   putControl(this, tickBox(false, {this, &CreateRoomDlg::showPasswordBox}), {10, 45});
SpriteButton* tickBox(bool ticked, Handler<bool> changed);

// Boxes for what may be chosen together, each with the flag by which a request names it. A tap only reports, since the
// page may refuse:
//   putControl(this, row, ticks_.createBox(Gems, {this, [this] { ticks_.toggle(Gems); }}), {92, 50});
//   requestInherit(source, target, ticks_.getFlags());
class Ticks {
public:
    SpriteButton* createBox(int flags, Handler<Node*> press);

    // The sum of what is ticked.
    int getFlags() const { return flags_; }
    bool has(int flags) const { return flags_ & flags; }
    void set(int flags, bool ticked);
    void toggle(int flags);
    void clear() { set(flags_, false); }

private:
    struct Mark {
        int flags;
        Node* picture;
    };
    std::vector<Mark> marks_;
    int flags_ = 0;
};

#pragma once
#include "draw/Sprite.h"

struct BadgePlace {
    float x = 34, y = 28;  // percents of the parent; a button counts them from its middle
    int z = 10;
};

// The plain red dot. Hidden until it is shown.
class RedDot : public Sprite {
public:
    static RedDot* create(Node* parent, const BadgePlace& place = {});

private:
    RedDot(Node* parent, const BadgePlace& place);
};

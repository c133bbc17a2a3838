#pragma once
#include "UI/common/kit/Badges.h"

class Label;

// A number on a button; none below 1.
class NumberBadge : public Sprite {
public:
    static NumberBadge* create(Node* button, const BadgePlace& place);
    void show(int number);

private:
    NumberBadge() = default;

    Label* label_ = nullptr;
};

#pragma once
#include "UI/common/base/Page.h"

// What the player has on sale, and the way to offer more.
class TradeOnSalePage : public Page {
public:
    static TradeOnSalePage* create(Dialog* dialog);
    void init() override;

private:
    using Page::Page;
};

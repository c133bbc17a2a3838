#pragma once
#include "UI/common/base/Page.h"

// What the player has on sale, and the way to offer more.
class TradeOnSalePage : public Page {
public:
    // Until the server has answered, it shows what is known from before.
    static TradeOnSalePage* create(Dialog* dialog, bool isAnswered) {
        return built(new TradeOnSalePage(dialog, isAnswered));
    }
    void init() override;

private:
    TradeOnSalePage(Dialog* dialog, bool isAnswered) : Page(dialog), isAnswered_(isAnswered) {}

    bool isAnswered_;
};

#pragma once
#include "UI/common/base/Page.h"
#include "base/Handler.h"

class GuideSteps;
class Pair;

// The six fighters on offer, and the ways to get others.
class HotelFighterHirePage : public Page {
public:
    static HotelFighterHirePage* create(Dialog* dialog, Handler<> onCardTap) {
        return built(new HotelFighterHirePage(dialog, std::move(onCardTap)));
    }
    void init() override;

    // The server can do it, but so far the page has no button for it.
    void onBtnAutoRefresh();

private:
    HotelFighterHirePage(Dialog* dialog, Handler<> onCardTap) : Page(dialog), onCardTap_(std::move(onCardTap)) {}
    void addCard(int slot, int fighterId);
    void addRenewals();

    Handler<> onCardTap_;
    GuideSteps* guide_ = nullptr;
};

#pragma once
#include <vector>

#include "UI/common/base/Page.h"
#include "UI/hotel/HotelFighterShowPage.h"
#include "config/GeneralConfig.h"

class RowList;

// The roster: everybody whom the tavern can offer, the highest potential first.
class newHotelFighterListPage : public Page, public HotelFighterShowDelegate {
public:
    static newHotelFighterListPage* create(Dialog* dialog) { return built(new newHotelFighterListPage(dialog)); }
    void init() override;
    void onPreBtnClick() override { showCard(index_ - 1); }
    void onNextBtnClick() override { showCard(index_ + 1); }
    void onExit() override;

private:
    explicit newHotelFighterListPage(Dialog* dialog) : Page(dialog) {}
    void addHead(Node* cell, int index);
    void showCard(int index);

    std::vector<GeneralInfo> generals_;
    RowList* list_ = nullptr;
    int index_ = 0;
    // Lies on the dialog, and goes with this page.
    WeakPtr<HotelFighterShowPage> card_;
};

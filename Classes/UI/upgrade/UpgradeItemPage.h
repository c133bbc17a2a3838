#pragma once
#include <vector>

#include "UI/common/base/Page.h"
#include "UI/upgrade/UpgradeDelegates.h"

class FighterFilter;
class RowList;

// The left half of the upgrade dialog: whose pieces, and which of them. It only reports the choice.
class UpgradeItemPage : public Page {
public:
    static constexpr int noGrid = 0;
    // The kind is the tab whose pieces are listed, or noGrid once two are chosen. `scrolled` is what the picker before
    // it said.
    static UpgradeItemPage* create(Dialog* dialog, int kind, UpgradeItemPageDelegate* delegate, int fighterId,
                                   int itemId, float scrolled);

    void setDelegate(UpgradeItemPageDelegate* delegate) { delegate_ = delegate; }
    // The piece it was given, or else the first of its list.
    int getItemId() const { return itemId_; }
    float getScrolledAway() const;

private:
    using Page::Page;
    void addGrid(float scrolled);
    void drawPiece(Node* cell, int itemId);
    void addGuideSteps();
    void chooseFighter(int fighterId);
    void choosePiece(int itemId);

    WeakPtr<UpgradeItemPageDelegate> delegate_;
    int itemId_ = 0;
    std::vector<int> pieces_;
    FighterFilter* filter_ = nullptr;
    RowList* grid_ = nullptr;
};

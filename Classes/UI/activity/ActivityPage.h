#pragma once
#include "UI/activity/ActivityData.h"
#include "UI/common/base/Page.h"
#include "UI/common/base/Palette.h"

class ItemCell;

// What the native pages of the activity centre share: their place below the tabs, and their way with items.
class ActivityPage : public Page {
protected:
    static constexpr Colour yellow = palette::yellow, green = palette::green;

    explicit ActivityPage(Dialog* dialog);

    // A place in design units, as percents of the page.
    static Point units(float x, float y);
    // The width is in design units.
    static ItemCell* createItem(const ItemPacket& item, float width = 52);
    // A row of items that scrolls sideways. Design units.
    void putItemStrip(const ItemPackets& items, const Rect& box, float gap);

    void openShop(int tab);
    void leaveForShop(int tab);
};

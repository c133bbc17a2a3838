#pragma once
#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class Label;
class RowList;
struct QiYuanItem;

// Sells items for the wish points that recruiting purple and orange fighters earns.
class HotelQiYuanPage : public Page, public EventHandler {
public:
    static HotelQiYuanPage* create(Dialog* dialog) { return built(new HotelQiYuanPage(dialog)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit HotelQiYuanPage(Dialog* dialog) : Page(dialog) {}
    void createItemLayer(Node* cell, const QiYuanItem& wish);
    void showPoints();

    RowList* list_ = nullptr;
    Label* points_ = nullptr;
};

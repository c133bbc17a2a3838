#pragma once
#include "UI/common/base/Panel.h"
#include "base/Handler.h"
#include "core/EventManager.h"

class ItemCell;
class Label;
class TextButton;

// The lock-evil tower, one layer at a time: its monster on the left, its guard on the right.
class LockEvilTowerMainPanel : public Panel, public EventHandler {
public:
    static LockEvilTowerMainPanel* create(Node* parent) { return built(new LockEvilTowerMainPanel(parent)); }
    // Asks for the layer; needs no panel.
    static void gotoLayer(int layer);

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit LockEvilTowerMainPanel(Node* parent) : Panel(parent) {}
    void init();
    void addTower();
    void addMonsterSide();
    void addMiddle();
    void addGuardSide();
    void addBottomRow();
    Label* addText(Point place);
    TextButton* addButton(const char* text, Handler<Node*> press, Point place);

    void refreshAllUI();
    void showMonster();
    void showGuard();
    void showTimes();
    void showDew();

    void move(int step);
    void rob();
    void openTreasures();
    void onState();
    void onAutoSealed(int result, int experience);

    // Set by the first state from the server, and by the first layer.
    bool initialised_ = false, showsLayer_ = false;
    // For which his own is being given up, or 0.
    int robbedLayer_ = 0;
    Node *strip_ = nullptr, *frame_ = nullptr, *chain_ = nullptr;
    Point stripRest_;
    // Speed-up and spirit pool, on the player's own layer.
    Node* services_ = nullptr;
    WeakPtr<Node> monster_, guard_;
    ItemCell* reward_ = nullptr;
    Label *title_ = nullptr, *monsterName_ = nullptr, *guardName_ = nullptr, *spirit_ = nullptr, *dew_ = nullptr;
    Label *dayTime_ = nullptr, *robTime_ = nullptr, *speedUpTime_ = nullptr;
    TextButton *seal_ = nullptr, *rob_ = nullptr, *watchSelf_ = nullptr;
    TextButton *back_ = nullptr, *autoSeal_ = nullptr, *forward_ = nullptr;
};

#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class FighterFaceSprite;
class Label;
class SimpleProgressBar;
class TextButton;

// The cauldron. It fills by itself, faster with items from the bag, and then pays what its fire yields.
class DanDingMainDlg : public Dialog, public EventHandler {
public:
    static DanDingMainDlg* create(Node* parent) { return built(new DanDingMainDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit DanDingMainDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    void init() override;
    void fill();
    void updateUI();
    void onSpeedUpOrReward();
    bool isFull() const { return current_ == total_; }

    TextButton *pray_ = nullptr, *speedUpOrReward_ = nullptr;
    FighterFaceSprite* reward_ = nullptr;
    SimpleProgressBar* bar_ = nullptr;
    Label *count_ = nullptr, *value_ = nullptr;
    long long current_ = 0, total_ = 100000;
    bool isFilling_ = false;  // not before the first answer
};

#pragma once
#include "UI/common/base/Panel.h"

class ScrollView;

// What the player has gained while he was away. It goes when he claims it.
class OfflineEXPPanel : public Panel {
public:
    static OfflineEXPPanel* create(Node* parent) { return built(new OfflineEXPPanel(parent)); }

private:
    explicit OfflineEXPPanel(Node* parent) : Panel(parent) {}
    void init();
    void showTop();
    void showBottom();
    void showExpIcon(float x, int icon, const char* name, std::uint32_t amount);
    void showItemIcon(float x, int itemId);
    // Whether the bag has room for the items.
    static bool checkCanReward();
    void onBtnRewardClick();

    ScrollView* rewards_ = nullptr;
};

#pragma once
#include <string>

#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

class LateRefresh;
class Sprite;
class SpriteButton;

// The player's card: portrait, level, money, buffs, mail. Another one takes its place when something has changed.
class ProfilePanel : public Panel, public EventHandler {
public:
    static ProfilePanel* create(Node* parent) { return built(new ProfilePanel(parent)); }
    std::string getKey() override { return "profilePanel"; }
    void onEventFired(EventType type, IPair* payload) override;

    // "12万" for 123456.
    static std::string getBigChineseNum(std::uint32_t number);

private:
    explicit ProfilePanel(Node* parent);
    void init();
    void showPlayer();
    void showExperience();
    void showMoney();
    void showButtons();
    void showBuffs();
    void showPayReward();
    void rebuild();

    void putButton(const char* picture, std::function<void()> opens, float x, float y);

    LateRefresh* late_;
    Sprite* card_ = nullptr;
};

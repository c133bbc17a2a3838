#pragma once
#include <deque>
#include <string>
#include <vector>

#include "UI/common/base/Panel.h"
#include "core/EventManager.h"
#include "logic/records/NpcObject.h"

class Label;
class Sprite;
class StrokeLabel;

// The window of the idle hook, in which the player fights one monster for hours, online or not.
class AutoFightPanel : public Panel, public EventHandler {
public:
    // Switches the model's hooking flag on.
    static AutoFightPanel* create(Node* parent, const NpcObject& npc);
    void onEventFired(EventType type, IPair* payload) override;

private:
    AutoFightPanel(Node* parent, const NpcObject& npc) : Panel(parent), npc_(npc) {}

    void init();
    StrokeLabel* addText(const std::string& text, float x, float y, float width, float size = 11,
                         Colour colour = Colour::white);
    void addLog();
    void RefreshSystemInfo();
    void ShowRemainingTime1();  // of the hook
    void ShowRemainingTime2();  // of what speeds it up
    void showSpeedUpsLeft();

    // The fight that is shown is none: both lose health until the monster is beaten, and again.
    void HpAnimation();
    void setLoss(Sprite* mask, float share);

    // What the player could do instead of idling.
    void CheckCurrentDailyState();
    void onDailyTitleClicked();

    void onStopClick();
    void onSpeedUpClick();
    void onCharmClick();
    // Ends the hook, unless the server has done so.
    void leave(bool tellServer);

    NpcObject npc_;
    StrokeLabel *time_ = nullptr, *speedTime_ = nullptr, *speed_ = nullptr, *speedUpsLeft_ = nullptr;

    std::deque<std::string> log_;  // the newest line first
    std::vector<Label*> lines_;
    bool logChanged_ = false;

    int fightStep_ = 0;
    Sprite *npcMask_ = nullptr, *playerMask_ = nullptr, *defeat_ = nullptr;
    float npcLoss_ = 0, playerLoss_ = 0;  // shares of the health

    int hint_ = 0;
    std::vector<Node*> hintNodes_;
};

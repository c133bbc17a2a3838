#pragma once
#include <array>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"
#include "logic/records/CountdownId.h"

class Label;

// Somebody's three dragon-soul stones: what the player's own and another member's have in common.
class StonesDlg : public Dialog, public EventHandler {
public:
    void onEventFired(EventType type, IPair* payload) override;

protected:
    static constexpr int stoneCount = 3;

    struct Kind {
        EventType arrival;
        CountdownId firstCountdown;
        const char* waitText;  // before the time
    };
    StonesDlg(Node* parent, const Kind& kind) : Dialog(parent, Level{.z = 99, .priority = -133}), kind_(kind) {}
    void init() override;

    virtual bool isUnlocked(int stone) const = 0;
    // What an unlocked stone has besides its time. `x` is the middle of that, in percents.
    virtual void decorate(Node* layer, int stone, float x) = 0;
    virtual void onStoneClicked(int stone) = 0;

    bool isRipe(int stone) const;
    void harvest(std::uint64_t owner, int stone);

    Label* title_ = nullptr;

private:
    void showStones();
    void showTimes();
    void showMembers();

    Kind kind_;
    Node* stones_ = nullptr;
    Label* steals_ = nullptr;
    std::array<Label*, stoneCount> times_{};  // null while locked
};

#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
struct SpeedCharm;

// Chooses a charm that speeds up the idle fight, and uses it. One that the bag lacks can be bought.
class AutoFightChoiceDlg : public Dialog, public EventHandler {
public:
    static AutoFightChoiceDlg* create(Node* parent) { return built(new AutoFightChoiceDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    struct Card {
        const SpeedCharm* charm;
        Node* highlight;
        Label* count;
    };

    explicit AutoFightChoiceDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void addCard(const SpeedCharm& charm, float x);
    void showCounts();
    void select(const SpeedCharm& charm);
    void use();

    std::vector<Card> cards_;
    const SpeedCharm* selected_ = nullptr;
};

#pragma once
#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

// Messages that cross the top of the window, one after the other: first those for the player, each once, then the
// server's notice to everybody, for as long as it is on.
class GmPanel : public Panel, public EventHandler {
public:
    static GmPanel* create(Node* parent) { return built(new GmPanel(parent, /*z*/ 150)); }
    // Tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;

    void init();
    void onActionEnded();

    bool isForPlayer_ = false;
};

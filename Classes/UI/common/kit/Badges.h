#pragma once
#include <string>

#include "core/EventManager.h"
#include "draw/Sprite.h"

struct BadgePlace {
    float x = 34, y = 28;  // percents of the parent
    int z = 10;
};

// The plain red dot. Hidden until it is shown.
class RedDot : public Sprite {
public:
    static RedDot* create(Node* parent, const BadgePlace& place = {});

protected:
    RedDot(Node* parent, const BadgePlace& place);
};

// The dot on a panel's button, shown while something unseen lies behind it. It follows the red points by itself.
class CountBadge : public RedDot, public EventHandler {
public:
    static CountBadge* create(Node* button, const std::string& panelKey, const std::string& dialogKey,
                              const BadgePlace& place = {});

    void refresh();
    void onEventFired(EventType type, IPair* payload) override;

private:
    CountBadge(Node* button, const std::string& panelKey, const std::string& dialogKey, const BadgePlace& place);

    std::string panelKey_, dialogKey_;
};

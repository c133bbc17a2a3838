#pragma once
#include <string>
#include <vector>

#include "UI/common/base/TouchHost.h"

// A piece of a scene's display: a menu, a status bar. It takes only the touches inside its box, which starts with
// size 0.
class Panel : public TouchHost {
public:
    // Without parent and touches, for scripts.
    Panel();
    explicit Panel(Node* parent, int z = 97, int priority = -130);

    // By which the badges know the panel, for instance "hotPanel".
    virtual std::string getKey() { return "nil"; }
    // Whether touches that no control wants are kept from what lies below.
    void setBlockAll(bool blockAll) { blockAll_ = blockAll; }
    // Holds on to what works for this panel without being a node, such as the stand-ins of its buttons.
    void keep(Ref* helper) { kept_.push_back(helper); }

    bool onTouchBegan(Touch& touch) override;

private:
    Rect getBox() const;

    bool blockAll_ = true;
    std::vector<RefPtr<Ref>> kept_;
};

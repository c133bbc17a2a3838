/*
 * Declares a node that stands for one city and tells a delegate when it is tapped. The delegate is
 * held weakly and may go before the node.
 */
#pragma once
#include "scene/Layer.h"

class CityNodeDelegate {
public:
    // Comes when a touch that began on the city ends, wherever the finger is by then.
    virtual void onCityNodeClick(int cityId) = 0;

protected:
    ~CityNodeDelegate() = default;
};

// A city on the map of the world.
class CityNode : public Layer {
public:
    static CityNode* create(Node* parent, CityNodeDelegate* delegate, int cityId);

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void onEnter() override;
    void onExit() override;

private:
    WeakPtr<CityNodeDelegate> delegate_;
    int city_ = 0;
    bool pressed_ = false;
};

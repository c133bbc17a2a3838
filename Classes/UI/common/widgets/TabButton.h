#pragma once
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/widgets/SpriteButton.h"

class Sprite;

// One tab of a tab strip. Its key is its tag.
class TabButton : public SpriteButton, public IRedPointHandle {
public:
    static TabButton* create(Press press, const std::string& title, int key);

    void setSelect(bool selected);
    // Shows the red dot unless the tab has been seen. Only selecting the tab hides it.
    void updateState() override;

private:
    Sprite *normal_ = nullptr, *selected_ = nullptr, *redDot_ = nullptr;
};

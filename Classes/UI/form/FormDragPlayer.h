#pragma once
#include <cstdint>

#include "scene/Layer.h"

class FormDragPlayerDelegate {
public:
    virtual ~FormDragPlayerDelegate() = default;
    // True starts the drag.
    virtual bool onFormDragPlayerBegan(std::uint16_t fighterId) = 0;
    virtual void onFormDragPlayerEndded(std::uint16_t fighterId) = 0;
};

// A fighter's figure that follows the finger. Unlike a button it takes touches while hidden, for a listed fighter is
// picked up from under his head.
class FormDragPlayer : public Layer {
public:
    // Joins the parent, hidden.
    static FormDragPlayer* create(Node* parent, std::uint16_t fighterId, const std::string& name, Colour colour,
                                  FormDragPlayerDelegate* delegate);

    void setInForm(bool inForm) { inForm_ = inForm; }
    // Where it stands, in the parent.
    Point getCentre() const { return getBoundingBox().centre(); }
    void setCentre(Point centre);

    void setVisible(bool visible) override;
    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;

private:
    FormDragPlayer() = default;
    void init();

    std::uint16_t fighterId_ = 0;
    std::string name_;
    Colour nameColour_;
    bool inForm_ = false;
    WeakPtr<FormDragPlayerDelegate> delegate_;
};

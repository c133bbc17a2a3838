#pragma once
#include <map>
#include <string>

#include "base/Handler.h"
#include "scene/Node.h"

// What a button does; it gets the button.
using Press = Handler<Node*>;

// The pressable control of every screen. Its position is the centre of its look, and its children, in percents too, are
// measured from there. A touch that moves more than 10 points away presses nothing.
// Screens put it into their touch list. One that no screen serves hears the touches that nobody swallowed.
class SpriteButton : public Node {
public:
    enum State : unsigned { Normal = 0, Pressed = 1, Disabled = 2 };

    SpriteButton();
    // An empty name gives no picture for that state, which then shows the look before it.
    static SpriteButton* buttonWithFiles(Press press, const std::string& normal, const std::string& pressed = "",
                                         const std::string& disabled = "");
    // Pressed, the same picture is larger and paler.
    static SpriteButton* buttonWithSingleFile(Press press, const std::string& picture,
                                              const std::string& disabled = "");
    // Shows a placeholder of that size until the picture is loaded.
    static SpriteButton* buttonWithSingleFileAsync(Press press, const std::string& picture, Size size);
    // An invisible area. The colour is not drawn.
    static SpriteButton* buttonWithColor(Press press, Size size, Colour unused = {});
    static SpriteButton* createWithLua(const char* picture, const char* handler);

    void setPress(Press press) { press_ = std::move(press); }
    // Does what a press does, disabled or not. For the tutorial.
    void press();
    void setState(unsigned state);
    virtual void setDisable(bool disabled);
    bool isDisabled() const { return disabled_; }
    void setImageForState(Node* look, unsigned state);
    void changeSingleFileButtonImage(const char* picture, const char* disabled = "");

    // Area mode: the press survives moves. `inOut` hears each crossing of the edge, `releasedOutside` the end there.
    void setOtherSelector(Press touchDown, Press inOut = {}, Press releasedOutside = {});
    bool areaMode = false;
    bool isInner() const { return inner_; }

    Rect getOwnBox() const override {
        Size size = getContentSize();
        return {(getAnchor().x - 0.5f) * size.width, (getAnchor().y - 0.5f) * size.height, size.width, size.height};
    }
    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void onEnter() override;

protected:
    // Calls a script function by its name, "module:function".
    static Press scriptPress(const std::string& handler);

private:
    void setSingleFile(const std::string& picture, const std::string& disabled);

    Press press_, touchDown_, inOut_, releasedOutside_;
    std::map<unsigned, RefPtr<Node>> looks_;
    bool pressed_ = false, disabled_ = false, inner_ = false;
};

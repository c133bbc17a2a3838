/*
 * Turns touches on a picture into handler calls and changes the picture with the state. looks_
 * holds a node for each state that has one, and setState() puts it into the button under lookTag
 * in place of the last. A touch that begins inside sets pressed_, and the later touch methods do
 * nothing without it. The factory functions differ mainly in how they fill looks_.
 */
#include "UI/common/widgets/SpriteButton.h"

#include "base/Log.h"
#include "core/LuaHelper.h"
#include "draw/Sprite.h"
#include "input/Touches.h"

namespace {
// By which screens find the look that is shown.
constexpr int lookTag = 1000002;
constexpr float moveLimit = 10;
// How the one picture of a button looks while it is pressed.
constexpr float pressedScale = 1.1f;
constexpr int pressedOpacity = 175;

// Changes the sprite it is given, so it needs one of its own and not the normal look.
Sprite* pressedLook(Sprite* look) {
    look->setScale(look->getScaleX() * pressedScale, look->getScaleY() * pressedScale);
    look->setOpacity(pressedOpacity);
    return look;
}

void stretch(Sprite* sprite, Size size) {
    Size picture = sprite->getContentSize();
    // A picture without width or height keeps its scale, as there is nothing to divide by. One of
    // 50 by 100 stretched to 100 by 100 gets the scales 2 and 1.
    if (picture.width > 0 && picture.height > 0)
        sprite->setScale(size.width / picture.width, size.height / picture.height);
}

// Stretched to a size, with a placeholder until the picture has been read.
Sprite* spriteWhenLoaded(const std::string& picture, Size size) {
    bool loaded = textures::isLoaded(picture);
    auto* sprite = Sprite::create(loaded ? picture : "common/img_miss.jpg");
    stretch(sprite, size);
    if (!loaded)
        textures::loadInBackground({picture}, [waiting = WeakPtr<Sprite>(sprite), picture, size] {
            // The button may be gone when the picture arrives, hence the weak pointer. The scale
            // was worked out for the placeholder, so the sprite is stretched again.
            if (Sprite* sprite = waiting.get(); sprite && sprite->setPicture(picture)) stretch(sprite, size);
        });
    return sprite;
}
}  // namespace

SpriteButton::SpriteButton() = default;

SpriteButton* SpriteButton::buttonWithFiles(Press press, const std::string& normal, const std::string& pressed,
                                            const std::string& disabled) {
    auto* button = autoreleased(new SpriteButton);
    button->press_ = std::move(press);
    // The normal look goes through setImageForState(), which also sizes the button and shows it.
    // The other two are just stored until their state comes.
    if (!normal.empty()) button->setImageForState(Sprite::create(normal), Normal);
    if (!pressed.empty()) button->looks_[Pressed] = Sprite::create(pressed);
    if (!disabled.empty()) button->looks_[Disabled] = Sprite::create(disabled);
    return button;
}

SpriteButton* SpriteButton::buttonWithSingleFile(Press press, const std::string& picture, const std::string& disabled) {
    auto* button = autoreleased(new SpriteButton);
    button->press_ = std::move(press);
    button->setSingleFile(picture, disabled);
    return button;
}

SpriteButton* SpriteButton::buttonWithSingleFileAsync(Press press, const std::string& picture, Size size) {
    auto* button = autoreleased(new SpriteButton);
    button->press_ = std::move(press);
    button->setImageForState(spriteWhenLoaded(picture, size), Normal);
    // A second sprite with its own loading: a size of 100 by 40 gives a pressed look of 110 by 44.
    auto* pressed = spriteWhenLoaded(picture, size * pressedScale);
    pressed->setOpacity(pressedOpacity);
    button->looks_[Pressed] = pressed;
    return button;
}

SpriteButton* SpriteButton::buttonWithColor(Press press, Size size, Colour) {
    auto* button = autoreleased(new SpriteButton);
    button->press_ = std::move(press);
    // There are no looks to take a size from, so it is set here. setState() finds nothing to show,
    // and the button is a bare touch area.
    button->setContentSize(size);
    return button;
}

SpriteButton* SpriteButton::createWithLua(const char* picture, const char* handler) {
    logLine("A script makes a button of \"%s\"", picture ? picture : "");
    // Null pointers from a script become empty strings, since a std::string must not be built from
    // null.
    return buttonWithSingleFile(scriptPress(handler ? handler : ""), picture ? picture : "");
}

Press SpriteButton::scriptPress(const std::string& handler) {
    // The handler's text is copied into the function, as the press may come long after the
    // caller's string is gone.
    return [handler](Node* button) { LuaHelper::sharedLuaHelper()->execWithNode(handler.c_str(), button); };
}

void SpriteButton::press() {
    // Runs the handler without a touch, and without asking whether the button is disabled.
    press_(this);
}

// --- Looks

void SpriteButton::setSingleFile(const std::string& picture, const std::string& disabled) {
    if (!picture.empty()) {
        setImageForState(Sprite::create(picture), Normal);
        looks_[Pressed] = pressedLook(Sprite::create(picture));
    }
    if (!disabled.empty()) looks_[Disabled] = Sprite::create(disabled);
}

void SpriteButton::changeSingleFileButtonImage(const char* picture, const char* disabled) {
    // Clearing looks_ alone would leave the old look in the node. With a null or empty picture
    // nothing replaces it, and the button has no look.
    removeChildByTag(lookTag);
    looks_.clear();
    if (picture && *picture) setSingleFile(picture, disabled ? disabled : "");
}

void SpriteButton::setImageForState(Node* look, unsigned state) {
    if (!look) return;
    // Done for any state, so the last look given here decides the button's size.
    setContentSize(look->getContentSize());
    looks_[state] = look;
    if (state == Normal) setState(Normal);
}

void SpriteButton::setState(unsigned state) {
    auto found = looks_.find(state);
    // A state without a look leaves the present one in place.
    if (found == looks_.end()) return;
    // The look may be the very one that is shown. This reference keeps it alive between its
    // removal and its return.
    RefPtr<Node> look = found->second;
    removeChildByTag(lookTag);
    addChild(look, 1, lookTag);
}

void SpriteButton::setDisable(bool disabled) {
    disabled_ = disabled;
    // Ends a press under way, so that the rest of the touch calls no handler. Without a Disabled
    // look the next line changes nothing, and the pressed look would stay if Normal were not set
    // here.
    if (std::exchange(pressed_, false)) setState(Normal);
    setState(disabled ? Disabled : Normal);
}

// --- Touches

void SpriteButton::setOtherSelector(Press touchDown, Press inOut, Press releasedOutside) {
    touchDown_ = std::move(touchDown);
    inOut_ = std::move(inOut);
    releasedOutside_ = std::move(releasedOutside);
}

void SpriteButton::onEnter() {
    Node::onEnter();
    touches::add(this, /*priority*/ 0, /*swallows*/ false);
}

bool SpriteButton::onTouchBegan(Touch& touch) {
    inner_ = true;
    if (disabled_ || !hit(touch.current)) return false;
    pressed_ = true;
    setState(Pressed);
    touchDown_(this);
    return true;
}

void SpriteButton::onTouchMoved(Touch& touch) {
    if (!pressed_) return;
    if (!areaMode) {
        // Outside area mode a drag drops the press, and the end then calls nothing. From (0, 0), a
        // move to (6, 8) is exactly 10 and keeps it; (8, 8) is about 11.3 and drops it.
        if (touch.current.distance(touch.start) > moveLimit) onTouchCancelled(touch);
        return;
    }
    // inner_ is the side on which the touch was last, so just a crossing of the edge goes on from
    // here. inOut_ is then called on the way out and on the way back.
    if (inner_ == hit(touch.current)) return;
    inner_ = !inner_;
    if (!inner_) setState(Normal);
    inOut_(this);
}

void SpriteButton::onTouchEnded(Touch& touch) {
    if (!pressed_) return;
    // Cleared before the handlers run, so that one which disables the button finds no press under
    // way.
    pressed_ = false;
    setState(Normal);
    // Outside area mode the place of the end is not checked: a press that has survived the moves
    // counts, even if it ends just beside the button.
    if (areaMode && !hit(touch.current))
        releasedOutside_(this);
    else
        press_(this);
}

void SpriteButton::onTouchCancelled(Touch&) {
    // onTouchMoved() comes here as well. The look goes back to normal and no handler is told.
    if (!pressed_) return;
    pressed_ = false;
    setState(Normal);
}

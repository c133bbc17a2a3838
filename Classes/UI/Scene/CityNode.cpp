/*
 * Places a touchable area for a city on the map of the world, with a sign if the player is there.
 * The node only watches touches: it notes in onTouchBegan whether it was hit, claims nothing, and
 * acts when the touch ends. Watching lasts from onEnter to onExit.
 */
#include "UI/Scene/CityNode.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/records/Scene.h"

// The sign of the city where the player is, with its name from top to bottom.
static Sprite* createSign(const std::string& name) {
    constexpr size_t longName = 14, bytesOfCharacter = 3;
    const float size = name.size() > longName ? 8 : 10;
    // Counts three bytes a character, as UTF-8 takes for common Chinese ones: 12 bytes make four
    // lines in size 10, 15 bytes make five in size 8.
    const int lines = int(name.size() / bytesOfCharacter);
    std::string text;
    for (const std::string& character : ui().splitString(name)) text += character + "\n";

    Sprite* sign = Sprite::create("world/location.png");
    Label* label =
        ui().createTextLabel_Lang(text, size, float(lines) * size, size, Align::Centre, /*unused*/ false, lines);
    put(sign, label, {50, 50});
    return sign;
}

CityNode* CityNode::create(Node* parent, CityNodeDelegate* delegate, int cityId) {
    const CityInfo city = tables().getMapConfig()->getCityInfo(cityId);
    auto* node = autoreleased(new CityNode);
    node->delegate_ = delegate;
    node->city_ = cityId;
    parent->addChild(node, 0);
    node->setContentSize(ui().getSize(36.5f, 65.5f));
    if (cityId == model().getCity().cityId) put(node, createSign(city.name), {50, 50});
    ui().setLayerPosition(node, city.x, city.y);
    return node;
}

void CityNode::onEnter() {
    Layer::onEnter();
    touches::addWatcher(this);
}

void CityNode::onExit() {
    touches::removeWatcher(this);
    Layer::onExit();
}

bool CityNode::onTouchBegan(Touch& touch) {
    pressed_ = hit(touch.current);
    if (pressed_) setScale(1.2f);
    return false;
}

void CityNode::onTouchEnded(Touch&) {
    // Touches that began elsewhere are told apart by pressed_.
    if (!pressed_) return;
    // The node is back at rest before the delegate, which may change the scene, is called.
    pressed_ = false;
    setScale(1);
    if (delegate_) delegate_->onCityNodeClick(city_);
}

void CityNode::onTouchCancelled(Touch&) {
    pressed_ = false;
    setScale(1);
}

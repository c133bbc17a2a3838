/*
 * Gives derived panels a strip as wide as the window, with a set of single buttons that share one
 * place. The buttons are added hidden and disabled, and ShowOnlyButton() then brings out one of
 * them; init() must have run before, as it creates the pointer shown there. slideOut() begins the
 * departure, after which touches no longer reach the strip's buttons.
 */
#include "UI/panels/StripPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

namespace {
constexpr Point singlePlace{92.7f, 84.4f};  // percents
constexpr float singleWidth = 52;           // in design units
constexpr float hiddenY = -212;             // in points, whatever the scale
constexpr float touchMargin = 20;
constexpr int leaveKey = 0;
}  // namespace

StripPanel::StripPanel(Node* parent) : Panel(parent) {}

void StripPanel::init() {
    const float width = Stage::get().getSize().width;
    setContentSize({width, ui().getSize(106)});

    Sprite* background = Sprite::create("buildDlg/build_bg.png");
    background->setAnchor({0, 0});
    background->setScaleX(width / background->getContentSize().width);
    addChild(background);

    pointer_ = playFrames({"zzz/taskbutton.plist", "taskbutton_%04d.png", 6}, {.frameTime = 0.2f, .times = forever});
    pointer_->setVisible(false);
    put(this, pointer_, singlePlace, 1);
}

SpriteButton* StripPanel::addSingleButton(int key, const char* picture, Press press) {
    SpriteButton* button = SpriteButton::buttonWithSingleFile(std::move(press), picture);
    button->setVisible(false);
    button->setDisable(true);
    putControl(this, button, singlePlace, 0);
    // Keys must differ, for a second button under the same key would push the first out of reach
    // of the loops below.
    return singles_[key] = button;
}

void StripPanel::ShowOnlyButton(int key) {
    for (const auto& [own, button] : singles_) {
        // Hiding goes together with disabling, because the buttons lie on top of each other.
        button->setVisible(own == key);
        button->setDisable(own != key);
    }
    if (key != leaveKey) pointer_->setVisible(true);
}

void StripPanel::disableSingleButtons() {
    for (const auto& single : singles_) single.second->setDisable(true);
}

Label* StripPanel::addText(Node* parent, const std::string& text, float fontSize, Point place, float width) {
    Label* label = ui().createTextLabel(text, width, fontSize, fontSize);
    label->setColour(UIAdapter::light);
    put(parent, label, place);
    return label;
}

// The free width in design units from x percent to the left edge of the single button. On a strip
// 568 units wide, x = 50 gives 568 * 42.7 / 100 - 26, about 216.5.
float StripPanel::roomFrom(float x) const {
    return getContentSize().width / ui().getSize(1) * (singlePlace.x - x) / 100 - singleWidth / 2;
}

void StripPanel::attack(int npcId) {
    GameLogic::sharedGameLogic()->attackNpc(npcId, /*showPending*/ true);
    // No indicator belongs to that message, so this one holds the screen for a while. Developers wait less.
    CommonUI::sharedCommonUI()->showTimeoutPending(slots::getDevMode() ? 0.5f : 2.0f);
}

// True only for the first call, so a caller can tell whether it was the one that started the
// departure.
bool StripPanel::slideOut() {
    if (leaving_) return false;
    leaving_ = true;
    stopAllMotions();
    runMotion(Sequence::create({Ease::backIn(MoveTo::create(0.2f, {0, hiddenY})), RemoveSelf::create()}));
    return true;
}

bool StripPanel::onTouchBegan(Touch& touch) {
    const Size size = getContentSize();
    // The box reaches 20 design units above the strip. While the strip slides away, the box stays
    // at the window's origin, so touches there are still taken but go to no button.
    const Rect box(leaving_ ? Point() : convertToWorld({}), {size.width, size.height + ui().getSize(touchMargin)});
    if (!box.contains(touch.current)) return false;
    if (!leaving_) touchList().began(touch);
    return true;
}

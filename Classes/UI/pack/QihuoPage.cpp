/*
 * Lets the player pair two of five materials and ask for a new fire. A click puts a marker on a
 * ball or takes it off, and markers_ is the one record of the choice: onBallClick() derives
 * buttons, hint and rotation from it, and onQiFireClick() reads it again through getChosen(). The
 * outcome arrives as an event, when the fire in the model is compared with the one shown.
 */
#include "UI/pack/QihuoPage.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"
#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/pack/PackRequests.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Pack.h"

namespace {

using namespace CauldronRules;

// A fifth of a circle for each ball: ball 0 turns its marker to -2 degrees, ball 3 to -2 + 3 * 72
// = 214.
constexpr float firstAngle = -2, angleStep = 72;

struct BallPlace {
    Point ball, count;
};
constexpr BallPlace places[] = {{{51.14f, 87}, {0, -37}},
                                {{76.14f, 60.1f}, {-34, -12}},
                                {{66.74f, 16}, {-22, 28}},
                                {{35.54f, 16}, {21, 28}},
                                {{26.14f, 60.1f}, {35, -12}}};

std::string hintFor(const std::vector<int>& chosen) {
    // Anything but a pair must end here, because both entries are read below.
    if (chosen.size() != 2) return "至少选取两种材料";
    const auto [fire, chance] = prospectOf(firstMaterial + chosen[0], firstMaterial + chosen[1]);
    return format("%s(%d%%)", ScreenTables::FIRE_STATIC_CONFIG[fire][0], chance);
}

const char* fireName(unsigned type) {
    constexpr const char* names[] = {"干材烈火", "貅目鑫火", "极地冽火", "盘木玄火",
                                     "炼狱冥火", "三昧真火", "九天离火"};
    // A type of 7 or more gives an empty name, and so does a negative number, which turns into a
    // large unsigned one.
    return type < std::size(names) ? names[type] : "";
}

// A fire of quality 5 is purple, where an item would be yellow.
Colour fireColour(int quality) {
    if (quality == 2) return palette::green;
    if (quality == 3) return palette::blue;
    // Qualities outside 2 to 5 come out black.
    return quality == 4 || quality == 5 ? palette::purple : Colour{0, 0, 0};
}

}  // namespace

QihuoPage* QihuoPage::create(Dialog* cauldron) {
    // Above the cauldron's texts and buttons.
    auto* page = autoreleased(new QihuoPage(cauldron, 10));
    page->init();
    return page;
}

void QihuoPage::init() {
    setContentSize(ui().getSize(480, 320));
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "DanDing/qihuo_bg.jpg", {50, 50});
    putPicture(this, "DanDing/title_text.png", {12.5f, 58});
    ui().dock(putPictureButton(this, "common/btn_close.png", {this, &Page::close}, {}), 0, 0, DockType_CornerTR);

    for (Marker& marker : markers_) {
        marker.sprite = putPicture(this, "DanDing/chosen_fire.png", {51.14f, 47.34f});
        // The marker turns about its anchor, so this low point stays in place while the rest
        // swings round to the ball.
        marker.sprite->setAnchor({0.5f, 0.2272f});
    }
    for (int i = 0; i < ballCount; ++i) {
        const std::string picture = format("DanDing/btn%d.png", i);
        const Press press(this, [this, i] { onBallClick(i); });
        balls_[i] =
            putControl(this, SpriteButton::buttonWithFiles(press, picture, picture, format("DanDing/btn%dd.png", i)),
                       places[i].ball);
        counts_[i] = putText(balls_[i], "", places[i].count, {.colour = UIAdapter::light, .outline = true, .z = 3});
    }
    fire_ = put(this, FighterFaceSprite::create("", "DanDing/current_fire_frame.png"), {51, 48}, 2);
    fire_->setBkScaleOffset({-0.3f, -0.3f});
    putPicture(this, "DanDing/1s.png", {51, 63});
    name_ = putText(this, "", {51, 63});
    pray_ = putButton(this, "祈 火", {this, &QihuoPage::onQiFireClick}, {51, 23});
    hint_ = putText(this, "", {51, 12}, {.colour = palette::yellow});

    showCounts();
    showFire();
    // Goes through a click to bring markers, buttons and hint into line. It writes to balls_,
    // pray_ and hint_, so they must exist by now.
    onBallClick(0);
    registerEvent(EventType_DanDingOP);
    registerEvent(EventType_PackInfoChange);
}

void QihuoPage::showCounts() {
    for (int i = 0; i < ballCount; ++i) counts_[i]->setString(std::to_string(Bag::count(firstMaterial + i)));
}

void QihuoPage::showFire() {
    const CTCurrentDanDingInfo& fire = model().getDanDingInfo();
    shownFire_ = fire.fire_type;
    name_->setString(fireName(fire.fire_type));
    name_->setColour(fireColour(fire.fire_quality));
    fire_->changeFace(GameLogic::sharedGameLogic()->getItemFile(int(fire.item_id)));
}

void QihuoPage::onEventFired(EventType type, IPair*) {
    if (type == EventType_PackInfoChange) return showCounts();
    // The comparison comes before showFire(), which overwrites shownFire_; the other way round the
    // two would be equal each time.
    notice(model().getDanDingInfo().fire_type == shownFire_ ? "火种没有发生改变" : "火种发生改变！");
    showFire();
}

// --- The choice

std::vector<int> QihuoPage::getChosen() const {
    std::vector<int> chosen;
    // Runs over the balls, not the markers, so the result ascends whatever the order of the
    // clicks: 3 and then 1 gives 1, 3.
    for (int ball = 0; ball < ballCount; ++ball)
        if (std::ranges::count(markers_, ball, &Marker::ball)) chosen.push_back(ball);
    return chosen;
}

void QihuoPage::onBallClick(int ball) {
    // A ball that has a marker gives it back. Otherwise a free marker goes to it, and with none
    // free the choice stays as it is.
    if (auto own = std::ranges::find(markers_, ball, &Marker::ball); own != markers_.end())
        own->ball = none;
    else if (auto free = std::ranges::find(markers_, none, &Marker::ball); free != markers_.end())
        free->ball = ball;
    for (const Marker& marker : markers_) {
        marker.sprite->setVisible(marker.ball != none);
        marker.sprite->setRotation(firstAngle + angleStep * float(marker.ball));
    }

    const std::vector<int> chosen = getChosen();
    const bool isPair = chosen.size() == 2;
    // Once there is a pair, just its own two balls stay enabled, so that either can be taken back:
    // with 0 and 2 chosen, 1, 3 and 4 are disabled.
    for (int i = 0; i < ballCount; ++i) balls_[i]->setDisable(isPair && !std::ranges::count(chosen, i));
    pray_->setDisable(!isPair);
    hint_->setString(hintFor(chosen));
}

void QihuoPage::onQiFireClick() {
    const std::vector<int> chosen = getChosen();
    if (chosen.size() != 2) return;
    const int first = firstMaterial + chosen[0], second = firstMaterial + chosen[1];
    // The two are different materials, so one of each is enough.
    if (Bag::count(first) < 1 || Bag::count(second) < 1) return notice("所需材料不足");
    pack::requestFire(first, second);
}

/*
 * Offers two camps and a random choice over a darkened screen. create registers for the event
 * before init builds the controls; each button ends in choose, which only sends a request. The
 * dialog closes in onEventFired, once the answer names a camp.
 */
#include "UI/system/CountryDlg.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/system/SystemRequests.h"
#include "base/Log.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "scene/Stage.h"

static const Opens<&CountryDlg::create> opener(openers::countryDlg);

CountryDlg* CountryDlg::create(Node* parent) {
    // That it has a level of its own, above all pop-ups, came with the game.
    auto* dialog = autoreleased(new CountryDlg(parent, Level{.z = 100, .priority = -138}));
    dialog->registerEvent(EventType_CampSelect);
    dialog->init();
    return dialog;
}

void CountryDlg::init() {
    const Size window = Stage::get().getSize();
    setContentSize(window);
    setPosition(0, 0);
    auto* shade = ColourLayer::create(Colour::black, window);
    // 200 of 255 still lets the screen behind shine through a little.
    shade->setOpacity(200);
    addChild(shade);

    Sprite* title = Sprite::create("country/title.png");
    addChild(title, 1);
    ui().dock(title, 0, 10, DockType_Top);
    addCamp(0, 25);
    addCamp(1, 75);
    TextButton* random = ui().createCommonButton("随机选择", {this, [this] { choose(character::anyCamp); }});
    addChild(random, 2);
    ui().dock(random, 0, 60, DockType_Bottom);
    addToTouchList(random);

    Sprite* strip = Sprite::create("country/text.png");
    addChild(strip, 2);
    ui().dock(strip, 0, 38, DockType_Bottom);
    putPicture(strip, "icon/coupon.png", {15, 50});
    put(strip, ui().createTextLabel_Lang("奖励100礼券", 120, 12, 12, Align::Left), {80, 50});
}

// The number picks the pictures as well as the request: camp 0 takes face0 and btn0 at 25, camp 1
// takes face1 and btn1 at 75.
void CountryDlg::addCamp(int camp, float x) {
    Sprite* portrait = putPicture(this, format("country/face%d.png", camp), {x, 60}, 1);
    auto* button =
        SpriteButton::buttonWithSingleFile({this, [this, camp] { choose(camp); }}, format("country/btn%d.png", camp));
    putControl(this, portrait, button, {50, 10});
}

void CountryDlg::choose(int camp) {
    character::requestCamp(camp);
}

void CountryDlg::onEventFired(EventType, IPair* payload) {
    const int camp = payload->getInt("camp");
    // With any other value the dialog stays open and the player can choose again. After a random
    // choice, the notice below is where he learns which camp he got.
    if (camp != 0 && camp != 1) return;
    notice(camp == 1 ? "恭喜你加入昆仑派" : "恭喜你加入峨眉派");
    close();
}

/*
 * Builds two love effects, each an animated background under a text banner, that remove themselves
 * when done. On a strong phone the background plays and, after a delay, startBanner widens the bar
 * and then sends the text in; on a weak phone a single frame and showBanner put everything in
 * place at once. Both ways meet in startMarquee, whose finish callback leads to marqueeOver, a
 * pause and the removal of the node. Leaving the scene then fires EventType_ShowLoveFxDone, which
 * lets the next message play.
 */
#include "UI/lovefx/LoveFx.h"

#include <algorithm>

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/Marquee.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "core/EventManager.h"
#include "core/Openers.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "scene/Layer.h"
#include "scene/Motions.h"
#include "time/FrameLoop.h"

namespace {
constexpr float barHeight = 15, openingTime = 0.5f;

float points(float length) {
    return ui().getSize(length);
}

// Wide enough for its text.
float bannerWidth(const std::string& text) {
    // The label serves only for measuring and is never added to a node. At a scale of 1, a text
    // 100 wide gets the minimum of 200, and one 250 wide gets 280.
    Label* label = ui().createSimpleLabel(text, 12);
    return std::max(label->getContentSize().width + points(30), points(200));
}
}  // namespace

LoveFxBase::LoveFxBase(const std::string& text, const char* endPicture, float y)
    : text_(text), endPicture_(endPicture), y_(y), width_(bannerWidth(text)) {}

// The next effect belongs on the scene that is current when this one has gone.
void LoveFxBase::onExit() {
    Node::onExit();
    logLine("fx exit");
    // The lambda captures nothing, so it can run after this node has been destroyed.
    FrameLoop::get().runOnMainThread([] { EventManager::sharedEventManager()->fire(EventType_ShowLoveFxDone); });
}

ColourLayer* LoveFxBase::addBar(float width) {
    auto* bar = ColourLayer::create({255, 0, 0, 180}, {width, points(barHeight)});
    // The ends stand at plus and minus half the width, so the bar has to be centred on x 0.
    bar->setPlacedByAnchor(true);
    addChild(bar, 199);
    bar->setPosition(0, y_);
    return bar;
}

Sprite* LoveFxBase::addEnd(float x) {
    Sprite* end = Sprite::create(endPicture_);
    addChild(end, 200);
    end->setPosition(x, y_);
    return end;
}

// The bar is created one point wide and scaled up, so a width of 200 points means a factor of 200.
// The ends travel from the middle for the same openingTime and so keep to the bar's edges. The
// marquee starts from the bar's own sequence, hence not before it is fully open.
void LoveFxBase::startBanner() {
    const float narrow = points(1);
    addBar(narrow)->runMotion(Sequence::create({ScaleTo::create(openingTime, width_ / narrow, 1),
                                                Call::create({this, [this] { startMarquee(width_, 1.5f); }})}));
    for (float x : {-width_ / 2, width_ / 2}) addEnd(0)->runMotion(MoveTo::create(openingTime, {x, y_}));
}

void LoveFxBase::showBanner(float width) {
    addBar(width);
    for (float x : {-width / 2, width / 2}) addEnd(x);
    startMarquee(width, 0);
}

void LoveFxBase::startMarquee(float width, float seconds) {
    // The strip is transparent and lies at 201, above the bar at 199 and the ends at 200, so the
    // red bar serves as its background.
    Marquee* strip = Marquee::create(width, points(barHeight), {0, 0, 0, 0});
    addChild(strip, 201);
    strip->setPosition(0, y_);
    strip->addItem(text_, Colour::yellow);
    strip->setRepeatCount(1);
    strip->travelMode = 2;  // until the text stands in the middle
    strip->duration = seconds;
    // marqueeOver is virtual, so the call through this pointer reaches the override in RoseFx.
    strip->setFinishCallback({this, &LoveFxBase::marqueeOver});
    strip->startScroll();
}

// Leaves the text readable for 2.5 seconds. The removal then triggers onExit and with it the next
// effect, so an override has to call this one.
void LoveFxBase::marqueeOver() {
    runMotion(Sequence::create({Delay::create(2.5f), RemoveSelf::create()}));
}

// --- Roses and fireworks

RoseFx::RoseFx(const std::string& text) : LoveFxBase(text, "chat/paid/rose.png", 0) {}

// The line in the log came with the game.
void RoseFx::marqueeOver() {
    logLine("enter time");
    LoveFxBase::marqueeOver();
}

RoseFx* RoseFx::create(const std::string& text, bool weakPhone) {
    auto* effect = autoreleased(new RoseFx(text));
    for (float x : {-16, 16}) {
        // On a weak phone first and last are both 16, which leaves one still picture.
        Sprite* roses = playFrames(
            {.sheet = "zzz/rose.plist", .format = "rose_bk_%04d.png", .last = 16, .first = weakPhone ? 16 : 1});
        effect->addChild(roses, 100);
        roses->setPosition(points(x), 0);
    }
    if (weakPhone) {
        // That this width is scaled twice, unlike that of Qixi, came with the game.
        effect->showBanner(points(effect->width()));
        return effect;
    }

    struct Firework {
        const char* frames;
        float scale, delay;
        Point place;
    };
    // Four entries are read by index, so the table must hold at least four places.
    const auto& places = ScreenTables::m_rose_yh_spawn_pos;
    for (const Firework& one : {Firework{"rose_yh1_%04d.png", 1.3f, 1, places[0]},
                                {"rose_yh2_%04d.png", 1.2f, 1.5f, places[1]},
                                {"rose_yh1_%04d.png", 1.5f, 2, places[2]},
                                {"rose_yh2_%04d.png", 1, 2.7f, places[3]}}) {
        Sprite* firework = Sprite::create();
        effect->addChild(firework, 100);
        firework->setPosition(points(one.place.x), points(one.place.y));
        firework->setScale(one.scale);
        // Each firework stays hidden for its own delay, plays its frames at 0.03 seconds apiece
        // and removes itself, without waiting for the others.
        firework->setVisible(false);
        firework->runMotion(Sequence::create({Delay::create(one.delay), Show::create(),
                                              Animate::create(loadFrames({.format = one.frames, .last = 19}), 0.03f),
                                              RemoveSelf::create()}));
    }
    // The bar starts at 1 second and is open at 1.5, the text takes 1.5 more, and after the pause
    // the effect goes at about 5.5 seconds.
    effect->runMotion(Sequence::create({Delay::create(1), Call::create([effect] { effect->startBanner(); })}));
    return effect;
}

// --- The evening of Qixi

QiXiFx::QiXiFx(const std::string& text) : LoveFxBase(text, "chat/paid/qixi.png", points(25)) {}

QiXiFx* QiXiFx::create(const std::string& text, bool weakPhone) {
    auto* effect = autoreleased(new QiXiFx(text));
    effect->addChild(
        playFrames({.sheet = "zzz/qixi.plist", .format = "qixi_bk_%04d.png", .last = 19, .first = weakPhone ? 19 : 1}),
        100);
    if (weakPhone)
        effect->showBanner(effect->width());
    else
        effect->runMotion(Sequence::create({Delay::create(1.6f), Call::create([effect] { effect->startBanner(); })}));
    return effect;
}

// These static objects register both creators at program start, so callers go through the openers
// and need not know the classes.
static const Opens<&RoseFx::create> rose(openers::roseFx);
static const Opens<&QiXiFx::create> qixi(openers::qiXiFx);

/*
 * Moves a named avatar over a map, one straight flight at a time. flyTo starts a flight, or queues
 * it while another is under way; at its end the avatar turns and the delegate is told, as
 * FlightEnd asks, and onFlyEnded takes up the next. Once the queue is empty, the destination is
 * reported.
 */
#include "UI/Scene/SwordPlayer.h"

#include <cmath>

#include "UI/Scene/FlyFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "draw/Sprite.h"
#include "scene/Motions.h"

SwordPlayer* SwordPlayer::create(Node* parent, int model, const std::string& name, const std::string&, int x, int y,
                                 SwordPlayerDelegate* delegate) {
    constexpr int lastModel = 5;
    auto* player = autoreleased(new SwordPlayer);
    player->delegate_ = delegate;
    // A model outside 0 to 5 is shown as model 0.
    player->model_ = model < 0 || model > lastModel ? 0 : model;
    parent->addChild(player, 2);
    player->init(name, x, y);
    return player;
}

void SwordPlayer::init(const std::string& name, int x, int y) {
    sprite_ = Sprite::create();
    flyFrames::play(sprite_, model_, heading_);
    setContentSize(sprite_->getContentSize());
    setAnchor({0.5f, 0.5f});
    ui().setPosition(this, float(x), float(y));

    name_ = ui().createStrokeLabel(name, 120, 12, 12, Align::Centre, Colour::yellow);
    addChild(name_, 2);
    ui().dock(name_, 0, 0, DockType_Top);
    put(this, sprite_, {50, 50});
    setNamePosition();
}

// Over the head, which is not in the middle of the picture.
void SwordPlayer::setNamePosition() {
    name_->setPositionX(getContentSize().width * (flyFrames::isMirrored(heading_) ? 0.4f : 0.6f));
}

void SwordPlayer::setDirection(int heading) {
    if (heading < flyFrames::LeftUp || heading > flyFrames::RightUp || heading == heading_) return;
    // Headings in the same row differ only by mirroring, so a flip is enough; others need frames
    // of their own.
    if (flyFrames::isSameRow(heading, heading_))
        sprite_->setFlipX(flyFrames::isMirrored(heading));
    else
        flyFrames::play(sprite_, model_, heading);
    heading_ = heading;
    setNamePosition();
}

void SwordPlayer::flyTo(int x, int y, FlightEnd end) {
    if (flying_) {
        flights_.push_back({x, y, end});
        return;
    }
    flying_ = true;
    const Point from = getPosition(), to = ui().getPosition(this, float(x), float(y));
    setDirection(flyFrames::headingOf(from, to));

    constexpr float secondsForUnit = 0.005f;
    // Timed by whole points, which came with the game, though a stopped flight may have left him between two.
    const float way = std::hypot(to.x - std::trunc(from.x), to.y - std::trunc(from.y));
    // Dividing by the scale keeps the time the same on every screen: 400 points at scale 2 take 1
    // second.
    const float seconds = way * secondsForUnit / ui().getScaleFactor();
    const auto arrive = [this, end] {
        if (end.turn) setDirection(flyFrames::LeftUp);
        if (end.recentre && delegate_) delegate_->onSwordPlayerSetBackground();
        if (end.report && delegate_) delegate_->onSwordPlayerSendPosition();
        // flying_ is still set while the delegate is told, so a flyTo made from there is queued
        // and picked up here.
        onFlyEnded();
    };
    runMotion(Sequence::create({MoveTo::create(seconds, to), Call::create({this, arrive})}));
}

void SwordPlayer::stopFly() {
    flights_.clear();
    destination_ = 0;
    putBack_ = false;
    // The avatar stays where it is, and the dropped arrival call tells the delegate nothing.
    if (flying_) stopAllMotions();
    flying_ = false;
}

void SwordPlayer::onFlyEnded() {
    // Cleared first, or the flyTo below would only queue the flight again.
    flying_ = putBack_ = false;
    if (!flights_.empty()) {
        const Flight next = flights_.front();
        flights_.pop_front();
        return flyTo(next.x, next.y, next.end);
    }
    // Emptied before the delegate is told, so a destination it sets in reply is kept.
    const int destination = std::exchange(destination_, 0);
    if (destination && delegate_) delegate_->onSwordPlayerFlyEnded(destination);
}

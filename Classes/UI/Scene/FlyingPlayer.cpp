#include "UI/Scene/FlyingPlayer.h"

#include <cmath>
#include <cstdlib>

#include "UI/Scene/BuildingNode.h"
#include "UI/Scene/FlyFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "core/TimeSchedule.h"
#include "logic/DataManager.h"
#include "logic/records/Scene.h"
#include "scene/Motions.h"

namespace {
// Over the point of a building, in percents of the map.
constexpr float hover = 8;

City& whereabouts() {
    return model().getCity();
}

const MapConfig& map() {
    return *tables().getMapConfig();
}
}  // namespace

FlyingPlayer* FlyingPlayer::create(Node* parent, FlyingPlayerDelegate* delegate, int flyId) {
    auto* player = autoreleased(new FlyingPlayer);
    player->delegate_ = delegate;
    player->flyId_ = flyId;
    parent->addChild(player, 4);
    player->init();
    return player;
}

void FlyingPlayer::init() {
    city_ = whereabouts().cityId;
    // A flight that began in another city goes on at the port.
    building_ = whereabouts().toLoc ? map().getPortByDest(city_, whereabouts().toLoc) : whereabouts().locID;
    const Point place = buildingPlace(building_, getParent()->getContentSize().width);
    ui().setPosition(this, place.x, place.y + hover);
    flyFrames::play(this, flyId_, flyFrames::RightUp);
    setScale(1.3f);
    setScheduler(realTime());
    scheduleUpdate();
}

void FlyingPlayer::flyTo(int buildingId) {
    if (getIsFlying() || map().getCityIDByBuildingID(buildingId) == -1) return;
    whereabouts().toLoc = std::uint16_t(buildingId);
}

bool FlyingPlayer::getIsFlying() const {
    return hopTarget_ || whereabouts().toLoc;
}

Point FlyingPlayer::placeOf(int buildingId) const {
    const Point place = buildingPlace(buildingId, getParent()->getContentSize().width);
    return ui().getPosition(const_cast<FlyingPlayer*>(this), place.x, place.y + hover);
}

void FlyingPlayer::doMovePlayer() {
    const int destination = whereabouts().toLoc;
    if (!destination || hopTarget_) return;
    const int destinationCity = map().getCityIDByBuildingID(destination);
    int hop = destination;
    if (destinationCity != city_) {
        hop = map().getPortByPath(city_, destination);
        if (!hop || hop == building_) {
            // The avatar waits at the port until the server has brought the player into the other city.
            if (whereabouts().cityId != city_ && delegate_) delegate_->onFlyingPlayerToCity(destinationCity);
            return;
        }
    }

    hopTarget_ = hop;
    const Point from = getPosition(), to = placeOf(hop);
    flyFrames::play(this, flyId_, flyFrames::headingOf(from, to));

    // Both ways count in whole percents of the map's width, and each percent takes 0.04 seconds.
    const float width = getParent()->getContentSize().width;
    const auto percents = [&](float a, float b) { return int(float(std::abs(int(a) - int(b))) * 100 / width); };
    const float seconds = float(std::hypot(percents(to.x, from.x), percents(to.y, from.y)) * 0.05) * 0.8f;
    logLine("移动时间:%0.3f", seconds);
    runMotion(Sequence::create({MoveTo::create(seconds, to), Call::create({this, &FlyingPlayer::onFlyEndded})}));
}

void FlyingPlayer::onFlyEndded() {
    building_ = std::exchange(hopTarget_, 0);
    if (building_ != whereabouts().toLoc) return;  // a port on the way
    if (delegate_) delegate_->onFlyingPlayerEnded(building_);
    whereabouts().toLoc = 0;
}

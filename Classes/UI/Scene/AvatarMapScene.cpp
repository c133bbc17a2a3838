/*
 * Runs a map with the player's own avatar and those of others. Each frame update passes to
 * processMap, which scrolls the map while the own avatar flies, sends his place and adds at most
 * one other avatar. A tap becomes a flight in percents of the map; the avatar's callback notes
 * where he is, and processSendMove hands the latest place to report. A derived class has to call
 * addMap before addOwnAvatar, and both before the first frame, since map_ and own_ are used
 * unchecked.
 */
#include "UI/Scene/AvatarMapScene.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "logic/records/Scene.h"

void AvatarMapScene::onEnter() {
    GameScene::onEnter();
    touches::addWatcher(this);
}

void AvatarMapScene::onExit() {
    touches::removeWatcher(this);
    GameScene::onExit();
}

void AvatarMapScene::addMap(const char* picture) {
    map_ = Sprite::create(picture);
    addChild(map_);
    ui().dock(map_, 0, 0, DockType_CornerBR);
}

void AvatarMapScene::addOwnAvatar(const SwordPlayerInfo& player, int x, int y) {
    own_ = SwordPlayer::create(map_, player.cls_id, player.name, player.clan, x, y, this);
}

void AvatarMapScene::update(float dt) {
    GameScene::update(dt);
    if (isOnStage()) processMap(dt);  // a message may have replaced the scene
}

void AvatarMapScene::processMap(float dt) {
    if (own_->getIsFlying()) processBk(0.5f);
    processSendMove(dt);
    processPlayerEnter(dt);
}

// Keeps the own avatar in the middle, as far as the edges of the map allow. Steps below the tolerance, in design units,
// are left out.
void AvatarMapScene::processBk(float tolerance) {
    const Size map = map_->getContentSize(), window = getContentSize();
    const Point avatar = own_->getPosition();
    // Takes the map's position to be its centre. With a map 2000 wide, a window 1000 wide and the
    // avatar at 700, x becomes 800: the map's left edge lies at -200 and the avatar at 500, the
    // middle of the window.
    const Point wanted((map.width + window.width) / 2 - avatar.x, (map.height + window.height) / 2 - avatar.y);
    if (wanted.distance(map_->getPosition()) >= ui().getSize(tolerance)) makesureInScene(map_, wanted);
}

// --- The own avatar

bool AvatarMapScene::onTouchBegan(Touch&) {
    tapping_ = true;
    return false;
}

void AvatarMapScene::onTouchEnded(Touch& touch) {
    // The flag is cleared before takesTaps is asked, so a refused tap leaves nothing behind.
    if (!std::exchange(tapping_, false) || !takesTaps()) return;
    if (own_->getIsFlying()) own_->stopFly();
    flyTo(map_->convertToNode(touch.current));
}

void AvatarMapScene::flyTo(Point place) {
    const Size map = map_->getContentSize(), margin = ui().getSize(30, 44);
    const float x = std::min(std::max(place.x, margin.width), map.width - margin.width);
    const float y = std::min(std::max(place.y, margin.height), map.height - margin.height);
    // Whole percents, cut and not rounded: 639 of 1000 points becomes 63.
    own_->flyTo(int(x * 100 / map.width), int(y * 100 / map.height), {.recentre = true, .report = true});
    own_->setDest(0);  // nothing opens when he arrives
}

void AvatarMapScene::getOwnPlace(int& x, int& y) const {
    const Size map = map_->getContentSize();
    x = int(own_->getPositionX() * 100 / map.width);
    y = int(own_->getPositionY() * 100 / map.height);
}

void AvatarMapScene::onSwordPlayerSendPosition() {
    getOwnPlace(movedToX_, movedToY_);
    hasMoved_ = true;
}

void AvatarMapScene::sendPositionNow(int x, int y) {
    report(x, y);
    hasMoved_ = false;
    moveClock_ = 0;
}

void AvatarMapScene::processSendMove(float dt) {
    constexpr float pause = 0.5f;
    moveClock_ += dt;
    // The clock runs on while nothing is sent, so after a rest the first new place goes out at
    // once. Places noted during the pause replace each other.
    if (moveClock_ >= pause && hasMoved_) sendPositionNow(movedToX_, movedToY_);
}

// --- The others

void AvatarMapScene::processPlayerEnter(float dt) {
    spawnClock_ += dt;
    if (spawnClock_ < 1) return;
    spawnClock_ = 0;
    if (int(shown_.size()) >= limit_) return;
    for (const auto& [id, player] : getPlayers()) {
        // The players come in the order of their ids, so the lowest one not yet shown is next.
        if (shown_.count(id)) continue;
        shown_[id] = SwordPlayer::create(map_, player.cls_id, player.name, player.clan, int(player.pos_x),
                                         int(player.pos_y), nullptr);
        return;
    }
}

void AvatarMapScene::removePlayer(std::uint64_t id) {
    const auto player = shown_.find(id);
    if (player == shown_.end()) return;
    // Only the avatar goes. As long as getPlayers still names the player, processPlayerEnter will
    // put him back.
    map_->removeChild(player->second);
    shown_.erase(player);
}

void AvatarMapScene::movePlayer(std::uint64_t id, bool turnAtEnd) {
    const auto player = getPlayers().find(id);
    const auto avatar = shown_.find(id);
    if (player != getPlayers().end() && avatar != shown_.end())
        avatar->second->flyTo(int(player->second.pos_x), int(player->second.pos_y), {.turn = turnAtEnd});
}

/*
 * Runs the map of the world boss on top of AvatarMapScene. The model's daily numbers decide which
 * souls are shown and whether the boss is there; refreshBoss applies them at the start and
 * whenever the scene event comes. Each frame processAttack compares the own avatar's place with
 * these targets, and on contact stops him, reports the place and opens the attack dialog.
 * attacking_ blocks a second attack until that dialog reports its end, and finished_ stops the
 * frame's map work and the events for good.
 */
#include "UI/Scene/BossScene.h"

#include <algorithm>
#include <cstdlib>

#include "UI/boss/BossFinishDlg.h"
#include "UI/boss/BossMenuPanel.h"
#include "UI/boss/BossRequests.h"
#include "UI/boss/BossStatusPanel.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/panels/QuitPanel.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Boss.h"
#include "logic/records/Daily.h"
#include "logic/records/Item.h"
#include "logic/records/Scene.h"
#include "logic/rules/ActivityRules.h"

static const SceneEntry<BossScene> entry(SceneType_Boss);

namespace {
constexpr int allSouls = ActivityRules::soulsForBoss;
// Where the souls wait, in percents of the map.
constexpr Point route[allSouls] = {{43, 40}, {25, 43}, {10, 53}, {4, 65},  {8, 80},
                                   {19, 89}, {33, 92}, {50, 90}, {65, 82}, {73, 68}};
constexpr Point bossPlace(40, 65);
constexpr int soulReach = 8, bossReach = 10;

// The day's number counts those that are gathered already.
int soulsOnMap() {
    // With ten souls and a count of 3, seven are left. The cap keeps a larger count from giving a
    // negative number.
    return allSouls - int(std::min<std::uint32_t>(model().getDailyData().bossLeftSoul6, allSouls));
}

bool isBossHere() {
    return !soulsOnMap() && model().getDailyData().bossCurHp6;
}
}  // namespace

// The number is how many others are shown at most.
BossScene::BossScene() : AvatarMapScene(SceneType_Boss, GameLogic::sharedGameLogic()->isLowResPhone() ? 10 : 20) {
    for (EventType type : {EventType_BossPlayerEnter, EventType_BossPlayerLeave, EventType_BossPlayerMove,
                           EventType_BossFinish, EventType_WorldBossScene})
        registerEvent(type);
}

void BossScene::init() {
    addMap("worldBoss/map.jpg");
    QuitPanel::create(this, this);
    // Needs map_, on which it hangs the souls and the boss, so addMap comes first.
    refreshBoss();
    BossStatusPanel::create(this);
    BossMenuPanel::create(this);
    const SwordPlayerInfo& my = model().getBossRoom().my;
    addOwnAvatar(my, int(my.pos_x), int(my.pos_y));
    processBk();  // scrolls the map to the avatar
}

void BossScene::processMap(float dt) {
    if (finished_) return;
    AvatarMapScene::processMap(dt);
    processAttack();
}

void BossScene::refreshBoss() {
    for (int soul = 0; soul < allSouls; ++soul) {
        // Souls vanish from the end of the route: with seven left, 0 to 6 are shown and 7 to 9
        // hidden. The nodes are kept, so a fresh count can show them again.
        const bool isHere = soul < soulsOnMap();
        if (isHere && !souls_.count(soul)) {
            // A soul is no more than a red square.
            souls_[soul] = ui().createColorLayer(Colour::red, 40, 40);
            map_->addChild(souls_[soul]);
            ui().setLayerPosition(souls_[soul], route[soul].x, route[soul].y);
        }
        if (souls_.count(soul)) souls_[soul]->setVisible(isHere);
    }
    if (isBossHere() && !boss_) addBoss();
    if (boss_) boss_->setVisible(isBossHere());
}

// The figure stands on its feet, at least as large as it was drawn.
void BossScene::addBoss() {
    const int id = int(model().getBossRoom().big_boss_id);
    boss_ = putFigure(map_, GameLogic::sharedGameLogic()->getModelID(id, /*fromBack*/ false), bossPlace);
    // A small model grows to the size of a boss.
    const Size size = boss_->getContentSize();
    // The longer side decides: if room comes to 120, a figure of 60 by 90 grows by 120 / 90, about
    // 1.33. One without any size is left alone, as it would divide by zero.
    const float longest = std::max(size.width, size.height), room = ui().getSize(120);
    if (longest > 0 && longest < room) boss_->setScale(room / longest);
}

void BossScene::processAttack() {
    // A resting avatar attacks nothing, so after a fight he has to take off again. One that is put
    // back passes the souls untouched.
    if (attacking_ || !own_->getIsFlying() || own_->isPutBack()) return;
    int x = 0, y = 0;
    getOwnPlace(x, y);
    const auto touches = [&](Point target, int reach) {
        const std::int64_t dx = std::int64_t(x) - int(target.x), dy = std::int64_t(y) - int(target.y);
        // The square is tested before the circle. For a reach of 8, offsets of 5 and 6 give 61,
        // within 64, while 6 and 6 give 72 and miss.
        return std::abs(dx) <= reach && std::abs(dy) <= reach && dx * dx + dy * dy <= reach * reach;
    };
    // None has to stay zero for the test below; 1 or 2 goes on to the dialog.
    enum { None, Soul, Boss };
    const bool isAtSoul =
        std::any_of(route, route + soulsOnMap(), [&](Point soul) { return touches(soul, soulReach); });
    const int target = isAtSoul ? Soul : isBossHere() && touches(bossPlace, bossReach) ? Boss : None;
    if (!target) return;

    own_->stopFly();
    // Sent at once, without the usual pause, so that the report of the place precedes the attack
    // dialog.
    sendPositionNow(x, y);
    attacking_ = AttackBossDlg::create(this, target, this);
}

void BossScene::onEventFired(EventType type, IPair* payload) {
    if (finished_) return;
    // The id comes as text and needs all 64 bits; text without a number gives 0.
    const auto player = [&] { return std::strtoull(payload->getString("uid").c_str(), nullptr, 10); };
    switch (type) {
        case EventType_BossPlayerLeave:
            removePlayer(player());
            break;
        case EventType_BossPlayerMove:
            onPlayerMove(player(), payload->getInt("born") != 0);
            break;
        case EventType_BossFinish:
            BossFinishDlg::create(this);
            finished_ = true;
            break;
        case EventType_WorldBossScene:
            refreshBoss();
            break;
        default:  // who enters appears by himself, see processPlayerEnter
            break;
    }
}

// Somebody has flown on, or has been put back to the start. The player's own flights are known here already.
void BossScene::onPlayerMove(std::uint64_t id, bool isPutBack) {
    const BossRoom& room = model().getBossRoom();
    if (id != room.uid) return movePlayer(id, isPutBack);
    if (!isPutBack) return;
    // The old flight ends before the one to the start begins. While isPutBack holds, takesTaps
    // refuses taps, so the player cannot turn this flight aside.
    own_->stopFly();
    own_->flyTo(int(room.my.pos_x), int(room.my.pos_y), {.turn = true, .recentre = true});
    own_->setIsPutBack();
}

bool BossScene::takesTaps() const {
    return !own_->isPutBack();
}

void BossScene::onQuitPanelClick() {
    worldBoss::requestLeave();
    GameLogic::sharedGameLogic()->leaveBossScene();
}

const std::map<std::uint64_t, SwordPlayerInfo>& BossScene::getPlayers() const {
    return model().getBossRoom().players;
}

void BossScene::report(int x, int y) {
    worldBoss::requestFlight(x, y);
}

/*
 * Draws the world boss banner in one of two states: lights that go out as souls are gathered, or
 * hit points with a tap area that leads to the boss. Everything is drawn once, in init, from the
 * daily data. New boss data goes through LateRefresh, whose callback closes this banner and builds
 * another if there is still something to show.
 */
#include "UI/panels/WorldBossPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/AsyncURLSprite.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/panels/LateRefresh.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "config/MonsterConfig.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Daily.h"
#include "logic/rules/ActivityRules.h"

static const Opens<&WorldBossPanel::create> worldBossPanel(openers::worldBossPanel);

namespace {
const DailyData& daily() {
    return model().getDailyData();
}
// The field counts the souls that have been gathered, in spite of its name.
bool hasAppeared() {
    // This one test picks the background and the contents, and tells rebuild whether 0 hit points
    // mean a beaten boss.
    return daily().bossLeftSoul6 >= ActivityRules::soulsForBoss;
}
}  // namespace

// The refresher is made before the events are registered, so onEventFired can count on it.
WorldBossPanel::WorldBossPanel(Node* parent) : Panel(parent), late_(LateRefresh::create(this, [this] { rebuild(); })) {
    registerEvent(EventType_QueryUIObject);
    registerEvent(EventType_WorldBossData);
}

void WorldBossPanel::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_WorldBossData)
        late_->ask();
    else if (payload->getString("object") == "WorldBossPanel")
        GameLogic::sharedGameLogic()->setTempQueryBoolData("WorldBossPanel", true);
}

void WorldBossPanel::rebuild() {
    // Fetched before close(), which takes the panel away from its parent.
    Node* parent = getParent();
    close();
    // Before the boss has appeared, hit points of 0 say nothing, and the banner is built again.
    const bool isBeaten = hasAppeared() && !daily().bossCurHp6;
    if (model().isWorldBossAvailable() && !isBeaten) create(parent)->takeOrderOf(this);
}

void WorldBossPanel::init() {
    setContentSize(ui().getSize(278, 54));
    ui().dock(this, 0, 50, DockType_Top);
    auto* closing = SpriteButton::buttonWithColor(Press(this, &WorldBossPanel::onBtnCloseClick), ui().getSize(32, 32));
    addChild(closing, 10);
    ui().dock(closing, 0, 8, DockType_CornerTR);
    addToTouchList(closing);
    showBossHead();
    showState();
}

void WorldBossPanel::showBossHead() {
    const int head = tables().getMonsterConfig()->getMonsterInfo(int(daily().bossId6)).headImg;
    put(this, AsyncURLSprite::createWithSize(format("worldBoss/%04d.png", head), ui().getSize(66, 66)), {11.88f, 50});
}

void WorldBossPanel::showState() {
    Sprite* background = Sprite::create(hasAppeared() ? "worldBoss/state_bk2.png" : "worldBoss/state_bk.png");
    addChild(background, 2);
    ui().dock(background, 0, 0, DockType_Right);
    const std::string place = tables().getMapConfig()->getBuildingInfo(int(daily().buildId6)).name;
    put(background, ui().createStrokeLabel_Lang(place, 180, 12, 12), {20, 29});
    if (!hasAppeared()) return showLight(background);
    moveToBoss(background);
    showRealBossState(background);
}

// Each soul that has been gathered puts out a light.
void WorldBossPanel::showLight(Node* background) {
    // The lights run from right to left: i = 2 stands at 85 - 17.8 = 67.2 percent. With two souls
    // gathered, the two at the right are out.
    for (std::uint32_t i = 0; i < ActivityRules::soulsForBoss; ++i)
        putPicture(background, i < daily().bossLeftSoul6 ? "worldBoss/unlight.png" : "worldBoss/light.png",
                   {85 - 8.9f * float(i), 58.5f}, 2);
}

void WorldBossPanel::moveToBoss(Node* background) {
    // The building is read at the tap, not when the banner is drawn.
    auto* area = SpriteButton::buttonWithColor([] { CommonUI::sharedCommonUI()->track(int(daily().buildId6)); },
                                               ui().getSize(56, 24));
    putControl(this, background, area, {53, 30}, 2);
}

void WorldBossPanel::showRealBossState(Node* background) {
    Sprite* bar = putPicture(background, "worldBoss/hp_red.png", {45.5f, 57}, 1);
    putPicture(bar, "worldBoss/hp_bk.png", {50, 50}, 2);
    // Black over what the boss has lost, from the right.
    const Size size = bar->getContentSize();
    const float margin = ui().getSize(3);
    // For a bar 206 wide with a margin of 3, 200 can be covered. At a share of 0.25, 150 are lost,
    // and the cover reaches from 206 - 150 - 3 = 53 to 203.
    const float lost = (size.width - 2 * margin) * (1 - barShare(daily().bossCurHp6, daily().bossHp6));
    ColourLayer* cover = ColourLayer::create({0, 0, 0}, {lost, size.height - 2});
    cover->setPosition(size.width - lost - margin, 1);
    bar->addChild(cover, 1);
}

// Unlike the close in rebuild, this one makes no successor and drops the flag as well.
void WorldBossPanel::onBtnCloseClick() {
    model().m_bWorldBossControlFlag = false;  // until the home scene or the daily dialog opens
    close();
}

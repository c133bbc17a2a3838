/*
 * Turns game events into calls of refreshUI(), either at once or by way of late_, and looks after
 * what decorates the buttons: a moving light, the count on the daily button and a tip with the
 * boss's head. The badge and the tip frame come with addDailyMarks(); until then, showDailyCount()
 * and showBossTip() have no visible effect.
 */
#include "UI/panels/HotButtonPanel.h"

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/LateRefresh.h"
#include "UI/panels/NumberBadge.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "core/Pair.h"
#include "draw/Sprite.h"
#include "logic/records/Daily.h"
#include "logic/rules/ActivityRules.h"

// The last of the four gift boxes that open the tower once they have left the bag.
constexpr int towerItem = 21;

HotButtonPanel::HotButtonPanel(Node* parent)
    : FeatureButtonPanel(parent, "home/hot/", /*buttonZ*/ 2),
      late_(LateRefresh::create(this, [this] { refreshUI(); })) {
    for (EventType type : {EventType_OpenID, EventType_PackUse, EventType_BookList, EventType_HotelList,
                           EventType_RefreshHotPanelUI, EventType_CampSelect})
        registerEvent(type);
}

void HotButtonPanel::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_PackUse:
            // The flag says whether the use succeeded.
            if (payload->getInt("itemId") == towerItem && payload->getInt("flag")) refreshNow();
            break;
        case EventType_CampSelect:
        case EventType_OpenID:
            refreshNow();
            break;
        case EventType_BookList:
        case EventType_HotelList:
        case EventType_RefreshHotPanelUI:
            late_->ask();
            break;
        default:
            break;
    }
}

void HotButtonPanel::refreshNow() {
    // A request still waiting is covered by the refresh that follows, so it is dropped to avoid a
    // second one.
    late_->forget();
    refreshUI();
}

void HotButtonPanel::hideLight() {
    if (light_) light_->setVisible(false);
}

void HotButtonPanel::showLight(Point place) {
    // Made at the first use, with z 1 to lie below the buttons at z 2; afterwards it is only moved
    // and shown.
    if (!light_)
        addChild(light_ = playFrames({"zzz/menulight.plist", "menulight_%04d.png", 11}, {.times = forever}), 1);
    light_->setVisible(true);
    light_->setPosition(place);
}

bool HotButtonPanel::addDailyMarks() {
    SpriteButton* button = getButton("dailytask");
    // While the button is missing, a later call can still succeed. Once count_ is set, the answer
    // stays false, so the caller learns just once that the marks are new.
    if (!button || count_) return false;
    count_ = NumberBadge::create(button, {.x = 30, .y = 20, .z = 2});
    tipFrame_ = Sprite::create("common/tipFrame.png");
    tipFrame_->setVisible(false);
    put(button, tipFrame_, {0, -95});
    return true;
}

void HotButtonPanel::showDailyCount(int count) {
    if (count_) count_->show(count);
}

void HotButtonPanel::showBossTip() {
    // Hidden first, so that each early return below leaves no tip of an earlier boss on screen.
    setBossTipVisible(false);
    const auto boss = ActivityRules::activeBoss();
    if (!tipFrame_ || !boss || !boss->bossId) return;
    // The old head goes before a new one is made, or heads would pile up in the frame.
    if (tipHead_) tipFrame_->removeChild(tipHead_);
    const int head = tables().getMonsterConfig()->getMonsterInfo(boss->bossId).headImg;
    tipHead_ = Sprite::tryCreate(format("daily/boss_%d.png", head));
    // Without a picture for this head the tip stays hidden, and the null pointer keeps the next
    // call from removing the old head twice.
    if (!tipHead_) return;
    tipHead_->setScale(0.73f);
    put(tipFrame_, tipHead_, {50, 45}, 1);
    setBossTipVisible(true);
}

void HotButtonPanel::setBossTipVisible(bool visible) {
    if (tipFrame_) tipFrame_->setVisible(visible);
}

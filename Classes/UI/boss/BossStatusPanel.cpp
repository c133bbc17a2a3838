#include "UI/boss/BossStatusPanel.h"

#include <algorithm>
#include <cmath>

#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/LateRefresh.h"
#include "logic/DataManager.h"
#include "logic/records/Daily.h"
#include "logic/rules/ActivityRules.h"

void BossStatusPanel::init() {
    registerEvent(EventType_WorldBossScene);
    setBlockAll(false);
    setContentSize(ui().getSize(120, 20));
    ui().dock(this, 2, 2, DockType_CornerTL);
    addChild(ColourLayer::create(Colour::black, getContentSize()), 1);
    addChild(bar_ = ColourLayer::create(Colour::red, getContentSize()), 2);
    late_ = LateRefresh::create(this, [this] { refreshUI(); });
    refreshUI();
}

void BossStatusPanel::onEventFired(EventType, IPair*) {
    late_->ask();
}

void BossStatusPanel::refreshUI() {
    const DailyData& day = model().getDailyData();
    // bossLeftSoul6 counts the souls that are gathered. When there are enough, the boss comes.
    setVisible(day.bossLeftSoul6 >= ActivityRules::soulsForBoss && day.bossCurHp6);
    // In integers: as a float, 99 of 100 may come out just below 99.
    const std::uint64_t health = std::min(day.bossCurHp6, day.bossHp6);
    const float percent = day.bossHp6 ? float(health * 100 / day.bossHp6) : 0;
    bar_->setContentSize({std::trunc(getContentSize().width * percent / 100), getContentSize().height});
}

#include "logic/ModelSlots.h"

#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "config/MapConfig.h"
#include "config/ModelAccess.h"
#include "config/StoryAnimationConfig.h"
#include "core/CoreSlots.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/rules/ActivityRules.h"

// What the layers below ask of the model and its tables.
namespace {

GameLogic& rules() {
    return *GameLogic::sharedGameLogic();
}

// Closing the boss's panel clears the control flag until the home scene or the daily dialog opens.
// Souls are still being gathered, which bossLeftSoul6 counts in spite of its name, or the boss is alive.
bool isWorldBossDue() {
    const DailyData& daily = model().getDailyData();
    return model().isWorldBossAvailable() && model().m_bWorldBossControlFlag &&
           !NewbieLogic::sharedNewbieLogic()->isGuiding() &&
           (daily.bossLeftSoul6 < ActivityRules::soulsForBoss || daily.bossCurHp6);
}

// The server's notice is on, or there are hints for this player alone.
bool isGmNoticeDue() {
    const GmData& notices = model().getGmData();
    return notices.action == 1 || !notices.user_msg.empty();
}

std::vector<slots::StoryRow> storyRows() {
    std::vector<slots::StoryRow> rows;
    const auto* table = tables().getStoryAnimationConfig();
    for (const StoryAnimationInfo& story : table->GetStoryInfoList())
        rows.push_back({story.id, story.oldtarge, story.script});
    return rows;
}

const Fill fills[] = {
    // Start and every frame
    {slots::startGame, [] { rules().start(); }},
    {slots::keepAlive, [](float dt) { rules().keepAlive(dt); }},
    {slots::isLowResPhone, [] { return rules().isLowResPhone(); }},

    // Web requests
    {slots::getActId, [](const std::string& name) { return rules().getActId(name); }},
    {slots::writeLocalVer, [](int version) { rules().writeLocalVer(version); }},

    // Scenes and what opens by itself over them
    {slots::getStoryRows, storyRows},
    {slots::isNewbie, [] { return model().getUser().guide1 == 0; }},
    {slots::isGuiding, [] { return NewbieLogic::sharedNewbieLogic()->isGuiding(); }},
    {slots::doEndNewbie, [] { NewbieLogic::sharedNewbieLogic()->doEndNewbie(); }},
    {slots::isGmNoticeDue, isGmNoticeDue},
    {slots::isCampUnchosen, [] { return NewbieLogic::sharedNewbieLogic()->isCampDue(); }},
    {slots::isWorldBossDue, isWorldBossDue},
    {slots::hasUIObject, [](const std::string& name) { return rules().hasUIObject(name); }},
    {slots::getBuildingCity, [](int building) { return tables().getMapConfig()->getBuildingInfo(building).city; }},
};

// Tables that look at the player.
const bool tablesSeeTheModel = [] {
    ModelAccess::majorFighterLevel = [] {
        const Fighter* fighter = model().getMajorFigher();
        return fighter ? int(fighter->level) : -1;
    };
    ModelAccess::luaPageTabs = [] { return &model().getLuaPageTabs(); };
    return true;
}();

}  // namespace

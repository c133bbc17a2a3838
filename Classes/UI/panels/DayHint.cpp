/*
 * Picks the one activity to recommend to the player now, and tells where to go for it. current
 * tries the sources in order of urgency: an open event window, then unfinished tasks, dungeons and
 * formations, and at last the next event of the day by the hour. The state it returns is a plain
 * number, which wayTo later turns into a building or a tab of the daily window. Both read the
 * shared model afresh, so the answer can differ between two calls.
 */
#include "UI/panels/DayHint.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/NPCDialogConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Daily.h"
#include "logic/records/Player.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/ClanRules.h"
#include "logic/rules/TaskOffice.h"

namespace {

constexpr int beaten = 2;  // of a boss

// The first four are the windows of the day.
enum State {
    // Tied to the numbers of Window because current returns int(window) as the state of a boss. If
    // the order of the windows changes, this one must follow.
    MorningBoss = int(ActivityRules::Window::MorningBoss),
    AfternoonBoss,
    CampWar,
    ClanWar,
    SectTask,
    YamenTask,
    ClanTask,
    Dungeons,
    Formations,
    MorningLater,
    AfternoonLater,
    EveningLater,
    AllDone,
};

// Slot 0 is the morning's boss and 1 the afternoon's. A slot that the server's data lacks gives a
// default record instead of an error.
BossInfo boss(int slot) {
    const auto& bosses = model().getDailyData().bossinfolist;
    const auto found = bosses.find(std::uint8_t(slot));
    return found == bosses.end() ? BossInfo() : found->second;
}

std::string bossPicture(int slot) {
    return format("daily/boss_%d.png", tables().getMonsterConfig()->getMonsterInfo(boss(slot).bossId).headImg);
}

std::string counts(int done, int all) {
    return format("%d / %d", done, all);
}

// The first activity that still gives points and that the player can take part in.
bool findTask(DayHint& hint) {
    for (const auto& [place, activity] : model().getActiveData().activeList) {
        // An activity is finished once its count reaches the total, so 5 of 5 is skipped and 4 of
        // 5 is offered.
        if (activity.makeActiveNum >= activity.totalActive) continue;
        // Besides comparing the number it fills in the hint when they match. That is why the
        // conditions on camp and clan stand before the call: a player who can't take part must not
        // get the hint.
        const auto is = [&](int id, int state, const char* name) {
            if (activity.activeId != id) return false;
            hint = {state, "home/hot/dailytask.png", name, counts(activity.makeActiveNum, activity.totalActive)};
            return true;
        };
        if (model().getUser().country != noCamp && is(ActivityRules::Sect, SectTask, "师门任务")) return true;
        if (is(ActivityRules::Yamen, YamenTask, "衙门任务")) return true;
        if (ClanRules::isMember() && is(ActivityRules::ClanErrand, ClanTask, "帮派任务")) return true;
    }
    return false;
}

template <class List>
bool findEntries(DayHint& hint, const List& entries, int state, const char* picture) {
    if (entries.empty()) return false;
    const auto& today = entries.back();  // the only one: it is a list for the scripts
    // Free and paid entries count alike: 1 free and 2 paid make 3, so after two runs the hint says
    // "2 / 3", and after the third this returns false.
    const int done = today.curCount, all = today.freeCount + today.payCount;
    if (done >= all) return false;
    hint = {state, picture, "通关次数", counts(done, all)};
    return true;
}

// The number 0 means nobody, and gives building 0 without a look into the table.
int homeOf(int npcId) {
    return npcId ? tables().getNPCDialogConfig()->GetNPCDialogInfoById(npcId).footHoldId : 0;
}

}  // namespace

DayHint DayHint::current() {
    using ActivityRules::Window;
    switch (const auto window = ActivityRules::currentWindow()) {
        case Window::MorningBoss:
        case Window::AfternoonBoss: {
            // The comparison serves as the slot, 0 in the morning and 1 in the afternoon. If that
            // boss is already beaten, the search goes on with the tasks below.
            const int slot = window == Window::AfternoonBoss;
            if (boss(slot).bossState != beaten) return {int(window), bossPicture(slot), "进行中", ""};
            break;
        }
        case Window::CampWar:
            return {CampWar, "daily/7.png", "进行中", ""};
        case Window::ClanWar:
            return {ClanWar, "daily/8.png", "进行中", ""};
        case Window::None:
            break;
    }
    DayHint hint;
    const DailyData& day = model().getDailyData();
    // The first finder that succeeds fills the hint and the others are not run, so tasks go before
    // dungeons and dungeons before formations.
    if (findTask(hint) || findEntries(hint, day.copyData, Dungeons, "daily/4.png") ||
        findEntries(hint, day.rankData, Formations, "daily/3.png"))
        return hint;

    // Whole hours are compared, so the first case lasts until 10:59, the second from 11:00 to
    // 15:59 and the third until 20:59. At 15:40 the hint still names the afternoon's boss; from
    // 21:00 the day is over.
    const int hour = model().getServerLocalTime().tm_hour;
    if (hour <= 10) return {MorningLater, bossPicture(0), ActivityRules::timesOf(Window::MorningBoss), "稍后开始"};
    if (hour <= 15) return {AfternoonLater, bossPicture(1), ActivityRules::timesOf(Window::AfternoonBoss), "稍后开始"};
    if (hour <= 20) return {EveningLater, "daily/7.png", ActivityRules::timesOf(Window::CampWar), "稍后开始"};
    return {AllDone, "daily/2.png", "今日活动", "全部完成"};
}

// Gives nothing for a beaten boss and for the states that only announce or close the day. That
// differs from a way whose building is 0, which is returned when the place isn't known, such as
// before the boss appears.
std::optional<DayHint::Way> DayHint::wayTo(int state) {
    constexpr int dungeonTab = 3, formationTab = 4;
    const DailyData& day = model().getDailyData();
    switch (state) {
        case MorningBoss:
        case AfternoonBoss:
            // Asked again here, since the boss may have fallen after current made the hint.
            if (boss(state == AfternoonBoss).bossState == beaten) return {};
            // The boss stands nowhere until enough souls are gathered, which bossLeftSoul6 counts in spite of its name.
            return Way{.building = day.bossLeftSoul6 >= ActivityRules::soulsForBoss ? int(day.buildId6) : 0};
        case CampWar:
            return Way{.building = buildings::campGround};
        case ClanWar:
            return Way{.building = buildings::clanHall};
        case SectTask:
            return Way{.building = homeOf(TaskOffice::sectMaster(model().getUser().country))};
        case YamenTask:
            return Way{.building = homeOf(TaskOffice::yamenClerk)};
        case ClanTask:
            return Way{.building =
                           tables().getMapObjectConfig()->GetMapObjectInfoById(TaskOffice::clanSteward).location};
        case Dungeons:
            return Way{.dailyTab = dungeonTab};
        case Formations:
            return Way{.dailyTab = formationTab};
        default:
            return {};
    }
}

#include "logic/Travel.h"

#include <algorithm>

#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Idle.h"
#include "logic/records/Scene.h"

travel::Answer travel::moveTo(int building) {
    const Answer answer = wouldMoveTo(building);
    if (answer == HeldByIdling) CommonUI::sharedCommonUI()->playLuaTextAction("当前正在挂机中,  无法进行移动 !");
    if (answer == Sent) {
        endFinishedRuns();
        sendRequest(160, u16(building));
    }
    return answer;
}

travel::Answer travel::wouldMoveTo(int building) {
    const City& city = model().getCity();
    // A second request would part the avatar, which flies to the first place, from the player on the server.
    if (city.toLoc) return UnderWay;
    if (isIdling()) return HeldByIdling;
    return building == city.locID ? AlreadyThere : Sent;
}

namespace {
// What the model keeps of an automatic run.
struct Run {
    bool& hasWindow;  // on the home map
    int lastReport;
    std::map<std::int32_t, std::int32_t>& drops;
    EventType update;

    // The last report counts: it may have come where no window heard of it.
    bool isUnderWay() const {
        using enum travel::RunReport;
        return hasWindow && lastReport != Over && lastReport != Lost && lastReport != Cleared;
    }
};

Run find(AutoRun run) {
    if (run == AutoRun::Dungeon) {
        CopyAutoFightInfo& info = model().getCopyAutoFightInfo();
        return {model().getIsCopyHooking(), info.type, info.FightDrops, EventType_CopyAutoFightUpdate};
    }
    FormationAutoFightInfo& info = model().getFormationAutoFightInfo();
    return {model().getIsFormationing(), info.type, info.FightDrops, EventType_FormationAutoFightUpdate};
}

constexpr AutoRun runs[]{AutoRun::Dungeon, AutoRun::Formation};
}  // namespace

bool travel::isIdling() {
    return (model().getIsHooking() && model().getHookInfo().time) ||
           std::ranges::any_of(runs, [](AutoRun run) { return find(run).isUnderWay(); });
}

void travel::endRun(AutoRun run) {
    const Run ended = find(run);
    ended.hasWindow = false;
    ended.drops.clear();
    EventManager::sharedEventManager()->fire(ended.update);
}

void travel::endFinishedRuns() {
    for (AutoRun run : runs) {
        if (!find(run).hasWindow || find(run).isUnderWay()) continue;
        // The page that had sent the player into the dungeon does not come back either.
        constexpr int comesAfterRun = 2;
        if (Pair* page = model().getActPair(); page->getInt("result") == comesAfterRun) page->set("result", 0);
        endRun(run);
    }
}

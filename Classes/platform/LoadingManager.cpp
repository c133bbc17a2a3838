/*
 * Collects the player's data after login and then opens the target scene. Two things drive it:
 * onEventFired() notes arrivals and sends the requests that depend on them, while update() moves
 * through the phases frame by frame. They share phase_, percent_ and the awaited_ list. init()
 * must come before addEvent() and start(), because it empties the list and switches update() off.
 */
#include "platform/LoadingManager.h"

#include <algorithm>

#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/Network.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/Scene.h"
#include "platform/Client.h"
#include "platform/LoadingRequests.h"

// The running order differs from this one: after Prepare comes AwaitRest, and Enter is last.
enum Phase { AwaitFighters, AwaitEquipment, EquipmentDone, Prepare, Enter, AwaitRest };

// Whoever has reached it is not let in before all resources are there.
constexpr int fullResourceLevel = 46;

// Equipment comes in two parts, first which piece is worn and then what it is. Scripts expect the twelve slots to exist
// from then on.
static bool isEquipmentComplete() {
    // Finding a gap ends only the walk over that fighter's slots. When the result is true, slots 1
    // to 12 of each fighter have been looked up. An empty slot counts as complete, and so does a
    // model without fighters.
    bool complete = true;
    for (auto& [id, fighter] : model().getFighters()) {
        for (int slot = 1; slot <= 12; ++slot) {
            const Equipment& worn = fighter.equipments[slot];
            if (!worn.itemId || worn.eqId) continue;
            complete = false;
            break;
        }
    }
    return complete;
}

LoadingManager* LoadingManager::sharedLoadingManager() {
    static auto* manager = new LoadingManager;
    return manager;
}

void LoadingManager::login() {
    const LoginVars& vars = account().loginVars;
    const auto& servers = account().updateInfo.servers;
    // A server that is not in the list only goes without push messages; loading continues.
    if (auto server = servers.find(vars.sid); server != servers.end())
        Client::setMessageServerInfo(model().ownPlayerId(), server->second.push_host, server->second.push_port,
                                     server->second.pass);
    percent_ = 0;
    init();
    loading::requestPlayer();
    for (EventType event : {EventType_UserInfo, EventType_FighterInfo, EventType_MapTransport, EventType_CityInsideMove,
                            EventType_ClanSelfArrived, EventType_GetUsableTask, EventType_GetTaskList,
                            EventType_RankList, EventType_RankSetting, EventType_BookList, EventType_StoreList,
                            EventType_GetSvrTime, EventType_MailIDList, EventType_RetreatOP})
        addEvent(event);
    start(SceneType_Home);
}

void LoadingManager::start(SceneType scene, const Pair& pair) {
    scene_ = scene;
    pair_ = pair;
    active_ = true;
}

// Serves as both reset and stop. It leaves scene_, pair_ and percent_ alone, so the target can
// still be entered afterwards and the last percentage stays visible.
void LoadingManager::init() {
    unregisterAllEvents();
    awaited_.clear();
    preloaded_ = 0;
    active_ = false;
    phase_ = AwaitFighters;
}

void LoadingManager::addEvent(EventType event) {
    awaited_.push_back({event});
    registerEvent(event);
}

// Requests form a chain: the user's data leads to the clan request, the clan's arrival to the
// details, and the mail ids to the mail heads. Removing one of these events from login() would cut
// off what follows it.
void LoadingManager::onEventFired(EventType type, IPair*) {
    if (type == EventType_FighterInfo) {
        // Each further FighterInfo also comes through here, asks for the gear again and sends the
        // phase back to waiting for it.
        phase_ = AwaitEquipment;
        for (const auto& [id, fighter] : model().getFighters()) loading::requestWorn(id);
        percent_ = 2;
    }
    if (type == EventType_MailIDList) loading::requestMails(model().getMails());
    for (Awaited& entry : awaited_) {
        // A repeated event counts once. Arrivals lift the percentage to 10 at most; the first
        // FighterInfo sets 2 and leaves here with 3.
        if (entry.event != type || entry.hasArrived) continue;
        entry.hasArrived = true;
        if (percent_ <= 9) ++percent_;
    }
    if (type == EventType_UserInfo) loading::requestClan();
    if (type == EventType_ClanSelfArrived) loading::requestDetails();
}

bool LoadingManager::checkNetMsgIsFinished() {
    for (const Awaited& entry : awaited_) {
        if (entry.hasArrived) continue;
        logLine("event %d unfinished", entry.event);
        return false;
    }
    return true;
}

void LoadingManager::update(float) {
    if (!active_) return;
    // The start-up that follows a lost connection empties the model, which would look complete from here.
    if (Network::sharedNetwork()->getConnectStatus() != Network::Connected) return init();
    // One step per call, so the numbers 20, 70, 60 and 100 each last until a later frame.
    // AwaitFighters has no case, because only the FighterInfo event ends it.
    switch (phase_) {
        case AwaitEquipment:
            if (!isEquipmentComplete()) break;
            percent_ = 20;
            phase_ = EquipmentDone;
            logLine("散仙信息收集完成");
            break;
        case EquipmentDone:
            percent_ = 70;
            phase_ = Prepare;
            break;
        case Prepare:
            phase_ = AwaitRest;
            GameLogic::sharedGameLogic()->loadPreferences();
            GameLogic::sharedGameLogic()->setLoadingOK();
            GameLogic::sharedGameLogic()->startCaculateFighterPower(0, false);  // it came with the game and is empty
            percent_ = 60;  // less than before, but for one frame only
            break;
        case AwaitRest:
            // Shows 100 while answers may still be due. Those that came during earlier phases are
            // already marked in awaited_, so nothing is waited for twice.
            percent_ = 100;
            if (checkNetMsgIsFinished()) phase_ = Enter;
            break;
        case Enter:
            // Has to precede the scene change: it ends the updates and unregisters the events, so
            // the target is entered once and later events start no more loading requests.
            init();
            enterTarget();
            break;
    }
}

void LoadingManager::enterTarget() {
    const DownloadLogic* downloads = DownloadLogic::sharedDownloadLogic();
    CommonUI* ui = CommonUI::sharedCommonUI();
    if (!downloads->isResourceCompleted()) {
        // The city is checked before the level, so a missing city holds back players of any level.
        // With either dialog the target scene is not entered from here; at level 45 with the city
        // present, it is.
        if (downloads->getIsCityNeedToLoad(model().getCity().cityId)) {
            ui->showResourceDlg(CommonUI::AllAreNeeded, /*enterHomeOnPostpone*/ true);
            return;
        }
        if (model().getUserLevel() >= fullResourceLevel) {
            ui->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ true);
            return;
        }
    }
    ui->enterScene(scene_, Pair(pair_));
}

// Pictures that are loaded before they are needed. This came with the game, which has no use for it today.

void LoadingManager::collectLoadingEntryCount() {
    logLine("计算需要预加载图像资源数量");
    preloads_.clear();
    for (const auto& [id, fighter] : model().getFighters())
        if (id >= 1 && id <= 9) preloads_.push_back(format("home/profile/%d.png", id));
    logLine("一共需要预加载的资源数量 = %d", int(preloads_.size()));
}

void LoadingManager::loadcallback(Ref*) {
    const int count = int(preloads_.size());
    // An empty list also ends up here on the first call, which keeps the division below from
    // meeting a count of 0.
    if (++preloaded_ >= count) {
        phase_ = Prepare;
        percent_ = 70;
    } else {
        // Runs upwards from 40: with five pictures the first four give 44, 48, 52 and 56, and the
        // fifth takes the branch above to 70.
        percent_ = preloaded_ * 20 / count + 40;
    }
}

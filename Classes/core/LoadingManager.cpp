/*
 * Drives the loading between login and the first scene. login() sends the first request and lists
 * the awaited events; onEventFired() ticks them off and sends the requests that depend on them.
 * Meanwhile update() moves through the phases, at most one a call, until enterTarget() opens the
 * scene or a resource dialog. percent_ is set along the way by all of these steps, and init()
 * leaves it alone.
 */
#include "core/LoadingManager.h"

#include <algorithm>

#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/DownloadLogic.h"
#include "core/MsgCenter.h"
#include "core/Network.h"

// The order here is not the order of the run, which is AwaitFighters, AwaitEquipment,
// EquipmentDone, Prepare, AwaitRest, Enter. AwaitFighters and Idle have no case in update(), so
// only an event or loadcallback() leads out of them.
enum Phase { AwaitFighters, AwaitEquipment, EquipmentDone, Idle, Prepare, Enter, AwaitRest };

// Whoever has reached it is not let in before all resources are there.
constexpr int fullResourceLevel = 46;

LoadingManager* LoadingManager::sharedLoadingManager() {
    static auto* manager = new LoadingManager;
    return manager;
}

void LoadingManager::login() {
    const LoginVars& vars = account().loginVars;
    const auto& servers = account().updateInfo.servers;
    // The 64-bit number holds sid from bit 48 upwards and uid in the low 32 bits. The cast to 32
    // bits unsigned keeps a negative uid from spreading into the upper part.
    if (auto server = servers.find(vars.sid); server != servers.end())
        slots::setMessageServerInfo((std::uint64_t(vars.sid) << 48) + std::uint32_t(vars.uid), server->second.push_host,
                                    server->second.push_port, server->second.pass);
    percent_ = 0;
    // Has to come before the events are added, because it clears the awaited list and the
    // registrations.
    init();
    sendImmi(228, {});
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

// Serves as the reset before a run, after it and when the connection is lost. scene_ and pair_
// survive, which enterTarget() relies on.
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

void LoadingManager::sendImmi(std::uint8_t id, std::string_view body) {
    MsgCenter::sharedMsgCenter()->send(id, body, true);
}

void LoadingManager::onEventFired(EventType type, IPair*) {
    if (type == EventType_FighterInfo) {
        phase_ = AwaitEquipment;
        // One request for each fighter; update() then asks again and again whether the equipment
        // has come in.
        for (int fighter : slots::getFighterIds()) {
            Buffer body;
            body.push(std::int32_t(fighter));
            body.push(std::uint8_t(0));
            body.push(std::int32_t(0));
            sendImmi(208, body);
        }
        percent_ = 2;
    }
    if (type == EventType_MailIDList) {
        const auto mails = slots::getMailIds();
        Buffer body;
        body.push(std::uint8_t(mails.size()));
        for (std::uint32_t mail : mails)
            if (mail) body.push(mail);
        sendImmi(65, body);
    }
    // A repeated event counts once. The steps end at 10, below the 20 that update() sets next; the
    // fighters set 2 above and are counted here too, which makes 3.
    for (Awaited& entry : awaited_) {
        if (entry.event != type || entry.hasArrived) continue;
        entry.hasArrived = true;
        if (percent_ <= 9) ++percent_;
    }
    if (type == EventType_UserInfo) sendImmi(97, {});
    if (type == EventType_ClanSelfArrived) requestDetails();
}

void LoadingManager::requestDetails() {
    using namespace std::string_view_literals;
    // Bodies with a zero byte need the sv suffix. A plain "\0" would be measured up to its first
    // zero and arrive empty.
    static constexpr struct {
        std::uint8_t id;
        std::string_view body;
    } requests[] = {
        {192, ""},     {83, ""},    {82, ""},        {48, ""},   {238, "\0"sv}, {236, "\0"sv},
        {211, "\0"sv}, {207, "\1"}, {197, "\0\0"sv}, {17, "\1"}, {55, "\0"sv},  {105, "\3"},
    };
    for (const auto& [id, body] : requests) sendImmi(id, body);
    // One for each kind of store.
    for (char kind : "\1\2\3\4\5\6\7\10\11\12\13\14\15\16\20\21\144"sv) sendImmi(220, {&kind, 1});
    // The escapes are octal, here and in the store kinds above: \144 is the byte 100 and \10 is 8.
    sendImmi(64, "\0\144"sv);
    const VipInfo& vip = account().loginVars.vip;
    Buffer rank;
    rank.push(std::int16_t(vip.type));
    rank.push(std::int16_t(vip.level));
    rank.push(std::uint8_t(vip.year));
    sendImmi(230, rank);
    sendImmi(46, {});
    sendImmi(38, "\1");
}

// Names the first missing event in the log and stops there. An empty list counts as finished.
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
    switch (phase_) {
        case AwaitEquipment:
            if (!slots::isEquipmentComplete()) break;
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
            slots::loadPreferences();
            slots::setLoadingOK();
            slots::startCaculateFighterPower(0, false);
            percent_ = 60;
            break;
        case AwaitRest:
            // Shows 100 while events may still be missing. The scene follows one update after the
            // last has arrived.
            percent_ = 100;
            if (checkNetMsgIsFinished()) phase_ = Enter;
            break;
        case Enter:
            // The reset comes first, so whatever enterTarget() sets going is not wiped afterwards.
            init();
            enterTarget();
            break;
    }
}

void LoadingManager::enterTarget() {
    const DownloadLogic* downloads = DownloadLogic::sharedDownloadLogic();
    CommonUI* ui = CommonUI::sharedCommonUI();
    // While resources are missing, a city that needs them holds back players of every level.
    // Otherwise level 45 still gets in and level 46 gets the dialog. After a dialog update() does
    // not try again, since the manager is no longer active.
    if (!downloads->isResourceCompleted()) {
        if (downloads->getIsCityNeedToLoad(slots::getCity())) {
            ui->showResourceDlg(2, true);
            return;
        }
        if (slots::getUserLevel() >= fullResourceLevel) {
            ui->showResourceDlg(1, true);
            return;
        }
    }
    ui->enterScene(scene_, Pair(pair_));
}

// Pictures that are loaded before they are needed

void LoadingManager::collectLoadingEntryCount() {
    logLine("计算需要预加载图像资源数量");
    preloads_.clear();
    for (int fighter : slots::getFighterIds())
        if (fighter >= 1 && fighter <= 9) preloads_.push_back(format("home/profile/%d.png", fighter));
    logLine("一共需要预加载的资源数量 = %d", int(preloads_.size()));
}

void LoadingManager::loadcallback(Ref*) {
    const int count = int(preloads_.size());
    // With 8 pictures the third gives 3 * 20 / 8 + 40 = 47. A count of 0 takes this branch too, so
    // the division below never sees it.
    if (++preloaded_ >= count) {
        phase_ = Prepare;
        percent_ = 70;
    } else {
        percent_ = preloaded_ * 20 / count + 40;
    }
}

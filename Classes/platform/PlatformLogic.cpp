/*
 * Drives the way from the channel's login to the game: the web service's check, the login
 * variables, the connection, the login at the game server and the loading scene. onEventFired()
 * takes the result of each step and mostly starts the next one at once. update() does what waits
 * for a frame: it acts on the SDK's result, counts down to a new account's own login and keeps the
 * disconnect notice up. Depending on the step, a failure ends in a dialog, a tip or a restart of
 * the client.
 */
#include "platform/PlatformLogic.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Lang.h"
#include "core/LuaHelper.h"
#include "core/Network.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "java/JavaBridge.h"
#include "logic/GameLogic.h"
#include "platform/Client.h"
#include "platform/LoadingManager.h"
#include "platform/LoadingRequests.h"
#include "platform/PlatformSettings.h"

constexpr float autoLoginDelay = 3;

static CommonUI& ui() {
    return *CommonUI::sharedCommonUI();
}

static bool isLoginScene() {
    const SceneBase* scene = ui().getCurrentScene();
    return scene && scene->getSceneType() == SceneType_Login;
}

static ServerInfo serverInfo(int id) {
    const auto& servers = account().updateInfo.servers;
    auto server = servers.find(id);
    // An id that is not in the list gives a default ServerInfo, so callers get no error and go by
    // its fields.
    return server == servers.end() ? ServerInfo() : server->second;
}

PlatformLogic* PlatformLogic::sharedPlatformLogic() {
    static auto* logic = new PlatformLogic;
    return logic;
}

PlatformLogic::PlatformLogic() {
    for (EventType event : {EventType_Auth, EventType_Vars, EventType_Connect, EventType_Login,
                            EventType_SDKLoginSuccess, EventType_SDKLoginFailed})
        registerEvent(event);
}

void PlatformLogic::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_SDKLoginSuccess:
            logLine("PlatformLogic: OnEvent EventType_SDKLoginSuccess");
            // Only noted here; updateSdk() acts on it at the next update, after the event has run
            // its course.
            sdkResult_ = LoggedIn;
            break;
        case EventType_SDKLoginFailed:
            logLine("PlatformLogic: OnEvent EventType_SDKLoginFailed");
            sdkResult_ = Refused;
            break;
        case EventType_Auth:
            processAuthResult();
            break;
        case EventType_Vars:
            // An answer to a login from before a restart would restart the client once more.
            if (!awaitsVars_) return;
            // Cleared first, so one login() takes one answer and a second one is ignored until the
            // next login().
            awaitsVars_ = false;
            processLoginVars();
            queryPayInfo();
            break;
        case EventType_Connect:
            processConnect(payload->getInt("result"));
            break;
        case EventType_Login:
            processLogin(payload);
            break;
        default:
            break;
    }
}

void PlatformLogic::update(float dt) {
    updateSdk();
    updateQueryPayInfo();
    updateNew(dt);
    // The notice goes with its scene, and a flight that was under way still takes the player into the next city's.
    if (lostFor_ && ui().getCurrentScene()) showDisconnectDlg(lostFor_);
}

// -- Permission

void PlatformLogic::checkPermission() {
    logLine("PlatformLogic::checkPermission begin");
    javaBridge::callStatic(Client::getAndroidPlatformLogic(), "checkPermission", "()V");
    logLine("PlatformLogic::checkPermission end");
}

// Both outcomes travel in the same event: 0 when the check succeeded, -1 when it failed.
static void tellPermission(int result) {
    Pair payload;
    payload.set("result", result);
    EventManager::sharedEventManager()->fire(EventType_Permission, payload);
}
void PlatformLogic::onPermissionCheckSuccess() {
    tellPermission(0);
}
void PlatformLogic::onPermissionCheckFailed() {
    tellPermission(-1);
}

// -- The channel's login, and the web service's word on it

void PlatformLogic::loginSDK(SDKLoginParameter* parameter) {
    logLine("PlatformLogic::loginSDK beigin");
    sdkLoginBegan_ = true;
    // The old result and account data go before the SDK is called, so an answer that comes while
    // login() still runs is not wiped.
    sdkResult_ = Nothing;
    account().authInfo.clear();
    Client::getSDK()->login(parameter);
}

void PlatformLogic::logout() {
    Client::getSDK()->logout();
}

void PlatformLogic::updateSdk() {
    // Taken and cleared before anything is done with it, so each result is acted on once, and a
    // new one that the calls below bring about is kept for the next update.
    const SdkResult result = sdkResult_;
    sdkResult_ = Nothing;
    if (result == LoggedIn) Client::getSDK()->auth();
    if (result == Refused) {
        logout();
        ui().showFatalDlg(CommonUI::NoSdk, "");
    }
}

void PlatformLogic::processAuthResult() {
    // With each answer the scripts begin anew, which came with the game.
    LuaHelper::sharedLuaHelper()->reloadUI();
    LuaHelper::sharedLuaHelper()->execFile("common_mod.lua");
    const tagAuthInfo& auth = account().authInfo;
    // Only a new account with a uid starts the count at 0; -1 keeps updateNew() from doing
    // anything.
    autoLogin_ = auth.uid && auth.is_new ? 0 : -1;
    if (auth.uid) return ui().enterScene(SceneType_Login);
    // Without a uid there is no account to go on with, so the channel's login is dropped as well
    // and the player has to begin again.
    logout();
    ui().showFatalDlg(CommonUI::NoAuthentication, "平台认证失败,请重新登录");
}

// A new account starts on the default server by itself, unless the player has been quicker.
void PlatformLogic::updateNew(float dt) {
    if (autoLogin_ < 0) return;
    autoLogin_ += dt;
    // With frames of half a second, the sixth brings the count to 3 and gets past this line.
    if (autoLogin_ < autoLoginDelay) return;
    // Stopped before the attempt, so one count leads to one attempt, even if the player has left
    // the login scene.
    autoLogin_ = -1;
    if (!isLoginScene()) return;
    const int server = GameLogic::sharedGameLogic()->getDefaultServerId();
    if (serverInfo(server).open == serverOpen)
        login(server);
    else
        ui().enterScene(SceneType_Login);  // once more, which came with the game
}

// -- Into a game server

void PlatformLogic::login(int serverId) {
    // A login by hand stops the count too; otherwise the default server's login could follow it a
    // moment later.
    autoLogin_ = -1;
    // Set before the request goes out, since onEventFired() drops an answer that is not awaited.
    awaitsVars_ = true;
    // connect() later looks up the server's address by this id.
    account().loginVars.sid = serverId;
    requestWithAccount(CommandType_Login, "login");
}

void PlatformLogic::activityRed() {
    requestWithAccount(CommandType_ActRed, "act_status");
}

void PlatformLogic::requestWithAccount(int command, const char* action) {
    const tagAuthInfo& auth = account().authInfo;
    Pair fields = accountRequest(action);
    fields.set("paytoken", auth.paytoken);
    fields.set("pf", auth.pf);
    fields.set("pfkey", auth.pfkey);
    addClientFields(fields);
    Network::sharedNetwork()->requestCommand(CommandType(command), fields);
}

void PlatformLogic::processLoginVars() {
    const LoginVars& vars = account().loginVars;
    // The variables must belong to the account that was let in. If the two ids differ, the login
    // is dropped and the client starts again.
    if (vars.uid != account().authInfo.uid) {
        logout();
        return GameLogic::sharedGameLogic()->start();
    }
    if (vars.server_status == serverOpen) return connect();
    // From here on the server is not open. The tip is shown only on the login scene; from
    // elsewhere the client starts again.
    if (!isLoginScene()) return GameLogic::sharedGameLogic()->start();
    std::string text = vars.server_tips;
    if (text.empty()) text = Lang::sharedLang()->convertTaiwanWord("服务器停机维护中，请稍后再试");
    ui().playLuaTextAction(text.c_str());
    EventManager::sharedEventManager()->fire(EventType_PendingClose);
}

void PlatformLogic::connect() {
    const ServerInfo server = serverInfo(account().loginVars.sid);
    // The outcome comes back as EventType_Connect and is handled in processConnect().
    Network::sharedNetwork()->start(server.host.c_str(), std::uint16_t(server.port));
}

void PlatformLogic::processConnect(int result) {
    if (result == Network::Opened) {
        // Zero stops update() from bringing the disconnect notice back.
        lostFor_ = 0;
        sendHttpPass();
        reportIPAddress();
        sendLoginPacket();
    } else if (result == Network::NeverOpened) {
        GameLogic::sharedGameLogic()->start();
    } else {
        Network::sharedNetwork()->init();
        // Any result but the two above is the reason for a loss. It is kept so that update() can
        // show the notice again after a change of scene.
        lostFor_ = result;
        // An answer to a login still under way would otherwise open a connection behind the
        // notice.
        awaitsVars_ = false;
        showDisconnectDlg(result);
    }
}

void PlatformLogic::showDisconnectDlg(int reason) {
    // While the connection is lost, update() calls this at every frame that has a scene, so a
    // notice that is already open must not be opened again.
    if (!GameLogic::sharedGameLogic()->hasUIObject("DisconnectDlg"))
        openers::disconnectDlg(ui().getCurrentScene(), reason);
}

void PlatformLogic::processLogin(IPair* payload) {
    // The game server's results: 0 lets the player in, 1 means there is no character yet, and
    // anything else is a refusal that brings its own text.
    enum { Accepted, NoCharacter };
    constexpr int openingStory = 1;
    const int result = payload->getInt("result");
    if (result == NoCharacter) {
        ui().enterScene(SceneType_New);
        ui().showNewbieStoryDlg(openingStory);
        return;
    }
    if (result != Accepted) {
        ui().showFatalDlg(CommonUI::NoLogin, payload->getString("text"));
        return;
    }
    ui().enterScene(SceneType_Loading);
    LoadingManager::sharedLoadingManager()->login();
    loading::requestMarks();
    activityRed();
    tables().getLuaPageConfig()->refreshLuaPageTabs();
}

// -- Other services of the platform

void PlatformLogic::purchase(SDKOrder* order) {
    Client::getSDK()->purchase(order);
}

void PlatformLogic::updateQueryPayInfo() {
    if (!payInfoReady_) return;
    EventManager::sharedEventManager()->fire(EventType_QueryPayInfo);
    payInfoReady_ = false;
}

bool PlatformLogic::checkNeedResume() {
    // Reads and clears the mark in one step: after loginSDK() the first call gives false, and
    // later ones give true until the next loginSDK().
    return !std::exchange(sdkLoginBegan_, false);
}

std::string PlatformLogic::getClipborad() {
    const std::string javaClass = Client::getAndroidPlatformLogic();
    logLine("%s", javaClass.c_str());
    return javaBridge::callStatic(javaClass, "getClipborad", "()Ljava/lang/String;", {}, std::string());
}

void PlatformLogic::gotoVipPage() {
    // For an account with another kind of VIP nothing opens.
    if (account().loginVars.vip.type != vipOfPortal) return;
    Pair user;
    user.set("userId", account().authInfo.oid);
    // getUrl() puts the user's id into query form, so it can stand between the other parameters.
    Client::jumpURL(PlatformSettings::get().portal + "/portal/jump?go_url=open&appId=" + Client::getAppID() + "&" +
                    user.getUrl() + "&tt=0");
}

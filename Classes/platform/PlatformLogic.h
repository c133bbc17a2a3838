#pragma once
#include <string>

#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "platform/SDK.h"

class Pair;

// Leads the player from the channel's login to the game server, and outlives every restart of the client. Each step is
// started by the event that ends the one before.
class PlatformLogic : public IntervalHandler, public EventHandler, public SDKDelegate {
public:
    static PlatformLogic* sharedPlatformLogic();

    void update(float dt) override;
    void onEventFired(EventType type, IPair* payload) override;

    virtual void checkPermission();
    // From Java.
    virtual void onPermissionCheckSuccess();
    virtual void onPermissionCheckFailed();
    virtual void onPrivacyCheckSuccess() {}
    virtual void onPrivacyCheckFailed() {}

    void loginSDK(SDKLoginParameter* parameter);
    void logout();
    // To a game server: asks for the login variables, whose answer opens the connection.
    void login(int serverId);
    // Begins the count anew after which a new account logs in by itself.
    void holdAutoLogin() { autoLogin_ = autoLogin_ < 0 ? autoLogin_ : 0; }
    // It leads to the newest server, so who has chosen one himself starts himself.
    void endAutoLogin() { autoLogin_ = -1; }
    void connect();
    // The client starts again: no answer to login() is awaited any more, and the lost connection is over.
    void forgetLogin() { awaitsVars_ = false, lostFor_ = 0; }

    void purchase(SDKOrder* order);
    void showDisconnectDlg(int reason);
    // Asks which activities have something to collect.
    void activityRed();
    // Would ask an app store for its prices. The game uses none, so payInfoReady_ is never true.
    void queryPayInfo() { payInfoReady_ = false; }
    // For scripts: false once after each login at the channel.
    bool checkNeedResume();
    std::string getClipborad();
    void gotoVipPage();
    // Scripts and the older settings know these. This channel has no forum and counts nothing.
    void bbs() {}
    void forum() {}
    void trackStart() {}
    void trackInstall() {}
    void trackPurchases() {}

    void onSDKLoginSuccess() override {}
    void onSDKLoginFailed() override {}
    void onSDKPaySuccess() override {}
    void onSDKPayFailed() override {}

    // What a fresh connection gets, in this order.
    void sendHttpPass();
    void reportIPAddress();
    void sendLoginPacket();

private:
    PlatformLogic();

    void updateSdk();
    void updateQueryPayInfo();
    void updateNew(float dt);
    void processAuthResult();
    void processLoginVars();
    void processConnect(int result);
    void processLogin(IPair* payload);
    // The request for the login variables and the one for the activities.
    void requestWithAccount(int command, const char* action);

    enum SdkResult { Nothing = 0, LoggedIn = 1, Refused = 2 };

    bool sdkLoginBegan_ = false;
    SdkResult sdkResult_ = Nothing;
    bool payInfoReady_ = false;
    // Seconds since a new account was let in, which then logs in by itself; negative: stopped.
    float autoLogin_ = -1;
    bool awaitsVars_ = false;
    // Why the connection was lost, until there is a new one or the client starts again.
    int lostFor_ = 0;
};

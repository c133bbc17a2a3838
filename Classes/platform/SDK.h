#pragma once
#include <cstdint>
#include <string>

class Pair;

// Asked for by the SDKs' interface; the start-up passes none.
struct SDKLoginParameter;

class SDKOrder {
public:
    virtual std::string desc() = 0;

protected:
    ~SDKOrder() = default;
};

// Logs the player in and takes payments. Client::getSDK() has the one in use.
class SDK {
public:
    // Event 10 tells of success, event 11 of failure.
    virtual void login(SDKLoginParameter* parameter) = 0;
    virtual void logout() = 0;
    virtual void purchase(SDKOrder* order) = 0;
    // From the values "id" and "price". The order stays valid; only the SDK that made it can take the payment.
    virtual SDKOrder* createOrder(Pair& values) = 0;
    virtual std::uint32_t channelID() = 0;
    virtual std::string openID() = 0;
    virtual std::string openKey() = 0;
    // Has the account deleted; event 3004 would tell of it. The SDKs of this app do nothing.
    virtual void deactiveAccount() = 0;
    // Has the web service look at the channel's login. Event 4 follows.
    virtual void auth() = 0;

protected:
    ~SDK() = default;
};

// Whom an SDK could report to. Those of this system use events.
class SDKDelegate {
public:
    virtual void onSDKLoginSuccess() = 0;
    virtual void onSDKLoginFailed() = 0;
    virtual void onSDKPaySuccess() = 0;
    virtual void onSDKPayFailed() = 0;

protected:
    ~SDKDelegate() = default;
};

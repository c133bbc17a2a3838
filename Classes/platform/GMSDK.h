#pragma once
#include <cstdint>
#include <string>

#include "core/EventManager.h"
#include "platform/SDK.h"

class GMPayOrder : public SDKOrder {
public:
    GMPayOrder(std::string productId, std::string price) : productId(std::move(productId)), price(std::move(price)) {}
    std::string desc() override { return {}; }

    const std::string productId, price;
};

// What the web service said to the last test login.
struct GMResult {
    std::int32_t ok = 0;
    std::int32_t code = 0;
    std::string text;
    std::uint32_t uid = 0;
    std::string openid, signature;
    std::uint32_t timestamp = 0;
};

// Logs testers in by their number, without the distribution channel. Made for apps whose Client::getSDK() gives it out;
// here that is always the channel's.
class GMSDK : public SDK, public EventHandler {
public:
    // Lives as long as the process.
    static GMSDK* getSingleton();

    void login(SDKLoginParameter* parameter) override;
    void logout() override;
    void purchase(SDKOrder* order) override;
    SDKOrder* createOrder(Pair& values) override;
    std::uint32_t channelID() override { return 1; }
    std::string openID() override { return result_.openid; }
    std::string openKey() override { return result_.signature; }
    void deactiveAccount() override {}
    void auth() override;

    void beginLogin(std::uint32_t uid);
    void onEventFired(EventType type, IPair* payload) override;
    GMResult& getResult() { return result_; }

    // The number that was typed last, kept in "uid.xml"; 0 when there is none.
    std::uint32_t UID() { return readGMUID(); }
    static std::uint32_t readGMUID();
    static void writeGMUID(std::uint32_t uid);

private:
    GMSDK();

    GMResult result_;
};

#pragma once
#include <list>
#include <string>

#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "platform/SDK.h"

class PellorOrder : public SDKOrder {
public:
    PellorOrder(std::string productId, std::string price) : productId(std::move(productId)), price(std::move(price)) {}
    std::string desc() override { return {}; }

    const std::string productId, price;
};

// The bridge to the account and payment SDK of the distribution channel, whose Java side is part of the app.
class Pellor : public SDK, public EventHandler, public CommandDecorator {
public:
    // Lives as long as the process.
    static Pellor* getSingleton();

    void login(SDKLoginParameter* parameter) override;
    void logout() override;
    void purchase(SDKOrder* order) override;
    SDKOrder* createOrder(Pair& values) override;
    std::uint32_t channelID() override { return 13; }
    std::string openID() override { return openId_; }
    std::string openKey() override { return token_; }
    void deactiveAccount() override {}
    void auth() override;

    // From Java, on the main thread.
    void onLoginPellorSuccess(const std::string& openId, const std::string& token);
    void onLoginPellorFailed(int code, const std::string& text);
    void onEventFired(EventType type, IPair* payload) override;
    void decorate(Pair&, Pair&, Pair&) override {}  // this channel adds nothing

    // Asks the web service for an order; with its answer the channel takes the payment.
    void CPO(const std::string& openId, int serverId, int userId, const std::string& productId,
             const std::string& money);
    void PPL(const IPair& order);
    void reportLevelUp();

private:
    Pellor();

    std::string sessionName_;  // stays empty: the web service wants one, and the channel has none
    std::string openId_, token_;
    // Scripts keep the orders they made for as long as they like.
    std::list<PellorOrder> orders_;
};

// The answer to an order request, as event 85.
class PLCOCommand : public CommandConnect {
public:
    void process() override;
};

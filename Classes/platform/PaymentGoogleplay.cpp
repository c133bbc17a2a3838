/*
 * Passes price queries and payments to static Java methods and gives the results to the delegate.
 * Prices come back as one text, which queryPayInfoSuccess() writes into the account's product list
 * before it tells the delegate, so the delegate finds them there.
 */
#include "platform/PaymentGoogleplay.h"

#include "base/Log.h"
#include "core/Account.h"
#include "core/Json.h"
#include "java/JavaBridge.h"
#include "platform/Client.h"

PaymentGoogleplay* PaymentGoogleplay::sharedPaymentGoogleplay() {
    static auto* payment = new PaymentGoogleplay;
    return payment;
}

void PaymentGoogleplay::queryPayInfo(const std::string& productIds) {
    javaBridge::callStatic(Client::getAndroidPlatformLogic(), "QueryPayInfo", "(Ljava/lang/String;)V", {productIds});
}

void PaymentGoogleplay::pay(const std::string& productId, const std::string& order) {
    javaBridge::callStatic(Client::getAndroidPlatformLogic(), "Pay", "(Ljava/lang/String;Ljava/lang/String;)V",
                           {productId, order});
}

void PaymentGoogleplay::queryPayInfoSuccess(const std::string& text) {
    Json::Value& products = account().loginVars.product_config;
    // What follows the last bar is no whole entry.
    for (std::size_t start = 0, end; (end = text.find('|', start)) != std::string::npos; start = end + 1) {
        const std::string entry = text.substr(start, end - start);
        // Only the first comma divides, so a price with a comma stays whole: "a,1,99" gives the id
        // "a" and the price "1,99".
        const std::size_t comma = entry.find(',');
        if (comma == std::string::npos) continue;
        const std::string id = entry.substr(0, comma);
        // Only a product that is already listed gets a price; an unknown id adds no entry.
        if (json::member(products, id.c_str()).isObject()) products[id]["price"] = entry.substr(comma + 1);
    }
    // getMemberNames() must not be called on an array or a plain value, hence the test.
    if (products.isObject())
        for (const std::string& id : products.getMemberNames())
            logLine("id = %s    price = %s", id.c_str(), json::text(products[id], "price").c_str());
    if (delegate_) delegate_->onPayInfoReady();
}

void PaymentGoogleplay::onPaySuccessFromGoogle(const std::string& product, const std::string& data,
                                               const std::string& signature) {
    if (delegate_) delegate_->onPaySuccess(product, data, signature);
}

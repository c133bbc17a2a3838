#pragma once
#include <string>
#include <vector>

class PaymentAppleDelegate {
public:
    virtual void onPaySuccess(const std::string& product, const std::string& receipt) = 0;
    virtual void onPayInfoReady() = 0;
    virtual void onPayRequestStart() = 0;
    virtual void onPayRequestEnded(const std::string& text) = 0;

protected:
    ~PaymentAppleDelegate() = default;
};

// Payments through the first of the app stores. It came with the game, which has no use for it today. Requests do
// nothing here; what the store reports goes to the delegate.
class PaymentApple {
public:
    static PaymentApple* sharedPaymentApple();

    void setDelegate(PaymentAppleDelegate* delegate) { delegate_ = delegate; }
    void pay(const std::string& /*productId*/) {}
    void queryPayInfo(const std::vector<std::string>& /*productIds*/) {}

    virtual void onPaySuccessFromAppStore(const std::string& product, const std::string& receipt);
    virtual void onQueryPayInfoSucessFromAppStore();
    virtual void onPayRequestStartFromApple();
    virtual void onPayRequestEndedFromApple(const std::string& text);

protected:
    PaymentApple() = default;
    ~PaymentApple() = default;

private:
    PaymentAppleDelegate* delegate_ = nullptr;
};

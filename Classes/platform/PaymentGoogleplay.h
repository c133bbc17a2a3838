#pragma once
#include <string>

class PaymentGoogleplayDelegate {
public:
    virtual void onPaySuccess(const std::string& product, const std::string& data, const std::string& signature) = 0;
    virtual void onPayInfoReady() = 0;

protected:
    ~PaymentGoogleplayDelegate() = default;
};

// Payments through the second of the app stores, by the app's Java part. Nothing in the game uses them.
class PaymentGoogleplay {
public:
    static PaymentGoogleplay* sharedPaymentGoogleplay();

    void setDelegate(PaymentGoogleplayDelegate* delegate) { delegate_ = delegate; }
    void queryPayInfo(const std::string& productIds);
    void pay(const std::string& productId, const std::string& order);

    // The store's prices, "id,price|id,price|", which the product list then shows.
    void queryPayInfoSuccess(const std::string& text);
    virtual void onPaySuccessFromGoogle(const std::string& product, const std::string& data,
                                        const std::string& signature);

protected:
    PaymentGoogleplay() = default;
    ~PaymentGoogleplay() = default;

private:
    PaymentGoogleplayDelegate* delegate_ = nullptr;
};

/*
 * Hands what the store reports to the one delegate that is set; while none is set, a report is
 * dropped silently.
 */
#include "platform/PaymentApple.h"

PaymentApple* PaymentApple::sharedPaymentApple() {
    // Made at the first call and never deleted, so the pointer stays valid until the process ends.
    static auto* payment = new PaymentApple;
    return payment;
}

void PaymentApple::onPaySuccessFromAppStore(const std::string& product, const std::string& receipt) {
    if (delegate_) delegate_->onPaySuccess(product, receipt);
}
void PaymentApple::onQueryPayInfoSucessFromAppStore() {
    if (delegate_) delegate_->onPayInfoReady();
}
void PaymentApple::onPayRequestStartFromApple() {
    if (delegate_) delegate_->onPayRequestStart();
}
void PaymentApple::onPayRequestEndedFromApple(const std::string& text) {
    if (delegate_) delegate_->onPayRequestEnded(text);
}

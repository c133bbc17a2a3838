#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"
#include "core/EventManager.h"

class CountStepper;

// Asks how many of one item to buy, for a screen that lacks a material. It sends nothing: the opener does.
// It reads "itemId", "price", "type" (the shop) and, for an exchange, "priceItemId", and hands these back with "num".
class ShopBuyTipDlg : public Dialog, public EventHandler {
public:
    static ShopBuyTipDlg* create(Node* parent, Callback answer, Pair& offer) {
        return built(new ShopBuyTipDlg(parent, std::move(answer), offer));
    }
    void init() override;
    // Tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    ShopBuyTipDlg(Node* parent, Callback answer, const Pair& offer);
    void showItem();
    void addCount();
    bool acceptTyped();
    void onBtnMaxClick();
    void onBtnPhurchaseClick();

    Callback answer_;
    int itemId_, price_, priceItemId_, type_;
    CountStepper* count_ = nullptr;
    int lastCount_ = 1;
};

namespace shop {

// Lets the player buy what he lacks. He is told when no shop sells it.
void offer(int itemId);
// The same at a price that is known without the shop's goods. `bought` follows the request.
void offer(int itemId, int price, int shopType, Handler<> bought = {});

}  // namespace shop

#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

class CountStepper;

// Asks which class the tavern is to renew its offer for, and how often at most. The answer gets the values with "type"
// (1 blue, 2 purple, 3 orange) and "countNum". The tavern can open it, but so far it has no button for it.
class HotelAutoRefreshDlg : public Dialog {
public:
    static HotelAutoRefreshDlg* create(Node* parent, Callback answer, Pair& values) {
        return built(new HotelAutoRefreshDlg(parent, std::move(answer), values));
    }
    void init() override;

private:
    HotelAutoRefreshDlg(Node* parent, Callback answer, const Pair& values)
        : Dialog(parent, Level::popUp), answer_(std::move(answer)), values_(values) {}
    void addTypes();
    void addCount();
    void onBtnChoseType(int type);
    void checkCount();
    void onBtnConfirmRefresh();

    Callback answer_;
    Pair values_;
    int type_ = 1;
    Node* highlight_ = nullptr;
    CountStepper* count_ = nullptr;
};

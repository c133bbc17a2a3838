#pragma once
#include <cstdint>
#include <map>

#include "UI/common/script/LuaContainers.h"
#include "logic/records/Shop.h"

// One offer, drawn and sold by its script. A touch beside it brings up the next.
class TimeLimitGiftBase : public LuaDlg {
public:
    static TimeLimitGiftBase* create(Node* parent);
    bool onTouchBegan(Touch& touch) override;

private:
    explicit TimeLimitGiftBase(Node* parent) : LuaDlg(parent) {}
};

// Shows the time-limited gifts one after another, by ascending id.
class TimeLimitGiftFactor {
public:
    static TimeLimitGiftFactor* getInstance();

    // Starts a run over the offers as they are now. One that is still open stays.
    Node* createLinkGiftDlg(Node* parent);
    void showNext(Node* parent);

private:
    Node* openFirstWaiting(Node* parent);

    std::map<std::uint32_t, TimeLimitGiftListInfo> waiting_;
    WeakPtr<TimeLimitGiftBase> dialog_;
};

#pragma once
#include <cstdint>
#include <map>

#include "UI/common/base/Page.h"

class Layer;
class SpriteButton;

class ResultPageDelegate {
public:
    virtual void onResultPageClose() = 0;
    virtual void onResultPageReplay() = 0;

protected:
    ~ResultPageDelegate() = default;
};

// How a battle ended and what it brought, row by row.
class ResultPage : public Page {
public:
    // The result is the finalResult of the Battle; the drops are items with their counts.
    static ResultPage* create(Dialog* dialog, ResultPageDelegate* delegate, int result, std::uint32_t exp,
                              const std::map<int, int>& drops, bool hideReplay);

    void onBtnOKClick();
    void onBtnReplayClick();
    // Uploads the battle, once. For developers: the page has no button for it.
    void onBtnPostBattleClick();
    void onShowOkButton();
    void onShowVictoryAnimation();

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;

private:
    // Served with its dialog, or it would take the touches of a question that lies over both.
    ResultPage(Dialog* dialog, ResultPageDelegate* delegate)
        : Page(dialog, /*z*/ 1, /*priorityOffset*/ 0), delegate_(delegate) {}
    void build(int result, std::uint32_t exp, const std::map<int, int>& drops, bool hideReplay);
    void showBanner(bool won, Point place);

    WeakPtr<ResultPageDelegate> delegate_;
    Layer* content_ = nullptr;
    SpriteButton* ok_ = nullptr;
    int dropCount_ = 0;
    bool posted_ = false, claimed_ = false;
};

#pragma once
#include "UI/common/base/Page.h"
#include "UI/daily/DailyPageDelegates.h"

// The dungeons of one kind as tiles that lead there, and how often they may still be entered today.
class DailyCopyPage : public Page {
public:
    static DailyCopyPage* create(Dialog* dialog, CopyKind kind);

private:
    DailyCopyPage(Dialog* dialog, CopyKind kind) : Page(dialog), kind_(kind) {}
    void showCenter();
    void showBottom();
    void onBtnCopyClick(int building);

    CopyKind kind_;
};

#pragma once
#include "UI/daily/DailyJumps.h"

// The three lists of dungeons.
enum class CopyKind { Formations = 1, Copies, Stars };

// What the pages ask of the daily dialog. A page must expect to be gone when the call returns.
class DailyDestinyDeleGate {
public:
    virtual ~DailyDestinyDeleGate() = default;
    virtual void onBtnCopyClick(CopyKind kind) = 0;
    virtual void onBtnGotoOtherPageClick(daily::Destination destination) = 0;
};

class DailyActiveDeleGate : public DailyDestinyDeleGate {
public:
    // Boxes count from 0.
    virtual void onBtnBoxClick(int box) = 0;
    virtual void onBtnGetAwardClick() = 0;
};

#pragma once
#include "UI/copy/CopyDlg.h"
#include "logic/records/Copy.h"
#include "tests/panels/PanelTest.h"

// A player of level 70, number 10003 of server 1, who gets the server's answers by hand.
struct CopyTest : PanelTest {
    static constexpr std::uint64_t self = 1ull << 48 | 10003;

    CopyTest() {
        setLevel(70);
        model.getLoginVars().sid = 1;
        model.getLoginVars().uid = 10003;
        model.getCurrentCopyInfo() = {};
        model.getCurrentCopyProgressInfo() = {};
    }

    void land(int copyId) {
        CopyDlg::create(current(), copyId);
        pass(0.05f);
    }
};

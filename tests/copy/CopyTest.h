#pragma once
#include "UI/copy/CopyDlg.h"
#include "devserver/replies/Reply.h"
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

    static void receive(const Reply& reply) {
        MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
        pass(0.05f);
    }
    void land(int copyId) {
        CopyDlg::create(current(), copyId);
        pass(0.05f);
    }
    // How many nodes in sight show that text or picture.
    static int count(const std::string& text, Node* below = Stage::get().getScene()) {
        int found = below->getShownText() == text && below->isShown();
        for (const auto& child : below->getChildren()) found += count(text, child);
        return found;
    }
    // Presses, and lets the dialog appear that this opens.
    void choose(const std::string& text) {
        press(text);
        pass(0.05f);
    }
};

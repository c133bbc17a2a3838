#pragma once
#include "devserver/replies/Reply.h"
#include "tests/panels/PanelTest.h"

// The test plays the server, through the real parsers.
struct ModeTest : PanelTest {
    static void receive(const Reply& reply) {
        MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
        pass(0.1f);
    }
    // How many nodes in sight show that text or picture.
    static int count(const std::string& text, Node* below = Stage::get().getScene()) {
        int all = below->getShownText() == text && below->isShown();
        for (Node* child : below->getChildren()) all += count(text, child);
        return all;
    }
};

#pragma once
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "core/MsgCenter.h"
#include "devserver/replies/Reply.h"
#include "tests/panels/PanelTest.h"

// A player with an empty bag of ten places, whom messages reach through the real parsers.
class ShopTest : public PanelTest {
protected:
    ShopTest() {
        user.name = "我";
        user.capacity = 10;
    }

    static void receive(const Reply& reply) {
        MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
        pass(0.1f);
    }
    // Whether the line floats by within a few seconds.
    bool notices(const std::string& text) {
        for (int i = 0; i < 60 && !find(text); ++i) {
            ui->update(0.05f);
            frame(0.05f);
        }
        return find(text);
    }

    User& user = model.getUser();
};

#include "core/SendRequest.h"

#include "core/Answers.h"
#include "core/CommonUI.h"
#include "core/MsgCenter.h"
#include "scene/Node.h"

static void send(RequestId id, std::string_view body) {
    MsgCenter& center = *MsgCenter::sharedMsgCenter();
    const auto number = std::uint8_t(id.number);
    switch (id.way) {
        case RequestId::Awaited:
        case RequestId::Unawaited:
            center.send(number, body, id.way == RequestId::Awaited);
            return;
        case RequestId::Extended:
            center.sendEx(std::uint16_t(id.number), body);
            return;
        case RequestId::Group:
            return center.sendGroupMsg(number, body);
        case RequestId::SoulSystem:
            return center.sendSoulSystemMsg(number, body);
        case RequestId::Boss:
            return center.sendBossMsg(number, body);
        case RequestId::ChangeBasicInfo:
            return center.sendChangeBasicInfoMsg(number, body);
        case RequestId::Land:
            return center.sendLandMsg(number, body);
        case RequestId::Dealer:
            return center.sendDealerMsg(number, body);
        case RequestId::Stone:
            return center.sendStoneMsg(number, body);
        case RequestId::TurnTable:
            return center.sendTurnTableMsg(number, body);
    }
}

void blockScreenUntil(EventType answer) {
    // One for all the things that are asked for together.
    static WeakPtr<Node> shown;
    static EventType awaited{};
    if (!shown || !shown->isOnStage() || awaited != answer) {
        shown = CommonUI::sharedCommonUI()->showPendingWithoutExpired(answer, 0.5f);
        awaited = answer;
    }
    if (Node* sign = shown) answers::whenLost(sign, [sign] { sign->removeFromParent(); });
}

bool sendRequestBody(RequestId id, std::string_view body) {
    if (id.answer) {
        if (answers::isAwaited(id.answer, id.thing)) return false;
        answers::await(id.answer, id.thing);
    }
    send(id, body);
    if (id.blocksScreen) blockScreenUntil(id.answer);
    return true;
}

#include "core/SendRequest.h"

#include "core/CommonUI.h"
#include "core/MsgCenter.h"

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

void sendRequestBody(RequestId id, std::string_view body) {
    send(id, body);
    if (!id.holdsScreen) return;
    constexpr float seconds = 0.5f, untilSecondTap = 0.18f;
    // On a good line the answer is there before the second tap.
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(id.answer ? untilSecondTap : seconds);
    if (id.answer) CommonUI::sharedCommonUI()->showPending(id.answer, seconds);
}

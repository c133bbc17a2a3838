#include "core/SendRequest.h"

#include "core/CommonUI.h"
#include "core/MsgCenter.h"

void sendRequestBody(RequestId id, std::string_view body) {
    MsgCenter::sharedMsgCenter()->send(std::uint8_t(id.number),
                                       std::string(id.family.data(), id.familySize).append(body),
                                       id.way == RequestId::Awaited);
    if (!id.holdsScreen) return;
    if (!id.answer) {
        CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.5f);
        return;
    }
    // The answer closes the second indicator, on a good line before a second tap comes. The first one stops that tap.
    constexpr float untilSecondTap = 0.18f, untilSpinner = 0.5f;
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(untilSecondTap);
    CommonUI::sharedCommonUI()->showPending(id.answer, untilSpinner);
}

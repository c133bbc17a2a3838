#include "core/SendRequest.h"

#include "core/CommonUI.h"
#include "core/MsgCenter.h"

void sendRequestBody(RequestId id, std::string_view body) {
    MsgCenter::sharedMsgCenter()->send(std::uint8_t(id.number),
                                       std::string(id.family.data(), id.familySize).append(body),
                                       id.way == RequestId::Awaited);
    if (!id.holdsScreen) return;
    constexpr float seconds = 0.5f, untilSecondTap = 0.18f;
    // The answer ends its indicator, on a good line before the second tap. The other one stays until then.
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(id.answer ? untilSecondTap : seconds);
    if (id.answer) CommonUI::sharedCommonUI()->showPending(id.answer, seconds);
}

#include "UI/common/guide/GuideRequests.h"

#include "core/SendRequest.h"

void newbie::requestStepNoted(int step) {
    sendRequest(244, u8(0), "guide", std::to_string(step));  // the server wants the 0
}

/*
 * Sends a travel request only after ruling out, in this order, a journey under way, idling and the
 * building where the player already is.
 */
#include "logic/Travel.h"

#include "core/CommonUI.h"
#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Scene.h"

travel::Answer travel::moveTo(int building) {
    const City& city = model().getCity();
    if (city.toLoc) return UnderWay;
    if (isIdling()) {
        CommonUI::sharedCommonUI()->playLuaTextAction("当前正在挂机中,  无法进行移动 !");
        return HeldByIdling;
    }
    if (building == city.locID) return AlreadyThere;
    // The answer tells only that the request went out; the city is not changed here.
    sendRequest(160, u16(building));
    return Sent;
}

bool travel::isIdling() {
    return model().getIsHooking() || model().getIsCopyHooking() || model().getIsFormationing();
}

#include "logic/Travel.h"

#include "core/Answers.h"
#include "core/CommonUI.h"
#include "core/SendRequest.h"
#include "logic/DataManager.h"
#include "logic/records/Map.h"

travel::Answer travel::moveTo(int building) {
    const Answer answer = wouldMoveTo(building);
    if (answer == HeldByIdling) CommonUI::sharedCommonUI()->playLuaTextAction("当前正在挂机中,  无法进行移动 !");
    if (answer == Sent) sendRequest(answeredBy(EventType_CityInsideMove, 160), u16(building));
    return answer;
}

travel::Answer travel::wouldMoveTo(int building) {
    const City& city = model().getCity();
    // A second request would part the avatar, which flies to the first place, from the player on the server.
    if (city.toLoc || answers::isAwaited(EventType_CityInsideMove)) return UnderWay;
    if (isIdling()) return HeldByIdling;
    return building == city.locID ? AlreadyThere : Sent;
}

// The marks of the model say whose window belongs on the home map. The last report counts here: it may have come where
// no window heard of it.
bool travel::isIdling() {
    const auto goesOn = [](int report) { return report != Over && report != Lost && report != Cleared; };
    return (model().getIsHooking() && model().getHookInfo().time) ||
           (model().getIsCopyHooking() && goesOn(model().getCopyAutoFightInfo().type)) ||
           (model().getIsFormationing() && goesOn(model().getFormationAutoFightInfo().type));
}

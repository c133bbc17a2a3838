/*
 * Sends the deletion request to an address that carries the request's own parameters, and turns
 * the answer into one event with a code and a text.
 */
#include "platform/OpenMvAccountDeleteCommand.h"

#include <json/json.h>

#include "core/EventManager.h"
#include "core/Json.h"
#include "platform/PlatformSettings.h"

std::string OpenMvAccountDeleteCommand::getUrl() {
    const std::string query = get_.getUrl();
    return PlatformSettings::get().openPlatform + "api/deactiveAccount" + (query.empty() ? "" : "?" + query);
}

void OpenMvAccountDeleteCommand::decorate(Pair& get, Pair&, Pair&) {
    get.set("appid", 4);  // this game, among those of the makers
}

void OpenMvAccountDeleteCommand::process() {
    if (!succeeded()) return;
    Json::Value answer;
    // An answer that is no JSON or lacks a code still fires the event, with -1 and the fallback
    // text, so a listener treats both like any other refusal.
    const bool known = json::parse(received_, answer) && json::has(answer, "code");
    Pair payload;
    payload.set("code", known ? json::integer(json::member(answer, "code"), -1) : -1);
    payload.set("msg", known ? json::text(answer, "msg") : "未知错误");
    EventManager::sharedEventManager()->fire(EventType_AccountDelete, payload);
}

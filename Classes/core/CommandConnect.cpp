/*
 * Puts a request's address together from base, path and query, and hands a script request's answer
 * to its script function.
 */
#include "core/CoreSlots.h"
#include "core/HttpConnect.h"
#include "core/LuaHelper.h"

std::string CommandConnect::getUrl() {
    const std::string query = get_.getUrl();
    return slots::getAppUrl() + getPathUrl() + (query.empty() ? "" : "?" + query);
}

void LuaCommand::process() {
    if (!function_.empty()) LuaHelper::sharedLuaHelper()->execWithLuaValue(function_.c_str(), received_);
}

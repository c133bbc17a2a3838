#include <map>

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

// Made on the first use, since the commands register themselves in no fixed order.
static std::map<CommandType, commands::Make>& table() {
    static auto& entries = *new std::map<CommandType, commands::Make>;
    return entries;
}

void commands::add(CommandType type, Make make) {
    table()[type] = make;
}
bool commands::has(CommandType type) {
    return table().count(type) != 0;
}

CommandConnect* commands::make(CommandType type) {
    auto entry = table().find(type);
    return entry == table().end() ? new CommandConnect : entry->second();
}

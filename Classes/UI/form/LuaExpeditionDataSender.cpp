#include "UI/form/LuaExpeditionDataSender.h"

#include "UI/common/base/NotBuilt.h"

std::string LuaExpeditionDataSender::getExpeditionMapData() {
    notBuilt("LuaExpeditionDataSender");
    return {};
}

/*
 * Flattens the expedition's points into one string, with semicolons between points and commas
 * within them; without points it stays empty.
 */
#include "UI/form/LuaExpeditionDataSender.h"

#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Form.h"

std::string LuaExpeditionDataSender::getExpeditionMapData() {
    std::string text;
    for (const auto& [id, point] : model().expeditionMapPoints()) {
        if (!text.empty()) text += ";";
        text += format("%d,%d", id, point.state);
        for (int next : point.nextPoints) text += format(",%d", next);
    }
    return text;
}

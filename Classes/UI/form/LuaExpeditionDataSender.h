#pragma once
#include <string>

// Hands the expedition's map to its script, as text.
class LuaExpeditionDataSender {
public:
    static std::string getExpeditionMapData();
};

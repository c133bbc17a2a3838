#pragma once
#include <string>

// Hands the expedition's map to its script, as text.
class LuaExpeditionDataSender {
public:
    // Each point with its state and the points it leads to: "3,1,4,7;4,0".
    static std::string getExpeditionMapData();
};

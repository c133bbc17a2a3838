#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "core/Slot.h"

// What the model wants from the layers above it. Each slot carries the name of the function that it stands for.
namespace slots {

inline constinit Slot<void()> stopMusic{"SoundLogic::stop"};
inline constinit Slot<void()> initUpdate{"UpdateLogic::init"};
inline constinit Slot<void()> initRedPoints{"RedPointManager::init"};
inline constinit Slot<void(int activityId)> notifyRedPoint{"RedPointManager::notify"};
inline constinit Slot<std::string()> getVersion{"Client::getVersion"};
inline constinit Slot<int()> getPlatformId{"Client::getPlatformId"};
inline constinit Slot<std::string()> getDeviceUUID{"Platform::getUUID"};
inline constinit Slot<void(std::uint32_t reportId, std::string_view record)> addBattleData{
    "StoreBattleDate::addBattleData"};

}  // namespace slots

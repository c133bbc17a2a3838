/*
 * Looks up a tutorial step by id through steps_; the lambda fills StepInfo in the order of its
 * fields.
 */
#include "config/NewbieConfig.h"

#include "config/ConfigManager.h"

StepInfo NewbieConfig::getStepInfo(int id) {
    return copyOr(steps_.find(id, file_, "id", [](const Row& row) {
        return StepInfo{row.text("help"), row.integer("sword"), row.integer("text"), row.integer("mask")};
    }));
}

NewbieConfig* ConfigManager::getNewbieConfig(std::string cacheKey) {
    return cached<NewbieConfig>(cacheKey, "getNewbieConfig");
}

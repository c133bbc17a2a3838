/*
 * Looks up a figure by item id through models_, which gets the table and a reader for its row.
 */
#include "config/ModelConfig.h"

#include "config/ConfigManager.h"

ModelInfo ModelConfig::GetModelInfoById(int id) {
    return copyOr(models_.find(id, file_, "id", [](const Row& row) {
        return ModelInfo{row.integer("id"), row.text("model")};
    }));
}

ModelConfig* ConfigManager::getModelConfig(std::string cacheKey) {
    return cached<ModelConfig>(cacheKey, "getModelConfig");
}

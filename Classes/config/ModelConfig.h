#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// The figure into which a transform trump changes its wearer.
struct ModelInfo {
    int Id = 0;  // of the item
    std::string model;
};

class ModelConfig : public Config {
public:
    ModelInfo GetModelInfoById(int id);

private:
    TableReader file_{"config/modelConfig.xml"};
    CachedTable<ModelInfo> models_;
};

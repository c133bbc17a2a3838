#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct ModelInfo {
    int Id = 0;
    std::string model;
};

class ModelConfig : public Config {
public:
    ModelInfo GetModelInfoById(int id);

private:
    TableReader file_{"config/modelConfig.xml"};
    CachedTable<ModelInfo> models_;
};

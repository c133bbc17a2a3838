#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

struct PackExtendInfo {
    int capacity = 0;
    int gold = 0;
};

class PackExtendConfig : public Config {
public:
    // The next step above the capacity, {0, 0} after the last one.
    PackExtendInfo getPackExtendInfo(int capacity) const;

private:
    TableReader file_{"config/packextend.xml"};
};

#pragma once
#include <map>

#include "config/Config.h"

// A seal material with the three extra attributes it gives.
struct ShenQiEm {
    int goodId = 0;
    int extra_type1 = 0;
    int extra_type2 = 0;
    int extra_type3 = 0;
    int extra_value1 = 0;
    int extra_value2 = 0;
    int extra_value3 = 0;
};

class ShenQiEmConfig : public Config {
public:
    ShenQiEmConfig();

    // Null for an item that is no seal material. Valid as long as the table.
    const ShenQiEm* getInfoByID(int goodId) const;

private:
    std::map<int, ShenQiEm> materials_;
};

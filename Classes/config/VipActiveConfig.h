/*
 * Describes what a VIP level needs and brings, read from the table at each request.
 */
#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct VipActive {
    // Also 0 when the level has no row.
    int viplv = 0;
    int need = 0;  // gold topped up in all
    std::string text;
    std::string bonus;
};

class VipActiveConfig : public Config {
public:
    VipActive getVipActiveByViplv(int viplv) const;

private:
    TableReader file_{"config/vipactive.xml"};
};

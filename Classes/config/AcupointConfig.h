#pragma once
#include <cstdint>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct AcupointInfo {
    int id = 0;
    std::string name;
    std::uint8_t stage = 0;
    std::uint16_t level = 0;
    int exp = 0;
    std::uint16_t maxsoul = 0;
    int maxexp = 0;
    int plus = 0;
};

class AcupointConfig : public Config {
public:
    // Keeps the asked id and stage when there is no such row.
    AcupointInfo getAcupointByIdAndClass(int id, unsigned char cls) const;

private:
    TableReader file_{"config/acupoint.xml"};
};

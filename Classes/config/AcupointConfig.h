#pragma once
#include <cstdint>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// One of the stages in which an acupoint is opened.
struct AcupointInfo {
    int id = 0;
    std::string name;
    std::uint8_t stage = 0;
    // What it takes: the fighter's level, and cultivation.
    std::uint16_t level = 0;
    int exp = 0;
    // What it adds: to the limits of spirit power and of cultivation, and to the places for mind arts.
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

#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

class EvolutionStuffConfig : public Config {
public:
    // What the piece is forged into, 0 when it cannot be forged.
    int getTargetIdByEqId(int eqid) const;
    // The materials, "item,count" joined by "|"; empty when it cannot be forged.
    std::string getStuffByEqid(int eqid) const;

private:
    TableReader file_{"config/evolutionStuff.xml"};
};

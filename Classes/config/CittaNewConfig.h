#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct CittaNewInfor {
    int id = 0;
    int level = 0;
    std::string name;
    int pexp = 0;       // the cultivation that it takes to reach this level
    int cost = 0;       // the spirit power that it takes while it is worn
    int effect = 0;     // in CittaEffectConfig
    int fighterID = 0;  // the only fighter who may learn it, 0 for any
};

// Both lookups answer -1 in id, level, pexp, cost and effect for a mind art that does not exist.
class CittaNewConfig : public Config {
public:
    CittaNewInfor getCittaNewInforById(int id) const;
    CittaNewInfor getCittaNewInforByEffect(int effect) const;

private:
    TableReader file_{"config/cittaNew.xml"};
};

#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct CittaNewInfor {
    int id = 0;
    int level = 0;
    std::string name;
    int pexp = 0;
    int cost = 0;
    int effect = 0;
    int fighterID = 0;
};

// Both lookups answer -1 in id, level, pexp, cost and effect for a mind art that does not exist.
class CittaNewConfig : public Config {
public:
    CittaNewInfor getCittaNewInforById(int id) const;
    CittaNewInfor getCittaNewInforByEffect(int effect) const;

private:
    TableReader file_{"config/cittaNew.xml"};
};

#pragma once
#include <map>
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

struct EquipSuitInfor {
    int id = 0;
    std::string name;
    // Attribute sets granted with 2, 4, 6 and 8 pieces worn.
    int adds2 = 0;
    int adds4 = 0;
    int adds6 = 0;
    int adds8 = 0;
    std::string ids;
    std::vector<std::string> idList;
};

class EquipSuitConfig : public Config {
public:
    EquipSuitConfig();

    // The first set that has the item; id 0 without one.
    EquipSuitInfor getEquipSuitInforByEqId(int itemId) const;
    static bool isEquipmentBelongToSuit(int itemId, const EquipSuitInfor& suit);

private:
    TableReader file_{"config/equipSuit.xml"};
    std::map<std::string, Row> rowsByItem_;
};

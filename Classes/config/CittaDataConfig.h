#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// What all levels of one mind art share. The game only asks whether it has a row; nothing reads the other columns.
struct CittaDataInfor {
    int id = 0;  // the class: a mind art's id without the level
    std::string name;
    int rateInfo = 0;
    std::string moreInfo;
    int degree = 0;
    int maxlevel = 0;
};

class CittaDataConfig : public Config {
public:
    // Every number is -1 for a class that does not exist.
    CittaDataInfor getCittaDataInforById(int cittaClass) const;

private:
    TableReader file_{"config/cittaData.xml"};
};

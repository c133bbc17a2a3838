#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

struct EqSoulFormularInfo {
    int type = 0;
    int formular = 0;
    int level = 0;
    int realItemId = 0;
    int num = 0;
};

class EqSoulFormularConfig : public Config {
public:
    EqSoulFormularInfo getESFByTypeFormulaItemId(int type, int formular, int level) const;

private:
    TableReader file_{"config/eqSoulFormular.xml"};
};

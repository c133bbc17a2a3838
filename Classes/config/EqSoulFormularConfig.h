#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

// The material that infusing a piece of this type takes, by one of the formulas.
struct EqSoulFormularInfo {
    int type = 0;
    int formular = 0;
    int level = 0;  // a tier of five levels
    int realItemId = 0;
    int num = 0;
};

class EqSoulFormularConfig : public Config {
public:
    EqSoulFormularInfo getESFByTypeFormulaItemId(int type, int formular, int level) const;

private:
    TableReader file_{"config/eqSoulFormular.xml"};
};

#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "config/Config.h"

struct FormPosition {
    std::uint8_t grid = 0;  // the cell on the battlefield
    int prop = 0;           // the attribute set of who stands there
};

struct FormInfo {
    std::string name;
    std::map<int, FormPosition> positions;  // keyed 1 to 5
    // What raising it takes, one of each.
    int item1 = 0;
    int item2 = 0;
    int level = 0;  // the player's level that opens it
};

class FormConfig : public Config {
public:
    FormConfig();
    FormInfo getFormInfo(int id) const;
    const std::map<int, FormInfo>& getForms() const { return forms_; }

private:
    void initFormList();

    std::map<int, FormInfo> forms_;
};

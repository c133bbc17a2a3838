#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "config/Config.h"

struct FormPosition {
    std::uint8_t grid = 0;
    int prop = 0;
};

struct FormInfo {
    std::string name;
    std::map<int, FormPosition> positions;  // keyed 1 to 5
    int item1 = 0;
    int item2 = 0;
    int level = 0;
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

#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct HelpInfo {
    int id = 0;
    std::string title;
    std::string text;
};

class HelpConfig : public Config {
public:
    // The pages of the topic, numbered from 1.
    std::map<int, HelpInfo> getHelpInfo(int id) const;

private:
    TableReader file_{"config/help.xml"};
};

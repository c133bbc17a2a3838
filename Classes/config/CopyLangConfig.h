#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// The names and descriptions of the dungeons, by the numbers that CopyConfig has for them.
struct CopyLangInfo {
    int id = 0;
    std::string txt;
};

class CopyLangConfig : public Config {
public:
    CopyLangInfo GetCopyLangInfoById(int id) const;

private:
    TableReader file_{"config/copyLangA.xml"};
};

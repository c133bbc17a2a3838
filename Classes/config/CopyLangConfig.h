#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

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

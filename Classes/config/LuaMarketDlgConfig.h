#pragma once
#include <map>

#include "config/Config.h"
#include "config/LuaPageConfig.h"
#include "config/TableReader.h"

class LuaMarketDlgConfig : public Config {
public:
    // The market's one page group, under the key 1.
    std::map<int, LuaPageTab> getLuaMarketDlgInfo() const;

private:
    TableReader file_{"config/LuaMarketDlg.xml"};
};

#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// One tab of a dialog whose pages are filled by scripts.
struct LuaPageInfo {
    int id = 0;
    int type = 0;  // of the activity that it shows
    std::string tabName;
    std::string luaName;
    std::string moduleName;
    std::map<std::string, std::string> valueTypes;  // nothing reads them
};

// A dialog of such tabs, and the button that opens it.
struct LuaPageTab {
    int id = 0;
    int type = 0;    // where its button stands
    int btnNum = 0;  // the place of that button among the others
    std::string icon;
    int x = 0, y = 0;  // nothing reads them
    std::map<int, LuaPageInfo> tabs;
};

class LuaPageConfig : public Config {
public:
    // Writes all page groups into the player's model; groups that the file does not have stay.
    void refreshLuaPageTabs() const;
    // "1,gold|2,coin" is {1: gold, 2: coin}.
    static void SetValueTpyesSub(std::string text, std::map<std::string, std::string>& out);

private:
    TableReader file_{"config/luaPage.xml"};
};

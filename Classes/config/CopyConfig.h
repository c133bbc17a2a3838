#pragma once
#include <map>
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// Names and descriptions are numbers of texts in CopyLangConfig.
struct NpcItemInfo {
    int id = 0;
    int name = 0;
    std::string pos;
    std::vector<float> posValues;  // at least x and y
    std::string imgID;
    int dialog = 0;
};

struct FloorInfo {
    int level = 0;
    int name = 0;
    std::string map;
    std::string nextBtnPos;
    std::map<int, NpcItemInfo> npcs;
};

struct CopyInfo {
    int id = 0;
    int name = 0;
    int info = 0;
    int imgID = 0;
    int autocost = 0;  // of an auto run
    int enterlevel = 0;
    int buildId = 0;  // where it is entered; only in the two lists
    // Items that may drop: goods5 for whoever goes alone, goods6 for a team. No screen shows the others.
    std::string goods4;
    std::vector<float> goods4Values;
    std::string goods1;
    std::vector<float> goods1Values;
    std::string goods2;
    std::vector<float> goods2Values;
    std::string goods3;
    std::vector<float> goods3Values;
    std::string goods5;
    std::vector<float> goods5Values;
    std::string goods6;
    std::vector<float> goods6Values;
    std::map<int, FloorInfo> floors;
};

class CopyConfig : public Config {
public:
    CopyInfo GetCopyInfoById(int id);
    // These fill id, enterlevel and buildId only. The hard modes of star dungeons, from 151 on, are in neither.
    std::map<int, CopyInfo> GetCopyInfoList() const;
    std::map<int, CopyInfo> GetStarCopyInfoList() const;

    // All numbers but the last one lose their fraction, and scripts know it so.
    static void SetGoodsSub(std::string text, std::vector<float>& numbers);

private:
    std::map<int, CopyInfo> list(int first, int last) const;

    TableReader file_{"config/copy.xml"};
    CachedTable<CopyInfo> copies_;
};

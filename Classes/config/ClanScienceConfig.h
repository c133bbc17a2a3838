#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct ClanScienceInfo {
    int id = 0;
    std::string name;
    std::string mainInfo;
};

struct ClanSkillInfo {
    int id = 0;
    std::string name;
    std::string mainInfo;
};

// What a level requires and gives. A science requires a level of the clan, a skill one of the science limitID. main is
// the number in the text of the effect.
struct ClanSData {
    int level = 0;
    int limitID = 0;
    int limitLevel = 0;
    int main = 0;
    int donateNeed = 0;
};

struct ClanSKData {
    int level = 0;
    int limitID = 0;
    int limitLevel = 0;
    int main = 0;
    int donateNeed = 0;
};

struct ClanScienceDatas {
    std::map<int, ClanSData> datas;
};

struct ClanSkillDatas {
    std::map<int, ClanSKData> datas;
};

class ClanScienceConfig : public Config {
public:
    ClanScienceConfig();

    ClanScienceInfo GetClanScienceInfo(int id) const;
    ClanSkillInfo GetClanSkillInfo(int id) const;
    ClanScienceDatas GetClanScienceDatas(int id);
    ClanSkillDatas GetClanSkillDatas(int id);

private:
    void InitClanScienceInfos();
    void InitClanSkillInfos();

    TableReader scienceFile_{"config/clanScienceCfg.xml"};
    TableReader skillFile_{"config/clanSkillCfg.xml"};
    std::map<int, ClanScienceInfo> sciences_;
    std::map<int, ClanSkillInfo> skills_;
    CachedTable<ClanScienceDatas> scienceLevels_;
    CachedTable<ClanSkillDatas> skillLevels_;
};

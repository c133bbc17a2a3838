/*
 * Serves the clan's sciences and skills, which have the same layout but separate types and files,
 * through shared templates. Names and descriptions are read in full by the constructor, while the
 * levels of one id are read when they are asked for and go through a cache.
 */
#include "config/ClanScienceConfig.h"

#include "config/ConfigManager.h"

namespace {
template <class Info>
void readInfos(const char* path, std::map<int, Info>& infos) {
    for (Row row : TableReader(path)) {
        int id = row.integer("id");
        // A later row with the same id replaces the earlier one.
        infos[id] = {id, row.text("name"), row.text("mainInfo")};
    }
}

template <class Info>
Info infoOf(const std::map<int, Info>& infos, int id) {
    auto known = infos.find(id);
    // An unknown id gives a default record, with id 0 and empty texts.
    return known == infos.end() ? Info() : known->second;
}

template <class Levels>
Levels readLevels(const Row& row) {
    // The values are filled in by position, so their order must follow the fields of ClanSData and
    // ClanSKData alike.
    Levels levels;
    for (Row level : row)
        levels.datas[level.integer("level")] = {level.integer("level"), level.integer("limitID"),
                                                level.integer("limitLevel"), level.integer("main"),
                                                level.integer("donateNeed")};
    return levels;
}
}  // namespace

ClanScienceConfig::ClanScienceConfig() {
    InitClanScienceInfos();
    InitClanSkillInfos();
}

void ClanScienceConfig::InitClanScienceInfos() {
    readInfos("config/clanScienceCfgInfo.xml", sciences_);
}

void ClanScienceConfig::InitClanSkillInfos() {
    readInfos("config/clanSkillCfgInfo.xml", skills_);
}

ClanScienceInfo ClanScienceConfig::GetClanScienceInfo(int id) const {
    return infoOf(sciences_, id);
}

ClanSkillInfo ClanScienceConfig::GetClanSkillInfo(int id) const {
    return infoOf(skills_, id);
}

ClanScienceDatas ClanScienceConfig::GetClanScienceDatas(int id) {
    // The template argument picks the result type, since nothing in the reader's parameters would
    // tell it.
    return copyOr(scienceLevels_.find(id, scienceFile_, "id", readLevels<ClanScienceDatas>));
}

ClanSkillDatas ClanScienceConfig::GetClanSkillDatas(int id) {
    return copyOr(skillLevels_.find(id, skillFile_, "id", readLevels<ClanSkillDatas>));
}

ClanScienceConfig* ConfigManager::getClanScienceConfig(std::string cacheKey) {
    return cached<ClanScienceConfig>(cacheKey, "getClanScienceConfig");
}

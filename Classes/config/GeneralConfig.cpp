/*
 * Reads the fighters that can be recruited. Both the lookup by id and the list of recruits build
 * their entries with readGeneral, so a new column needs to be read in that one place. The lookup
 * keeps what it has found, while the list goes through the file at each call.
 */
#include "config/GeneralConfig.h"

#include "config/ConfigManager.h"

namespace {
GeneralInfo readGeneral(const Row& row) {
    GeneralInfo general;
    general.name = row.text("name");
    general.type = row.integer("type");
    general.gender = row.integer("gender");
    general.career = row.integer("career");
    general.level = row.integer("level");
    general.potential = row.decimal("potential");
    general.wit = row.decimal("wit");
    general.propId = row.integer("propId");
    general.skillId = row.integer("skillId");
    general.favorate = row.integer("favorate");
    general.dailyTask = row.integer("dailyTask");
    general.loyalty = row.integer("loyalty");
    general.goodValue = row.integer("goodValue");
    general.foothold = row.integer("foothold");
    general.favorTaskId = row.integer("favorTaskId");
    general.retrieveTaskId = row.integer("retrieveTaskId");
    // Unlike the other texts, this one is not fetched by a column name.
    general.content = row.content();
    general.model = row.integer("model");
    general.id = row.integer("id");
    return general;
}
}  // namespace

GeneralInfo GeneralConfig::getGeneralInfo(int id) {
    // An unknown id gives a default general with id 0. That is also the id of an own figure, so
    // for 0 the id does not tell a found row from a missing one.
    return copyOr(generals_.find(id, file_, "id", readGeneral));
}

std::vector<GeneralInfo> GeneralConfig::getGeneralInfoList() const {
    constexpr int lastOwnFigure = 9;
    std::vector<GeneralInfo> recruits;
    // Id 9 is still left out and 10 is taken.
    for (Row row : file_)
        if (row.integer("id") > lastOwnFigure) recruits.push_back(readGeneral(row));
    return recruits;
}

GeneralConfig* ConfigManager::getGeneralConfig(std::string cacheKey) {
    return cached<GeneralConfig>(cacheKey, "getGeneralConfig");
}

/*
 * Reads formation maps in two ways. A lookup by id gives one map with its flags and drops and
 * keeps it for the next call, while the list walks the file each time and fills just a few fields.
 * Both turn away ids that do not fit into one byte.
 */
#include "config/FormMapConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

namespace {
bool fitsOneByte(int id) {
    return id >= 0 && id <= 255;
}

FormFlagInfo readFlag(const Row& row) {
    FormFlagInfo flag;
    flag.id = row.integer("id");
    flag.spot = row.integer("spot");
    flag.pos = row.text("pos");
    flag.posValues = ListText::position(flag.pos, ListText::KeepFractions::OfAll);
    flag.scale = row.decimal("scale");
    flag.count = std::uint8_t(row.integer("count"));
    flag.imgName = row.text("imgName");
    flag.npcID = row.integer("npcID");
    return flag;
}

FormMapInfo readMap(const Row& row) {
    FormMapInfo map;
    map.id = std::uint8_t(row.integer("id"));
    map.name = row.text("name");
    map.autocost = row.integer("autocost");
    map.enterlevel = row.integer("enterlevel");
    map.goods = row.text("goods");
    FormMapConfig::SetGoodsSub(map.goods, map.goodsValues);
    // The child rows are the map's flags. Two flags with the same spot leave only the later one.
    for (Row child : row) {
        FormFlagInfo flag = readFlag(child);
        map.flags[flag.spot] = flag;
    }
    return map;
}
}  // namespace

FormMapInfo FormMapConfig::GetFormMapInfById(int id) {
    // Without this check a row with id 256 could be found and would come back with the id cut to
    // 0.
    return fitsOneByte(id) ? copyOr(maps_.find(id, file_, "id", readMap)) : FormMapInfo();
}

std::map<int, FormMapInfo> FormMapConfig::GetFormMapInfoList() const {
    std::map<int, FormMapInfo> maps;
    for (Row row : file_) {
        int id = row.integer("id");
        FormMapInfo map;
        map.id = std::uint8_t(id);
        map.enterlevel = row.integer("enterlevel");
        map.buildId = row.integer("buildId");
        // The test uses the id before it is cut. When an id is repeated, emplace keeps the first
        // row.
        if (fitsOneByte(id)) maps.emplace(id, map);
    }
    return maps;
}

void FormMapConfig::SetGoodsSub(std::string text, std::vector<float>& numbers) {
    // An empty text still gives one number, 0, so an empty result never stands for "no goods". Ids
    // pass through float, which holds each whole number exactly up to 16777216.
    numbers = ListText::numbers(text, ListText::KeepFractions::OfAll);
}

FormMapConfig* ConfigManager::getFormMapConfig(std::string cacheKey) {
    return cached<FormMapConfig>(cacheKey, "getFormMapConfig");
}

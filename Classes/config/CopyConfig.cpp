/*
 * Reads dungeons as a tree of copies, floors and figures. A lookup by id parses the whole tree
 * once through readCopy and keeps it in a cache, while the two lists scan the file and fill just
 * the fields they need. Lists of numbers are stored both as text and as parsed values.
 */
#include "config/CopyConfig.h"

#include <climits>

#include "config/ConfigManager.h"
#include "config/ListText.h"

namespace {
NpcItemInfo readFigure(const Row& row) {
    NpcItemInfo figure;
    figure.id = row.integer("id");
    figure.name = row.integer("name");
    figure.pos = row.text("pos");
    // The text stays in pos, and the parsed position keeps a fraction in its last number only:
    // "10.5,20.5" becomes 10 and 20.5.
    figure.posValues = ListText::position(figure.pos, ListText::KeepFractions::OfLast);
    figure.imgID = row.text("imgID");
    figure.dialog = row.integer("dialog");
    return figure;
}

FloorInfo readFloor(const Row& row) {
    FloorInfo floor;
    floor.level = row.integer("level");
    floor.name = row.integer("name");
    floor.map = row.text("map");
    floor.nextBtnPos = row.text("nextBtnPos");
    for (Row child : row) {
        NpcItemInfo figure = readFigure(child);
        // Keyed by the figure's id, so a repeated id on the same floor keeps the later figure.
        floor.npcs[figure.id] = figure;
    }
    return floor;
}

CopyInfo readCopy(const Row& row) {
    CopyInfo copy;
    copy.id = row.integer("id");
    copy.name = row.integer("name");
    copy.info = row.integer("info");
    copy.imgID = row.integer("imgID");
    copy.autocost = row.integer("autocost");
    copy.enterlevel = row.integer("enterlevel");
    // Fills the text and its numbers together, so the two cannot come from different columns.
    auto drops = [&row](const char* name, std::string& text, std::vector<float>& values) {
        text = row.text(name);
        CopyConfig::SetGoodsSub(text, values);
    };
    drops("goods4", copy.goods4, copy.goods4Values);
    drops("goods1", copy.goods1, copy.goods1Values);
    drops("goods2", copy.goods2, copy.goods2Values);
    drops("goods3", copy.goods3, copy.goods3Values);
    drops("goods5", copy.goods5, copy.goods5Values);
    drops("goods6", copy.goods6, copy.goods6Values);
    for (Row child : row) {
        FloorInfo floor = readFloor(child);
        // Floors are found by their level, not by their place in the file.
        copy.floors[floor.level] = floor;
    }
    return copy;
}
}  // namespace

CopyInfo CopyConfig::GetCopyInfoById(int id) {
    return copyOr(copies_.find(id, file_, "id", readCopy));
}

std::map<int, CopyInfo> CopyConfig::GetCopyInfoList() const {
    // There is no lower limit, so an id of 0 or below is listed too.
    return list(INT_MIN, 100);
}

std::map<int, CopyInfo> CopyConfig::GetStarCopyInfoList() const {
    return list(100, 150);  // 100 is in both lists
}

std::map<int, CopyInfo> CopyConfig::list(int first, int last) const {
    std::map<int, CopyInfo> copies;
    for (Row row : file_) {
        CopyInfo copy;
        copy.id = row.integer("id");
        copy.enterlevel = row.integer("enterlevel");
        copy.buildId = row.integer("buildId");
        // Both ends are included. emplace leaves an existing entry alone, so the first row with an
        // id wins.
        if (copy.id >= first && copy.id <= last) copies.emplace(copy.id, copy);
    }
    return copies;
}

void CopyConfig::SetGoodsSub(std::string text, std::vector<float>& numbers) {
    // Replaces what the vector held, so it can be reused without clearing.
    numbers = ListText::numbers(text, ListText::KeepFractions::OfLast);
}

CopyConfig* ConfigManager::getCopyConfig(std::string cacheKey) {
    return cached<CopyConfig>(cacheKey, "getCopyConfig");
}

/*
 * Finds buffs by id or by picture and keeps every row passed on the way in buffs_, which both
 * lookups share. The references returned point into that map, whose entries stay in place when
 * others are added.
 */
#include "config/SpecialBuffConfig.h"

#include "config/ConfigManager.h"

namespace {
SpecialBuffInfo readBuff(const Row& row) {
    return {row.integer("id"), row.text("name"), row.text("info"), row.text("pic"), row.integer("type")};
}
}  // namespace

const SpecialBuffInfo& SpecialBuffConfig::getSpecialBuffInfo(int id) {
    if (auto known = buffs_.find(id); known != buffs_.end()) return known->second;
    for (Row row : file_) {
        SpecialBuffInfo buff = readBuff(row);
        buffs_[buff.id] = buff;
        if (buff.id == id) break;
    }
    // An unknown id leaves an empty record here, so the next request for it needs no walk.
    return buffs_[id];
}

const SpecialBuffInfo& SpecialBuffConfig::getSpecialBuffFromPicId(int pic) {
    constexpr int unknownPicture = 10000;
    std::string wanted = std::to_string(pic);
    for (auto& [id, buff] : buffs_)
        if (buff.pic == wanted) return buff;
    for (Row row : file_) {
        SpecialBuffInfo buff = readBuff(row);
        // Rows already known were compared in the loop above.
        if (!buffs_.emplace(buff.id, buff).second || buff.pic != wanted) continue;
        // A row without an id answers as if there were none.
        return buffs_[buff.id ? buff.id : unknownPicture];
    }
    return buffs_[unknownPicture];
}

SpecialBuffConfig* ConfigManager::getSpecialBuffConfig(std::string cacheKey) {
    return cached<SpecialBuffConfig>(cacheKey, "getSpecialBuffConfig");
}

/*
 * Looks up monsters by id or by name. Both ways share monsters_, which is keyed by id, so a search
 * by name has to compare the stored monsters one by one before it turns to the table.
 */
#include "config/MonsterConfig.h"

#include "config/ConfigManager.h"

namespace {
MonsterInfo readMonster(const Row& row) {
    MonsterInfo monster;
    monster.name = row.text("name");
    monster.type = row.integer("type");
    monster.level = row.integer("level");
    monster.footHoldId = row.integer("footHoldId");
    monster.headImg = row.integer("headImg");
    monster.model = row.integer("model");
    monster.dialog = row.text("dialog");
    monster.talk = row.text("talk");
    return monster;
}
}  // namespace

MonsterInfo MonsterConfig::getMonsterInfo(int id) {
    return copyOr(monsters_.find(id, file_, "id", readMonster));
}

MonsterInfo MonsterConfig::getMonsterInfo(std::string name) {
    for (auto& [id, monster] : monsters_.all())
        if (monster.name == name) return monster;
    Row row = file_.find("name", name);
    // A row found by name is stored under its id; an unknown name gives the defaults and stores
    // nothing.
    return row ? monsters_.store(row.integer("id"), readMonster(row)) : MonsterInfo();
}

MonsterConfig* ConfigManager::getMonsterConfig(std::string cacheKey) {
    return cached<MonsterConfig>(cacheKey, "getMonsterConfig");
}

/*
 * Turns the row of one level into a record of attributes. Nothing is cached, so each call searches
 * the table and returns a fresh copy.
 */
#include "config/EqSoulConfig.h"

#include "config/ConfigManager.h"

EqSoulInfor EqSoulConfig::getEqSoulInforByLevel(int level) const {
    Row row = file_.find("level", level);
    // Without a row even level stays 0, which tells a miss from a hit for any level above 0.
    if (!row) return {};
    EqSoulInfor soul;
    soul.level = level;
    soul.attack = row.integer("attack");
    soul.defend = row.integer("defend");
    soul.critical = row.integer("critical");
    soul.pierce = row.integer("pierce");
    soul.action = row.integer("action");
    soul.tough = row.integer("tough");
    soul.criticaldmg = row.decimal("criticaldmg");
    soul.hp = row.integer("hp");
    return soul;
}

EqSoulConfig* ConfigManager::getEqSoulConfig(std::string cacheKey) {
    return cached<EqSoulConfig>(cacheKey, "getEqSoulConfig");
}

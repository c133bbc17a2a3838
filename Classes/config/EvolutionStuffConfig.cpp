/*
 * Answers from the row of a piece what it is forged into and from which materials. A missing row
 * needs no check, as it reads as 0 and empty text.
 */
#include "config/EvolutionStuffConfig.h"

#include "config/ConfigManager.h"

int EvolutionStuffConfig::getTargetIdByEqId(int eqid) const {
    return file_.find("eqid", eqid).integer("targetid");
}

std::string EvolutionStuffConfig::getStuffByEqid(int eqid) const {
    return file_.find("eqid", eqid).text("stuff");
}

EvolutionStuffConfig* ConfigManager::getEvolutionStuffConfig(std::string cacheKey) {
    return cached<EvolutionStuffConfig>(cacheKey, "getEvolutionStuffConfig");
}

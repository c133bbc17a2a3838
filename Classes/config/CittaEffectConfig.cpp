#include "config/CittaEffectConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

namespace {
constexpr const char* columns[qv::BASIC_ATTRIBUTE_COUNT] = {
    "str",  "vit", "dex",     "int", "wil", "cap",   "mp",  "mmp",    "patk",   "matk", "pdef",
    "mdef", "hp",  "anticrt", "spd", "hit", "dodge", "crt", "cdamge", "nondef", "cnt",  "antimagic"};
}  // namespace

CittaEffectInfor CittaEffectConfig::getCittaEffectInforById(int id) const {
    Row row = file_.find("id", id);
    if (!row) return {-1, 0, {}};
    // The skill is a decimal, cut to a whole number, and the lookup by skill cuts the values: both came with the game.
    CittaEffectInfor effect{id, ListText::whole(row.text("skill")), {}};
    for (int i = 0; i < qv::BASIC_ATTRIBUTE_COUNT; ++i) effect.values[i] = row.decimal(columns[i]);
    return effect;
}

CittaEffectInfor CittaEffectConfig::getCittaEffectInforBySkill(int skill) const {
    Row row = file_.find("skill", skill);
    if (!row) return {-1, 0, {}};
    CittaEffectInfor effect{row.integer("id"), skill, {}};
    for (int i = 0; i < qv::BASIC_ATTRIBUTE_COUNT; ++i) effect.values[i] = float(row.integer(columns[i]));
    return effect;
}

CittaEffectConfig* ConfigManager::getCittaEffectConfig(std::string cacheKey) {
    return cached<CittaEffectConfig>(cacheKey, "getCittaEffectConfig");
}

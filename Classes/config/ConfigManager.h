/*
 * Keeps one object per table under a text key and makes it on the first request. A getter passes
 * its key to cached, which looks in the map through getObject, checks the type, and stores a new
 * table through createObj if it finds none. The map owns the tables, and init hands them over for
 * release, after which the same getters build them anew. A pointer taken before init therefore no
 * longer belongs to the table that a getter returns after it.
 */
#pragma once
#include <map>
#include <string>

#include "config/Config.h"

// Names are enough here because the getters only pass pointers. The code that calls a table's
// methods includes that table's own header, and so does the code that defines its getter, since
// cached needs the complete type for new and dynamic_cast.
class ActiveAwardConfig;
class ActiveTaskConfig;
class AcupointConfig;
class AlertConfig;
class ArenaTypeConfig;
class AutoFightConfig;
class BattleBuffConfig;
class BattleConfig;
class BuffConfig;
class CittaConfig;
class CittaDataConfig;
class CittaEffectConfig;
class CittaNewConfig;
class ClanScienceConfig;
class ClimbTowerConfig;
class CopyConfig;
class CopyLangConfig;
class EqSoulConfig;
class EqSoulFormularConfig;
class EquipSuitConfig;
class EvolutionStuffConfig;
class FighterConfig;
class FighterHunHaiConfig;
class FighterHunHaiDescConfig;
class FighterIntroducConfig;
class FormConfig;
class FormMapConfig;
class GeneralConfig;
class HelpConfig;
class HotelQiYuanConfig;
class ItemConfig;
class ItemPropConfig;
class ItemUpgradeConfig;
class LevelConfig;
class LuaMarketDlgConfig;
class LuaPageConfig;
class MagicOffsetConfig;
class MapConfig;
class MapObjectConfig;
class MarketAvailableItemConfig;
class ModelConfig;
class MonsterConfig;
class NPCDialogConfig;
class NameConfig;
class NewbieConfig;
class PackExtendConfig;
class PlayerUIOffsetConfig;
class SevenDayActiveConfig;
class ShenQiEmConfig;
class ShenQiSkillUpgradeConfig;
class SkillConfig;
class SkillDataConfig;
class SkillFuWenConfig;
class SkillLevelConfig;
class SoulConfig;
class SoulSkillConfig;
class SoulStrengthConfig;
class SpecialBuffConfig;
class StoryAnimationConfig;
class StoryConfig;
class TaskConfig;
class TimeLimitGiftConfig;
class TowerConfig;
class VipActiveConfig;

// All tables. A table reads its files when it is first asked for and lives until the next start of the client. Take it
// from here wherever it is needed and keep no pointer.
class ConfigManager : public Ref {
public:
    // Made on the first call and never deleted, so the pointer itself stays good, unlike those to
    // the tables.
    static ConfigManager* sharedConfigManager();

    // Forgets all tables, so that the next lookup reads the files as they are then. This is called from inside events
    // and parsers that may stand in the middle of a table's list: the tables themselves live to the end of the frame.
    void init();

    // Scripts may name another key under which a table is kept; nobody else does.
    MapConfig* getMapConfig(std::string cacheKey = "getMapConfig");
    // The default key has to be the same text as the ownKey that the getter's definition gives to
    // cached. If they differed, a call without arguments would count as one with a foreign key.
    ItemConfig* getItemConfig(std::string cacheKey = "getItemConfig");
    // A fighter's record is read when its id is first asked for, not when the table is made.
    FighterConfig* getFighterConfig(std::string cacheKey = "getFighterConfig");
    NameConfig* getNameConfig(std::string cacheKey = "getNameConfig");
    ItemPropConfig* getItemPropConfig(std::string cacheKey = "getItemPropConfig");
    LevelConfig* getLevelConfig(std::string cacheKey = "getLevelConfig");
    BattleConfig* getBattleConfig(std::string cacheKey = "getBattleConfig");
    TaskConfig* getTaskConfig(std::string cacheKey = "getTaskConfig");
    MapObjectConfig* getMapObjectConfig(std::string cacheKey = "getMapObjectConfig");
    PackExtendConfig* getPackExtendConfig(std::string cacheKey = "getPackExtendConfig");
    // Keeps no records of its own: both of its lookups search the rows on each call.
    EvolutionStuffConfig* getEvolutionStuffConfig(std::string cacheKey = "getEvolutionStuffConfig");
    MonsterConfig* getMonsterConfig(std::string cacheKey = "getMonsterConfig");
    GeneralConfig* getGeneralConfig(std::string cacheKey = "getGeneralConfig");
    NPCDialogConfig* getNPCDialogConfig(std::string cacheKey = "getNPCDialogConfig");
    SkillConfig* getSkillConfig(std::string cacheKey = "getSkillConfig");
    // Single dungeons go through a cache, but the two dungeon lists are built from the rows on
    // every call, so hold on to a list rather than ask for it in a loop.
    CopyConfig* getCopyConfig(std::string cacheKey = "getCopyConfig");
    CopyLangConfig* getCopyLangConfig(std::string cacheKey = "getCopyLangConfig");
    AcupointConfig* getAcupointConfig(std::string cacheKey = "getAcupointConfig");
    FormConfig* getFormConfig(std::string cacheKey = "getFormConfig");
    ItemUpgradeConfig* getItemUpgradeConfig(std::string cacheKey = "getItemUpgradeConfig");
    CittaConfig* getCittaConfig(std::string cacheKey = "getCittaConfig");
    SkillDataConfig* getSkillDataConfig(std::string cacheKey = "getSkillDataConfig");
    SkillLevelConfig* getSkillLevelConfig(std::string cacheKey = "getSkillLevelConfig");
    FighterIntroducConfig* getFighterIntroducConfig(std::string cacheKey = "getFighterIntroducConfig");
    // The first call reads every floor, so it costs more than later ones.
    ClimbTowerConfig* getClimbTowerConfig(std::string cacheKey = "getClimbTowerConfig");
    StoryAnimationConfig* getStoryAnimationConfig(std::string cacheKey = "getStoryAnimationConfig");
    MagicOffsetConfig* getMagicOffsetConfig(std::string cacheKey = "getMagicOffsetConfig");
    TimeLimitGiftConfig* getTimeLimitGiftConfig(std::string cacheKey = "getTimeLimitGiftConfig");
    BattleBuffConfig* getBattleBuffConfig(std::string cacheKey = "getBattleBuffConfig");
    SpecialBuffConfig* getSpecialBuffConfig(std::string cacheKey = "getSpecialBuffConfig");
    PlayerUIOffsetConfig* getPlayerUIOffsetConfig(std::string cacheKey = "getPlayerUIOffsetConfig");
    // This table hands out references into itself, which end with the table. Copy what has to
    // outlast a call of init.
    FighterHunHaiConfig* getFighterHunHaiConfig(std::string cacheKey = "getFighterHunHaiConfig");
    FighterHunHaiDescConfig* getFighterHunHaiDescConfig(std::string cacheKey = "getFighterHunHaiDescConfig");
    HotelQiYuanConfig* getHotelQiYuanConfig(std::string cacheKey = "getHotelQiYuanConfig");
    ArenaTypeConfig* getArenaTypeConfig(std::string cacheKey = "getArenaTypeConfig");
    ActiveAwardConfig* getActiveAwardConfig(std::string cacheKey = "getActiveAwardConfig");
    ActiveTaskConfig* getActiveTaskConfig(std::string cacheKey = "getActiveTaskConfig");
    FormMapConfig* getFormMapConfig(std::string cacheKey = "getFormMapConfig");
    NewbieConfig* getNewbieConfig(std::string cacheKey = "getNewbieConfig");
    BuffConfig* getBuffConfig(std::string cacheKey = "getBuffConfig");
    AlertConfig* getAlertConfig(std::string cacheKey = "getAlertConfig");
    // The first call reads the names of all sciences and skills; levels follow by id.
    ClanScienceConfig* getClanScienceConfig(std::string cacheKey = "getClanScienceConfig");
    HelpConfig* getHelpConfig(std::string cacheKey = "getHelpConfig");
    SevenDayActiveConfig* getSevenDayActiveConfig(std::string cacheKey = "getSevenDayActiveConfig");
    VipActiveConfig* getVipActiveConfig(std::string cacheKey = "getVipActiveConfig");
    CittaDataConfig* getCittaDataConfig(std::string cacheKey = "getCittaDataConfig");
    CittaNewConfig* getCittaNewConfig(std::string cacheKey = "getCittaNewConfig");
    CittaEffectConfig* getCittaEffectConfig(std::string cacheKey = "getCittaEffectConfig");
    TowerConfig* getTowerConfig(std::string cacheKey = "getTowerConfig");
    EqSoulConfig* getEqSoulConfig(std::string cacheKey = "getEqSoulConfig");
    // The first call builds an index from items to sets, which later lookups use.
    EquipSuitConfig* getEquipSuitConfig(std::string cacheKey = "getEquipSuitConfig");
    SoulConfig* getSoulConfig(std::string cacheKey = "getSoulConfig");
    SoulStrengthConfig* getSoulStrengthConfig(std::string cacheKey = "getSoulStrengthConfig");
    SoulSkillConfig* getSoulSkillConfig(std::string cacheKey = "getSoulSkillConfig");
    StoryConfig* getStoryConfig(std::string cacheKey = "getStoryConfig");
    AutoFightConfig* getAutoFightConfig(std::string cacheKey = "getAutoFightConfig");
    ShenQiEmConfig* getShenQiEmConfig(std::string cacheKey = "getShenQiEmConfig");
    ShenQiSkillUpgradeConfig* getShenQiSkillUpgradeConfig(std::string cacheKey = "getShenQiSkillUpgradeConfig");
    // Its lookup walks the rows from the top on each call, as it matches three columns at once.
    EqSoulFormularConfig* getEqSoulFormularConfig(std::string cacheKey = "getEqSoulFormularConfig");
    SkillFuWenConfig* getSkillFuWenConfig(std::string cacheKey = "getSkillFuWenConfig");
    LuaPageConfig* getLuaPageConfig(std::string cacheKey = "getLuaPageConfig");
    MarketAvailableItemConfig* getMarketAvailableItemConfig(std::string cacheKey = "getMarketAvailableItemConfig");
    LuaMarketDlgConfig* getLuaMarketDlgConfig(std::string cacheKey = "getLuaMarketDlgConfig");
    ModelConfig* getModelConfig(std::string cacheKey = "getModelConfig");

private:
    // Gives null for an unknown key and adds no entry for it, which indexing the map would do.
    Config* getObject(const std::string& key) const;
    // Takes over the table and returns it. A table that was kept under the key before is
    // autoreleased, so pointers to it last until the end of the frame.
    Config* createObj(const std::string& key, Config* table);

    // The body of every getter: the table that is kept under the key, made when there is none. The key of another table
    // counts as the getter's own.
    template <class Table>
    Table* cached(const std::string& cacheKey, const char* ownKey) {
        // The cast also fails for a table of another class, so a caller never gets a pointer of
        // the wrong type, whatever key a script has chosen.
        if (Table* known = dynamic_cast<Table*>(getObject(cacheKey))) return known;
        // The key is taken by another table, which must stay: the getter falls back on its own
        // key. For example, getCopyConfig("getItemConfig") with the items loaded returns the table
        // under "getCopyConfig". The second call has equal keys, so it cannot recurse again.
        if (getObject(cacheKey) && cacheKey != ownKey) return cached<Table>(ownKey, ownKey);
        Table* made = new Table;
        // Reached when the key is free, or when a table of another class sits under the getter's
        // own key. In the second case createObj replaces that table, as there is no further key to
        // turn to.
        createObj(cacheKey, made);
        return made;
    }

    // One class may stand here several times under different keys, each with its own object and
    // its own cached rows.
    std::map<std::string, Config*> tables_;
};

// The tables of the game package.
inline ConfigManager& tables() {
    // The manager is looked up on each call, so this also works before anything else has touched
    // it.
    return *ConfigManager::sharedConfigManager();
}

#pragma once
#include <map>
#include <string>

#include "config/Config.h"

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
    static ConfigManager* sharedConfigManager();

    // Forgets all tables, so that the next lookup reads the files as they are then. This is called from inside events
    // and parsers that may stand in the middle of a table's list: the tables themselves live to the end of the frame.
    void init();

    // The key is the place where a table is kept. Only scripts may name one.
    MapConfig* getMapConfig(std::string key = "getMapConfig");
    ItemConfig* getItemConfig(std::string key = "getItemConfig");
    FighterConfig* getFighterConfig(std::string key = "getFighterConfig");
    NameConfig* getNameConfig(std::string key = "getNameConfig");
    ItemPropConfig* getItemPropConfig(std::string key = "getItemPropConfig");
    LevelConfig* getLevelConfig(std::string key = "getLevelConfig");
    BattleConfig* getBattleConfig(std::string key = "getBattleConfig");
    TaskConfig* getTaskConfig(std::string key = "getTaskConfig");
    MapObjectConfig* getMapObjectConfig(std::string key = "getMapObjectConfig");
    PackExtendConfig* getPackExtendConfig(std::string key = "getPackExtendConfig");
    EvolutionStuffConfig* getEvolutionStuffConfig(std::string key = "getEvolutionStuffConfig");
    MonsterConfig* getMonsterConfig(std::string key = "getMonsterConfig");
    GeneralConfig* getGeneralConfig(std::string key = "getGeneralConfig");
    NPCDialogConfig* getNPCDialogConfig(std::string key = "getNPCDialogConfig");
    SkillConfig* getSkillConfig(std::string key = "getSkillConfig");
    CopyConfig* getCopyConfig(std::string key = "getCopyConfig");
    CopyLangConfig* getCopyLangConfig(std::string key = "getCopyLangConfig");
    AcupointConfig* getAcupointConfig(std::string key = "getAcupointConfig");
    FormConfig* getFormConfig(std::string key = "getFormConfig");
    ItemUpgradeConfig* getItemUpgradeConfig(std::string key = "getItemUpgradeConfig");
    CittaConfig* getCittaConfig(std::string key = "getCittaConfig");
    SkillDataConfig* getSkillDataConfig(std::string key = "getSkillDataConfig");
    SkillLevelConfig* getSkillLevelConfig(std::string key = "getSkillLevelConfig");
    FighterIntroducConfig* getFighterIntroducConfig(std::string key = "getFighterIntroducConfig");
    ClimbTowerConfig* getClimbTowerConfig(std::string key = "getClimbTowerConfig");
    StoryAnimationConfig* getStoryAnimationConfig(std::string key = "getStoryAnimationConfig");
    MagicOffsetConfig* getMagicOffsetConfig(std::string key = "getMagicOffsetConfig");
    TimeLimitGiftConfig* getTimeLimitGiftConfig(std::string key = "getTimeLimitGiftConfig");
    BattleBuffConfig* getBattleBuffConfig(std::string key = "getBattleBuffConfig");
    SpecialBuffConfig* getSpecialBuffConfig(std::string key = "getSpecialBuffConfig");
    PlayerUIOffsetConfig* getPlayerUIOffsetConfig(std::string key = "getPlayerUIOffsetConfig");
    FighterHunHaiConfig* getFighterHunHaiConfig(std::string key = "getFighterHunHaiConfig");
    FighterHunHaiDescConfig* getFighterHunHaiDescConfig(std::string key = "getFighterHunHaiDescConfig");
    HotelQiYuanConfig* getHotelQiYuanConfig(std::string key = "getHotelQiYuanConfig");
    ArenaTypeConfig* getArenaTypeConfig(std::string key = "getArenaTypeConfig");
    ActiveAwardConfig* getActiveAwardConfig(std::string key = "getActiveAwardConfig");
    ActiveTaskConfig* getActiveTaskConfig(std::string key = "getActiveTaskConfig");
    FormMapConfig* getFormMapConfig(std::string key = "getFormMapConfig");
    NewbieConfig* getNewbieConfig(std::string key = "getNewbieConfig");
    BuffConfig* getBuffConfig(std::string key = "getBuffConfig");
    AlertConfig* getAlertConfig(std::string key = "getAlertConfig");
    ClanScienceConfig* getClanScienceConfig(std::string key = "getClanScienceConfig");
    HelpConfig* getHelpConfig(std::string key = "getHelpConfig");
    SevenDayActiveConfig* getSevenDayActiveConfig(std::string key = "getSevenDayActiveConfig");
    VipActiveConfig* getVipActiveConfig(std::string key = "getVipActiveConfig");
    CittaDataConfig* getCittaDataConfig(std::string key = "getCittaDataConfig");
    CittaNewConfig* getCittaNewConfig(std::string key = "getCittaNewConfig");
    CittaEffectConfig* getCittaEffectConfig(std::string key = "getCittaEffectConfig");
    TowerConfig* getTowerConfig(std::string key = "getTowerConfig");
    EqSoulConfig* getEqSoulConfig(std::string key = "getEqSoulConfig");
    EquipSuitConfig* getEquipSuitConfig(std::string key = "getEquipSuitConfig");
    SoulConfig* getSoulConfig(std::string key = "getSoulConfig");
    SoulStrengthConfig* getSoulStrengthConfig(std::string key = "getSoulStrengthConfig");
    SoulSkillConfig* getSoulSkillConfig(std::string key = "getSoulSkillConfig");
    StoryConfig* getStoryConfig(std::string key = "getStoryConfig");
    AutoFightConfig* getAutoFightConfig(std::string key = "getAutoFightConfig");
    ShenQiEmConfig* getShenQiEmConfig(std::string key = "getShenQiEmConfig");
    ShenQiSkillUpgradeConfig* getShenQiSkillUpgradeConfig(std::string key = "getShenQiSkillUpgradeConfig");
    EqSoulFormularConfig* getEqSoulFormularConfig(std::string key = "getEqSoulFormularConfig");
    SkillFuWenConfig* getSkillFuWenConfig(std::string key = "getSkillFuWenConfig");
    LuaPageConfig* getLuaPageConfig(std::string key = "getLuaPageConfig");
    MarketAvailableItemConfig* getMarketAvailableItemConfig(std::string key = "getMarketAvailableItemConfig");
    LuaMarketDlgConfig* getLuaMarketDlgConfig(std::string key = "getLuaMarketDlgConfig");
    ModelConfig* getModelConfig(std::string key = "getModelConfig");

private:
    Config* getObject(const std::string& key) const;
    Config* createObj(const std::string& key, Config* table);

    // The body of every getter. The key of another table counts as the getter's own.
    template <class Table>
    Table* table(const std::string& key, const char* ownKey) {
        if (Table* known = dynamic_cast<Table*>(getObject(key))) return known;
        if (getObject(key) && key != ownKey) return table<Table>(ownKey, ownKey);
        Table* made = new Table;
        createObj(key, made);
        return made;
    }

    std::map<std::string, Config*> tables_;
};

// The tables of the game package.
inline ConfigManager& tables() {
    return *ConfigManager::sharedConfigManager();
}

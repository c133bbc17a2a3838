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

    // Scripts may name the place where a table is kept; nobody else does.
    MapConfig* getMapConfig(std::string scriptKey = "getMapConfig");
    ItemConfig* getItemConfig(std::string scriptKey = "getItemConfig");
    FighterConfig* getFighterConfig(std::string scriptKey = "getFighterConfig");
    NameConfig* getNameConfig(std::string scriptKey = "getNameConfig");
    ItemPropConfig* getItemPropConfig(std::string scriptKey = "getItemPropConfig");
    LevelConfig* getLevelConfig(std::string scriptKey = "getLevelConfig");
    BattleConfig* getBattleConfig(std::string scriptKey = "getBattleConfig");
    TaskConfig* getTaskConfig(std::string scriptKey = "getTaskConfig");
    MapObjectConfig* getMapObjectConfig(std::string scriptKey = "getMapObjectConfig");
    PackExtendConfig* getPackExtendConfig(std::string scriptKey = "getPackExtendConfig");
    EvolutionStuffConfig* getEvolutionStuffConfig(std::string scriptKey = "getEvolutionStuffConfig");
    MonsterConfig* getMonsterConfig(std::string scriptKey = "getMonsterConfig");
    GeneralConfig* getGeneralConfig(std::string scriptKey = "getGeneralConfig");
    NPCDialogConfig* getNPCDialogConfig(std::string scriptKey = "getNPCDialogConfig");
    SkillConfig* getSkillConfig(std::string scriptKey = "getSkillConfig");
    CopyConfig* getCopyConfig(std::string scriptKey = "getCopyConfig");
    CopyLangConfig* getCopyLangConfig(std::string scriptKey = "getCopyLangConfig");
    AcupointConfig* getAcupointConfig(std::string scriptKey = "getAcupointConfig");
    FormConfig* getFormConfig(std::string scriptKey = "getFormConfig");
    ItemUpgradeConfig* getItemUpgradeConfig(std::string scriptKey = "getItemUpgradeConfig");
    CittaConfig* getCittaConfig(std::string scriptKey = "getCittaConfig");
    SkillDataConfig* getSkillDataConfig(std::string scriptKey = "getSkillDataConfig");
    SkillLevelConfig* getSkillLevelConfig(std::string scriptKey = "getSkillLevelConfig");
    FighterIntroducConfig* getFighterIntroducConfig(std::string scriptKey = "getFighterIntroducConfig");
    ClimbTowerConfig* getClimbTowerConfig(std::string scriptKey = "getClimbTowerConfig");
    StoryAnimationConfig* getStoryAnimationConfig(std::string scriptKey = "getStoryAnimationConfig");
    MagicOffsetConfig* getMagicOffsetConfig(std::string scriptKey = "getMagicOffsetConfig");
    TimeLimitGiftConfig* getTimeLimitGiftConfig(std::string scriptKey = "getTimeLimitGiftConfig");
    BattleBuffConfig* getBattleBuffConfig(std::string scriptKey = "getBattleBuffConfig");
    SpecialBuffConfig* getSpecialBuffConfig(std::string scriptKey = "getSpecialBuffConfig");
    PlayerUIOffsetConfig* getPlayerUIOffsetConfig(std::string scriptKey = "getPlayerUIOffsetConfig");
    FighterHunHaiConfig* getFighterHunHaiConfig(std::string scriptKey = "getFighterHunHaiConfig");
    FighterHunHaiDescConfig* getFighterHunHaiDescConfig(std::string scriptKey = "getFighterHunHaiDescConfig");
    HotelQiYuanConfig* getHotelQiYuanConfig(std::string scriptKey = "getHotelQiYuanConfig");
    ArenaTypeConfig* getArenaTypeConfig(std::string scriptKey = "getArenaTypeConfig");
    ActiveAwardConfig* getActiveAwardConfig(std::string scriptKey = "getActiveAwardConfig");
    ActiveTaskConfig* getActiveTaskConfig(std::string scriptKey = "getActiveTaskConfig");
    FormMapConfig* getFormMapConfig(std::string scriptKey = "getFormMapConfig");
    NewbieConfig* getNewbieConfig(std::string scriptKey = "getNewbieConfig");
    BuffConfig* getBuffConfig(std::string scriptKey = "getBuffConfig");
    AlertConfig* getAlertConfig(std::string scriptKey = "getAlertConfig");
    ClanScienceConfig* getClanScienceConfig(std::string scriptKey = "getClanScienceConfig");
    HelpConfig* getHelpConfig(std::string scriptKey = "getHelpConfig");
    SevenDayActiveConfig* getSevenDayActiveConfig(std::string scriptKey = "getSevenDayActiveConfig");
    VipActiveConfig* getVipActiveConfig(std::string scriptKey = "getVipActiveConfig");
    CittaDataConfig* getCittaDataConfig(std::string scriptKey = "getCittaDataConfig");
    CittaNewConfig* getCittaNewConfig(std::string scriptKey = "getCittaNewConfig");
    CittaEffectConfig* getCittaEffectConfig(std::string scriptKey = "getCittaEffectConfig");
    TowerConfig* getTowerConfig(std::string scriptKey = "getTowerConfig");
    EqSoulConfig* getEqSoulConfig(std::string scriptKey = "getEqSoulConfig");
    EquipSuitConfig* getEquipSuitConfig(std::string scriptKey = "getEquipSuitConfig");
    SoulConfig* getSoulConfig(std::string scriptKey = "getSoulConfig");
    SoulStrengthConfig* getSoulStrengthConfig(std::string scriptKey = "getSoulStrengthConfig");
    SoulSkillConfig* getSoulSkillConfig(std::string scriptKey = "getSoulSkillConfig");
    StoryConfig* getStoryConfig(std::string scriptKey = "getStoryConfig");
    AutoFightConfig* getAutoFightConfig(std::string scriptKey = "getAutoFightConfig");
    ShenQiEmConfig* getShenQiEmConfig(std::string scriptKey = "getShenQiEmConfig");
    ShenQiSkillUpgradeConfig* getShenQiSkillUpgradeConfig(std::string scriptKey = "getShenQiSkillUpgradeConfig");
    EqSoulFormularConfig* getEqSoulFormularConfig(std::string scriptKey = "getEqSoulFormularConfig");
    SkillFuWenConfig* getSkillFuWenConfig(std::string scriptKey = "getSkillFuWenConfig");
    LuaPageConfig* getLuaPageConfig(std::string scriptKey = "getLuaPageConfig");
    MarketAvailableItemConfig* getMarketAvailableItemConfig(std::string scriptKey = "getMarketAvailableItemConfig");
    LuaMarketDlgConfig* getLuaMarketDlgConfig(std::string scriptKey = "getLuaMarketDlgConfig");
    ModelConfig* getModelConfig(std::string scriptKey = "getModelConfig");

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

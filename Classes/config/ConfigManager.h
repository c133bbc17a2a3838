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
    MapConfig* getMapConfig(std::string place = "getMapConfig");
    ItemConfig* getItemConfig(std::string place = "getItemConfig");
    FighterConfig* getFighterConfig(std::string place = "getFighterConfig");
    NameConfig* getNameConfig(std::string place = "getNameConfig");
    ItemPropConfig* getItemPropConfig(std::string place = "getItemPropConfig");
    LevelConfig* getLevelConfig(std::string place = "getLevelConfig");
    BattleConfig* getBattleConfig(std::string place = "getBattleConfig");
    TaskConfig* getTaskConfig(std::string place = "getTaskConfig");
    MapObjectConfig* getMapObjectConfig(std::string place = "getMapObjectConfig");
    PackExtendConfig* getPackExtendConfig(std::string place = "getPackExtendConfig");
    EvolutionStuffConfig* getEvolutionStuffConfig(std::string place = "getEvolutionStuffConfig");
    MonsterConfig* getMonsterConfig(std::string place = "getMonsterConfig");
    GeneralConfig* getGeneralConfig(std::string place = "getGeneralConfig");
    NPCDialogConfig* getNPCDialogConfig(std::string place = "getNPCDialogConfig");
    SkillConfig* getSkillConfig(std::string place = "getSkillConfig");
    CopyConfig* getCopyConfig(std::string place = "getCopyConfig");
    CopyLangConfig* getCopyLangConfig(std::string place = "getCopyLangConfig");
    AcupointConfig* getAcupointConfig(std::string place = "getAcupointConfig");
    FormConfig* getFormConfig(std::string place = "getFormConfig");
    ItemUpgradeConfig* getItemUpgradeConfig(std::string place = "getItemUpgradeConfig");
    CittaConfig* getCittaConfig(std::string place = "getCittaConfig");
    SkillDataConfig* getSkillDataConfig(std::string place = "getSkillDataConfig");
    SkillLevelConfig* getSkillLevelConfig(std::string place = "getSkillLevelConfig");
    FighterIntroducConfig* getFighterIntroducConfig(std::string place = "getFighterIntroducConfig");
    ClimbTowerConfig* getClimbTowerConfig(std::string place = "getClimbTowerConfig");
    StoryAnimationConfig* getStoryAnimationConfig(std::string place = "getStoryAnimationConfig");
    MagicOffsetConfig* getMagicOffsetConfig(std::string place = "getMagicOffsetConfig");
    TimeLimitGiftConfig* getTimeLimitGiftConfig(std::string place = "getTimeLimitGiftConfig");
    BattleBuffConfig* getBattleBuffConfig(std::string place = "getBattleBuffConfig");
    SpecialBuffConfig* getSpecialBuffConfig(std::string place = "getSpecialBuffConfig");
    PlayerUIOffsetConfig* getPlayerUIOffsetConfig(std::string place = "getPlayerUIOffsetConfig");
    FighterHunHaiConfig* getFighterHunHaiConfig(std::string place = "getFighterHunHaiConfig");
    FighterHunHaiDescConfig* getFighterHunHaiDescConfig(std::string place = "getFighterHunHaiDescConfig");
    HotelQiYuanConfig* getHotelQiYuanConfig(std::string place = "getHotelQiYuanConfig");
    ArenaTypeConfig* getArenaTypeConfig(std::string place = "getArenaTypeConfig");
    ActiveAwardConfig* getActiveAwardConfig(std::string place = "getActiveAwardConfig");
    ActiveTaskConfig* getActiveTaskConfig(std::string place = "getActiveTaskConfig");
    FormMapConfig* getFormMapConfig(std::string place = "getFormMapConfig");
    NewbieConfig* getNewbieConfig(std::string place = "getNewbieConfig");
    BuffConfig* getBuffConfig(std::string place = "getBuffConfig");
    AlertConfig* getAlertConfig(std::string place = "getAlertConfig");
    ClanScienceConfig* getClanScienceConfig(std::string place = "getClanScienceConfig");
    HelpConfig* getHelpConfig(std::string place = "getHelpConfig");
    SevenDayActiveConfig* getSevenDayActiveConfig(std::string place = "getSevenDayActiveConfig");
    VipActiveConfig* getVipActiveConfig(std::string place = "getVipActiveConfig");
    CittaDataConfig* getCittaDataConfig(std::string place = "getCittaDataConfig");
    CittaNewConfig* getCittaNewConfig(std::string place = "getCittaNewConfig");
    CittaEffectConfig* getCittaEffectConfig(std::string place = "getCittaEffectConfig");
    TowerConfig* getTowerConfig(std::string place = "getTowerConfig");
    EqSoulConfig* getEqSoulConfig(std::string place = "getEqSoulConfig");
    EquipSuitConfig* getEquipSuitConfig(std::string place = "getEquipSuitConfig");
    SoulConfig* getSoulConfig(std::string place = "getSoulConfig");
    SoulStrengthConfig* getSoulStrengthConfig(std::string place = "getSoulStrengthConfig");
    SoulSkillConfig* getSoulSkillConfig(std::string place = "getSoulSkillConfig");
    StoryConfig* getStoryConfig(std::string place = "getStoryConfig");
    AutoFightConfig* getAutoFightConfig(std::string place = "getAutoFightConfig");
    ShenQiEmConfig* getShenQiEmConfig(std::string place = "getShenQiEmConfig");
    ShenQiSkillUpgradeConfig* getShenQiSkillUpgradeConfig(std::string place = "getShenQiSkillUpgradeConfig");
    EqSoulFormularConfig* getEqSoulFormularConfig(std::string place = "getEqSoulFormularConfig");
    SkillFuWenConfig* getSkillFuWenConfig(std::string place = "getSkillFuWenConfig");
    LuaPageConfig* getLuaPageConfig(std::string place = "getLuaPageConfig");
    MarketAvailableItemConfig* getMarketAvailableItemConfig(std::string place = "getMarketAvailableItemConfig");
    LuaMarketDlgConfig* getLuaMarketDlgConfig(std::string place = "getLuaMarketDlgConfig");
    ModelConfig* getModelConfig(std::string place = "getModelConfig");

private:
    Config* getObject(const std::string& key) const;
    Config* createObj(const std::string& key, Config* table);

    // The body of every getter: the table at that place, which is its own unless a script names one. The place of
    // another table counts as its own.
    template <class Table>
    Table* tableAt(const std::string& place, const char* ownPlace) {
        if (Table* known = dynamic_cast<Table*>(getObject(place))) return known;
        if (getObject(place) && place != ownPlace) return tableAt<Table>(ownPlace, ownPlace);
        Table* made = new Table;
        createObj(place, made);
        return made;
    }

    std::map<std::string, Config*> tables_;
};

// The tables of the game package.
inline ConfigManager& tables() {
    return *ConfigManager::sharedConfigManager();
}

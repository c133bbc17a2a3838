/*
 * Answers how a figure stands, sounds and speaks in battle. The speeches are read whole at
 * construction and searched in memory; the rest is looked up on demand and kept in a table of its
 * own for each question.
 */
#include "config/BattleConfig.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ListText.h"

BattleConfig::BattleConfig() {
    init();
}

// Adds to speeches_ without emptying it, so it is to run once, as the constructor does.
void BattleConfig::init() {
    for (Row row : TableReader("config/battleSpeak.xml"))
        speeches_.push_back({row.text("text"), row.integer("fighterId"), row.integer("type"), row.integer("id")});
}

Point BattleConfig::getPlayerOffset(std::string modelName, ActionType action) {
    const Offsets* offsets = offsets_.find(modelName);
    if (!offsets) {
        Row row = offsetFile_.find("id", modelName);
        auto number = [row](const char* axis, int pair, float usual) {
            std::string text = row.text(format("%s%d", axis, pair).c_str());
            // A missing number falls back by itself: 50 for x, 20 for y.
            return text.empty() ? usual : float(ListText::integer(text));
        };
        Offsets fresh;
        // The columns count from 1 like ActionType, the array from 0: the attack, action 3, reads
        // x3 and y3 and lies at index 2.
        for (int pair = 1; pair <= int(fresh.size()); ++pair)
            fresh[pair - 1] = {number("x", pair, 50), number("y", pair, 20)};
        // Stored even when the model has no row, so the fallback is not worked out again.
        offsets = &offsets_.store(modelName, fresh);
    }
    bool known = action >= ActionType_Defend && action <= ActionType_Ready;
    // An action outside 1 to 5 takes the anchor of Ready.
    return (*offsets)[(known ? action : ActionType_Ready) - 1];
}

SkillSoundEffect BattleConfig::getSkillSoundEffect(int skillKey) {
    if (auto* known = skillSounds_.find(skillKey)) return *known;
    Row row = skillSoundFile_.find("id", skillKey);
    // An unknown family is stored with the default sound too, which spares the next search.
    return skillSounds_.store(skillKey,
                              row ? SkillSoundEffect{row.text("sound"), row.integer("effect")} : SkillSoundEffect());
}

// The first line that fits both skill and speaker wins; without one the text is empty.
SpeakInfo BattleConfig::getBattleSpeak(int id, int fighterId) const {
    for (const SpeakInfo& speech : speeches_)
        if (speech.id == id && speech.fighterId == fighterId) return speech;
    return {};
}

std::string BattleConfig::getModelSound(std::string modelName) {
    if (auto* known = modelSounds_.find(modelName)) return *known;
    Row row = modelSoundFile_.find("id", modelName);
    return modelSounds_.store(modelName, row ? row.text("sound") : "monster");
}

std::string BattleConfig::getBattleBuffName(int id) {
    return copyOr(buffNames_.find(id, buffFile_, "id", [](const Row& row) { return row.text("name"); }));
}

BattleConfig* ConfigManager::getBattleConfig(std::string cacheKey) {
    return cached<BattleConfig>(cacheKey, "getBattleConfig");
}

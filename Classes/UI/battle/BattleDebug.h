#pragma once
#include <map>
#include <memory>
#include <string>

#include "logic/records/Battle.h"
#include "logic/rules/BattleRules.h"

class PlayerDebug;

// Tells a battle in words, line by line, in "battleRecord.txt". For developers: nothing in the game attaches one to a
// battle.
class BattleDebug {
public:
    BattleDebug();
    ~BattleDebug();

    void reset();
    void debugBattle(Battle battle);
    void pushDebugInfo(const std::string& text);
    const std::string& getText() const { return text_; }

private:
    void load(battleRules::Place place, const std::string& name);
    std::shared_ptr<PlayerDebug> figureAt(battleRules::Place place) const;
    void doAttack(const Action& action);
    void doDefend(const Action& action);
    void doEffect(const Action& action);
    void playHpAction(const Action& action, PlayerDebug& figure, std::int64_t amount);
    void write() const;

    Battle battle_;
    int step_ = 0;
    std::map<int, std::shared_ptr<PlayerDebug>> sideA_, sideB_;
    std::string text_;
};

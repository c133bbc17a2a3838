/*
 * Replays a battle without drawing it and puts what would be seen into numbered lines of text.
 * debugBattle() fills both sides with figures that only write, walks the steps from 1 up and lets
 * the attack, defence and effects of each add lines to one buffer, which goes to the file at the
 * end. The figures write through their owner, so each line carries the number that step_ holds at
 * that moment.
 */
#include "UI/battle/BattleDebug.h"

#include <fstream>

#include "base/Log.h"
#include "config/BattleConfig.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SpecialBuffConfig.h"
#include "logic/ServerName.h"
#include "logic/rules/SkillRules.h"

using namespace battleRules;

// A figure that says what it would show.
class PlayerDebug : public Figure {
public:
    // Holds a reference to the BattleDebug whose maps keep the figure, so a figure must not
    // outlive it.
    PlayerDebug(BattleDebug& owner, std::string label) : owner_(owner), label_(std::move(label)) {}
    const std::string& getLabel() const { return label_; }
    void pushDebugInfo(const std::string& text) { owner_.pushDebugInfo("(" + label_ + ")" + text); }

    void head_add(int id) override { pushDebugInfo(format("添加head，id: %d", id)); }
    void head_remove(int id) override { pushDebugInfo(format("移除head，id: %d", id)); }
    void icon_add(int id) override { pushDebugInfo(format("添加icon，id: %d", id)); }
    void icon_remove(int id) override { pushDebugInfo(format("移除icon，id: %d", id)); }
    void body_add(int id) override { pushDebugInfo(format("添加body，id: %d", id)); }
    void body_remove(int id) override { pushDebugInfo(format("移除body，id: %d", id)); }
    void buff_add(int id) override { pushDebugInfo(format("添加buff，id: %d ", id) + getSpecialBuffName(id)); }
    void buff_remove(int id) override { pushDebugInfo(format("移除buff，id: %d ", id) + getSpecialBuffName(id)); }
    void change_model(int id) override { pushDebugInfo(format("修改模型change_model，id: %d", id)); }
    void remove_model() override { pushDebugInfo("移除模型remove_model"); }
    void showBuffName(int id) override {
        pushDebugInfo("显示技能名字showBuffName: " + tables().getBattleConfig()->getBattleBuffName(id));
    }
    // Called by doEffect() itself, not through the Figure interface.
    void showSkill(int id) {
        pushDebugInfo("释放被动技能" + tables().getSkillDataConfig()->getSkillDataInfoBySkillId(id).name);
    }

private:
    static std::string getSpecialBuffName(int id) {
        // A buff is looked up by its picture id; one without a name adds nothing to the line.
        const std::string& name = tables().getSpecialBuffConfig()->getSpecialBuffFromPicId(id).name;
        return name.empty() ? "" : ",buff名字: " + name;
    }

    BattleDebug& owner_;
    std::string label_;
};

BattleDebug::BattleDebug() = default;
BattleDebug::~BattleDebug() = default;

void BattleDebug::reset() {
    // text_ stays: getText() still gives the last battle until debugBattle() clears it.
    sideA_.clear();
    sideB_.clear();
}

void BattleDebug::pushDebugInfo(const std::string& text) {
    text_ += format("战斗调试第%d步：%s \n", step_, text.c_str());
}

void BattleDebug::debugBattle(Battle battle) {
    reset();
    text_.clear();
    battle_ = std::move(battle);
    for (const auto& [slot, fighter] : battle_.attNpcData) load({true, slot}, fighter.name);
    for (const auto& [slot, fighter] : battle_.defNpcData) load({false, slot}, fighter.name);

    const int steps = int(battle_.actions.size());
    for (step_ = 1; step_ <= steps; ++step_) {
        // A step missing from the map is told as a default Action, so a gap in the numbers does
        // not shift the steps after it.
        const auto found = battle_.actions.find(std::uint32_t(step_));
        const Action action = found == battle_.actions.end() ? Action() : found->second;
        doAttack(action);
        doDefend(action);
        doEffect(action);
    }
    if (steps) write();
}

void BattleDebug::load(Place place, const std::string& name) {
    // Also replaces whoever stood on the slot, which is how doEffect() brings in a summoned
    // monster.
    if (!place.isValid()) return;
    const std::string shown = ServerName::splitBattleName(name, /*cutOwnServer*/ true).owner;
    (place.onSideA ? sideA_ : sideB_)[place.slot] = std::make_shared<PlayerDebug>(
        *this, format(place.onSideA ? "己方%d %s" : "敌方%d %s", place.slot, shown.c_str()));
}

std::shared_ptr<PlayerDebug> BattleDebug::figureAt(Place place) const {
    const auto& side = place.onSideA ? sideA_ : sideB_;
    const auto found = side.find(place.slot);
    return found == side.end() ? nullptr : found->second;
}

void BattleDebug::doAttack(const Action& action) {
    if (action.actionType == statusStep) return;
    for (const Attack& attack : action.attacks) {
        // An attacker whose place holds no figure gets no line.
        const auto figure = figureAt(actorAt(action, attack.charId));
        if (!figure) continue;
        if (isAttack(action.actionType)) {
            figure->pushDebugInfo("(attack逻辑)发动普通攻击");
        } else if (isSkill(action.actionType)) {
            const SkillDataInfo skill = tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillOf(action));
            figure->pushDebugInfo("(attack逻辑)释放技能" + skill.name +
                                  (skill.isPeerless() ? ",该技能是无双技能" : ""));
        }
    }
}

void BattleDebug::doDefend(const Action& action) {
    // An attackPoint of slotCount or more is no place on the grid, so nobody is told as struck.
    if (action.actionType == statusStep || action.attackPoint >= slotCount) return;
    if (const auto figure = figureAt(placeOf(action, action.attackPoint)))
        figure->pushDebugInfo(isDodged(action) ? "(defend逻辑)受击,但是闪避了" : "(defend逻辑)受击");
}

void BattleDebug::doEffect(const Action& action) {
    for (const Effect& effect : action.effects) {
        const Place place = placeOf(action, effect.charId);
        // Taken before load() may replace the entry. The shared_ptr keeps the former figure alive,
        // and the remaining lines of this effect are about him; on an empty place a summons gets
        // no line.
        const auto figure = figureAt(place);
        if (effect.effectType1 == Summon)
            load(place, tables().getMonsterConfig()->getMonsterInfo(int(effect.damage)).name);
        if (!figure) continue;
        if (const auto amount = amountOf(effect)) playHpAction(action, *figure, *amount);
        if (effect.effectType1 == PassiveSkill) figure->showSkill(passiveSkillOf(effect));
        if (effect.effectType1 == Dodge) figure->pushDebugInfo("(effect逻辑)人物闪避");
        if (effect.effectType1 == Resisted || effect.effectType1 == Resisted2)
            figure->pushDebugInfo("(effect逻辑)人物抵抗");
        // Works on the Figure interface, so what it calls there ends up as lines of text.
        show(effect, *figure);
        // Stands inside the loop: a skill with three effects on figures that are present gives
        // three such lines.
        if (isSkill(action.actionType)) {
            const int family = SkillRules::classOf(skillOf(action));
            figure->pushDebugInfo(format("播放技能特效zzz/magic/magic_%d.plist",
                                         tables().getBattleConfig()->getSkillSoundEffect(family).effect));
        }
    }
}

void BattleDebug::playHpAction(const Action& action, PlayerDebug& figure, std::int64_t amount) {
    // With several attackers nothing says whose hit it was.
    if (action.attacks.size() != 1) return;
    std::string text = "(血量变化)HP: " + std::to_string(amount);
    const auto actor = figureAt(actorAt(action, action.attacks.front().charId));
    // The actor is named only for a critical or piercing hit. With both bits set the text says
    // critical.
    if (actor && action.actionType & (Critical | Pierced))
        text += "作用者(" + actor->getLabel() + ")," + (action.actionType & Critical ? "暴击" : "破击");
    figure.pushDebugInfo(text);
}

void BattleDebug::write() const {
    // The stream replaces an older file, so it holds one battle. Binary mode leaves the line ends
    // as they are in text_.
    std::ofstream("battleRecord.txt", std::ios::binary) << text_;
}

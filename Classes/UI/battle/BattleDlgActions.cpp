/*
 * Turns one recorded step at a time into animations and then into its lasting results.
 * runNextAction() takes a step once step_ is 0, draws it at once or after a spoken line, and
 * queues the counterattack, the settling and onActionEndded() as one sequence. step_ stays set
 * throughout, so the stages read the same step through currentAction(); putting it back to 0 lets
 * the next one begin. Figures are looked up anew at each stage, since a summons can change who
 * stands on a place.
 */
#include "UI/battle/BattleDlg.h"
#include "UI/battle/BattlePieces.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "logic/rules/SkillRules.h"
#include "scene/Motions.h"

// How one step of the battle is played. It is drawn at its start; when its animations are through, a struck target may
// strike back, and hit points and deaths are settled.

using namespace battleRules;

namespace {

constexpr int auraStatus = 0, fullAura = 100;

SpeakInfo speechOf(const Player* figure, const Action& action) {
    return tables().getBattleConfig()->getBattleSpeak(SkillRules::classOf(skillOf(action)), figure->getFighterID());
}
// Spoken while the figure acts, or before.
enum SpeechType { SpokenWithSkill = 0, SpokenBefore = 1 };

}  // namespace

const Action& BattleDlg::currentAction() const {
    // Static, because the function returns a reference. It also stands for step 0 and for numbers
    // missing from the record.
    static const Action nothing;
    const auto found = battle_.actions.find(std::uint32_t(step_));
    return found == battle_.actions.end() ? nothing : found->second;
}

Player* BattleDlg::getDoAttPlayer() const {
    const Action& action = currentAction();
    return action.attacks.size() == 1 ? figureAt(actorAt(action, action.attacks.front().charId)) : nullptr;
}

void BattleDlg::runNextAction() {
    // Called each frame; step_ holds it off until the running sequence has reached
    // onActionEndded().
    if (step_ != 0 || played_ >= battle_.actions.size()) return;
    step_ = played_ + 1;
    const Action& action = currentAction();
    const bool isStatus = action.actionType == statusStep;
    if (isStatus && action.effects.empty() && action.statuss.empty()) return onActionEndded();

    clearAllEvents();
    const bool speaks = needSpeak(action);
    if (!speaks) drawAction();

    bool showsSkill = false;
    for (const Effect& effect : action.effects) showsSkill |= effect.effectType1 == PassiveSkill;
    const bool isStruckBack = counterOf(action) && getDoAttPlayer();
    const auto call = [this](void (BattleDlg::*step)()) { return Call::create({this, step}); };
    std::vector<Motion*> moments;
    if (speaks) moments = {Delay::create(0.9f), call(&BattleDlg::drawAction)};
    // A plain hit takes 1.2 + 0.5 = 1.7 seconds of battle time. With a counterattack it is 1.2 +
    // 0.8 + 0.5 = 2.5, and 0.9 more with a line spoken before. A status step takes 0.1 + 0.5 =
    // 0.6, unless a passive skill has to be seen.
    moments.push_back(Delay::create(isStatus && !showsSkill ? 0.1f : 1.2f));
    if (isStruckBack) moments.insert(moments.end(), {call(&BattleDlg::doAgainst), Delay::create(0.8f)});
    moments.push_back(call(&BattleDlg::doEndded));
    // Comes after doEndded(), so that the attacker's hit points after the counterattack are the
    // ones that remain.
    if (isStruckBack) moments.push_back(call(&BattleDlg::doAgainstEndded));
    moments.insert(moments.end(), {Delay::create(0.5f), call(&BattleDlg::onActionEndded)});
    runMotion(Sequence::create(moments));
}

void BattleDlg::onActionEndded() {
    // Without a running step there is nothing to count; played_ would otherwise fall to 0 and the
    // battle start over.
    if (step_ == 0) return;
    played_ = std::exchange(step_, 0);
    if (played_ >= battle_.actions.size()) onBattleEndded();
}

// Whoever was still on the way home when the last step ended stands on his place again.
void BattleDlg::clearAllEvents() {
    for (const bool onSideA : {true, false}) {
        for (const auto& [slot, figure] : onSideA ? sideA_ : sideB_) {
            // A dead figure is left where it fell; only its skill and hit point state is set up
            // anew.
            if (!figure->isDead()) {
                figure->clearAllEvents();
                figure->setPosition(getLayerPoint({onSideA, slot}));
            }
            figure->initSkill();
            figure->initHpAction();
        }
    }
}

bool BattleDlg::needSpeak(const Action& action) {
    if (!isSkill(action.actionType)) return false;
    // The first attacker with a line of the kind spoken before is the only one to speak here, and
    // the result true makes runNextAction() put off the drawing by 0.9 seconds.
    for (const Attack& attack : action.attacks) {
        Player* figure = figureAt(actorAt(action, attack.charId));
        if (!figure) continue;
        const SpeakInfo speech = speechOf(figure, action);
        if (speech.id == 0 || speech.type != SpokenBefore) continue;
        speak(figure, speech.text);
        return true;
    }
    return false;
}

void BattleDlg::drawAction() {
    const Action& action = currentAction();
    doAttack(action);
    doDefend(action);
    doEffect(action);
    doStatus(action);
}

void BattleDlg::doAttack(const Action& action) {
    if (action.actionType == statusStep) return;
    const Place target = placeOf(action, action.attackPoint);
    for (const Attack& attack : action.attacks) {
        const Place own = actorAt(action, attack.charId);
        Player* figure = figureAt(own);
        if (!figure) continue;
        if (isAttack(action.actionType)) {
            if (!target.isValid()) continue;
            // One row in front of the target.
            const Point front = getLayerPoint(target) + rowStep() * (own.onSideA ? 1.0f : -1.0f);
            // The blow waits for the run of 0.3 seconds to end. Its sound comes at 0.7, the moment
            // at which doDefend() lets the target react.
            figure->runMotion(Sequence::create(
                {MoveTo::create(0.3f, front),
                 Call::create({figure, [figure] { figure->addUnionAction(ActionType_Attack, Player::RunBack); }})}));
            figure->playAction(ActionType_Move);
            if (isDodged(action))
                playSoundLater(0.5f, "miss");
            else
                playSoundLater(0.7f, "normalattack");
        } else if (isSkill(action.actionType)) {
            figure->addUnionAction(ActionType_Magic, Player::BeReady);
            const SpeakInfo speech = speechOf(figure, action);
            if (speech.id != 0 && speech.type == SpokenWithSkill) speak(figure, speech.text);
            playSkillAction(skillOf(action));
            judgePlayWsSkill(getLayerPoint(own), skillOf(action));  // a flourish, if it is a peerless one
        }
    }
}

void BattleDlg::doPlayerMoveBack(Player* figure) {
    // isAttack() serves as the side here, not as a sign that the figure is striking: index 3 of
    // side A goes home to slot 3 of side A.
    figure->runMotion(MoveTo::create(0.1f, getLayerPoint({figure->isAttack(), figure->getIndex()})));
}

void BattleDlg::doDefend(const Action& action) {
    // A dodged blow gets no reaction here; doEffect() shows the dodge from an effect of its own.
    if (action.actionType == statusStep || action.attackPoint >= slotCount || isDodged(action)) return;
    Player* target = figureAt(placeOf(action, action.attackPoint));
    if (!target) return;
    target->runMotion(Sequence::create(
        {Delay::create(0.7f),
         Call::create({target, [target] { target->addUnionAction(ActionType_Defend, Player::BeReadyAfterHit); }})}));
}

void BattleDlg::doEffect(const Action& action) {
    for (const Effect& effect : action.effects) {
        const Place place = placeOf(action, effect.charId);
        if (!place.isValid()) continue;
        // Looked up before the summons, so the hit points and effects go to the former figure, and
        // a summons to an empty place ends at the check for null below.
        Player* figure = figureAt(place);
        if (effect.effectType1 == Summon) summon(place, effect);
        if (!figure) continue;

        // The step's type also has the bits for a piercing and for a critical hit.
        playHpAction(figure, amountOf(effect).value_or(0), /*hitBits*/ action.actionType, /*delayed*/ true);
        if (effect.effectType1 == PassiveSkill) figure->showSkill(passiveSkillOf(effect));
        if (isSkill(action.actionType)) playMagicEffect(place, skillOf(action));
        if (effect.effectType1 == Dodge) playShanbi(figure, place);
        if (effect.effectType1 == Resisted || effect.effectType1 == Resisted2)
            playFlag("battle/action/dikang.png", getPlayerPoint(place) + Point(100, 100), /*z*/ 62, /*delay*/ 0.8f,
                     /*seconds*/ 0.7f);
        show(effect, *figure);
    }
}

// The one who comes takes the place at once; who stood there stays behind him.
void BattleDlg::summon(Place place, const Effect& effect) {
    const int monster = int(effect.damage);
    loadPlayer(place, monster, tables().getMonsterConfig()->getMonsterInfo(monster).name, /*colour*/ 1,
               /*hpPercent*/ 100, /*peerless*/ false);
    Attacker fighter;
    // The newcomer's full strength is what hpLeft says, and doEndded() measures against it: 500
    // left of a maximum of 500. Only battle_ is changed, so a replay summons him again.
    fighter.curHP = fighter.maxHP = effect.hpLeft;
    (place.onSideA ? battle_.attNpcData : battle_.defNpcData)[std::uint8_t(place.slot)] = fighter;
}

void BattleDlg::doStatus(const Action& action) {
    if (!isSkill(action.actionType)) return;
    for (const Status& status : action.statuss) {
        const Place place = placeOf(action, status.charId);
        if (status.type == auraStatus && status.skillId != 0 && figureAt(place))
            playMagicEffect(place, int(status.skillId));
    }
}

void BattleDlg::doAgainst() {
    const Action& action = currentAction();
    const Effect* counter = counterOf(action);
    Player* attacker = getDoAttPlayer();
    if (!counter || !attacker) return;
    // Widened to a signed type before the minus, so that an unsigned damage cannot wrap round. The
    // loss is shown even if the one who strikes back has no figure.
    playHpAction(attacker, -std::int64_t(counter->counterDamage), /*hitBits*/ 0, /*delayed*/ true);
    Player* figure = figureAt(placeOf(action, counter->charId));
    if (!figure) return;
    playAgainstAction(figure);
    figure->addUnionAction(ActionType_Attack, Player::BeReady);
    playSoundLater(0.5f, "normalattack");
}

void BattleDlg::doEndded() {
    const Action& action = currentAction();
    for (const Status& status : action.statuss) {
        Player* figure = figureAt(placeOf(action, status.charId));
        // At 100 the figure turns angry; at 99, as after a drop, it is calm again.
        if (figure && status.type == auraStatus) figure->setIsAngry(status.newValue >= fullAura);
    }
    // A later effect of the same step may save who had no hit points left.
    std::list<Player*> dying;
    for (const Effect& effect : action.effects) {
        const Place place = placeOf(action, effect.charId);
        Player* figure = figureAt(place);
        if (!figure) continue;
        const std::uint32_t left = effect.effectType1 == HealedOverTime ? effect.rhpLeft : effect.hpLeft;
        // Taking the figure out first keeps it in the list at most once. With effects that leave 0
        // and then 120 it is removed, gets its bar for 120 and lives; with 120 and then 0 it dies.
        const bool wasDying = dying.remove(figure) != 0;
        if (left == 0) {
            dying.push_back(figure);
            continue;
        }
        figure->setHPPercent(hpPercent(left, maxHpAt(place)));
        if (wasDying) playHpAction(figure, left, /*hitBits*/ 0, /*delayed*/ false);
    }
    for (Player* figure : dying) figure->die();
}

void BattleDlg::doAgainstEndded() {
    const Action& action = currentAction();
    const Effect* counter = counterOf(action);
    Player* attacker = getDoAttPlayer();
    // A counterattack without damage leaves the attacker as doEndded() settled him: its
    // counterhpLeft is not read.
    if (!counter || !attacker || counter->counterDamage == 0) return;
    const Place place = actorAt(action, action.attacks.front().charId);
    attacker->setHPPercent(hpPercent(counter->counterhpLeft, maxHpAt(place)));
    if (counter->counterhpLeft == 0) attacker->die();
}

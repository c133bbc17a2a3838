/*
 * Draws one fighter and runs its animations. Queued actions are played one after another: update
 * starts the next when busy_ is false, and the model's report through onActionNextId clears busy_
 * again. playAction goes around that queue. Effects are kept in maps from id to sprite, so they
 * can be taken off again and placed anew when a substitute model changes the height of the head.
 * Dying clears those maps but leaves the figure itself in place.
 */
#include "UI/battle/Player.h"

#include <cmath>

#include "UI/battle/BattlePieces.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/PlayerUIOffsetConfig.h"
#include "core/Lang.h"
#include "files/Files.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "scene/Motions.h"

namespace {

constexpr int angryEffect = 100;  // the last one that there is

Point whole(float x, float y) {
    return {std::trunc(x), std::trunc(y)};
}

}  // namespace

Player::Player(const std::string& model, bool isAttack, int index, PlayerDelegate* delegate)
    : modelId_(model), index_(index), isAttack_(isAttack), delegate_(delegate) {}

// The figure is fully built before it joins the parent. Without a parent it is only autoreleased,
// and the caller has to keep it.
Player* Player::create(const std::string& model, const std::string& name, int colour, Node* parent, int z,
                       bool isAttack, int index, PlayerDelegate* delegate) {
    auto* figure = autoreleased(new Player(model, isAttack, index, delegate));
    figure->init(name, colour);
    if (parent) parent->addChild(figure, z);
    return figure;
}

void Player::init(const std::string& name, int colour) {
    setContentSize(ui().getSize(100, 100));
    // Dying, it fades with everything on it.
    setCascade(true);

    // A name that splits is shown as its owner, with the fighter in brackets on a line of its own;
    // any other name is shown whole.
    const ServerName::BattleName parts = ServerName::splitBattleName(name, /*cutOwnServer*/ true);
    const std::string shown = parts.inParts ? parts.owner : Lang::sharedLang()->encode(name);
    constexpr int labelTag = 2;  // came with the game
    // Battles count the colours from 0, which is green.
    name_ = ui().createStrokeLabel(shown, 120, 12, 12, Align::Centre, ui().getColorByFighterColorLevel(colour + 1));
    addChild(name_, 5, labelTag);
    if (parts.inParts && !parts.fighter.empty()) {
        fighterName_ = ui().createTextLabel("[" + parts.fighter + "]", 100, 8, 8);
        addChild(fighterName_, 5, labelTag);
    }
    hpBack_ = Sprite::create("battle/hp_bk.png");
    addChild(hpBack_, 5);
    hp_ = Sprite::create("battle/hp.png");
    // As a child of the background bar it moves and hides with it.
    hpBack_->addChild(hp_);
    model_ = makeModel(modelId_);
    // The model, the bar and the labels must exist by now, since the layout reads the sizes of all
    // of them.
    adjust();
    setNameAndHpPosition();
    setHPPercent(100);
    // Drives the queue: without it no queued action would start.
    scheduleUpdate();
}

FightingPlayer* Player::makeModel(const std::string& model) {
    return FightingPlayer::create(model, this, this, isAttack_);
}

// ---- Layout

void Player::adjust() {
    // The offset, in percent, belongs to the action being played, so this has to run after every
    // change of action or the model would stand off its place.
    const Point offset = model_->getOffset(model_->getCurrentActionType());
    model_->setAnchor({offset.x / 100, offset.y / 100});
    ui().setPosition(model_, 50, 50);
}

// Measured on the ready pose whatever is playing, so bar and name do not jump with the animation.
// An offset of 20 and a ready height of 150 give 0.8 * 150 = 120.
float Player::headHeight() const {
    return (1 - model_->getOffset(ActionType_Ready).y / 100) * model_->getReadySize().height;
}

// Stacks upwards from the head: bar, bracketed fighter name if there is one, then the name. The
// buff pictures hang on the bar's position and so are placed last.
void Player::setNameAndHpPosition() {
    const Size size = getContentSize();
    const Size bar = hpBack_->getContentSize();
    // Goes by the figure's own model id, even while a substitute is shown.
    const PlayerUIOffsetInfo offset =
        tables().getPlayerUIOffsetConfig()->getPlayerUIOffsetInfo(std::atoi(modelId_.c_str()));
    const float x = std::trunc(size.width / 2) + float(offset.x);
    float y = std::trunc(size.height / 2 + headHeight() + bar.height / 2) + float(offset.y);
    hpBack_->setPosition(x, y);
    y += std::trunc(bar.height / 2);
    if (fighterName_) {
        const float half = std::trunc(fighterName_->getContentSize().height / 2);
        fighterName_->setPosition(x, y + half);
        y += 2 * half;
    }
    name_->setPosition(x, y + std::trunc(name_->getContentSize().height / 2));

    constexpr int perRow = 3;
    constexpr float first = 40, step = 17.5f;
    int place = 0;
    // The map runs by ascending id, and places are counted afresh, so a removed buff leaves no
    // gap. The fourth picture has place 3 and starts the second row, at 40 to the right and 17.5
    // down.
    for (const auto& [id, picture] : buffs_) {
        picture->setPosition(hpBack_->getPosition() +
                             Point(first + float(place % perRow) * step, -float(place / perRow) * step));
        ++place;
    }
}

// Tells the layers apart by address, so it must be given the member itself and not a copy. Buffs
// are not placed here but in setNameAndHpPosition.
Point Player::placeOf(const Layers& layer) const {
    const Size size = getContentSize();
    if (&layer == &icon_)
        return whole(hpBack_->getPositionX() - hpBack_->getContentSize().width / 2 - ui().getSize(8),
                     hpBack_->getPositionY());
    return whole(size.width / 2, size.height / 2 + headHeight() * (&layer == &head_ ? 0.9f : 0.5f));
}

void Player::adjustEffect() {
    for (const Layers* layer : {&icon_, &body_, &head_})
        for (const auto& [id, sprite] : *layer) sprite->setPosition(placeOf(*layer));
}

// The bar grows in steps, and even 0 shows one. What is no percentage counts as a full bar.
void Player::setHPPercent(int percent) {
    constexpr int steps = 12;
    if (percent < 0 || percent > 100) percent = 100;
    // 50 percent is 600 / 100 = 6 steps; 8 percent is 96 / 100 = 0 and is raised to 1.
    const float width = float(std::max(percent * steps / 100, 1)) * std::trunc(ui().getSize(2));
    const float full = ui().getSize(24);
    const Size back = ui().getSize(28, 6);
    hp_->setScaleX(width / full);
    // The sprite is placed by its middle, so half the width is added to a fixed left margin. The
    // bar thus shortens from the right.
    hp_->setPosition(std::trunc((back.width - full) / 2) + std::trunc(width / 2), std::trunc(back.height / 2));
}

void Player::setFightingPlayerShow(bool shown) {
    model_->setVisible(shown);
    dead_ = !shown;
    if (!shown) return;
    // die has faded the figure to 0, and it would stay invisible without this.
    setOpacity(255);
    model_->setOpacity(255);
    name_->setVisible(true);
    hpBack_->setVisible(true);
    setHPPercent(100);
}

// ---- Animations

// In place of what runs: pictures of the ready pose would flicker through the run.
void Player::playAction(ActionType action) {
    // Neither the queue nor busy_ is touched here; the callers in this class clear busy_
    // themselves.
    model_->stopAllMotions();
    model_->playAction(action);
    adjust();
}

void Player::addUnionAction(ActionType action, int nextId) {
    unionActions_.emplace_back(action, nextId);
}

void Player::runNextUnionAction() {
    if (busy_ || unionActions_.empty()) return;
    // A copy, because pop_front destroys the entry.
    const auto [action, nextId] = unionActions_.front();
    unionActions_.pop_front();
    // Set before the model starts, so that an end reported during that call is not overwritten.
    busy_ = true;
    model_->playActionWithNextId(action, nextId);
    adjust();
}

// Called when a queued animation is through. Any id frees the queue, even one that leaves the last
// frame standing.
void Player::onActionNextId(int id) {
    if (id == RunBack || id == BeReady || id == BeReadyAfterHit) playAction(ActionType_Ready);
    // The ready pose is already set, so whatever the delegate starts for the way back is not
    // stopped by playAction.
    if (id == RunBack && delegate_) delegate_->doPlayerMoveBack(this);
    busy_ = false;
}

// Stops the motions of the figure as well as those of its model, then drops what was queued.
void Player::clearAllEvents() {
    stopAllMotions();
    playAction(ActionType_Ready);
    unionActions_.clear();
    busy_ = false;
}

// Hides the own model and puts another in front. While one substitute is on, further calls do
// nothing, so ownModel_ always holds the real model and never a substitute.
void Player::change_model(int id) {
    if (id == 0 || ownModel_) return;
    ownModel_ = model_;
    ownModel_->setVisible(false);
    ownModel_->stopAllMotions();
    model_ = makeModel(GameLogic::sharedGameLogic()->getModelID(id, isAttack_));
    playAction(ActionType_Ready);
    // An animation that was running on the old model will not report its end.
    busy_ = false;
    // The new model may be taller or shorter, and bar, name and effects all hang on its head
    // height.
    setNameAndHpPosition();
    adjustEffect();
}

void Player::remove_model() {
    if (!ownModel_) return;
    removeChild(model_);
    model_ = ownModel_;
    ownModel_ = nullptr;
    busy_ = false;
    // The own model's motions were stopped when it was hidden, so it has to be started again.
    playAction(ActionType_Ready);
    model_->setVisible(true);
    setNameAndHpPosition();
    adjustEffect();
}

// ---- What stays on the figure

// Runs for ever. Null for an effect without pictures.
static Sprite* effectSprite(int id) {
    // Ids outside 0 to 100 are turned away before any sheet is looked for.
    if (id < 0 || id > angryEffect) return nullptr;
    // The first picture of an effect may have any number up to 10.
    const auto frames = loadFrames({.sheet = format("zzz/buff/buff_%d.plist", id),
                                    .format = format("buff_%d_", id) + "%04d.png",
                                    .last = INT_MAX,
                                    .stopsAtGapFrom = 10});
    if (frames.empty()) return nullptr;
    Sprite* sprite = Sprite::create();
    playFrames(sprite, frames, {.times = forever});
    return sprite;
}

// An id is held once per layer, so adding it twice still needs one removal. An effect without
// pictures is not recorded.
void Player::add(Layers& layer, int id) {
    if (layer.count(id)) return;
    Sprite* sprite = effectSprite(id);
    if (!sprite) return;
    addChild(sprite, 3);
    sprite->setPosition(placeOf(layer));
    layer[id] = sprite;
}

void Player::remove(Layers& layer, int id) {
    const auto found = layer.find(id);
    if (found == layer.end()) return;
    removeChild(found->second);
    layer.erase(found);
}

void Player::buff_add(int id) {
    const std::string picture = format("battle/buff/%d.png", id);
    // A buff without a picture file is left out of the map and so takes no place in the rows.
    if (buffs_.count(id) || !files::exists(picture)) return;
    buffs_[id] = Sprite::create(picture);
    addChild(buffs_[id], 20);
    setNameAndHpPosition();
}

void Player::buff_remove(int id) {
    remove(buffs_, id);
    setNameAndHpPosition();
}

void Player::setIsAngry(bool angry) {
    // aura_ itself is the record of being angry, so a repeated call changes nothing.
    // setHasPeerlessSkill has to come first, or the call is ignored.
    if (!hasPeerlessSkill_ || angry == (aura_ != nullptr)) return;
    if (!angry) {
        removeChild(aura_);
        aura_ = nullptr;
        return;
    }
    aura_ = effectSprite(angryEffect);
    if (!aura_) return;
    // Held at a fifth of its height on the figure's middle, so most of the aura rises above that
    // point.
    aura_->setAnchor({0.5f, 0.2f});
    addChild(aura_, 2);
    ui().setPosition(aura_, 50, 50);
}

// ---- What goes by itself

void Player::showBuffName(int id) {
    const std::string name = tables().getBattleConfig()->getBattleBuffName(id);
    StrokeLabel* label = ui().createStrokeLabel(name, 80, 12, 12, Align::Centre, {255, 240, 0});
    label->setVisible(false);
    addChild(label, 20);
    ui().setPosition(label, 50, 80);
    label->runMotion(Sequence::create({Show::create(), MoveBy::create(1.1f, {0, 55}), RemoveSelf::create()}));
}

void Player::showHitType(int hitBits, bool delayed) {
    using namespace battleRules;
    const char* picture = hitBits & Pierced ? "battle/action/poji.png" : "battle/action/baoji.png";
    if (!(hitBits & (Pierced | Critical))) return;
    // Both bits together have a picture of their own, which replaces the one chosen above. Bits
    // other than these two show nothing.
    if (hitBits & Pierced && hitBits & Critical) picture = "battle/action/baopo.png";
    Sprite* banner = Sprite::create(picture);
    banner->setVisible(false);
    addChild(banner, 100);
    banner->setPosition(whole(hpBack_->getPositionX() - hpBack_->getContentSize().width / 2 - ui().getSize(20),
                              hpBack_->getPositionY()));
    // The 0.8 seconds match the delay of a number in BattleDlg::playHpAction, so both appear at
    // the same moment.
    banner->runMotion(Sequence::create(
        {delayed ? Delay::create(0.8f) : nullptr, Show::create(), Delay::create(0.95f), RemoveSelf::create()}));
}

void Player::showSkill(int skillId) {
    Sprite* sprite = skillPicture(skillId);
    if (!sprite) return;
    const float height = sprite->getContentSize().height;
    addChild(sprite, 5);
    // Rows pile up above the name. With pictures 30 high the first has its middle 15 above the
    // name's upper edge, the second 45.
    sprite->setPosition(name_->getPositionX(), std::trunc(name_->getPositionY() + name_->getContentSize().height / 2 +
                                                          height * (float(skillRows_) + 0.5f)));
    // Counted only for a picture that is really shown. initSkill sets it back, or the rows would
    // climb from step to step.
    ++skillRows_;
    sprite->setScale(0.2f);
    sprite->runMotion(Sequence::create({ScaleTo::create(0.2f, 1), Delay::create(0.5f), RemoveSelf::create()}));
}

void Player::showSpeak(int speakId) {
    // The words depend on the fighter as well, so setFighterID must have been called before.
    const SpeakInfo speech = tables().getBattleConfig()->getBattleSpeak(speakId, fighterId_);
    Layer* bubble = speechBubble(speech.text, 1.8f);
    addChild(bubble, 20);
    bubble->setPosition(0, std::trunc(getContentSize().height / 2 + headHeight() - 40));
}

// ---- The end

void Player::die() {
    // A second call would start the fade and the sound again.
    if (dead_) return;
    setIsAngry(false);
    hpBack_->setVisible(false);
    name_->setVisible(false);
    if (fighterName_) fighterName_->setVisible(false);
    // Clearing the maps along with the sprites keeps a later remove from reaching for a sprite
    // that is gone.
    for (Layers* layer : {&icon_, &body_, &head_, &buffs_}) {
        for (const auto& [id, sprite] : *layer) removeChild(sprite);
        layer->clear();
    }
    // The fade reaches the model through the cascade that init switches on.
    runMotion(Sequence::create({FadeTo::create(0.8f, 0), Call::create({this, &Player::doDieEnd})}));
    SoundLogic::sharedSoundLogic()->playEffect("death_" + tables().getBattleConfig()->getModelSound(modelId_));
    // Counts as dead at once, while the model stays visible for the 0.8 seconds of the fade.
    dead_ = true;
}

// Hides the model only. The figure stays in its parent, so setFightingPlayerShow can bring it
// back.
void Player::doDieEnd() {
    model_->setVisible(false);
}

/*
 * Puts the short-lived decorations of a battle step on screen: amounts won or lost, spells, flags,
 * skill banners and speech. A call builds its picture, adds it to the background or, for the
 * banner, to the dialog, and hands it motions that end in its removal, so no member has to
 * remember it. Waiting is part of those motions and the calls return at once. Matching delays are
 * therefore the only link between things that must appear together.
 */
#include "UI/battle/BattleDlg.h"
#include "UI/battle/BattlePieces.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MagicOffsetConfig.h"
#include "config/SkillDataConfig.h"
#include "logic/GameLogic.h"
#include "logic/rules/SkillRules.h"
#include "scene/Motions.h"

// Pictures and sounds that decorate a step. Each goes by itself when it is through.

namespace {

// On the background, above the figures.
enum Order {
    PeerlessOrder = 51,
    MagicOrder = 61,
    FlagOrder = 62,
    NumberOrder = 63,
    CounterOrder = 64,
    SpeechOrder = 200
};
// The highest picture number asked for. A set with fewer pictures ends at its first gap.
constexpr int mostFrames = 20;

// Losses are yellow, gains green.
Layer* numberPicture(std::int64_t amount) {
    const std::string colour = amount > 0 ? "green" : "yellow";
    const float cell = ui().getSize(14);
    // One cell more than there are digits leaves room for the sign, so a gain of 250 takes 3 + 1
    // cells.
    return digitRow(amount, {.sheet = "zzz/num.plist",
                             .format = "num_" + colour + "_%d.png",
                             .cell = {cell, cell},
                             .cells = digitCount(amount) + 1,
                             .sign = "num_" + colour + (amount > 0 ? "_add.png" : "_sub.png")});
}

}  // namespace

// The wait runs on the dialog and not on the picture, so the picture's removal cannot cut the
// sound off. The name is captured by value because the caller's string may be gone when the call
// is made.
void BattleDlg::playSoundLater(float delay, const std::string& name) {
    runMotion(Sequence::create(
        {Delay::create(delay), Call::create([name] { SoundLogic::sharedSoundLogic()->playEffect(name); })}));
}

void BattleDlg::playHpAction(Player* figure, std::int64_t amount, int hitBits, bool delayed) {
    // A change of 0 shows no number, takes no row and skips the hit type below as well.
    if (amount == 0) return;
    Layer* number = numberPicture(amount);
    background_->addChild(number, NumberOrder);
    number->setScale(0.5f);
    number->setVisible(false);
    // Several numbers on one figure stand below each other.
    const Size size = number->getContentSize(), box = figure->getContentSize();
    // Centred on the figure, starting at 80 percent of its height. With a figure 100 high and
    // numbers 14 high, the first stands at 80, the second at 66 and the third at 52.
    const Point corner =
        figure->getPosition() +
        Point(box.width / 2 - size.width / 2, box.height * 0.8f - size.height * float(figure->getHpActionNum()));
    number->setPosition(float(int(corner.x)), float(int(corner.y)));
    // Must follow the placing above, which reads the count as the number of rows already taken.
    figure->addHpActionNum();
    // With the delay a number is gone after 0.8 + 0.25 + 0.2 + 0.5 = 1.75 seconds.
    number->runMotion(
        Sequence::create({delayed ? Delay::create(0.8f) : nullptr, Show::create(), ScaleTo::create(0.25f, 1.2f),
                          ScaleTo::create(0.2f, 1), MoveBy::create(0.5f, {0, 20}), RemoveSelf::create()}));
    // What kind of hit it was stands beside who has struck.
    if (Player* actor = getDoAttPlayer()) actor->showHitType(hitBits, /*delayed*/ true);
}

void BattleDlg::playMagicEffect(Place target, int skillId) {
    // Looked up by class, so all skills of one class share their picture and sound.
    const SkillSoundEffect look = tables().getBattleConfig()->getSkillSoundEffect(SkillRules::classOf(skillId));
    // Effect 0 has pictures too: those that small phones show for every skill.
    const int effect = GameLogic::sharedGameLogic()->isLowResPhone() ? 0 : look.effect;
    const auto frames = loadFrames({.sheet = format("zzz/magic/magic_%d.plist", effect),
                                    .format = format("magic_%d_", effect) + "%04d.png",
                                    .last = mostFrames,
                                    .stopsAtGapFrom = 1});
    // Without pictures the sound is left out too, because it is started last.
    if (frames.empty()) return;
    Sprite* sprite = Sprite::createWithFrame(frames.front());
    background_->addChild(sprite, MagicOrder);
    sprite->setVisible(false);
    sprite->setFlipX(target.onSideA);
    const MagicOffsetInfo offset = tables().getMagicOffsetConfig()->getMagicOffsetInfoById(effect);
    const Size size = sprite->getContentSize();
    // The offset names, in percent, the point of the picture that belongs on the target. For x =
    // 30 and a width of 200 the shift is (50 - 30) * 200 / 100 = 40, and 50 means no shift. An id
    // of 0 means no entry, and the picture is just raised.
    const Point shift = offset.id ? Point((50 - offset.x) * size.width / 100, (50 - offset.y) * size.height / 100)
                                  : Point(0, ui().getSize(40));
    sprite->setPosition(getPlayerPoint(target) + shift);
    sprite->runMotion(
        Sequence::create({Delay::create(0.4f), Show::create(), Animate::create(frames, 0.1f), RemoveSelf::create()}));
    // The same 0.4 seconds as the picture waits; change both together.
    playSoundLater(0.4f, look.sound);
}

// The place is in the background's coordinates and is taken once, so the flag does not follow a
// figure that moves.
void BattleDlg::playFlag(const char* picture, Point place, int z, float delay, float seconds) {
    Sprite* flag = Sprite::create(picture);
    background_->addChild(flag, z);
    flag->setVisible(false);
    flag->setPosition(place);
    flag->runMotion(
        Sequence::create({Delay::create(delay), Show::create(), Delay::create(seconds), RemoveSelf::create()}));
}

// The figure steps half a row away from its attacker and back, and the flag goes with it.
void BattleDlg::playShanbi(Player* figure, Place place) {
    // Side A retreats along the row step, the other side against it.
    const Point away = rowStep(0.5f) * (place.onSideA ? 1.0f : -1.0f);
    Sprite* flag = Sprite::create("battle/action/shanbi.png");
    background_->addChild(flag, FlagOrder);
    flag->setPosition(getPlayerPoint(place) + Point(100, 100));
    // Delay, time and distance must equal those of the figure's first move below, or the two drift
    // apart. The flag vanishes after 1.2 seconds, just as the figure starts back.
    flag->runMotion(
        Sequence::create({Delay::create(0.5f), MoveBy::create(0.2f, away), Delay::create(0.5f), RemoveSelf::create()}));
    // Both moves are relative, so the figure ends where it began only if the sequence runs
    // through.
    figure->runMotion(Sequence::create(
        {Delay::create(0.5f), MoveBy::create(0.2f, away), Delay::create(0.5f), MoveBy::create(0.1f, away * -1)}));
}

void BattleDlg::playAgainstAction(Player* figure) {
    const Size size = figure->getContentSize();
    const Point place = figure->getPosition() + Point(size.width, 0.7f * size.height);
    playFlag("battle/action/fanji.png", {float(int(place.x)), float(int(place.y))}, CounterOrder, 0, 0.5f);
}

void BattleDlg::playSkillAction(int skillId) {
    Sprite* banner = skillPicture(skillId);
    // The picture may still be downloading; this showing is then skipped, not made up for later.
    if (!banner) return;
    addChild(banner, 3);
    ui().dock(banner, 0, 60, DockType_Bottom);
    banner->setScale(4);
    banner->setOpacity(0);
    // Shrinks from four times its size to slightly too small and springs back to 1. The fade-in
    // below is a second motion that runs beside this one during the first 0.3 seconds.
    banner->runMotion(Sequence::create({ScaleTo::create(0.3f, 0.7f), ScaleTo::create(0.05f, 1), Delay::create(0.5f),
                                        FadeOut::create(0.3f), RemoveSelf::create()}));
    banner->runMotion(FadeIn::create(0.3f));
}

void BattleDlg::judgePlayWsSkill(Point place, int skillId) {
    if (GameLogic::sharedGameLogic()->isLowResPhone() ||
        !tables().getSkillDataConfig()->getSkillDataInfoBySkillId(skillId).isPeerless())
        return;
    Sprite* flourish =
        playFrames({.sheet = "zzz/ws.plist", .format = "ws_%04d.png", .last = mostFrames, .stopsAtGapFrom = 1},
                   {.removeAtEnd = true});
    // PeerlessOrder is below MagicOrder, so the spell's own pictures cover the flourish.
    background_->addChild(flourish, PeerlessOrder);
    flourish->setPosition(place + Point(ui().getSize(50), ui().getSize(75)));
}

// The bubble hangs on the background and stays put if the figure moves, unlike the one from
// Player::showSpeak, which is a child of the figure.
void BattleDlg::speak(Player* figure, const std::string& text) {
    Layer* bubble = speechBubble(text, /*seconds*/ 1.4f);
    background_->addChild(bubble, SpeechOrder);
    bubble->setPosition(figure->getPosition() + Point(20, 0.9f * figure->getContentSize().height));
}

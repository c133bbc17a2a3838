/*
 * Replays a duel step by step: two portraits with health bars, floating numbers for each change,
 * and the result at the end. init() draws both sides from the duel record, SetBattle() loads the
 * full health and the steps, and every Update() plays the next step. The owner of the page sets
 * the pace by calling Update().
 */
#include "UI/clan/war/BattleDisplayPage.h"

#include <algorithm>

#include "UI/clan/war/WarLook.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "scene/Motions.h"

using namespace clanWar;

// Searches both line-ups by name, the first list before the second, and gives 0 when the name is
// in neither.
static int levelOf(const std::string& name) {
    const ClanWarInSideFightInfo& round = model().getClanWarInSideFightInfo();
    for (const auto* side : {&round.playerNum1List, &round.playerNum2List})
        for (const ClanWarFightingInfo& fighter : *side)
            if (fighter.pname == name) return fighter.level;
    return 0;
}

static std::uint64_t hpOf(const std::map<std::uint8_t, Attacker>& party) {
    std::uint64_t sum = 0;
    for (const auto& [slot, fighter] : party) sum += fighter.curHP;
    return sum;
}

void BattleDisplayPage::init() {
    setContentSize(ui().getSize(218, 88));
    first_ = putSide(duel_.player1, duel_.pkind1, 18, blue);
    second_ = putSide(duel_.player2, duel_.pkind2, 82, red);
}

BattleDisplayPage::Side BattleDisplayPage::putSide(const std::string& name, int figure, float x, Colour colour) {
    Side side{x};
    side.portrait = put(this, Sprite::tryCreate(format("home/profile/%d.png", figure)), {x, 56.5f});
    if (side.portrait) side.portrait->setScale(1.18f, 1.14f);
    putText(this, name, {x, 13}, clan::centred(9, colour));
    side.bar = putPicture(this, "task/clanFightHP.png", {x - 12.7f, 4});
    // Anchored at its left edge, so that scaling shortens the bar from the right instead of
    // towards its middle.
    side.bar->setAnchor({0, 0.5f});
    side.level =
        putText(this, std::to_string(levelOf(name)), {x - 13, 86.9f}, clan::outlined(clan::centred(9, colour)));
    return side;
}

void BattleDisplayPage::SetBattle(const Battle& battle) {
    // Full health is the sum over the whole party at the start; ChangeHP() measures what is left
    // against it.
    first_.fullHp = hpOf(battle.attNpcData);
    second_.fullHp = hpOf(battle.defNpcData);
    steps_.clear();
    for (const auto& [step, action] : battle.actions) steps_[step] = action.brief;
}

void BattleDisplayPage::Update() {
    // The counter rises before the lookup, so the first call plays step 1. With steps 1 to 3, the
    // fourth call finds nothing and shows the result. A gap in the numbers would end the replay in
    // the same way.
    if (const auto step = steps_.find(++step_); step != steps_.end()) {
        ChangeHP(first_, step->second.att_hp_delta, step->second.att_hp_left);
        ChangeHP(second_, step->second.def_hp_delta, step->second.def_hp_left);
    } else if (duel_.res == Won) {
        // The result is told from the first player's side: Won makes player1 the winner.
        showResult(first_, second_);
    } else if (duel_.res == Lost) {
        showResult(second_, first_);
    }
}

void BattleDisplayPage::ChangeHP(const Side& side, int change, int left) {
    if (change == 0) return;
    constexpr float seconds = 1.2f;
    // With 300 left of 1200 the bar shrinks to 0.25 of its width. The test avoids a division by
    // zero when no battle gave a full value, and the clamp keeps the bar within its frame.
    const float share = side.fullHp ? std::clamp(float(left) / float(side.fullHp), 0.f, 1.f) : 0;
    side.bar->runMotion(ScaleTo::create(seconds, share, 1));

    // The sign is printed apart from the absolute value, so a change of -50 reads "- 50".
    Label* number = putText(this, format("%c %lld", change < 0 ? '-' : '+', std::llabs(change)), {side.x, 4},
                            {.size = 11, .colour = change < 0 ? red : clan::green, .outline = true, .z = 3});
    number->setScale(0.5f);
    const Point top(number->getPositionX(), getContentSize().height * 0.88f);
    // Rises and grows for 1.2 seconds, rests for 0.6, then removes itself, so labels do not pile
    // up over the steps.
    number->runMotion(Sequence::create(
        {Parallel::create({Ease::out(MoveTo::create(seconds, top), 2), ScaleTo::create(seconds, 1.4f)}),
         Delay::create(0.6f), RemoveSelf::create()}));
}

void BattleDisplayPage::showResult(const Side& winner, const Side& loser) {
    // Overwrites the level labels, which are not needed once the duel is decided.
    clan::write(winner.level, "胜", clan::green);
    clan::write(loser.level, "败", red);
    if (loser.portrait) loser.portrait->setColour(clan::grey);
}

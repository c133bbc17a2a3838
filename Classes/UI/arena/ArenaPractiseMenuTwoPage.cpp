/*
 * Shows the running trial: its opponents, the progress, the award and the cool-down. init() draws
 * everything from the model, and the handlers below check the model again at the press, because it
 * can change while the page stands. The cool-down links the two halves: the countdown writes each
 * second back into the model, where challenge() and clearCoolDown() read it. After a single fight
 * is requested, the dialog is told to watch for the battle.
 */
#include "UI/arena/ArenaPractiseMenuTwoPage.h"

#include "UI/arena/ArenaRequests.h"
#include "UI/arena/ArenaTexts.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/ProgressBars.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Arena.h"
#include "logic/rules/ArenaRules.h"

namespace {

constexpr auto& places = ScreenTables::position;

const ArenaNewFightInfo& trial() {
    return model().getArenaInfoStruct().arenaNewFightInfo;
}

// Returns a reference and not a copy, since countDown() writes the remaining seconds through it.
std::uint16_t& coolDown() {
    return model().getArenaInfoStruct().arenaBaseInfo.exsTime;
}

// The server counts the opponents who are left.
bool allBeaten() {
    return trial().winNum == 0;
}

bool hasMonthlyCard() {
    return GameLogic::sharedGameLogic()->getYueKa98LeftDay() >= 1;
}

}  // namespace

void ArenaPractiseMenuTwoPage::init() {
    size_t index = 0;
    for (const FightInfo2& opponent : trial().athlRivalInfoList)
        if (index < std::size(places)) addOpponent(opponent, places[index++]);

    // winNum falls as opponents are beaten, so it is turned round before it can fill a growing
    // bar.
    const int beaten = arena::opponentsBeaten(trial().winNum);
    putPicture(this, format("arena/practise_type_%d.png", trial().athlCategory), {30, 22});
    Label* count = putText(this, format("%d/%d", beaten, ArenaRules::opponentsOfTrial), {55, 21.5f},
                           {.size = 9, .outline = true, .z = 11});
    // With a reach of 0.97, a share of 0.4 covers 0.388 of the frame's width.
    putBarUnder(count, {43, 21.5f}, barShare(beaten, ArenaRules::opponentsOfTrial), /*reach*/ 0.97f);
    // Without the card the button is missing altogether. With it, the button is dead once nobody
    // is left to fight.
    if (hasMonthlyCard()) putButton(this, "一键挑战", challengeAll, {67.7f, 21})->setDisable(allBeaten());
    putButton(this, "更换对手", arena::requestNewOpponents, {80.4f, 21});
    // The award can be asked for only when no opponent is left, the same condition that makes
    // challenge() refuse.
    if (allBeaten()) putButton(this, "领取奖励", arena::requestTrialAward, {93.1f, 21});

    putPicture(this, "arena/practise_award_pattern.png", {22, 9});
    addAward(trial().award);
    countDown(coolDown(), putText(this, "", {52, 8},
                                  {.size = 10, .colour = green, .width = 120, .align = Align::Right, .outline = true}));
    putPictureButton(this, "arena/button-clear-cd.png", clearCoolDown, {68, 8});
    putButton(this, "放弃历练", askToAbandon, {77, 8});
}

void ArenaPractiseMenuTwoPage::addOpponent(const FightInfo2& opponent, Point place) {
    Sprite* frame = putPicture(this, "arena/practise_challenge_frame.png", place);
    const std::string file =
        GameLogic::sharedGameLogic()->getHeadFile(arena::opponentHead(opponent.career, opponent.sex));
    // Without a head picture the slot and the level are left out, too, as the level is written on
    // the slot.
    if (!file.empty()) {
        Sprite* head = putPicture(frame, file, {50, 72}, 1);
        // Put after the head at the same depth, so the slot's border lies over the picture.
        Sprite* slot = putPicture(frame, "common/item_bk5.png", {50, 72}, 1);
        fitInto(head, slot->getContentSize());
        putText(slot, std::to_string(opponent.level), {50, 10},
                {.size = 8, .colour = UIAdapter::light, .width = 40, .align = Align::Right, .outline = true});
    }
    putText(frame, opponent.userName, {50, 36},
            {.size = 11, .colour = arena::difficultyColour(opponent.rivalDifficulty), .outline = true});

    enum { Beaten, Waiting };
    // Any value other than 0 or 1 leaves the opponent without a button.
    if (opponent.canFight != Beaten && opponent.canFight != Waiting) return;
    const bool beaten = opponent.canFight == Beaten;
    // The name is copied because the opponent belongs to the model's list, which may be replaced
    // before the press.
    const Press press(this, [this, name = opponent.userName] { challenge(name); });
    putControl(this, frame, ui().createCommonButton(beaten ? "已战胜" : "挑战", press), {50, 19})->setDisable(beaten);
}

void ArenaPractiseMenuTwoPage::addAward(const std::string& text) {
    const auto [item, count] = arena::trialAward(text);
    // An award without an item or without a count draws nothing, not even the slot.
    if (!item || !count) return;
    putPicture(this, "common/item_bk5.png", {30, 8})->setScale(0.6f);
    fitInto(putPicture(this, GameLogic::sharedGameLogic()->getItemFile(item), {30, 8}), ui().getSize(27, 27));
    putText(this, format("%sX%d", tables().getItemConfig()->getItemInfo(item).name.c_str(), count), {39, 8},
            {.size = 9, .width = 50, .outline = true});
}

// The cool-down is tested first, so it is the message shown when both reasons apply. awaitBattle()
// follows the request, and a refused press therefore never starts the wait.
void ArenaPractiseMenuTwoPage::challenge(const std::string& name) {
    if (coolDown()) return notice("您正处历练冷却时间，请稍后！");
    if (allBeaten()) return notice("满5次必须领奖后才能继续挑战!");
    arena::requestTrialFight(name);
    awaitBattle();
}

void ArenaPractiseMenuTwoPage::challengeAll() {
    // Asked again here because the card can run out while the button is on the screen.
    if (!hasMonthlyCard()) return notice("激活光阴仙阵将享受该服务");
    arena::requestAllTrialFights();
}

void ArenaPractiseMenuTwoPage::clearCoolDown() {
    // Sees the time as it is now, since the countdown keeps the model up to date.
    if (!coolDown()) return notice("历练冷却时间已到");
    arena::requestClearCoolDown();
}

void ArenaPractiseMenuTwoPage::askToAbandon() {
    // The request goes out only on a yes, as the wins of this trial are lost with it.
    ask({.title = "提示",
         .text = "放弃历练本次获胜次数将清零，并且无法再进入本次历练。是否继续?",
         .yes = arena::requestAbandon});
}

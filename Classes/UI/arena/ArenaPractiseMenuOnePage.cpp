/*
 * Draws the trials on offer as cards, and below them today's stamina with buttons to refill it and
 * to ask for other trials. All of it is read from the model in init(). The buttons only send
 * requests, and the page changes when the dialog builds it anew after an answer. Where a card can
 * be pressed, and what it shows, depends on the trial's state.
 */
#include "UI/arena/ArenaPractiseMenuOnePage.h"

#include "UI/arena/ArenaRequests.h"
#include "UI/arena/ArenaTexts.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/ProgressBars.h"
#include "base/Log.h"
#include "config/ArenaTypeConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Arena.h"
#include "logic/records/Player.h"

constexpr auto& places = ScreenTables::pos;

void ArenaPractiseMenuOnePage::init() {
    const ArenaNewFightInfo& trials = model().getArenaInfoStruct().arenaNewFightInfo;
    size_t index = 0;
    for (const AthlTypeInfo& trial : trials.athlTypeInfoList)
        if (index < std::size(places)) addTrial(trial, places[index++]);

    putPicture(this, "arena/pracetise_award_pattern.png", {50, 14});
    putText(this, "今日历练次数:", {37, 21}, {.colour = UIAdapter::light, .outline = true});
    // The z of 11 puts the count above the bar's fill, which putBarUnder() draws at 10.
    Label* count = putText(this, format("%d/%d", trials.athlPhy, trials.maxPhy), {58, 20.8f},
                           {.size = 10, .colour = UIAdapter::light, .outline = true, .z = 11});
    putBarUnder(count, {46.5f, 20.8f}, barShare(trials.athlPhy, trials.maxPhy));
    putPictureButton(this, "common/add.png", buyStamina, {74, 21});
    putButton(this, "刷新历练", arena::requestNewTrials, {50, 6.5f});
}

// An open trial is a button with its award. Any other is a plain picture, provided that its state
// has one. An abandoned trial ends there, without the label that the rest get.
void ArenaPractiseMenuOnePage::addTrial(const AthlTypeInfo& trial, Point place) {
    putPicture(this, "arena/practise_frame_shadow.png", {place.x, place.y - 32.5f});
    const std::string frame = arena::trialFrame(trial.state, trial.athlDifficulty);
    if (trial.state == arena::Open) {
        // Dead until the answer has rebuilt the page.
        const auto choose = [difficulty = trial.athlDifficulty, category = trial.athlCategory](Node* card) {
            // The function is handed the very button that was pressed, which is the SpriteButton
            // made below, so the cast holds. Disabling it keeps a second press from sending the
            // choice twice.
            static_cast<SpriteButton*>(card)->setDisable(true);
            arena::requestTrial(difficulty, category);
        };
        // The same file serves for both of the button's pictures, so a press does not change its
        // look.
        putControl(this, SpriteButton::buttonWithFiles(choose, frame, frame), place);
        addAward(trial.award, place);
    } else if (!frame.empty()) {
        putPicture(this, frame, place, 1);
    }
    if (trial.state == arena::Abandoned) return;
    putText(this, " " + tables().getArenaTypeConfig()->getArenaTypeInfoById(trial.athlCategory).label,
            {place.x, place.y - 7},
            {.size = 11, .colour = arena::difficultyColour(trial.athlDifficulty), .width = 44, .outline = true});
}

// The text holds an item and a count, which trialAward() takes apart. Item 0 gets no picture.
void ArenaPractiseMenuOnePage::addAward(const std::string& text, Point place) {
    const auto [item, count] = arena::trialAward(text);
    if (item)
        fitInto(putPicture(this, GameLogic::sharedGameLogic()->getItemFile(item), {place.x, place.y + 3}, 1),
                ui().getSize(50, 50));
    // In percents, and a tablet's window is higher.
    const float above = getContentSize().height == 768 ? 12 : 13;
    putText(this, format("%s X %d", tables().getItemConfig()->getItemInfo(item).name.c_str(), count),
            {place.x, place.y + above}, {.size = 10, .colour = UIAdapter::light, .outline = true});
}

// Answers the two refusals that can be known here, no gold at all or full stamina, without a
// request. The model is read at the press, so it counts what has changed since the page was drawn.
void ArenaPractiseMenuOnePage::buyStamina() {
    const ArenaNewFightInfo& trials = model().getArenaInfoStruct().arenaNewFightInfo;
    if (!model().getUser().gold) return notice("仙石不足！！！");
    if (trials.athlPhy == trials.maxPhy) return notice("体力已经满了！！！");
    arena::requestStamina();
}

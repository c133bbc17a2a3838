/*
 * Shows the rivals on their platforms, with the player's own standing around them. create() places
 * one figure for each rival in the model's order, then adds rank, rewards, cool-down and the
 * buttons that turn to other rivals. A press on a rival runs chooseRival(), whose short motion
 * ends in challenge(), and there the checks are made and the duel is requested. Turning the page
 * has a fee, which is agreed to once and checked each time.
 */
#include "UI/arena/ArenaRivalDetailPage.h"

#include "UI/arena/ArenaRivalDlg.h"
#include "UI/arena/ArenaTexts.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/records/Arena.h"
#include "logic/records/Player.h"
#include "logic/rules/ArenaRules.h"
#include "scene/Motions.h"

namespace {

// One entry for each platform. The index also picks the platform's picture, its place and the
// places of its rank.
struct Platform {
    Size touchSize;
    Point touchPlace;
    float figureScale;
};
// clang-format off
const Platform platforms[] = {
    {{95, 100}, {50, 63}, 1.2f},
    {{85,  90}, {80, 54}, 1.0f},
    {{80,  80}, {28, 41}, 1.0f},
    {{70,  75}, {64, 27}, 0.9f},
    {{50,  65}, {42, 17}, 0.8f},
};
// clang-format on

// The player is asked once for as long as the program runs.
bool flipFeeAccepted = false;

}  // namespace

ArenaRivalDetailPage* ArenaRivalDetailPage::create(ArenaRivalDlg* dialog) {
    auto* page = autoreleased(new ArenaRivalDetailPage(dialog, "arena/title-rival.png"));
    int index = 0;
    for (const ArenaInfo& rival : model().getArenaInfoStruct().playerList)
        if (index < std::ssize(platforms)) page->addRival(rival, index++);
    page->addStanding(dialog);
    return page;
}

void ArenaRivalDetailPage::addRival(const ArenaInfo& rival, int index) {
    const Platform& look = platforms[index];
    Sprite* platform =
        putPicture(this, format("arena/player_platform_%d.png", index), ScreenTables::rivalPlatformPos[index]);
    putPicture(platform, "arena/rank.png", ScreenTables::rivalRankIconPos[index], 10);
    putText(platform, std::to_string(rival.index), ScreenTables::rivalRankLabelPos[index],
            {.size = 11, .outline = true, .z = 11});

    // A rival with an avator of his own is drawn with it. With 0, the model of his class is used.
    const std::string modelName = rival.avator
                                      ? std::to_string(rival.avator)
                                      : GameLogic::sharedGameLogic()->getModelID(rival.clssId, /*fromBack*/ false);
    FightingPlayer* figure = putFigure(platform, modelName, {50, 67});
    figure->setScale(look.figureScale);

    Label* caption = putText(platform, arena::rivalCaption(rival), {50, 67}, {.size = 10, .outline = true, .z = 5});
    // Over the head: a figure's pictures have much empty room above it.
    const float height = figure->getFrameRect().height * look.figureScale;
    // The frame's height is unscaled, so it is multiplied by the figure's scale first. Half the
    // caption's height is added because its position is its centre. A height of 100 at scale 1.2
    // with a caption of 20 puts it 130 above the figure's position.
    caption->setPositionY(figure->getPositionY() + height + caption->getContentSize().height / 2);

    // The name is copied, as the rival belongs to the model's list and that may change before the
    // press.
    const Press choose(this, [this, figure, name = rival.userName] { chooseRival(figure, name); });
    const Size area = ui().getSize(look.touchSize.width, look.touchSize.height);
    // Tours find the area by its tag.
    putControl(this, SpriteButton::buttonWithColor(choose, area), look.touchPlace, -1)->setTag(index);
}

void ArenaRivalDetailPage::addStanding(ArenaRivalDlg* dialog) {
    // Must be a reference, because countDown() goes on writing to own.time after this function has
    // returned.
    ArenaBaseInfo& own = model().getArenaInfoStruct().arenaBaseInfo;
    putPicture(this, "arena/pattern2.png", {10, 87});
    putText(this, format("排名: %u\n排名奖励\n声望 %u\n银两 %u", own.currRank, own.prestige, own.silver), {12, 79},
            {.colour = green, .width = 100, .height = 120, .align = Align::Left});
    // Dead only when both rewards are 0; either one alone is enough to collect.
    putButton(this, "领 取", arena::requestRankAward, {11, 68})->setDisable(!own.prestige && !own.silver);
    // Bound to the dialog instead of this page, which a rebuild can remove.
    putButton(this, "战 报", {dialog, &ArenaRivalDlg::showReports}, {11, 59});

    putPicture(this, "arena/pattern1.png", {10, 10});
    countDown(own.time, putText(this, "", {14, 10}, {.colour = green}));
    putButton(this, "更强对手", [] { flipPage(arena::Rivals::Stronger); }, {76, 10});
    putButton(this, "更弱对手", [] { flipPage(arena::Rivals::Weaker); }, {90, 10});
}

void ArenaRivalDetailPage::chooseRival(Node* figure, const std::string& name) {
    // Further presses, on any rival, are ignored from here until challenge() clears the flag.
    if (std::exchange(challenging_, true)) return;
    ScaleBy* swell = ScaleBy::create(0.15f, 1.2f);
    // Growing and shrinking take 0.15 seconds each and run twice, so the challenge follows after
    // 0.6 seconds.
    figure->runMotion(Sequence::create({Repeat::create(Sequence::create({swell, swell->reversed()}), 2),
                                        Call::create({this, [this, name] { challenge(name); }})}));
}

void ArenaRivalDetailPage::challenge(const std::string& name) {
    // Cleared before the checks, so that a refusal leaves the rivals open to another press.
    challenging_ = false;
    // Tested after the motion and not at the press, so a cool-down that ends meanwhile does not
    // count.
    if (const int seconds = model().getArenaInfoStruct().arenaBaseInfo.time)
        return notice(format("斗剑挑战冷却时间中(还剩%d秒)，请稍后）", seconds));
    // Both names are brought into the server's form first, so that the same player is recognised
    // however the two are written.
    if (ServerName::wire(name) == ServerName::wire(model().getUser().name))
        return notice(ScreenTables::noChanllengeSelfTip);
    arena::requestDuel(name);
    CommonUI::sharedCommonUI()->showPending(EventType_Battle, /*delay*/ 0.5f);
    // If no battle comes within the dialog's patience, it looks for the waiting indicator opened
    // above, closes it and asks for the state again.
    awaitBattle();
}

// The fee depends on the rank of the first rival shown, or on 0 when there is none.
void ArenaRivalDetailPage::flipPage(arena::Rivals which) {
    const auto& rivals = model().getArenaInfoStruct().playerList;
    const unsigned fee = ArenaRules::flipFee(rivals.empty() ? 0 : rivals.front().index);
    // Stands before the shortcut below, so the money is checked even after the player has agreed
    // to the fee.
    if (model().getUser().tael < fee) return notice(format("银币不足%u无法翻页！！！", fee));
    if (flipFeeAccepted) return arena::requestRivals(which);
    ask({.title = "提示", .text = format("翻页需要消耗%u银币", fee), .yes = [which] {
             // Set only on a yes; after a refusal the question comes again at the next press.
             flipFeeAccepted = true;
             arena::requestRivals(which);
         }});
}

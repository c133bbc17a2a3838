/*
 * Shows the tower's current floor with its fighter, rewards and players whose battles can be
 * watched, and starts battles on it. init() builds the lasting parts and asks for the state; the
 * floor itself is drawn by refreshPage() once the server has told it. Presses only check the
 * limits and send a request, and the answers come back through onEventFired(). After a battle the
 * dialog makes a new copy of itself and closes, so only the choice of quick battles, kept outside
 * the class, survives.
 */
#include "UI/tower/ClimbTowerDlg.h"

#include <algorithm>

#include "UI/battle/BattleDlg.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/kit/TickBox.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/tower/TowerRequests.h"
#include "base/Log.h"
#include "config/ClimbTowerConfig.h"
#include "config/ConfigManager.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Activity.h"
#include "logic/records/Tower.h"
#include "logic/rules/ClimbTowerRules.h"
#include "scene/Stage.h"

using namespace ClimbTowerRules;

namespace {

// Outlives the dialog, which replaces itself after every battle.
bool g_selectQuickBattle = false;

bool hasMonthlyCard() {
    // The card counts through its last day: 1 day left is still a card, 0 is none.
    return GameLogic::sharedGameLogic()->getYueKa98LeftDay() >= 1;
}

void await(EventType answer) {
    CommonUI::sharedCommonUI()->showPending(answer, /*delay*/ 0.5f);
}

// In percents of the right panel.
float rewardPlace(int index, int count) {
    // One reward stands at 65, two at 51 and 79, and three or more spread from 44 to 86, so three
    // are at 44, 65 and 86. The single one needs its own case, or the last line would divide by
    // zero.
    if (count == 1) return 65;
    if (count == 2) return 51 + 28 * float(index);
    return 44 + 42 * float(index) / float(count - 1);
}

}  // namespace

ClimbTowerDlg* ClimbTowerDlg::create(Node* parent, bool keepQuick) {
    // Opening the dialog afresh forgets the choice. Only the replacement made in onTowerState()
    // keeps it.
    if (!keepQuick) g_selectQuickBattle = false;
    auto* dialog = autoreleased(new ClimbTowerDlg(parent));
    dialog->init();
    return dialog;
}

// -- What is always there

void ClimbTowerDlg::init() {
    // Registered before the request below. The floor stays empty until EventType_ClimbTower brings
    // the result Told.
    for (EventType type : {EventType_ClimbTower, EventType_ClimbTowerDlg, EventType_ClimbTowerState, EventType_YueKa98})
        registerEvent(type);
    tower::requestState();
    quickGuard_.setInterval(0.5f);

    setContentSize(Stage::get().getSize());
    setPosition(0, 0);
    // At once, or the map would flash up between it and the dialog that it replaces.
    setVisible(true);
    addPanels();
    addChallenge();
    addTickets();
}

void ClimbTowerDlg::addPanels() {
    centre_ = putPicture(this, "climbTower/bg1.png", {50, 50});
    putPicture(centre_, "climbTower/title.png", {50, 87}, 100);
    putPicture(centre_, "climbTower/text2.png", {50, 74}, 100);

    left_ = putPicture(this, "climbTower/bg3_1.png", {0, 50}, 20);
    // Half the panel's width puts its outer edge at the side of the screen, and the notch's x
    // moves it clear of the notch. The right panel mirrors the same distance.
    const float inset = left_->getContentSize().width / 2 + ui().getNotachRect().x;
    left_->setPositionX(inset);
    putPicture(left_, "climbTower/text1.png", {34, 92.5f}, 10);

    right_ = putPicture(this, "climbTower/bg3_2.png", {100, 50}, 20);
    right_->setPositionX(getContentSize().width - inset);
    putPicture(right_, "climbTower/text3.png", {70, 92.5f}, 10);
    putPicture(right_, "climbTower/text4.png", {70, 54.5f}, 10);
    putControl(this, right_, ui().createCommonButton(" 离 开 ", {this, &Dialog::close}), {69, 7.5f});
}

void ClimbTowerDlg::addChallenge() {
    challenge_ = ui().createFlexibleTextButton("挑战", {this, &ClimbTowerDlg::onBtnBattleClick}, 60, eButtonStyle2);
    putControl(this, challenge_, {50, 10.8f}, 100)->setScale(1.2f);
    // The button and the word for a cleared tower share one place. Both stay hidden until
    // refreshPage() knows which of them applies.
    challenge_->setVisible(false);
    cleared_ = putText(this, "已通关", {50, 10.8f}, {.colour = UIAdapter::light});
    cleared_->setVisible(false);

    Node* box =
        putControl(this, tickBox(g_selectQuickBattle, {this, &ClimbTowerDlg::chooseQuickBattle}), {44.6f, 17.8f});
    quickText_ =
        putText(this, "", {44.6f, 17.8f}, {.size = 9, .colour = UIAdapter::light, .align = Align::Left, .z = 21});
    // The box is placed by its middle, so half its width further is its right edge, where the text
    // begins.
    quickText_->setPositionX(box->getPositionX() + box->getContentSize().width / 2);
    // Puts the remembered choice on the button as well, so challenge_ must already exist.
    chooseQuickBattle(g_selectQuickBattle);
    refreshQuickBattleText();
}

void ClimbTowerDlg::addTickets() {
    putPicture(putPicture(this, "climbTower/ticket.png", {46.6f, 3.8f}), "common/ticket_bk1.png", {50, 50}, -1);
    Label* times = putText(this, "x", {49, 4}, {.size = 10, .colour = UIAdapter::light});
    // A child of the "x", placed just past its right end, so the number follows that label
    // wherever it goes.
    tickets_ = putText(times, "", {110, 50}, {.size = 10, .align = Align::Left});
    putPictureButton(this, "common/add.png", onBtnBuyPowerClick, {53.4f, 3.8f})->setScale(0.75f);
    refreshTickets();
}

// -- The floor

void ClimbTowerDlg::refreshPage() {
    // The list is emptied in the same step that takes its nodes, so the next refresh cannot remove
    // one of them twice.
    for (Node* node : std::exchange(floorNodes_, {})) node->removeFromParent();
    const ClimbTowerData& state = model().getClimbTowerData();
    const ClimbTowerConfig& floors = *tables().getClimbTowerConfig();
    floor_ = state.floor;
    // Floors count from 0, so a floor equal to the size lies past the last one. With 100 floors,
    // 100 means cleared and the numbers show 99; the max() keeps an empty table at 0.
    const bool isCleared = floor_ >= floors.getSize();
    challenge_->setVisible(!isCleared);
    cleared_->setVisible(isCleared);
    addFloorNumbers(isCleared ? std::max(0, floors.getSize() - 1) : floor_);
    refreshTickets();

    float row = 0;
    // Rows go by the order of the players and not by their rank, so a missing rank leaves no gap.
    // The first row is at 79.427 and the second at 67.708.
    for (const auto& [rank, player] : state.players) addPlayer(player, 79.427f - 11.719f * row++);

    const Press takeAward(this, &ClimbTowerDlg::onBtnAwardClick);
    // A new button for each floor, since the old one went with the other nodes. Its text here is a
    // placeholder until refreshAward() sets the real count.
    award_ = ui().createFlexibleTextButton("领取奖励(3/3)", takeAward, asWideAsText, eButtonStyle0);
    ofFloor(putControl(this, right_, award_, {65, 21}));
    refreshAward();

    const ClimbTowerInfo floor = floors.getClimbTowerInfo(floor_);
    // A negative id marks a floor without a record. The award button is already in place by then,
    // so a cleared tower still has it.
    if (floor.id < 0) return;
    addRewards(floor.item, 73.5f);
    addRewards(floor.award, 34);
    ofFloor(putFigure(this, std::to_string(floor.fighterID), {50, 26}))->setZ(100);
}

// Digits fill three cells from the right, so shorter numbers move to the left.
void ClimbTowerDlg::addFloorNumbers(int number) {
    const auto add = [&](Node* parent, Point place) {
        // At least three cells, and more for numbers of four digits or longer.
        Node* digits =
            ui().getImageNum(number, std::max(3, digitCount(number)), /*enhance*/ false, "numClimbTower", 24, 34);
        return ofFloor(put(parent, digits, place, 10));
    };
    // On the left panel, 7 is placed at 38, 42 at 39.9 and 123 at 41.5. The centre uses smaller
    // steps of its own, and the right panel does not shift.
    add(left_, {41 - (number < 10 ? 3 : number < 100 ? 1.1f : -0.5f), 90});
    add(centre_, {48.1f - (number < 10 ? 1.6f : number < 100 ? 1.07f : 0.37f), 71.5f})->setScale(0.857f);
    add(right_, {29, 90});
    add(right_, {29, 52});
}

void ClimbTowerDlg::addPlayer(const ClimbTowerPlayerInfo& player, float y) {
    Sprite* frame = ofFloor(putPicture(left_, "common/item_bk5.png", {12, y}, 1));
    frame->setScale(0.75f);
    // The head is a child of the frame but drawn behind it, so the frame's border covers the edges
    // of the picture.
    fitInto(putPicture(frame, GameLogic::sharedGameLogic()->getHeadFile(player.headId), {50, 50}, -1),
            frame->getContentSize());

    const TextLook look{.size = 10.5f, .colour = UIAdapter::light, .width = 80, .align = Align::Left};
    ofFloor(putText(left_, player.name, {42, y + 2}, look));
    // The cast brings back large numbers: a stored -25536 is shown as S40000.
    const int server = std::uint16_t(player.serverId);  // which the record holds signed
    ofFloor(putText(left_, format("S%d", server), {42.2f, y - 2.5f}, look));

    // Floor and battle are copied, so a press asks for the battle in this row even if floor_ has
    // changed. The answer, EventType_ClimbTowerDlg, opens the battle.
    const auto watch = [floor = floor_, battle = player.battleId] {
        tower::requestReplay(floor, battle);
        await(EventType_ClimbTowerDlg);
    };
    ofFloor(putControl(this, left_, SpriteButton::buttonWithSingleFile(watch, "climbTower/play.png"), {60.2f, y}));
}

// Up to three rewards keep the scale of 0.8. Five get 0.8 * 2 / 4 = 0.4, just as their distance
// halves from 21 to 10.5 percent. The max() inside avoids a division by zero for a single reward.
void ClimbTowerDlg::addRewards(const std::map<int, int>& rewards, float y) {
    const int all = int(rewards.size());
    // Three fill the row; more shrink to share it.
    const float scale = 0.8f * std::min(1.0f, 2 / float(std::max(1, all - 1)));
    int index = 0;
    for (const auto& [item, count] : rewards) {
        auto* cell = ItemCell::create(item, {.count = count, .rule = ItemInfoRule::Ordinary});
        ofFloor(putControl(this, right_, cell, {rewardPlace(index++, all), y}))->setScale(scale);
    }
}

void ClimbTowerDlg::refreshTickets() {
    const int count = model().getClimbTowerData().ticketCount;
    tickets_->setString(std::to_string(count));
    tickets_->setColour(count ? UIAdapter::light : Colour::red);
}

void ClimbTowerDlg::refreshAward() {
    // The news of an award can come before the first refreshPage(), when there is no button yet.
    if (!award_) return;
    // awardCount is what has been taken: after one of three the button says 2/3. A count above the
    // limit shows 0 and disables it.
    const int left = std::max(0, awardsOfDay - model().getClimbTowerData().awardCount);
    award_->setText(format("领取奖励(%d/%d)", left, awardsOfDay));
    award_->setDisable(left == 0);
}

void ClimbTowerDlg::refreshQuickBattleText() {
    // Used against allowed. The limit depends on the monthly card, so the text is also refreshed
    // by the card's event.
    quickText_->setString(format("进行快速挑战（%d / %d）", model().getYueKa98Info().abyssFastChallengeCount,
                                 quickBattlesOfDay(hasMonthlyCard())));
}

// -- The server

void ClimbTowerDlg::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_ClimbTower:
            onTowerState(payload->getInt("result"));
            break;
        case EventType_ClimbTowerDlg:
            // Added to the dialog's parent, not to the dialog, so that closing this one does not
            // take the battle along.
            BattleDlg::create(getParent(), model().getClimbTowerBattle());
            break;
        case EventType_ClimbTowerState:
            refreshAward();
            break;
        default:
            // The monthly card, whose news of type 0 has the number of quick battles.
            if (payload->getInt("type") == 0) refreshQuickBattleText();
    }
}

// Told redraws the floor in place, and a bought ticket changes only the count. Changed and Fought
// replace the whole dialog, and the new one asks for the state again in init().
void ClimbTowerDlg::onTowerState(int result) {
    enum { Changed = 1, Fought = 2, Told = 5, TicketBought = 6 };
    if (result == Told) refreshPage();
    if (result == TicketBought) refreshTickets();
    if (result != Changed && result != Fought) return;
    // Made before close(), while getParent() can still be relied on.
    create(getParent(), /*keepQuick*/ true);
    close();
}

// -- The player

void ClimbTowerDlg::onBtnBattleClick() {
    // Tested before the choice of mode, so a quick battle needs a ticket too.
    if (!model().getClimbTowerData().ticketCount)
        return notice(format("净魔符耗尽，无法继续战斗，每天0:00将会恢复%d个净魔符", ticketsOfDay));
    if (g_selectQuickBattle) return quickBattle();
    tower::requestBattle(floor_);
    await(EventType_ClimbTower);
}

void ClimbTowerDlg::quickBattle() {
    // Without the card, the notice names the extra battles it would bring, which is the difference
    // between the two limits.
    if (model().getYueKa98Info().abyssFastChallengeCount >= quickBattlesOfDay(hasMonthlyCard()))
        return notice(hasMonthlyCard() ? "今日万魔深渊快速挑战次数已经用尽"
                                       : format("开通光阴仙阵额外使用万魔深渊快速挑战%d次",
                                                quickBattlesOfDay(true) - quickBattlesOfDay(false)));
    // floor_ is the next floor to fight, so being on firstQuickFloor means that the one before it
    // has been cleared. Hence the 1 less in the text.
    if (floor_ < firstQuickFloor) return notice(format("快速挑战在通关%d层后开启", firstQuickFloor - 1));
    if (!quickGuard_.isReachTime()) return notice("点击过于频繁");
    // The guard is set only after every check has passed, so a refused press does not make the
    // player wait.
    quickGuard_.setReach(false);
    tower::requestQuickBattle(floor_);
}

void ClimbTowerDlg::chooseQuickBattle(bool quick) {
    // Serves both the tick box and init(), and keeps the label of the button in step with the mode
    // that a press will use.
    g_selectQuickBattle = quick;
    challenge_->setText(quick ? "快速挑战" : "挑战");
}

void ClimbTowerDlg::onBtnAwardClick() {
    // The answer, EventType_ClimbTowerState, leads to refreshAward(), which lowers the number on
    // the button.
    tower::requestAward(floor_);
    await(EventType_ClimbTowerState);
}

void ClimbTowerDlg::onBtnBuyPowerClick() {
    const ClimbTowerData& state = model().getClimbTowerData();
    if (state.buyCount >= purchasesOfDay) return notice("今日可购买数量已经达到上限");
    if (state.ticketCount >= mostTickets) return notice("当前净魔符数量已达到上限,无法继续购买");
    // The number left includes the purchase being asked about. The function captures nothing, so a
    // late yes does not depend on this dialog, which may have been replaced meanwhile. The answer
    // TicketBought then refreshes the count.
    ask(format("是否使用%u仙石购买1个净魔符，本日还可购买%d次", ticketPrice, purchasesOfDay - state.buyCount), [] {
        tower::requestBuyTicket();
        await(EventType_ClimbTower);
    });
}

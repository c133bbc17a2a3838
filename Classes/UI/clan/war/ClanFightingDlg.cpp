/*
 * Shows a round of the clan war from the live record that the model holds. init() builds the frame
 * and asks for the live state, whose arrival updates the scores and battlefields and, the first
 * time, lets takePlace() open the player's tab and load the duels. loadDuels() puts up a page for
 * each duel and requests the reports; onReport() hands each one to its page and starts the replay.
 * What has once been seen of a battlefield stays in fields_, from which the list on the right is
 * drawn.
 */
#include "UI/clan/war/ClanFightingDlg.h"

#include <algorithm>

#include "UI/clan/war/BattleDisplayPage.h"
#include "UI/clan/war/ClanBattleDlg.h"
#include "UI/clan/war/WarRequests.h"
#include "UI/common/kit/CutLine.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/CountdownId.h"

using namespace clanWar;
using clan::centred, clan::write;

namespace {

// Both the frames that init() draws and the limit on pages in loadDuels(), so the two stay in
// step.
constexpr int duelSlots = 3;
constexpr float slotPitch = 28.2f;  // in percents
constexpr float secondsOfStep = 1.7f;

using Fighters = std::list<ClanWarFightingInfo>;

const ClanWarInSideFightInfo& live() {
    return model().getClanWarInSideFightInfo();
}

// The first one whose state has no sign ends the list. That came with the game.
std::vector<ClanWarFightingInfo> listed(const Fighters& side) {
    // The sign is the picture that drawFighter() picks by the state, task/1.png to task/4.png.
    // With the states 2, 4, 0, 3 the list holds two fighters; the last is dropped although his
    // state has a sign.
    return {side.begin(), std::ranges::find_if(side, [](auto& one) { return one.status < 1 || one.status > 4; })};
}

void drawFighter(Node* row, const ClanWarFightingInfo& fighter, float x) {
    putPicture(row, format("task/%d.png", fighter.status), {x, 50});
    put(row, cutLine(fighter.pname, ui().getSize(72), ui().getSize(10), UIAdapter::light), {x + 5.4f, 50});
}

}  // namespace

void ClanFightingDlg::init() {
    for (EventType type : {EventType_ClanWarOutSideArrived, EventType_ClanWarInSideArrived, EventType_BatchedBattleData,
                           EventType_UserBuffUpdate})
        registerEvent(type);
    tabs_ = frameWithFields(this, this);
    for (int slot = 0; slot < duelSlots; ++slot) {
        const float y = 73.3f - slotPitch * float(slot);
        putPicture(this, "task/yuanFrame.png", {11, y});
        putPicture(this, "task/vs.png", {26, y});
        putPicture(this, "task/yuanFrame.png", {40, y});
    }

    putPicture(this, "task/zhandougaikuang.png", {74.58f, 83});
    own_ = putClan(model().getClanSelfInfo().name, 59.89f);
    putPicture(this, "task/duijian.png", {74.58f, 71.3f});
    other_ = putClan(live().dstName, 88.95f);
    countdown_ = putText(this, timeText(model().buffSecondsLeft(Countdown_ClanWarInside)), {74.58f, 65.8f}, centred(9));
    putPicture(this, "copy/line4.png", {74.68f, 63.59f});
    put(this, ui().createColorLayer(Colour::black, 195.5f, 159.5f), {54.58f, 14.84f});
    list_ = clan::putList(this, {232, 159}, 26.5f, {50.72f, 15});
    viewButton_ = putButton(this, "人员详情", {this, &ClanFightingDlg::switchView}, {74.68f, 10});

    showList();
    // Reports that were never answered would not be asked for again. getBattleData takes them out of the batch; the
    // loop goes through a copy.
    GameLogic& logic = *GameLogic::sharedGameLogic();
    for (const auto& [reportId, battle] : logic.getBatchedBattleData()) logic.getBattleData(reportId);
    // Comes after the labels and the list are built, because the answer writes into them. It
    // returns as EventType_ClanWarInSideArrived with LiveState.
    requestLiveState();
}

// Gives back just the two labels that change later; the name is written once.
ClanFightingDlg::Clan ClanFightingDlg::putClan(const std::string& name, float x) {
    putText(this, name, {x, 73.75f}, centred(11));
    return {putText(this, "0分", {x, 70}, centred(10)), putText(this, "", {x, 66.25f}, centred(10))};
}

// --- How it stands

void ClanFightingDlg::showScores() {
    if (live().result > Lost) return;  // no known outcome: the old scores stay
    // The score already contains the bonus, and only the winner's is split up. A score of 25 with
    // a bonus of 5 reads "(20 + 5)分" for the winner and "(25)分" for the other side.
    auto text = [bonus = live().extScore1](std::uint32_t score, bool hasWon) {
        return hasWon ? format("(%d + %d)分", int(score - bonus), int(bonus)) : format("(%d)分", int(score));
    };
    own_.score->setString(text(live().score1, live().result == Won));
    other_.score->setString(text(live().score2, live().result == Lost));
}

void ClanFightingDlg::showOutcome() {
    // While the round is undecided both lines stay empty, as putClan() made them. The result is
    // seen from the player's side, so Lost writes 胜利 under the other clan.
    if (live().result != Won && live().result != Lost) return;
    const bool won = live().result == Won;
    write((won ? own_ : other_).outcome, "胜利", clan::yellow);
    write((won ? other_ : own_).outcome, "失败", blue);
}

// A field only moves on: from empty to contested to decided.
void ClanFightingDlg::readFields() {
    for (int i = 0; i < fieldCount; ++i) {
        Field& field = fields_[i];
        // A fightID is the index of a battlefield, counted from 0. The |= keeps a field contested
        // even when a later list has nobody on it.
        for (const Fighters* side : {&live().playerNum1List, &live().playerNum2List})
            field.contested |= std::ranges::count(*side, i, &ClanWarFightingInfo::fightID) > 0;
        if (field.outcome == Undecided) field.outcome = live().results[i];
    }
    // The members are drawn straight from the live record and do not depend on fields_.
    // switchView() draws the battlefields afresh when the player returns to them.
    if (!showsMembers_) showList();
}

void ClanFightingDlg::showList() {
    // Six battlefields at 26.5 fill the list's height of 159 exactly; the members can need more
    // room than that.
    list_->setBounce(showsMembers_);
    if (showsMembers_) return showMembers();
    list_->setRows(fieldCount, [this](Node* row, int field) { drawField(row, field); });
}

void ClanFightingDlg::drawField(Node* row, int index) {
    const Field& field = fields_[index];
    putText(row, format("%s战场", battlefields[index].name), {48, 50}, centred(10));
    clan::putRule(row, "copy/line2.png", {50, 0}, 195);

    // Each side passes the outcome that means victory for it. If 光明顶 is Lost, the left shows the
    // defeat in blue and the right "胜 (+5)" in yellow. An undecided field shows the same text on
    // both sides.
    auto side = [&](float x, Outcome victory, const char* defeat) {
        if (field.outcome == victory)
            putText(row, format("胜 (+%d)", battlefields[index].points), {x, 50}, centred(10, clan::yellow));
        else if (field.outcome == Won || field.outcome == Lost)
            putText(row, defeat, {x, 50}, centred(10, blue));
        else
            putText(row, field.contested ? "交战中" : "无战斗", {x, 50},
                    centred(10, field.contested ? red : clan::green));
    };
    // The blank on one side is meant.
    side(19, Won, "负 (+ 0)");
    side(78.9f, Lost, "负 (+0)");
}

void ClanFightingDlg::showMembers() {
    const auto own = listed(live().playerNum1List), other = listed(live().playerNum2List);
    // The row function holds copies of both lists, so it needs neither these locals nor an
    // unchanged live record. With 12 fighters against 9 there are 12 rows, the last three filled
    // on the left only.
    list_->setRows(int(std::max(own.size(), other.size())), [own, other](Node* row, std::size_t index) {
        clan::putRule(row, "copy/line2.png", {50, 0}, 195);
        if (index < own.size()) drawFighter(row, own[index], 13);
        if (index < other.size()) drawFighter(row, other[index], 55.5f);
    });
}

void ClanFightingDlg::switchView() {
    showsMembers_ = !showsMembers_;
    // The button names the view it leads to, not the one on show.
    viewButton_->setText(showsMembers_ ? "战场情况" : "人员详情");
    showList();
    list_->showTop();
}

// --- The duels

// Once, when it is known who fights: the player's own battlefield, or why he has none.
void ClanFightingDlg::takePlace() {
    const Fighters& side = live().playerNum1List;
    const auto self = std::ranges::find(side, model().ownPlayerId(), &ClanWarFightingInfo::playerID);
    // An empty name of the opponent means that the clan has no opponent in this round.
    const bool fights = self != side.end(), isBye = live().dstName.empty();
    if (fights) {
        tabs_->onBtnTabMakeClick(self->fightID + 1);
        // News of duels may have filled a field before the first live state. Loading it again
        // would close those pages and begin their duels anew.
        for (int field = 0; field < fieldCount; ++field)
            if (fields_[field].duels.empty()) loadDuels(field);
    }
    if (fights && !isBye) return;
    // The message below takes the button's place, so the button has to go.
    viewButton_->setVisible(false);
    viewButton_->setDisable(true);
    putText(this, isBye ? "本帮派此轮帮战轮空 !" : "帮战已经开始，您错过了本轮战斗，请耐心等待下一轮战斗开始。",
            {74.68f, 9}, {.size = 10, .colour = red, .width = 160});
}

void ClanFightingDlg::loadDuels(int field) {
    // The live record's fightID2 is passed in as it came, and fields_ has just fieldCount entries.
    if (field >= fieldCount) return;
    std::vector<BattleDisplayPage*>& pages = fields_[field].duels;
    // The list is emptied before the first page closes, so nothing that goes through fields_ can
    // meet a closed page. This happens even if the record has no duels for the field.
    for (BattleDisplayPage* page : std::exchange(pages, {})) page->close();
    const auto duels = live().BattleInfos.find(field);
    if (duels == live().BattleInfos.end()) return;

    std::vector<std::uint32_t> reportIds;
    for (const ClanWarBattleInfo& duel : duels->second) {
        if (pages.size() == duelSlots) break;
        BattleDisplayPage* page = BattleDisplayPage::create(this, duel);
        // The number of pages so far gives the place: 59.7, then 31.5, then 3.3. Duels beyond the
        // third are left out.
        ui().setPosition(page, 2.9f, 59.7f - slotPitch * float(pages.size()));
        pages.push_back(page);
        reportIds.push_back(duel.Id);
    }
    showDuels();
    // Requested once the pages stand in fields_, since onReport() finds them there by their report
    // id.
    requestReports(reportIds);
}

void ClanFightingDlg::onTabListPageChanged(int key) {
    shownField_ = key - 1;
    showDuels();
}

void ClanFightingDlg::showDuels() {
    // The pages of all battlefields lie on the same three places, so those of the other fields
    // must be hidden.
    for (int field = 0; field < fieldCount; ++field)
        for (BattleDisplayPage* page : fields_[field].duels) page->setVisible(field == shownField_);
}

void ClanFightingDlg::onReport(std::uint32_t reportId) {
    // Reading takes the report out of the batch, so the copy serves every page that shows this id.
    const Battle battle = GameLogic::sharedGameLogic()->getBattleData(reportId);
    for (const Field& field : fields_)
        for (BattleDisplayPage* page : field.duels)
            if (page->getReportId() == reportId) page->SetBattle(battle);

    // Each report starts the wait anew, since Update() also counts a step on pages that have no report yet.
    unschedule("replay");
    // Hidden pages take their steps too, so a field the player turns to has moved on with the
    // rest. Each step reads fields_ anew and so meets pages that were loaded after the start.
    schedule("replay", secondsOfStep, [this](float) {
        for (const Field& field : fields_)
            for (BattleDisplayPage* page : field.duels) page->Update();
    });
}

// --- The course of the war

void ClanFightingDlg::onRoundNews(int news) {
    switch (news) {
        case RoundState:
            if (live().status != Preparing) return;
            // The new dialog needs this one's parent, so it is created before this one closes.
            ClanBattleDlg::create(getParent());
            return close();
        case LiveState:
            showScores();
            readFields();
            showOutcome();
            // Only the first live state does this. Later ones would pull the player back to his
            // own tab and could put the message up a second time.
            if (!std::exchange(hasPlace_, true)) takePlace();
            return;
        case FighterStates:
            if (showsMembers_) showMembers();
            return;
        case FieldDecided:
            showScores();
            return readFields();
        case Duels:
            return loadDuels(live().fightID2);
    }
}

void ClanFightingDlg::onEventFired(EventType type, IPair* payload) {
    const int news = payload->getInt("type");
    switch (type) {
        case EventType_ClanWarInSideArrived:
            return onRoundNews(news);
        case EventType_BatchedBattleData:
            return onReport(std::uint32_t(payload->getInt("reportId")));
        case EventType_ClanWarOutSideArrived:
            // The war is over once its state is back before the sign-up, and the clan dialog's war
            // tab takes over.
            if ((news == WarState || news == NewPhase) && model().getClanWarOutFightInfo().status == BeforeSignUp)
                replaceByWarTab(this);
            return;
        default:
            // With no seconds left the label keeps its last text.
            if (const auto seconds = model().buffSecondsLeft(Countdown_ClanWarInside))
                countdown_->setString(timeText(seconds));
    }
}

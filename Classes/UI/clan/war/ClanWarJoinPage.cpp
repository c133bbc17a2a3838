/*
 * Fills the clan dialog's war tab from the model's record of the war and keeps it current. init()
 * lays out both halves, shows what the record already holds and then asks the server for the war's
 * state and the ranks. The answers come in through onEventFired(), and onWarNews() redraws only
 * the part that a piece of news concerns. showChances() picks the note by phase and admission,
 * while offer() makes the button either the sign-up or the way into the war.
 */
#include "UI/clan/war/ClanWarJoinPage.h"

#include <algorithm>

#include "UI/clan/ClanRequests.h"
#include "UI/clan/RankTitle.h"
#include "UI/clan/war/WarLook.h"
#include "UI/clan/war/WarRequests.h"
#include "UI/travel/TrackTo.h"
#include "base/Log.h"
#include "config/MapConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "logic/rules/ClanRules.h"

using namespace clanWar;
using clan::centred, clan::leftAligned, clan::outlined, clan::write;

// Indexed by the phase, so the order must be that of BeforeSignUp, SignUp and War.
constexpr const char* phaseLines[] = {"距离报名开始还有 ", "距离报名结束还有 ", "距离帮战结束还有 "};

// Its isIn (the player) and isClanIn are 1 for who takes part and 0 for who does not. Any other value, as any other
// answer to a sign-up, leaves text and button as they are.
static const ClanWarOutFightInfo& war() {
    return model().getClanWarOutFightInfo();
}

void ClanWarJoinPage::init() {
    clan::drawFrame(this, {5, 10, 234, 278});
    putText(this, "帮派战信息", {23.75f, 92.58f}, outlined(centred(16)));
    for (float y : {86.55f, 68.79f, 47.41f}) putPicture(this, "copy/line4.png", {24.79f, y});

    auto line = [this](float y, const std::string& text = "") {
        return putText(this, text, {8.33f, y}, leftAligned(12));
    };
    line(80.8f, "帮派战将于每日                    开始");
    putText(this, "20 : 40 : 00", {25.9f, 80.8f}, outlined(leftAligned(11, clan::green)));
    phase_ = line(75.1f, phaseLines[BeforeSignUp]);
    countdown_ = putText(this, "", {29.1f, 75.1f}, outlined(leftAligned(11, red)));

    const std::string& station = model().getClanSelfInfo().stationName;
    rank_ = line(64);
    score_ = line(58.3f);
    line(52.6f, "您的帮派驻地 : " + (station.empty() ? "无" : station));
    record_ = line(43.5f);
    signers_ = line(37.5f);
    signedUp_ = putText(this, "", {36, 37.5f}, leftAligned(12));
    note_ = putText(this, "", {2.9f, 31.5f},
                    {.size = 12, .colour = red, .width = 217, .align = Align::Left, .outline = true});
    note_->setAnchor({0, 1});
    // Blank and without an action until showChances() reaches a case that it knows.
    button_ = putButton(this, " ", {}, {24.2f, 10.2f});
    putRanking();

    showRank();
    showNumbers();
    // Before the sign-up the player counts as not signed up, whatever isIn says. During it, an
    // isIn of 1 shows 已报名, and a 2 leaves the label empty.
    if (war().status == BeforeSignUp || war().isIn <= 1) showSignedUp(war().status != BeforeSignUp && war().isIn);
    showChances();
    requestState();
    clan::requestAllRanks();
}

void ClanWarJoinPage::putRanking() {
    clan::drawFrame(this, {242, 10, 234, 278});
    putText(this, "帮派战排名", {74.68f, 92.58f}, outlined(centred(16)));
    for (float y : {86.55f, 77.75f}) putPicture(this, "copy/line4.png", {74.68f, y});
    putText(this, "排名", {61.35f, 83}, centred(13));
    putText(this, "帮派", {73.54f, 83}, centred(13));
    putText(this, "积分", {86.66f, 83}, centred(13));
    ranks_ = clan::putList(this, {166, 215}, 24, {57.29f, 3.4f});
}

void ClanWarJoinPage::showRank() {
    rank_->setString(format("您的帮派本周排名 : %d", war().ranking));
}

void ClanWarJoinPage::showNumbers() {
    score_->setString(format("您的帮派当前积分 : %u", war().score));
    record_->setString(format("本周帮战战绩 : %u胜 %u负", war().win, war().lost));
    signers_->setString(format("当前报名人数 : %d / %d", war().signNum, model().getClanSelfInfo().countMax));
}

void ClanWarJoinPage::showSignedUp(bool signedUp) {
    write(signedUp_, signedUp ? "已报名" : "未报名", signedUp ? clan::green : red);
}

// The button and the note under the numbers.
void ClanWarJoinPage::showChances() {
    const bool hasBegun = war().status == War;
    // Also on a page that has stayed open since the last war.
    if (!hasBegun)
        write(note_, format("报名人数不足%d人的帮派，将没有资格参加帮派战 !", ClanRules::fewestFighters), red);
    // The button reads 报名参战 but cannot be pressed yet.
    if (war().status == BeforeSignUp) return offer(false, false);
    if (hasBegun && war().isClanIn == 0) {
        note_->setString(
            format("报名时间结束，您的帮派报名人数不足%d人，没有资格参加帮派战 !", ClanRules::fewestFighters));
        button_->setText("报名结束");
        return button_->setDisable(true);
    }
    const bool qualified = hasBegun && war().isClanIn == 1;
    if (qualified) write(note_, "报名时间结束，您的帮派已经通过报名，可以参加帮派战 !", clan::green);
    // isIn serves as the flag for offer(): 0 gives 报名参战 and 1 gives 进入帮战. A larger value would
    // count as true, hence the limit.
    if ((qualified || war().status == SignUp) && war().isIn <= 1) offer(war().isIn);
}

void ClanWarJoinPage::showPhase() {
    // There are three lines only; a phase beyond War leaves the old one standing.
    if (war().status <= War) phase_->setString(phaseLines[war().status]);
    countdown_->setString(timeText(war().time));
    // Must run before the last step of this method, which puts 进入帮战 over the 报名结束 written here and
    // leaves the button disabled.
    showChances();
    if (war().status == BeforeSignUp) showSignedUp(false);
    // As it came with the game: to who has signed up, this news makes the closed button say "enter" again.
    if (war().status == War && war().isClanIn == 0 && war().isIn == 1) offer(true, false);
}

void ClanWarJoinPage::showRanks() {
    std::vector<ClanRankItem> ranks;
    for (const auto& [id, one] : model().getClanRanks().RankItems) ranks.push_back(one);
    // The items are keyed by id, so the order of the places has to be made here, on copies that
    // leave the model as it is. Clans with equal rank come in no promised order.
    std::ranges::sort(ranks, {}, &ClanRankItem::Rank);
    clan::showRows(ranks_, ranks, [](Node* row, const ClanRankItem& one) {
        row->addChild(RankTitle::create(row->getContentSize().width, row->getContentSize().height, one));
    });
}

// Sets text, action and state together, so that an enabled button does what it says.
void ClanWarJoinPage::offer(bool signedUp, bool enabled) {
    button_->setText(signedUp ? "进入帮战" : "报名参战");
    button_->setPress(signedUp ? Press(this, &ClanWarJoinPage::goToHall) : Press([] { requestSignUp(); }));
    button_->setDisable(!enabled);
}

// The dialog goes first: the home scene opens the war only while no dialog of the clan is in the way.
void ClanWarJoinPage::goToHall() {
    // Fetched before close(), after which the dialog may have no parent to ask.
    Node* scene = dialog()->getParent();
    dialog()->close();
    trackTo(scene, buildings::clanHall);
}

void ClanWarJoinPage::onWarNews(IPair& news) {
    switch (news.getInt("type")) {
        case WarState:
        case NewPhase:
            return showPhase();
        case SignedUp:
            // 0 is acceptance and 1 refusal, hence the negation: 0 shows 已报名 and turns the button
            // into the way in, 1 shows 未报名 and offers the sign-up again.
            if (const int refusal = news.getInt("result"); refusal <= 1) {
                showSignedUp(!refusal);
                offer(!refusal);
            }
            return;
        case NewNumbers:
            return showNumbers();
        case LastWarRank:  // shows the rank of this week, which came with the game
            return showRank();
    }
}

void ClanWarJoinPage::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_ClanWarOutSideArrived) return onWarNews(*payload);
    if (type == EventType_ClanRanksArrived) return showRanks();
    // What remains is the buff update, which moves the countdown. At zero seconds the last text
    // stays.
    if (const auto seconds = model().buffSecondsLeft(Countdown_ClanWarOutside))
        countdown_->setString(timeText(seconds));
}

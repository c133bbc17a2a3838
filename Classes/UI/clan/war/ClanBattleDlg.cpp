/*
 * Shows the clan's line-up for the war, one battlefield per tab, and lets managers rearrange it.
 * Before the war it shows a waiting text with a countdown; once the war is on, it adds the round's
 * countdown and opponent and asks for the line-up. Taps do not change the local data: they send a
 * move, and the LineUp news that follows redraws the tokens. While that is awaited, movePending_
 * blocks further moves. When the round starts fighting, the dialog gives way to the fighting
 * dialog.
 */
#include "UI/clan/war/ClanBattleDlg.h"

#include "UI/clan/war/BattleIntensifyDlg.h"
#include "UI/clan/war/ClanFightingDlg.h"
#include "UI/clan/war/WarLook.h"
#include "UI/clan/war/WarRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/CountdownId.h"
#include "logic/rules/ClanRules.h"
#include "scene/Motions.h"

using namespace clanWar;
using clan::centred, clan::outlined;

namespace {

// Tags by which markToken() and swapTokens() find a token within its row, and the two backgrounds
// within the token.
enum Tag { TokenTag = 1, PlainTag, ChosenTag };

// The empty third entry fills the array to the three lines that showWaiting() writes.
constexpr std::array onlyOfficers{"只有帮主，副帮主，长老，精英", "才可以看见帮战的布阵信息", ""};
constexpr const char *untilWar = "距离帮战开始还有 : ", *untilFight = "距离战斗开始还有 : ";
constexpr const char* nextOpponent = "即将迎来帮战对手 : ";

const ClanWarOutFightInfo& war() {
    return model().getClanWarOutFightInfo();
}

bool seesLineUp() {
    return model().getClanSelfInfo().pos != ClanRules::Member;
}

bool arranges() {
    return ClanRules::isManager(model().getClanSelfInfo().pos);
}

// Returns a copy in slot order, empty when the model has no entry for the field. Looking up with
// find() keeps the model from gaining an empty entry.
std::vector<ClanWarSignInfo> membersOn(int field) {
    const auto& fields = model().getClanWarInSideFightInfo().SignsList;
    const auto found = fields.find(field);
    if (found == fields.end()) return {};
    return {found->second.begin(), found->second.end()};
}

void drawToken(Node* cell, const ClanWarSignInfo& member) {
    Node* token = put(cell, ui().createLayer(60, 80), {12.5f, 0});
    token->setTag(TokenTag);
    putPicture(token, "copy/item_pattern.png", {50, 50})->setTag(PlainTag);
    // Plain and highlighted backgrounds lie on the same spot, and markToken() shows one of them at
    // a time.
    Sprite* highlight = putPicture(token, "copy/item_highlight.png", {50, 50});
    highlight->setTag(ChosenTag);
    highlight->setVisible(false);

    const std::string face = GameLogic::sharedGameLogic()->getHeadFile(member.pkind);
    Sprite* head = clan::putFramed(token, face, {50, 61.2f}).picture;
    // A member with status 0 is still drawn and can be moved; he is just greyed and labelled as
    // absent.
    if (member.status == 0) {
        // The picture can be null, so it is tested before it is coloured.
        if (head) head->setColour(clan::grey);
        putText(token, "未处在帮战点", {50, 60}, {.size = 9, .colour = red, .outline = true, .z = 10});
    }
    putText(token, member.pname, {50, 22.5f}, {.size = 10});
    putText(token, format("Lv. %d", member.level), {50, 9.3f}, {.size = 9});
}

}  // namespace

void ClanBattleDlg::init() {
    for (EventType type : {EventType_ClanWarOutSideArrived, EventType_ClanWarInSideArrived, EventType_UserBuffUpdate})
        registerEvent(type);
    TabListPage* tabs = frameWithFields(this, this);

    tokens_ = RowList::create(
        this, {.size = ui().getSize(229, 245), .cell = ui().getSize(73.3f, 84), .columns = 3, .tapMaySlide = 100});
    ui().setPosition(tokens_, 1.77f, 12.34f);
    tokens_->onTap = {this, &ClanBattleDlg::chooseToken};
    for (std::size_t i = 0; i < waiting_.size(); ++i)
        waiting_[i] = putText(this, "", {24.58f, 61.7f - 7.2f * float(i)}, outlined(centred(14)));
    putPicture(this, "copy/line4.png", {25.83f, 11.25f});
    putButton(this, "强化能力", {this, [this] { BattleIntensifyDlg::create(this); }}, {11.35f, 7});
    putButton(this, "退出报名", [] { ask("您确认要取消帮战报名吗 ?", [] { requestWithdraw(); }); }, {40, 7});
    putBattlefields();
    // Chosen last, because the tab handler draws into tokens_ and counters_, which must exist by
    // then.
    tabs->onBtnTabMakeClick(1);

    if (war().status == SignUp) {
        showWaiting({untilWar, "请您耐心等待......", ""}, red);
        showCountdown();
    }
    // What follows belongs to a running war; in other states the dialog waits for onNewPhase() to
    // do the same.
    if (war().status != War) return;
    showRound();
    if (seesLineUp())
        requestLineUp();
    else
        showWaiting(onlyOfficers, clan::green);
}

void ClanBattleDlg::putBattlefields() {
    putText(this, arranges() ? "选中角色点击战场即可调整布阵" : "只有帮主，副帮主才可以调整布阵", {74.68f, 83.9f},
            outlined(centred(12, clan::green)));
    putPicture(this, "copy/line4.png", {74.68f, 78.43f});
    put(this, ui().createColorLayer(Colour::black, 205, 206), {53.12f, 14.3f});
    for (int field = 0; field < fieldCount; ++field) {
        // Two columns, filled row by row: field 3 is in column 1 of row 1, at 65.3 + 19.7 = 85 and
        // 67 - 20.8 = 46.2 percent.
        const Point place(65.3f + 19.7f * float(field % 2), 67 - 20.8f * float(field / 2));
        const std::string picture = battlefields[field].picture;
        const Press press(this, [this, field] { moveToField(field); });
        putControl(this, SpriteButton::buttonWithFiles(press, picture + ".png", picture + "1.png"), place);
        // Added in field order, so that counters_[field] belongs to that field.
        counters_.push_back(putText(this, "", place - Point(0, 6), {.size = 11, .outline = true}));
    }
}

void ClanBattleDlg::showWaiting(const std::array<const char*, 3>& lines, Colour colour) {
    for (std::size_t i = 0; i < lines.size(); ++i) clan::write(waiting_[i], lines[i], colour);
}

void ClanBattleDlg::showRound() {
    // Both init() and onNewPhase() come here, and the second may do so repeatedly; the labels are
    // made once.
    if (countdown_) return;
    countdown_ = putText(this, untilFight, {74.68f, 10.93f}, outlined(centred(12, red)));
    opponent_ = putText(this, nextOpponent, {74.68f, 6.25f}, outlined(centred(12, red)));
    // Both come with the round's state, which may still be on its way.
    const bool isKnown = model().buffSecondsLeft(Countdown_ClanWarInside) > 0;
    if (isKnown) showCountdown();
    // An empty name means a bye only when the round's state is known, so without a running
    // countdown the name has to be there before it is shown.
    if (isKnown || !model().getClanWarInSideFightInfo().dstName.empty()) showOpponent();
}

void ClanBattleDlg::showLineUp() {
    // Kept as a snapshot in the order of the rows, so a tapped slot is also the index into
    // members_. The choice is dropped because the redrawn tokens carry no highlight.
    members_ = membersOn(field_);
    chosen_ = none;
    clan::showRows(tokens_, members_, drawToken);
    for (int field = 0; field < fieldCount; ++field)
        counters_[field]->setString(seesLineUp() ? format("(%zu / %d)", membersOn(field).size(), membersOfField)
                                                 : "(-- / --)");
}

void ClanBattleDlg::showCountdown() {
    // Each state has its own label: the first waiting line during sign-up, countdown_ during the
    // war. The latter is null until showRound() has made it.
    if (war().status == SignUp)
        waiting_[0]->setString(untilWar + timeText(model().buffSecondsLeft(Countdown_ClanWarOutside)));
    if (war().status == War && war().isClanIn == 1 && countdown_)
        countdown_->setString(untilFight + timeText(model().buffSecondsLeft(Countdown_ClanWarInside)));
}

// --- Arranging

void ClanBattleDlg::onTabListPageChanged(int key) {
    // Tabs count from 1, fields from 0.
    field_ = key - 1;
    if (war().status != War) return;
    onRoundNews(LineUp);  // as if that of the new field had just come
    tokens_->showTop();
}

void ClanBattleDlg::chooseToken(int slot) {
    if (movePending_ || !arranges()) return;
    // Takes the earlier choice and clears it in one step. Tapping slot 2 marks it; tapping 5 next
    // unmarks 2 and swaps the two, while tapping 2 again merely undoes the choice.
    const int first = std::exchange(chosen_, none);
    if (first == none) return markToken(chosen_ = slot, true);
    markToken(first, false);
    if (first != slot) swapTokens(first, slot);
}

void ClanBattleDlg::markToken(int slot, bool chosen) {
    Node* token = tokens_->getRow(slot)->getChildByTag(TokenTag);
    token->getChildByTag(PlainTag)->setVisible(!chosen);
    token->getChildByTag(ChosenTag)->setVisible(chosen);
}

void ClanBattleDlg::swapTokens(int first, int second) {
    constexpr float seconds = 0.3f;
    Node *from = tokens_->getRow(first), *to = tokens_->getRow(second);
    // The way is measured between the rows but run by the tokens inside them, so the rows
    // themselves stay in place for the list.
    const Point way = to->getPosition() - from->getPosition();
    from->getChildByTag(TokenTag)->runMotion(Ease::backIn(MoveBy::create(seconds, way)));
    to->getChildByTag(TokenTag)->runMotion(Ease::backIn(MoveBy::create(seconds, way * -1)));

    // The dialog sends it, since the tokens may be drawn anew on their way.
    movePending_ = true;
    // The member's id is read now and kept by value, since members_ may be replaced before the
    // delay is over.
    auto send = [id = members_[first].pid, field = field_, second] { requestMove(id, field, second); };
    runMotion(Sequence::create({Delay::create(seconds), Call::create(send)}));
}

void ClanBattleDlg::moveToField(int field) {
    if (movePending_ || chosen_ == none || !arranges()) return;
    movePending_ = true;
    // The slot after the last one: with four members on the field, numbered 0 to 3, the newcomer
    // asks for slot 4.
    requestMove(members_[chosen_].pid, field, int(membersOn(field).size()));
}

// --- The course of the war

void ClanBattleDlg::onNewPhase() {
    if (war().status != War) return;
    // The war has begun without this clan, so its members get the reason and neither round labels
    // nor a line-up.
    if (war().isClanIn != 1) {
        const std::string tooFew = format("您的帮派报名人数不足%d人", ClanRules::fewestFighters);
        return showWaiting({"报名时间结束", tooFew.c_str(), "没有资格参加帮派战 !"}, red);
    }
    showRound();
    if (!seesLineUp()) return showWaiting(onlyOfficers, clan::green);
    // Clears the waiting text, which lies in the same place as the tokens.
    showWaiting({"", "", ""}, red);
    requestLineUp();
}

void ClanBattleDlg::onRoundState() {
    const ClanWarInSideFightInfo& round = model().getClanWarInSideFightInfo();
    // The successor is opened in the parent, since this dialog closes. It comes before the
    // opponent_ test because the change must happen even if the round labels were never made.
    if (round.status == Fighting) {
        ClanFightingDlg::create(getParent());
        return close();
    }
    // opponent_ is null until showRound() has run, and showOpponent() writes to it.
    if (round.status != Preparing || !opponent_) return;
    showOpponent();
    showCountdown();
}

void ClanBattleDlg::showOpponent() {
    const std::string& opponent = model().getClanWarInSideFightInfo().dstName;
    const bool isBye = opponent.empty();
    clan::write(opponent_, nextOpponent + (isBye ? "暂无" : opponent), isBye ? clan::green : red);
}

void ClanBattleDlg::onRoundNews(int news) {
    switch (news) {
        case RoundState:
            return onRoundState();
        case LineUp:
            // The new line-up settles a pending move, so tokens can be chosen again. Presence news
            // redraws too but leaves the block in place.
            movePending_ = false;
            return showLineUp();
        case Presence:
            return showLineUp();
        case LineUpChanged:
            // This news brings no line-up along; it has to be asked for, and then comes back as
            // LineUp.
            if (seesLineUp()) requestLineUp();
    }
}

void ClanBattleDlg::onEventFired(EventType type, IPair* payload) {
    // Handled before the payload is touched, as only the two clan war events are read for a
    // "type".
    if (type == EventType_UserBuffUpdate) return showCountdown();
    const int news = payload->getInt("type");
    if (type == EventType_ClanWarInSideArrived) return onRoundNews(news);
    if (news == WarState || news == NewPhase) onNewPhase();
    if (news == Withdrawn && war().isIn == 0) replaceByWarTab(this);
}

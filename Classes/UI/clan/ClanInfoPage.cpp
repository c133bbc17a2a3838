/*
 * Shows the clan's figures, declaration and notice, and rewrites them in place as events arrive.
 * init sends two requests, builds the labels from what the model already holds and fills the war
 * figures with zeros until the record comes. showPeople and showStanding serve both the first
 * filling and the later events. The buttons for editing the two texts are added for the leader
 * alone.
 */
#include "UI/clan/ClanInfoPage.h"

#include "UI/clan/ClanInfoChangeDlg.h"
#include "UI/clan/ClanListAllDlg.h"
#include "UI/clan/ClanRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"

void ClanInfoPage::init() {
    clan::requestOwnClan();
    clan::requestStanding();

    const ClanSelfInfo& own = model().getClanSelfInfo();
    clan::drawFrame(this, {5, 4, 233, 282});
    clan::drawFrame(this, {242, 4, 233, 282});
    for (Point place : {Point(24.58f, 86.5f), Point(24.58f, 48.6f), Point(74.68f, 86.5f)})
        putPicture(this, "copy/line4.png", place);

    // The blanks in these lines make the values a column.
    auto line = [this](float y, const std::string& text = "") {
        return putText(this, text, {8, y}, clan::leftAligned(13));
    };
    putText(this, own.name, {24.58f, 92.58f}, clan::centred(15));
    leader_ = line(83);
    // The level, like the name above, is kept in no field, so later events leave it as it was
    // first drawn.
    line(78.1f, format("帮派等级 :          %d", own.level));
    rank_ = line(73.2f);
    members_ = line(68.3f);
    week_ = line(63.4f);
    score_ = line(58.5f);
    if (clan::hasGroups()) line(53.6f, "帮派群组 :           " + (own.zw.empty() ? "无" : own.zw));
    showPeople();
    showStanding("0", 0, 0, 0);
    declaration_ = clan::putParagraph(this, own.declaration, {25.2f, 46.55f}, {217, 100});
    putText(this, "帮派公告", {75, 92.58f}, clan::centred(15));
    notice_ = clan::putParagraph(this, own.notice, {75.31f, 85.17f}, {209, 205});

    // The leader has four buttons in the bottom row, so the two common ones move outwards from 25
    // and 75 to 13.64 and 63.9 to make room.
    const bool leads = own.pos == ClanRules::Leader;
    putButton(this, "其他帮派", {this, &ClanInfoPage::browseClans}, {leads ? 13.64f : 25, 7});
    putButton(this, "退出帮派", {this, &ClanInfoPage::askToLeave}, {leads ? 63.9f : 75, 7});
    if (!leads) return;
    auto edit = [this](clan::Text which) {
        return Press(this, [this, which] { ClanInfoChangeDlg::create(dialog()->getParent(), which); });
    };
    putButton(this, "修改宣言", edit(clan::Text::Declaration), {36.86f, 7});
    putButton(this, "修改公告", edit(clan::Text::Notice), {86.4f, 7});
}

// Needs leader_ and members_, so init may call it only after those lines are put.
void ClanInfoPage::showPeople() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    leader_->setString("帮主 :                 " + own.gname);
    members_->setString(format("帮派成员 :          %d / %d", own.count, own.countMax));
}

void ClanInfoPage::showStanding(const std::string& rank, unsigned won, unsigned lost, unsigned score) {
    rank_->setString("帮派排名 :          " + rank);
    week_->setString(format("本周战绩 :          %u 胜 / %u 负", won, lost));
    score_->setString(format("帮派积分 :          %u", score));
}

void ClanInfoPage::browseClans() {
    // The list hangs from the clan dialog's parent, not from the dialog, so closing the dialog
    // does not take it along.
    ClanListAllDlg::create(dialog()->getParent());
    dialog()->close();
}

void ClanInfoPage::askToLeave() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    // Checked before the question is asked: a player whom the rule holds back gets the prompt, and
    // no request goes out.
    if (!ClanRules::mayLeave(own.pos, own.count)) return clan::prompt("您目前无法退出帮派，必须先移交帮主职位 !!!");
    // The answer handler captures nothing, so it does not depend on this page still being there.
    ask("您确定要退出帮派吗 ?", [] { clan::requestLeave(); });
}

void ClanInfoPage::onEventFired(EventType type, IPair* payload) {
    enum { NewNotice = 4, NewDeclaration = 11 };
    const ClanWarOutFightInfo& war = model().getClanWarOutFightInfo();
    // Read before the type is looked at, so each event this page listens to needs a payload that
    // is not null.
    const int flag = payload->getInt("flag");
    switch (type) {
        case EventType_ClanInfoUpdata:
            if (flag == NewNotice) notice_->setString(model().getClanSelfInfo().notice);
            if (flag == NewDeclaration) declaration_->setString(model().getClanSelfInfo().declaration);
            break;
        case EventType_ClanMatesUpdate:
            // The update is only a signal. The people lines change when the requested list arrives
            // with the Members flag.
            clan::requestMembers();
            break;
        case EventType_ClanMatesArrived:
            if (flag == clan::Members) showPeople();
            break;
        default:
            // Of the four events registered in create, only the war record gets here. A ranking of
            // 0 means no place yet and is shown as "暂无"; 7 is shown as "7".
            showStanding(war.ranking ? std::to_string(war.ranking) : "暂无", war.win, war.lost, war.score);
    }
}

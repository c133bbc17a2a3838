/*
 * Shows the clan's sciences and the player's skills as two grids of cards, with silver, sign-in
 * and contribution below. init lays out the page and asks for the depot's state, the sciences and
 * the skills; the answers come as events, and onEventFired redraws just the part that an event
 * concerns. The sign-in button changes on the press itself, before any answer, and a later depot
 * event can change it back.
 */
#include "UI/clan/ClanConstructPage.h"

#include "UI/clan/ClanRequests.h"
#include "UI/clan/ConstructDlgs.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Player.h"
#include "logic/rules/ClanRules.h"

void ClanConstructPage::init() {
    clan::drawFrame(this, {5, 28, 233, 254});
    putText(this, "帮派科技", {23.75f, 92.5f}, clan::centred(15));
    putPicture(this, "copy/line4.png", {24.58f, 86.37f});
    sciences_ = clan::putList(this, {178, 200}, /*rowHeight*/ 100, {5.1f, 15}, /*columns*/ 2);

    clan::drawFrame(this, {242, 28, 233, 254});
    putText(this, "帮派技能", {74.68f, 92.5f}, clan::centred(15));
    putPicture(this, "copy/line4.png", {74.58f, 86.37f});
    skills_ = clan::putList(this, {178, 200}, /*rowHeight*/ 100, {55.83f, 15}, /*columns*/ 2);

    silver_ = putText(this, "", {3.85f, 6}, clan::leftAligned(14));
    showSilver();
    signIn_ = putButton(this, "每日签到", {this, &ClanConstructPage::signIn}, {50, 6});
    contribution_ = putText(this, format("个人帮贡 : %u", model().getClanSelfInfo().proffer), {89, 6},
                            {.size = 14, .colour = UIAdapter::light, .align = Align::Right});
    putPictureButton(this, "task/wenhao.png", {this, [this] { ConstructInfoDlg::create(dialog()); }}, {93.7f, 6});

    // Needed for the sign-in button: hasReward is part of the depot's data.
    clan::requestDepotState();
    clan::requestSciences();
    clan::requestSkills();
}

void ClanConstructPage::showSciences() {
    clan::showRows(sciences_, model().getClanSciences(), [this](Node* cell, const ClanScienceItem& science) {
        ClanScienceConfig& config = *tables().getClanScienceConfig();
        const ClanScienceDatas rows = config.GetClanScienceDatas(science.sId);
        // The record has no level of its own here: level and progress are both worked out from
        // devote and the science's table.
        const auto [level, progress] = ClanRules::scienceLevel(rows, science.devote);
        // The number sets the progress against the donateNeed of the current level's row. The
        // press keeps only the id, so it doesn't depend on the record it was drawn from.
        clan::putCard(sciences_, cell,
                      {.picture = clan::sciencePicture(science.sId),
                       .shrink = 0.4f,
                       .level = format("Lv : %d", level),
                       .name = config.GetClanScienceInfo(science.sId).name,
                       .number = format("%u / %d", unsigned(progress), ClanRules::rowOf(rows, level).donateNeed),
                       .press = {this, [this, id = science.sId] { ConstructScienceDlg::create(dialog(), id); }}});
    });
}

void ClanConstructPage::showSkills() {
    clan::showRows(skills_, model().getClanSkills(), [this](Node* cell, const ClanSKillItem& skill) {
        ClanScienceConfig& config = *tables().getClanScienceConfig();
        // A skill brings its level with it, unlike a science, so its cost is read straight from
        // that level's row.
        const int cost = ClanRules::rowOf(config.GetClanSkillDatas(skill.sId), skill.level).donateNeed;
        clan::putCard(skills_, cell,
                      {.picture = clan::skillPicture(skill.sId),
                       .shrink = 0.4f,
                       .level = format("Lv : %d", skill.level),
                       .name = config.GetClanSkillInfo(skill.sId).name,
                       .number = format("贡献 : %d", cost),
                       .press = {this, [this, id = skill.sId] { ConstructSkillDlg::create(dialog(), id); }}});
    });
}

void ClanConstructPage::showSilver() {
    silver_->setString(format("当前银币 : %u", model().getUser().tael));
}

void ClanConstructPage::showSignedIn(bool signedIn) {
    signIn_->setText(signedIn ? "已签到" : "每日签到");
    signIn_->setDisable(signedIn);
}

void ClanConstructPage::signIn() {
    clan::requestSignIn();
    // Doesn't wait for the answer: the button is disabled at once, so a second press can't send
    // the request again.
    showSignedIn(true);
}

void ClanConstructPage::onEventFired(EventType type, IPair* payload) {
    // The same number means different things in different events, hence two sets: 0 is all
    // sciences in a construct event but the depot's state in a depot event. OneSkill follows
    // AllSkills and is 7.
    enum { AllSciences = 0, OneScience = 3, AllSkills = 6, OneSkill };
    enum { DepotState = 0, NewContribution = 5 };
    const int what = payload->getInt("type");
    switch (type) {
        case EventType_ClanConstructArrived:
            if (what == AllSciences || what == OneScience) showSciences();
            if (what == AllSkills || what == OneSkill) showSkills();
            break;
        case EventType_ClanInfoUpdata:
            // The page opens with 帮贡 and changes to 贡献; both captions are meant.
            if (payload->getInt("flag") == NewContribution)
                contribution_->setString(format("个人贡献 : %u", model().getClanSelfInfo().proffer));
            break;
        // A missing reward means signed in, whichever depot event brings the news. A reward still
        // there enables the button only with type 0; with another type, such as news of an item
        // between the press and the answer, the button stays as it is.
        case EventType_ClanDepotArrived:
            // Only the depot's state can tell that a sign-in has failed.
            if (const bool signedIn = !model().getClanDepotBase().hasReward; signedIn || what == DepotState)
                showSignedIn(signedIn);
            break;
        default:
            // Of the events that create() lists, only EventType_UserInfoChange is left for this
            // case, and the silver may have changed with it.
            showSilver();
    }
}

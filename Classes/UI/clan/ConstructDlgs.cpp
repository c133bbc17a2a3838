/*
 * Three small dialogs about building up the clan: one donates silver to a science, one raises a
 * skill, one explains contribution and leads to the clan's steward. The first two share describe()
 * for their upper half and work out the level from the model when they open. Their buttons check
 * with ClanRules before anything is sent, and close the dialog only after a request has gone out.
 */
#include "UI/clan/ConstructDlgs.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/ClanTexts.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/travel/TrackTo.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapObjectConfig.h"
#include "input/TextField.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"
#include "logic/rules/TaskOffice.h"

using clan::centred, clan::leftAligned, clan::outlined;

// Draws what the science and skill dialogs have in common. A picture that can't be created leaves
// the frame empty, and the texts are still drawn.
static void describe(Dialog* dialog, const std::string& picture, int level, const clan::LevelTexts& texts) {
    DialogFrame::ruled(dialog, texts.name);
    Sprite* frame = putPicture(dialog, "copy/item_bk2.png", {16.5f, 60});
    frame->setScale(1.1f);
    if (Sprite* icon = put(dialog, Sprite::tryCreate(picture), {16.5f, 60}))
        fitInto(icon, frame->getContentSize(), Fit::Both);
    putText(dialog, format("Lv : %d", level), {16.5f, 49.5f}, outlined(centred(9, Colour::white)));

    putText(dialog, texts.need, {30.2f, 73}, outlined(leftAligned(10)));
    Label* effect = putText(dialog, texts.effect, {30.2f, 60}, outlined(leftAligned(10)));
    // A width to wrap within, since the effect line of a science that unlocks skills also lists
    // their kinds.
    effect->setBox(ui().getSize(155, 0));
    putText(dialog, texts.nextEffect, {30.2f, 47}, outlined(leftAligned(10)));
}

// --- A science

void ConstructScienceDlg::init() {
    const ClanScienceDatas rows = tables().getClanScienceConfig()->GetClanScienceDatas(science_);
    // The science's level is derived from the silver donated to it, measured against the config
    // rows.
    const int level = ClanRules::scienceLevel(rows, ClanRules::donatedTo(science_)).level;
    describe(this, clan::sciencePicture(science_), level, clan::scienceTexts(science_, level));

    putText(this, "捐献数量", {16.5f, 33.6f}, outlined(centred(11)));
    Sprite* frame = clan::putFieldFrame(this, {30.2f, 33.6f}, 1.5f);
    amount_ = put(this, ui().createTextField("", 90, 21, 16.5f), {30.2f, 33.6f});
    amount_->setAnchor({0, 0.5f});
    amount_->setColour(clan::green);
    clan::typeOnTap(this, frame, {amount_, &TextField::attachKeyboard});
    clan::liftForKeyboard(
        this, {.tabletLowKeyboard = 90, .tabletHighKeyboard = 145, .phoneLowKeyboard = 170, .phoneHighKeyboard = 225});
    putButton(this, "确  定", {this, &ConstructScienceDlg::donate}, {50, 11.9f});
}

void ConstructScienceDlg::donate() {
    if (amount_->getString().empty()) return;
    // The typed text goes in as it is; the check returns either a refusal to show or the silver to
    // send. After a refusal the dialog stays open, so the amount can be corrected.
    const ClanRules::Donation donation = ClanRules::checkDonation(science_, amount_->getString());
    if (donation.refusal) return clan::prompt(donation.refusal);
    clan::requestDonate(science_, donation.silver);
    close();
}

// --- A skill

void ConstructSkillDlg::init() {
    const int level = ClanRules::skillLevel(skill_);
    describe(this, clan::skillPicture(skill_), level, clan::skillTexts(skill_, level));
    putText(this, "升级将花费你的个人贡献值", {50, 28}, outlined(centred(10)));
    putButton(this, "升  级", {this, &ConstructSkillDlg::upgrade}, {50, 11.9f});
}

void ConstructSkillDlg::upgrade() {
    const ClanSkillDatas rows = tables().getClanScienceConfig()->GetClanSkillDatas(skill_);
    // Without a row for the next level there is nothing to buy, so the tap does nothing. The level
    // is read afresh here, as it may have changed since init().
    if (!rows.datas.contains(ClanRules::skillLevel(skill_) + 1)) return;
    if (const char* refusal = ClanRules::refusalOfUpgrade(skill_)) return clan::prompt(refusal);
    clan::requestUpgrade(skill_);
    close();
}

// --- Contribution

void ConstructInfoDlg::init() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    DialogFrame::ruled(this, "获 取 帮 贡");
    putText(this, "每日签到可以获得帮贡", {50, 62.5f}, outlined(centred(12)));
    putText(this, "参加帮战可以获得帮贡", {50, 50.6f}, outlined(centred(12)));
    putText(this, "每日完成帮会任务可以获得帮贡", {50, 38.7f}, outlined(centred(12)));
    putText(this, format("今日帮会任务 : %d / %d", own.task_done, own.task_all), {13.8f, 22},
            outlined(leftAligned(12)));
    // With 5 of 5 tasks done the button is disabled; with 4 of 5 it still leads to the steward.
    putButton(this, "接受任务", {this, &ConstructInfoDlg::goToSteward}, {78.2f, 22})
        ->setDisable(own.task_done >= own.task_all);
}

void ConstructInfoDlg::goToSteward() {
    // The scene must be fetched first: removing the clan dialog cuts its link to the scene and
    // takes this dialog, its child, along. After that only the local pointer and the config tables
    // are used, as this object may be gone.
    Node* scene = getParent()->getParent();
    getParent()->removeFromParent();
    trackTo(scene, tables().getMapObjectConfig()->GetMapObjectInfoById(TaskOffice::clanSteward).location);
}

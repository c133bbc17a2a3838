/*
 * Lists the players who ask to join, each with a button to accept and one to refuse. The update
 * events only say that something has changed and make the page ask for the data again; the arrival
 * event then redraws the rows and the member count from the model.
 */
#include "UI/clan/ClanApplyPage.h"

#include "UI/clan/ClanRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"

ClanApplyPage* ClanApplyPage::create(ClanDlg* dialog) {
    auto* page = autoreleased(
        new ClanApplyPage(dialog, {EventType_ClanMatesArrived, EventType_ClanMatesUpdate, EventType_ClanApplyUpdate}));
    page->init();
    return page;
}

void ClanApplyPage::init() {
    clan::drawFrame(this, {10.5f, 44, 459, 209});
    putText(this, "申请者", {14.4f, 92.1f}, clan::centred(14));
    putText(this, "等级", {45.8f, 92.1f}, clan::centred(14));
    putText(this, "操作", {79.9f, 92.1f}, clan::centred(14));
    list_ = clan::putList(this, {459, 206}, 42, {2.18f, 15.17f});
    count_ = putText(this, "", {9.8f, 7.8f}, clan::leftAligned(14));
    putButtonTo(ClanDlg::Mates, "成  员", {74.4f, 7.8f});
    // Shows what the model holds already; later events redraw it.
    showApplicants();
}

// Makes the press for a row's button. The post is looked up at each press and not when the row is
// drawn, so a player who has lost the post meanwhile gets the prompt and nothing is sent.
static Press answer(void (*request)(std::uint64_t), std::uint64_t applicantId) {
    return [=] {
        if (!ClanRules::isManager(model().getClanSelfInfo().pos))
            return clan::prompt("您当前不是帮主或者副帮主，无法对申请进行操作 !!!");
        request(applicantId);
    };
}

void ClanApplyPage::showApplicants() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    count_->setString(format("当前帮派成员 : %d / %d", own.count, own.countMax));
    clan::showRows(list_, model().getClanApplies(), [this](Node* row, const ClanApplyInfo& applicant) {
        putPicture(row, "copy/line5.png", {50, 0});
        putText(row, applicant.name, {12.63f, 50}, clan::centred(14, clan::green));
        putText(row, std::to_string(applicant.level), {45.53f, 50}, clan::centred(14, clan::green));
        list_->putButton(row, "同  意", answer(clan::requestAccept, applicant.uId), {73.6f, 50});
        list_->putButton(row, "拒  绝", answer(clan::requestRefuse, applicant.uId), {90.4f, 50});
    });
}

void ClanApplyPage::onEventFired(EventType type, IPair*) {
    if (type == EventType_ClanMatesUpdate) return clan::requestMembers();
    if (type == EventType_ClanApplyUpdate) return clan::requestApplicants();
    // Also for the members, whose number comes with them, after an applicant has been accepted.
    showApplicants();
}

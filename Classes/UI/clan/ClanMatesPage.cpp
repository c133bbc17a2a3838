/*
 * Lists the clan's members, each with the buttons that the player's post allows, and shows how
 * many members and applicants there are. init asks for both lists, and both answers come as the
 * same event, told apart by a flag. The two update events draw nothing themselves: they ask for
 * the matching list again, and its arrival does the drawing.
 */
#include "UI/clan/ClanMatesPage.h"

#include "UI/chat/ChatDlg.h"
#include "UI/clan/ChangePosDlg.h"
#include "UI/clan/ClanRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/rules/ClanRules.h"

ClanMatesPage* ClanMatesPage::create(ClanDlg* dialog) {
    // ClanPage's constructor registers the events, so the page is already listening when init
    // sends its requests.
    auto* page = autoreleased(
        new ClanMatesPage(dialog, {EventType_ClanMatesArrived, EventType_ClanMatesUpdate, EventType_ClanApplyUpdate}));
    page->init();
    return page;
}

void ClanMatesPage::init() {
    clan::drawFrame(this, {10.5f, 44, 459, 209});
    mates_ = MateList::create(this, /*headsY*/ 92.1f, [this](const ClanMateInfo& mate) { return buttonsFor(mate); });
    count_ = putText(this, "", {9.8f, 7.8f}, clan::leftAligned(14));
    applications_ = putButtonTo(ClanDlg::Applications, "申 请", {74.4f, 7.8f});
    showCount();
    clan::requestMembers();
    clan::requestApplicants();
}

void ClanMatesPage::showCount() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    count_->setString(format("帮派成员 : %d / %d", own.count, own.countMax));
}

static void askToExpel(const ClanMateInfo& mate) {
    // Keeps only a copy of the id, so the answer needs neither the row nor the page.
    ask("您确定要开除成员" + mate.name + "吗 ?", [id = mate.uId] { clan::requestExpel(id); });
}

// Works from the player's post as it is at the call. The handlers hold copies of the mate, so a
// reload of the list does not change whom they act on.
MateList::Buttons ClanMatesPage::buttonsFor(const ClanMateInfo& mate) {
    const int post = model().getClanSelfInfo().pos;
    MateList::Buttons buttons{{"发送私聊", {this, [this, mate] { whisperTo(mate.name); }}}};
    if (ClanRules::mayChangePost(post, mate.pos))
        buttons.push_back({"调整职位", {this, [this, mate] { ChangePosDlg::create(dialog(), mate); }}});
    if (post == ClanRules::Leader) buttons.push_back({"踢出帮派", [mate] { askToExpel(mate); }});
    return buttons;
}

void ClanMatesPage::whisperTo(const std::string& name) {
    // Taken before close(), since the chat needs a parent that does not depend on the closing
    // dialog.
    Node* scene = dialog()->getParent();
    dialog()->close();
    ChatDlg::createWithWhisper(scene, name);
}

void ClanMatesPage::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_ClanMatesUpdate) return clan::requestMembers();
    if (type == EventType_ClanApplyUpdate) return clan::requestApplicants();
    switch (payload->getInt("flag")) {
        case clan::Members:
            mates_->reload();
            return showCount();
        case clan::Applicants:
            // The button has no number until the first answer. With 3 applicants it then reads
            // "申请(3)".
            return applications_->setText(format("申请(%zu)", model().getClanApplies().size()));
    }
}

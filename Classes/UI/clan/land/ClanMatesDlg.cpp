/*
 * Lists the clan's members, each with a button that opens that member's stone dialog. It asks for
 * the members on opening, and the list is filled when the answer arrives.
 */
#include "UI/clan/land/ClanMatesDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/MateList.h"
#include "UI/clan/land/ClanOtherStoneDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"
#include "logic/DataManager.h"

void ClanMatesDlg::init() {
    registerEvent(EventType_ClanMatesArrived);
    DialogFrame::full(this, {.title = "帮 派 成 员", .closeByTouchOut = false});
    clan::drawFrame(this, {3.5f, 39, 470, 221});
    // Captures the id by value, since mate refers to an entry that reload() replaces.
    mates_ = MateList::create(this, /*headsY*/ 84, [this](const ClanMateInfo& mate) -> MateList::Buttons {
        return {{"偷 师", {this, [this, id = mate.uId] { visit(id); }}}};
    });
    mates_->ignoreOwnRow();
    count_ = putText(this, "", {5.72f, 6.87f}, clan::outlined(clan::leftAligned(14)));
    putButton(this, "返 回", {this, [this] { close(); }}, {90.2f, 6.87f});
    showCount();
    clan::requestMembers();
}

void ClanMatesDlg::showCount() {
    const ClanSelfInfo& own = model().getClanSelfInfo();
    count_->setString(format("帮派成员 : %d / %d", own.count, own.countMax));
}

void ClanMatesDlg::visit(std::uint64_t memberId) {
    // Created before close(), while this dialog still has its parent.
    ClanOtherStoneDlg::create(getParent(), memberId);
    close();
}

// The land beside it can still be tapped.
bool ClanMatesDlg::onTouchBegan(Touch& touch) {
    // Refusing a touch outside the box leaves it to what lies behind.
    return isShown() && getWorldBox().contains(touch.current) && Dialog::onTouchBegan(touch);
}

void ClanMatesDlg::onEventFired(EventType, IPair* payload) {
    // The same event also brings the applicants, which don't concern this list.
    if (payload->getInt("flag") != clan::Members) return;
    mates_->reload();
    showCount();
}

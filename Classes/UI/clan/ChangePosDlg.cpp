/*
 * Offers five posts for one member as buttons, each disabled unless the rules let the player's own
 * post give this one to the member. A press sends the request and closes the dialog; only the
 * leader's post goes through a question first.
 */
#include "UI/clan/ChangePosDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/common/kit/DialogFrame.h"
#include "logic/DataManager.h"
#include "logic/rules/ClanRules.h"

using namespace ClanRules;

void ChangePosDlg::init() {
    DialogFrame::ruled(this, "职位调整");
    auto offer = [this](Post post, const char* text, Point place) {
        putButton(this, text, {this, [this, post] { appoint(post); }}, place, post == ViceLeader ? 72 : 60)
            ->setDisable(!mayAppoint(model().getClanSelfInfo().pos, mate_.pos, post));
    };
    offer(Elite, "任命精英", {28, 60});
    offer(Elder, "任命长老", {72, 60});
    offer(ViceLeader, "任命副帮主", {28, 38});
    offer(Member, "解除职位", {72, 38});
    offer(Leader, "移交帮主", {50, 16.6f});
}

void ChangePosDlg::appoint(int post) {
    if (post == Leader) return askToHandOver();
    clan::requestPost(mate_.uId, post);
    close();
}

void ChangePosDlg::askToHandOver() {
    // The answer may come after this dialog has gone, so it takes a copy of the id and a weak
    // pointer.
    ask("您确定要将帮主的位置移交给[" + mate_.name + "]吗?", [id = mate_.uId, self = WeakPtr<Dialog>(this)] {
        clan::requestHandOver(id);
        if (self) self->close();
    });
}

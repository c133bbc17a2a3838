/*
 * Sends a clan search from one of two typed fields, in the camp given at creation. A tap on a
 * field's frame opens its keyboard, and search() reads both fields when the button is tapped. The
 * dialog doesn't read the answer itself: the arrival of a clan list closes it, whatever the list
 * holds.
 */
#include "UI/clan/ClanSearchDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/MyTextField.h"
#include "UI/common/kit/DialogFrame.h"

void ClanSearchDlg::init() {
    registerEvent(EventType_ClanListArrived);
    DialogFrame::ruled(this, "帮派搜索");
    name_ = putField("按帮派名称搜索 : ", 63);
    leader_ = putField("按帮主名称搜索 : ", 42.26f);
    putButton(this, "搜 索", {this, &ClanSearchDlg::search}, {50, 11.9f});
    clan::liftForKeyboard(
        this, {.tabletLowKeyboard = 70, .tabletHighKeyboard = 120, .phoneLowKeyboard = 100, .phoneHighKeyboard = 170});
}

MyTextField* ClanSearchDlg::putField(const char* caption, float y) {
    putText(this, caption, {9.3f, y}, clan::outlined(clan::leftAligned(12)));
    Sprite* frame = clan::putFieldFrame(this, {51.73f, y}, 1.6f);
    MyTextField* field = put(this, MyTextField::create(94, 13, /*fontSize*/ 10, Align::Left), {52.73f, y});
    field->setPositionY(field->getPositionY() - field->getContentSize().height / 2);
    field->setColour(UIAdapter::light);
    clan::typeOnTap(this, frame, {field, &MyTextField::attachKeyboard});
    return field;
}

void ClanSearchDlg::search() {
    // The clan's name wins when both fields are filled. With both empty nothing is sent and the
    // dialog stays open.
    if (!name_->getString().empty())
        clan::requestSearch(clan::SearchBy::Name, camp_, name_->getString());
    else if (!leader_->getString().empty())
        clan::requestSearch(clan::SearchBy::Leader, camp_, leader_->getString());
}

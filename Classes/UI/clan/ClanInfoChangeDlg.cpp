/*
 * Edits the clan's notice or its declaration in one text field, which_ settling which of the two
 * is loaded from the model and which is sent back on confirming.
 */
#include "UI/clan/ClanInfoChangeDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/common/kit/DialogFrame.h"
#include "input/TextField.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"

void ClanInfoChangeDlg::init() {
    const bool isNotice = which_ == clan::Text::Notice;
    DialogFrame::full(this, {.titlePicture = clan::emblem,
                             .title = isNotice ? "帮 派 公 告 修 改" : "帮 派 宣 言 修 改",
                             .closeByTouchOut = false});
    Sprite* frame = putPicture(this, "task/createFrame2.png", {50, 60});
    frame->setScale(1.17f, 1.6f);
    field_ = put(this, ui().createTextField(" ", 428, 121, 10, Align::Left), {50, 59.5f});
    field_->setColour(clan::green);
    field_->setString(isNotice ? model().getClanSelfInfo().notice : model().getClanSelfInfo().declaration);
    putButton(this, "确 定", {this, &ClanInfoChangeDlg::confirm}, {50, 30});

    // With a window 640 high, a keyboard of 324 raises the dialog by 80 and one of 396 by 140.
    clan::liftForKeyboard(
        this, {.tabletLowKeyboard = 50, .tabletHighKeyboard = 100, .phoneLowKeyboard = 80, .phoneHighKeyboard = 140});
    clan::typeOnTap(this, frame, {field_, &TextField::attachKeyboard});
    field_->attachKeyboard();
}

void ClanInfoChangeDlg::confirm() {
    // A refused text returns before close(), so the dialog stays open with the words still in the
    // field to be corrected. The model is not written here in either case.
    if (GameLogic::sharedGameLogic()->hasDirtyWord(field_->getString()))
        return clan::prompt("帮派宣言或者公告中,  含有敏感信息,  请重新输入 !");
    clan::requestText(which_, field_->getString());
    close();
}

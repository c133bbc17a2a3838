/*
 * Builds the dialog in which the player sets the level and an optional password of a new room. The
 * level box starts with the entry level of the chosen copy, and the password box exists only while
 * its tick box is on. Confirming sends the request but leaves the dialog open until the room event
 * closes it.
 */
#include "UI/team/CreateRoomDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/kit/TickBox.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/team/TeamPieces.h"
#include "UI/team/TeamRequests.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "logic/DataManager.h"
#include "logic/rules/CopyRules.h"

CreateRoomDlg* CreateRoomDlg::create(Node* hall, int copyId) {
    auto* dialog = autoreleased(new CreateRoomDlg(hall));
    dialog->registerEvent(EventType_CopyGroupCreateRoom);
    DialogFrame::ruled(dialog, "创建房间");

    const TextLook caption{.colour = UIAdapter::light, .align = Align::Left, .outline = true};
    putText(dialog, "招募等级限制", {16, 67.26f}, caption);
    dialog->level_ = team::putNumberBox(dialog, /*digits*/ 3, {70, 67.26f});
    dialog->level_->setText(std::to_string(tables().getCopyConfig()->GetCopyInfoById(copyId).enterlevel));
    putControl(dialog, tickBox(false, {dialog, &CreateRoomDlg::showPasswordBox}), {10, 45.7f});
    putText(dialog, "是否需要密码", {16, 45.7f}, caption);

    putButton(dialog, "确定", {dialog, &CreateRoomDlg::confirm}, {25, 11.9f});
    putButton(dialog, "取消", {dialog, &Dialog::close}, {75, 11.9f});
    return dialog;
}

void CreateRoomDlg::showPasswordBox(bool shown) {
    // The old box goes before the pointer is replaced. A null password_ is how confirm knows that
    // no password is wanted.
    removeChild(password_);
    password_ = shown ? team::putPasswordBox(this, {70, 46.2f}) : nullptr;
}

void CreateRoomDlg::confirm() {
    const int level = CopyRules::roomLevel(level_->getText());
    // The level that is sent goes back into the box, so the player sees what roomLevel made of his
    // input.
    level_->setText(std::to_string(level));
    // CurrentRoomDlg::recruit reads this flag later for its advert. It follows the tick box, not
    // the text typed.
    model().getCopyRoomIsPassWard() = password_ != nullptr;
    team::requestCreate(password_ ? password_->getText() : "", level);
}

/*
 * Asks for a password of at most eight characters on a number keyboard; confirming reports it to
 * the callback and closes, cancelling closes without a report.
 */
#include "UI/chat/ChatRoomPasswordDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"

ChatRoomPasswordDlg* ChatRoomPasswordDlg::create(Node* parent, Callback entered) {
    auto* dialog = autoreleased(new ChatRoomPasswordDlg(parent));
    DialogFrame::ruled(dialog, "请输入房间密码");

    EditBox2* box =
        putControl(dialog, ui().createEditBoxWithBackground({80, 30}, "friend/searchFriendEditBox.png"), {50, 50});
    box->setFontColor(Colour::yellow);
    box->setMaxLength(8);
    box->setInputMode(EditBox2InputModeDecimal);

    const auto confirm = [=] {
        Pair answer;
        // Read at the tap and reported before close(), while the box still belongs to an open
        // dialog.
        answer.set("password", box->getText());
        entered(answer);
        dialog->close();
    };
    putButton(dialog, "确定", {dialog, confirm}, {25, 13});
    putButton(dialog, "取消", {dialog, &Dialog::close}, {75, 13});
    return dialog;
}

#include "UI/chat/ChatRoomPasswordDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"

ChatRoomPasswordDlg* ChatRoomPasswordDlg::create(Node* parent, Callback entered) {
    auto* dialog = autoreleased(new ChatRoomPasswordDlg(parent));
    DialogFrame::small(dialog, {.size = {230, 168}})->changeSingleFileButtonImage("common/btn_close.png");
    putText(dialog, "请输入房间密码", {50, 92}, {.size = 13, .colour = UIAdapter::light, .outline = true});
    putPicture(dialog, "copy/line4.png", {50, 82});

    EditBox2* box =
        putControl(dialog, ui().createEditBoxWithBackground({80, 30}, "friend/searchFriendEditBox.png"), {50, 50});
    box->setFontColor(Colour::yellow);
    box->setMaxLength(8);
    box->setInputMode(EditBox2InputModeDecimal);

    const auto confirm = [=] {
        Pair answer;
        answer.set("password", box->getText());
        entered(answer);
        dialog->close();
    };
    putButton(dialog, "确定", {dialog, confirm}, {25, 13});
    putButton(dialog, "取消", {dialog, &Dialog::close}, {75, 13});
    return dialog;
}

/*
 * Lays a password box and two buttons on a ruled frame; confirming sends the join request and
 * closes at once, without waiting for the answer.
 */
#include "UI/team/RoomPasswordDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/team/TeamPieces.h"
#include "UI/team/TeamRequests.h"
#include "logic/DataManager.h"

RoomPasswordDlg* RoomPasswordDlg::creat(Node* hall, std::uint32_t roomId) {
    auto* dialog = autoreleased(new RoomPasswordDlg(hall));
    DialogFrame::ruled(dialog, "请输入房间密码");
    EditBox2* box = team::putPasswordBox(dialog, {50, 50});

    const auto confirm = [=] {
        team::requestJoin(roomId, box->getText());
        // Set before the answer is known: TeamHallDlg puts it back to false when the join is
        // refused.
        model().getCopyRoomIsPassWard() = true;
        dialog->close();
    };
    putButton(dialog, "确定", {dialog, confirm}, {25, 13});
    putButton(dialog, "取消", {dialog, &Dialog::close}, {75, 13});
    return dialog;
}

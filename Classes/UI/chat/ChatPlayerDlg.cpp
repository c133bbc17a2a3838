/*
 * Shows the sender's name and country with four buttons; a tap on one hands the choice to the
 * callback and then closes the dialog.
 */
#include "UI/chat/ChatPlayerDlg.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Openers.h"
#include "logic/records/Chat.h"

ChatPlayerDlg* ChatPlayerDlg::create(Node* parent, ChatStruct& line, Callback chosen) {
    auto* dialog = autoreleased(new ChatPlayerDlg(parent));
    DialogFrame::small(dialog);
    Label* name = cutLine(line.name, ui().getSize(160), ui().getSize(15), UIAdapter::light);
    put(dialog, name, {50, 80}, 2)->setAnchor({0.5f, 0.5f});
    putText(dialog, line.countryId ? "【昆仑】" : "【峨眉】", {50, 60}, {.colour = UIAdapter::light});

    const auto offer = [&](const char* text, Choice choice, Point place) {
        // Copies what it needs, the name included, because the line is a reference and the tap
        // comes after create() has returned.
        const auto report = [=, name = line.name] {
            Pair answer;
            answer.set("name", name);
            // The number follows the enum, not the place of the button: Whisper is offered second
            // but reports 2.
            answer.set("index", int(choice));
            chosen(answer);
            dialog->close();
        };
        putButton(dialog, text, {dialog, report}, place);
    };
    offer("添加好友", AddFriend, {32, 44});
    offer("发送私聊", Whisper, {68, 44});
    offer("复制名字", CopyName, {32, 24});
    offer("屏蔽消息", Block, {68, 24});
    return dialog;
}

static const Opens<&ChatPlayerDlg::create> entry(openers::chatPlayerDlg);

/*
 * Builds a small dialog with one text field and sends what the player types as a chat line on the
 * channel that belongs to the item. create keeps the item's "eqId", and onBtnOkClick turns it into
 * a channel when the line is sent. Empty or refused text leaves the dialog open for another try.
 */
#include "UI/common/dialogs/ItemInputDlg.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "draw/NineSlice.h"
#include "logic/ChatMarkup.h"
#include "logic/GameLogic.h"
#include "logic/rules/ChatRules.h"

// An item that is not among the loudspeakers falls back to ChatChannel::Horn.
static int channelOf(int item) {
    const auto* loudspeaker = std::ranges::find(ChatRules::loudspeakers, item, &ChatRules::Loudspeaker::item);
    return loudspeaker == std::end(ChatRules::loudspeakers) ? ChatChannel::Horn : loudspeaker->channel;
}

ItemInputDlg* ItemInputDlg::create(Node* parent, const Pair& item) {
    auto* dialog = autoreleased(new ItemInputDlg(parent));
    dialog->eqId_ = item.getInt("eqId");
    DialogFrame::small(dialog, {.title = "甜言蜜语"});
    Label* hint = ui().createTextLabel_Lang("最多输入30个字", 200, 12, 12);
    hint->setColour(UIAdapter::light);
    put(dialog, hint, {25, 70}, 10);

    putButton(dialog, "确 定", {dialog, &ItemInputDlg::onBtnOkClick}, {50, 15});

    dialog->editBox_ = EditBox2::create(ui().getSize(200, 30), NineSlice::create("friend/searchFriendEditBox.png"));
    // Without a field the dialog still opens; editBox_ stays null, and onBtnOkClick then takes the
    // text as empty.
    if (!dialog->editBox_) return dialog;
    dialog->editBox_->setMaxLength(30);
    dialog->editBox_->setInputMode(EditBox2InputModeAny);
    put(dialog, dialog->editBox_, {50, 50});
    dialog->addToTouchList(dialog->editBox_);
    return dialog;
}

void ItemInputDlg::onBtnOkClick() {
    // Cleaned before both checks, so the word check sees the same string that is sent.
    const std::string text = editBox_ ? ChatMarkup::clean(editBox_->getText()) : "";
    if (text.empty()) return;
    if (GameLogic::sharedGameLogic()->hasDirtyWord(text)) {
        notice("您输入的文字中含有敏感的内容，请重新输入");
        editBox_->setText("");
        return;
    }
    ChatRules::requestLine(channelOf(eqId_), text);
    close();
}

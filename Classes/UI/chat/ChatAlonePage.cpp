/*
 * Offers two ways to pick a whisper partner and hands either choice to the delegate: a typed name
 * goes out as it stands, a known friend as his id. Searching and looking up are left to the
 * dialog. The list is built once, hidden, after the other controls, from the friends known at that
 * moment. The select button then shows or hides frame and list together.
 */
#include "UI/chat/ChatAlonePage.h"

#include "UI/chat/ChatDlgDelegate.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/RowList.h"
#include "logic/DataManager.h"
#include "logic/records/Chat.h"

void ChatAlonePage::init() {
    setContentSize(ui().getSize(195, 140));
    putPicture(this, "chat/private-talk-bk.png", {50, 8});
    name_ = putControl(this, ui().createEditBox({158, 21}), {44, 10});
    name_->setDelegate(this);
    name_->setMaxLength(132);
    putPictureButton(this, "upgrade/select_button.png", {this, &ChatAlonePage::onBtnShowListClick}, {93, 8});
    confirm_ = putButton(this, "确认", {this, &ChatAlonePage::onBtnConfirmClick}, {84, 27});
    putList();
}

void ChatAlonePage::putList() {
    addChild(frame_ = Sprite::create("chat/select_box.png"));
    frame_->setAnchor({0, 0});
    const float rowHeight = Sprite::create("chat/select_highlight.png")->getContentSize().height;
    auto* list = RowList::create(this, {.size = frame_->getContentSize(), .cell = {0, rowHeight}});
    list_ = list;
    for (Node* node : {frame_, list_}) {
        node->setPosition(6, 54);
        node->setVisible(false);
    }

    // A copy, kept by the row callback too, so that an index still fits its friend if the model's
    // list changes while the page is open.
    const std::vector partners(model().getChatFriendList().begin(), model().getChatFriendList().end());
    list->setRows(int(partners.size()), [this, list, partners](Node* row, int index) {
        const ChatAloneFriend& partner = partners[std::size_t(index)];
        // The press carries the id itself and needs neither the row's index nor the record later.
        const Press choose(this, [this, id = partner.friendId] {
            if (delegate_) delegate_->onBtnChooseFriendCallBack(id);
        });
        auto* button =
            list->putControl(row, SpriteButton::buttonWithSingleFile(choose, "upgrade/select_highlight.png"), {0, 50});
        const float width = button->getContentSize().width;
        button->setPositionX(width / 2);
        Label* name = cutLine(partner.name, width, ui().getSize(12));
        name->setAnchor({0.5f, 0.5f});
        button->addChild(name, 2);
    });
}

void ChatAlonePage::onEditBox2Begin(EditBox2* box) {
    // This small shift came with the game.
    ui().setPosition(box, 46, 5);
}

void ChatAlonePage::onBtnShowListClick() {
    const bool opens = !list_->isVisible();
    frame_->setVisible(opens);
    list_->setVisible(opens);
    // It lies on the list's last row.
    confirm_->setVisible(!opens);
}

void ChatAlonePage::onBtnConfirmClick() {
    // An empty box sends nothing, so the page stays as it is.
    if (delegate_ && !name_->getText().empty()) delegate_->onBtnSendFindPlayerRequestCallBack(name_->getText());
}

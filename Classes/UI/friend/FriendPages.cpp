/*
 * Puts small boxes over the friends dialog: one for a person, one for adding by name, one for the
 * signature. The shared constructor darkens the dialog and centres box_, on which each create()
 * places its controls. Blocking, removing and adding send a request and close at once, while the
 * signature box waits for the answer, which arrives as an event.
 */
#include "UI/friend/FriendPages.h"

#include "UI/chat/ChatDlg.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/friend/FriendListItem.h"
#include "UI/friend/FriendMainDlg.h"
#include "UI/friend/FriendRequests.h"

FriendPage::FriendPage(Dialog* dialog, Size size, const std::string& title, float titleSize)
    : Page(dialog, /*z*/ 20), box_(ui().createLayer(size.width, size.height)) {
    setContentSize(dialog->getContentSize());
    addChild(ColourLayer::create({0, 0, 0, 110}, getContentSize()));
    addChild(box_);
    ui().setLayerPosition(box_, 50, 50);
    ui().drawCommonDlg(box_, /*withTitle*/ false);
    putText(box_, title, {50, 89}, {.size = titleSize, .colour = UIAdapter::light});
    auto* closeButton = SpriteButton::buttonWithSingleFile({this, &Page::close}, "common/btn_close.png");
    ui().dock(putControl(this, box_, closeButton, {}, 10), 0, 0, DockType_CornerTR);
}

SpriteButton* FriendPage::button(const std::string& text, Press press, Point place) {
    return putControl(this, box_, ui().createCommonButton(text, std::move(press)), place);
}

EditBox2* FriendPage::editBox(Size size, int maxLength, Point place) {
    EditBox2* box = ui().createEditBoxWithBackground(size, "friend/searchFriendEditBox.png");
    box->setMaxLength(maxLength);
    return putControl(this, box_, box, place);
}

// --- One person

FriendInfoPage* FriendInfoPage::create(Dialog* dialog, const CTRelationInfo& person, int tab) {
    auto* page = autoreleased(new FriendInfoPage(dialog, {200, 150}, "玩家信息", 16));
    // Copied, since the caller's record lives in the dialog's people_, which a reload replaces
    // while the page may still be open.
    page->name_ = person.userName;
    page->tab_ = tab;
    put(page->box_, FriendListItem::portrait(person), {30, 58}, 1);
    const float room = ui().getSize(100), fontSize = ui().getSize(12);
    put(page->box_, cutLine(person.userName, room, fontSize, FriendListItem::nameColour), {48, 63}, 1);
    const std::string clan = person.clan.empty() ? "未加入帮派" : person.clan;
    put(page->box_, cutLine("[" + clan + "]", room, fontSize, UIAdapter::light), {48, 53}, 1);

    // Works on the friends tab only; on the other two it is grey.
    page->button("加黑名单", {page, &FriendInfoPage::onBlockClick}, {30, 30})
        ->setDisable(tab != FriendMainDlg::Friends);
    page->button("发送私聊", {page, &FriendInfoPage::onWisperClick}, {70, 30});
    // Always grey: the game has no such window.
    page->button("查看信息", {}, {30, 12})->setDisable(true);
    // One button with two meanings, told apart by tab_ again on the click. For clan mates it is
    // grey.
    const char* parting = tab == FriendMainDlg::BlackList ? "解除屏蔽" : "移除好友";
    page->button(parting, {page, &FriendInfoPage::onRemoveFriendClick}, {70, 12})
        ->setDisable(tab == FriendMainDlg::ClanMates);
    return page;
}

void FriendInfoPage::onBlockClick() {
    friends::requestAction(friends::Block, name_);
    close();
}

void FriendInfoPage::onWisperClick() {
    // Opened two levels up, and before close(), while the page still has its parents.
    ChatDlg::createWithWhisper(getParent()->getParent(), name_);
    close();
}

void FriendInfoPage::onRemoveFriendClick() {
    friends::requestAction(tab_ == FriendMainDlg::BlackList ? friends::Unblock : friends::Remove, name_);
    // Makes FriendMainDlg reload. Fired after the request, so that the list is asked for only once
    // the removal has been sent.
    EventManager::sharedEventManager()->fire(EventType_NeedRefreshFriendUI);
    close();
}

// --- Adding by name

AddFriendPage* AddFriendPage::create(Dialog* dialog) {
    auto* page = autoreleased(new AddFriendPage(dialog, {210, 140}, "添加好友"));
    putText(page->box_, "按名字搜索", {35, 58}, {.colour = UIAdapter::light});
    page->name_ = page->editBox({80, 30}, 10, {70, 58});
    page->button("添 加", {page, &AddFriendPage::onAddClick}, {30, 23});
    page->button("取 消", {page, &Page::close}, {70, 23});
    return page;
}

void AddFriendPage::onAddClick() {
    // An empty name sends nothing and leaves the page open.
    if (name_->getText().empty()) return;
    friends::requestAddTyped(name_->getText());
    notice("邀请好友邮件已发送");
    close();
}

// --- The signature

FriendChangeSigPage* FriendChangeSigPage::create(Dialog* dialog) {
    auto* page = autoreleased(new FriendChangeSigPage(dialog, {230, 140}, "修改签名"));
    putText(page->box_, "请输入新的签名", {33, 65}, {.colour = UIAdapter::light});
    page->signature_ = page->editBox({200, 30}, 20, {50, 45});
    page->signature_->setInputMode(EditBox2InputModeAny);
    page->button("确定", {page, &FriendChangeSigPage::onOkClick}, {50, 15});
    // Registered before the request, so that the answer finds a listener.
    page->registerEvent(EventType_NewRelation);
    friends::requestSignature();
    return page;
}

void FriendChangeSigPage::onOkClick() {
    // Does not close the page, which waits for the answer. An empty text is sent too.
    friends::requestSetSignature(signature_->getText());
}

void FriendChangeSigPage::onEventFired(EventType, IPair* payload) {
    // The same event answers the first query and the change. Both fill the box, but only
    // SetSignature closes the page.
    signature_->setText(payload->getString("sig"));
    if (payload->getInt("type") != friends::SetSignature) return;
    notice("签名修改成功");
    close();
}

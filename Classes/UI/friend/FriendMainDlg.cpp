/*
 * Shows the player's friends, clan mates or black list, one tab at a time. reload() empties the
 * list and asks for the tab's people; the answer comes back as an event, and onEventFired() passes
 * the model's list to show(). Rows and taps read people_ by index, so show() changes it and the
 * row count together.
 */
#include "UI/friend/FriendMainDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RowList.h"
#include "UI/friend/FriendListItem.h"
#include "UI/friend/FriendPages.h"
#include "core/CommonUI.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/records/Friend.h"
#include "logic/records/Player.h"
#include "logic/rules/ChatRules.h"

static const Opens<&FriendMainDlg::create> entry(openers::friendMainDlg);

void FriendMainDlg::init() {
    for (EventType type : {EventType_RelationList, EventType_NeedRefreshFriendUI, EventType_FriendAction})
        registerEvent(type);
    DialogFrame::small(this, {.size = {281, 320}, .divider = true, .closeButton = false});
    ui().dock(putPictureButton(this, "common/btn_close.png", {this, &Dialog::close}, {}), 0, 0, DockType_CornerTR);
    putButton(this, "添加好友", {this, [this] { AddFriendPage::create(this); }}, {30, 7});
    putButton(this, "修改签名", {this, [this] { FriendChangeSigPage::create(this); }}, {70, 7});
    TabListPage::create(this, this, {{Friends, "好友"}, {ClanMates, "帮派"}, {BlackList, "黑名单"}}, tab_,
                        /*width*/ 196)
        ->setPos(50, 91);

    const Size size = getContentSize(), row = FriendListItem::size();
    ui().drawFrameInRect(this, {0.01f * size.width, 0.12f * size.height, 0.98f * size.width, 0.76f * size.height});
    list_ = RowList::create(this, {.size = {row.width, ui().getSize(223)}, .cell = row});
    ui().setPosition(list_, 4.5f, 14);
    list_->onMark = FriendListItem::mark;
    list_->onTap = {this, [this](int index) {
                        FriendInfoPage::create(this, people_[std::size_t(index)], tab_);
                        // Its buttons come over the list: a second tap would blacklist or remove him.
                        CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.3f);
                    }};
    // Comes last, as show() uses list_.
    reload();
}

int FriendMainDlg::listKind() const {
    return tab_ == Friends ? ChatRules::friends : tab_ == ClanMates ? ChatRules::clanMates : ChatRules::blackList;
}

void FriendMainDlg::show(std::vector<CTRelationInfo> people) {
    people_ = std::move(people);
    // Drops the player himself by name. This has to happen before setRows() is given the count.
    std::erase_if(people_, [](const CTRelationInfo& one) { return one.userName == model().getUser().name; });
    list_->select(-1);
    list_->setRows(int(people_.size()),
                   [this](Node* row, int index) { FriendListItem::draw(row, people_[std::size_t(index)]); });
}

void FriendMainDlg::reload() {
    // Clears the rows at once, so the last tab's people are not seen during the wait or under the
    // notice.
    show({});
    if (tab_ == ClanMates && model().getUser().clanName.empty()) return notice("未加入任何帮派");
    ChatRules::requestRelations(listKind());
}

void FriendMainDlg::onTabListPageChanged(int tab) {
    // exchange() stores the new tab and gives back the old one, so choosing the current tab again
    // asks for nothing.
    if (std::exchange(tab_, tab) != tab) reload();
}

void FriendMainDlg::onEventFired(EventType type, IPair* payload) {
    // The other events are only a reason to ask again, and the payload is not read for them.
    if (type != EventType_RelationList) return reload();
    // The chat asks for the black list too.
    if (payload->getInt("type") != listKind()) return;
    const auto& people = tab_ == BlackList ? model().getCTBlackList() : model().getCTRelationList();
    show({people.begin(), people.end()});
}

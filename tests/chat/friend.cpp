/*
 * Drives the friend dialog by its tabs and buttons and checks the bytes that leave the client,
 * written as message number, colon and body in hex. Lists reach the dialog by way of the model: a
 * test fills it, fires the event and lets time pass. Reading sent() also empties it, so a check
 * covers what went out since the last reading.
 */
#include "UI/common/widgets/EditBox2.h"
#include "UI/friend/FriendMainDlg.h"
#include "UI/friend/FriendPages.h"
#include "UI/friend/FriendRequests.h"
#include "tests/chat/ChatTest.h"

namespace {
struct chat_friend : ChatTest {
    // Kind 1 goes to the black list and other kinds, such as 4 for clan mates, to the relation
    // list. The model must be filled before the event is fired.
    void answer(int kind, std::list<CTRelationInfo> people) {
        (kind == 1 ? model.getCTBlackList() : model.getCTRelationList()) = std::move(people);
        fire(EventType_RelationList, {{"type", kind}});
        pass(0.4f);
    }
};
}  // namespace

TEST_F(chat_friend, ATabShowsOnlyItsOwnList) {
    FriendMainDlg::create(current(), 1);
    pass(0.4f);
    press("黑名单");
    EXPECT_EQ(sent(), "216:000040 216:010040 ");
    answer(0, {{.userName = "好人"}});
    EXPECT_FALSE(find("好人"));
    answer(1, {{.userName = "恶人"}});
    answer(0, {{.userName = "好人"}});
    EXPECT_TRUE(find("恶人"));
    EXPECT_FALSE(find("好人"));
}

TEST_F(chat_friend, ADoubleTapOnAFriendNeitherBlocksNorRemovesHim) {
    FriendMainDlg::create(current(), 1);
    pass(0.4f);
    std::list<CTRelationInfo> people;
    for (const char* name : {"甲", "乙", "丙", "丁", "戊"}) people.push_back({.userName = name});
    answer(0, people);
    press("甲");
    // Both places are measured before the loop puts a fresh dialog over the menu. The first tap
    // then falls on the list, and the quick second one on a button that has only just appeared
    // there.
    for (Point place : {middleOf(find("加黑名单")), middleOf(find("移除好友"))}) {
        FriendMainDlg::create(current(), 1);
        pass(0.4f);
        answer(0, people);
        sent();
        tap(place);
        quickTap(place);
        EXPECT_EQ(sent(), "");
        pass(0.4f);
        quickTap(place);
        EXPECT_TRUE(sent().starts_with("217:"));
    }
}

TEST_F(chat_friend, ClanMatesLeaveOutThePlayerAndCanOnlyBeWhisperedTo) {
    model.getUser().clanName = "青云帮";
    FriendMainDlg::create(current(), 2);
    EXPECT_EQ(sent(), "216:040040 ");
    answer(4, {{.userName = "陶长生"}, {.userName = "abc.S12", .sign = std::string(60000, 'W')}});
    EXPECT_FALSE(find("陶长生"));
    // The row must still answer when the model's list is gone.
    model.getCTRelationList().clear();
    press("abc.S12");
    pass(0.4f);
    for (const char* button : {"加黑名单", "移除好友", "发送私聊"}) press(button);
    // The name travels as length 4, the letters abc and the byte 0c, which is the 12 of S12.
    EXPECT_EQ(sent(), "34:04006162630c ");
}

TEST_F(chat_friend, TheOldSignatureCanBeChangedOrTakenAway) {
    auto* dialog = FriendMainDlg::create(current(), 1);
    pass(0.4f);
    FriendChangeSigPage::create(dialog);
    pass(0.1f);
    const auto hear = [](friends::SignatureRequest type, const char* text) {
        Pair signature;
        signature.set("type", type);
        signature.set("sig", text);
        EventManager::sharedEventManager()->fire(EventType_NewRelation, signature);
    };
    press("确定");
    // An empty text is sent as well, with length 0000; that takes the signature away.
    EXPECT_EQ(sent(), "216:000040 23:02 23:030000 ");
    hear(friends::AskSignature, "old");
    press("确定");
    EXPECT_EQ(sent(), "23:030300" + hex("old") + " ");
    hear(friends::SetSignature, "old");
    EXPECT_FALSE(find("请输入新的签名"));
}

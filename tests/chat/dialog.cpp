/*
 * Tests the chat from the bytes of its requests to the behaviour of the dialog. Messages are typed
 * or fired as events, and sent() gives the requests made since it was last called, as command,
 * colon and bytes in hex. Several tests hold an answer back and change the tab, the partner or the
 * list meanwhile, to see that a message still goes to the right person. The last ones follow a
 * link to a team's room from the tap to what stays in the model.
 */
#include "UI/chat/ChatRequests.h"
#include "UI/chat/ChatTeamJoin.h"
#include "UI/chat/CustomChatInputField.h"
#include "UI/chat/CustomLabel.h"
#include "UI/friend/FriendRequests.h"
#include "UI/item/ItemInforFighterView.h"
#include "logic/records/Copy.h"
#include "logic/records/Friend.h"
#include "logic/records/Scene.h"
#include "tests/chat/ChatTest.h"

namespace {
struct chat_dialog : ChatTest {
    // Plays the server's answer to a search that succeeded. A failed one has 0 under findUser.
    void findUser(std::uint64_t id, const std::string& name) {
        Pair found;
        found.set("findUser", 1);
        found.set("id", id, true);
        found.set("user", name);
        EventManager::sharedEventManager()->fire(EventType_ChatFindUser, found);
    }
    // The fields are divided by |gm|. The second is the room, 8, and the place is the dungeon and
    // the difficulty with a comma between them.
    static std::string teamLink(const std::string& place, int locked = 0) {
        return format("#b36ff00#5|gm|8|gm|%s|gm|来|gm|%d|gm|25", place.c_str(), locked);
    }
    // Removes the reasons for a refusal, so that what a test then sees comes from the link itself.
    void qualify() {
        setLevel(30);
        model.getCurrentCopyProgressInfo().ProgressInfos[1].isPass0 = 1;
    }
};
}  // namespace

TEST_F(chat_dialog, RequestsAreTheBytesThatTheServerExpects) {
    using enum ChatReceiver;
    // Numbers go out with the lowest byte first. In the first row 01 is the receiver and 0e00 the
    // length, 14: nine bytes of colour mark and five of "hi!07". A name such as abc.S12 is sent as
    // abc and a byte 0c for the server, while requestAddTyped sends it as typed. A voice line to
    // World needs a second request, 195, which WorldTab does without.
    for (const auto& [request, bytes] : std::vector<std::pair<std::function<void()>, std::string>>{
             {[] { chat::requestLine(Camp, "hi!07"); }, "32:010e002361303061386666236869213037 "},
             {[] { chat::requestLine(Clan, "x"); }, "32:020a00" + hex("#a07ee07#x") + " "},
             {[] { chat::requestLine(DungeonTab, "x"); }, "32:000a00" + hex("#af78d25#x") + " "},
             {[] { chat::requestWhisper(1234, "hi"); }, "33:d2040000000000000b00" + hex("#ae450fe#hi") + " "},
             {[] { chat::requestVoiceLine(World, 5001, 6); },
              "32:000a00" + hex("|&0|5001|6") + " 195:8f0000000001000000000000 "},
             {[] { chat::requestVoiceLine(WorldTab, 5001, 6); }, "32:000a00" + hex("|&0|5001|6") + " "},
             {[] { chat::requestFindUser("abc.S12"); }, "34:04006162630c "},
             {[] { chat::requestShownPiece(30000); }, "35:11000000000000000030750000 "},
             {[] { chat::requestShownFighter((1ull << 48) + 30002, 10); }, "35:1232750000000001000a000000 "},
             {[] { friends::requestAction(friends::Block, "abc.S100"); }, "217:0305006162630704 216:010040 "},
             {[] { friends::requestAddTyped("a.S2"); }, "217:010400" + hex("a.S2") + " "},
             {friends::requestSignature, "23:02 "},
             {[] { friends::requestSetSignature(""); }, "23:030000 "}}) {
        request();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(chat_dialog, TypedMarksGoBeforeDirtyWordsAreMasked) {
    openChat();
    // In the first row, taking out the inner |gm| joins its neighbours into another one, so the
    // removal has to be repeated until none is left. In the third, the two halves form a dirty
    // word only after the mark between them is gone.
    for (auto [typed, text] :
         {std::pair("|g|gm|m|x", "x"), {"|&0||&0|x", "x"}, {"笨|gm|蛋", "**"}, {"好。\U0001F600", "好"}}) {
        type(typed);
        press("发送");
        // The length counts the nine bytes of the colour mark as well: "x" makes 10, written 0a,
        // and 好 with its three bytes makes 12, written 0c.
        EXPECT_EQ(sent(), format("32:00%02zx00", 9 + std::strlen(text)) + hex("#af78d25#") + hex(text) + " ");
        EXPECT_FALSE(keyboard::getClient());
    }
}

TEST_F(chat_dialog, EveryCharacterOfALineIsDrawn) {
    // Fifteen characters of size 20 fill a width of 300, so the sixteenth opens a second line of
    // 30. An empty label still has the height of one line.
    for (auto [count, height] : {std::pair(0, 30), {15, 30}, {16, 60}, {30, 60}, {31, 90}}) {
        auto* label = CustomLabel::create(std::string(std::size_t(count), 'x'), {.fontSize = 20, .width = 300});
        EXPECT_EQ(label->getLabelHeight(), height);
        EXPECT_EQ(label->getChildrenCount(), count);
    }
}

TEST_F(chat_dialog, AFullFieldTakesNeitherCharactersNorFaces) {
    auto* field = CustomChatInputField::create(290, 48, 24, 1200);
    for (int i = 0; i < 100; ++i) field->append(i % 2 ? "!07" : "道");
    // Characters and faces alternate, so the fiftieth 道 was still taken and the fiftieth face
    // refused as a whole.
    EXPECT_EQ(ChatMarkup::readFaces(field->getInputText()).size(), 49u);
    field->deleteBackward();
    field->deleteBackward();
    // The first deletion took that last 道, the second a single character of the face before it,
    // not the entire face.
    EXPECT_TRUE(field->getInputText().ends_with("道!0"));
}

TEST_F(chat_dialog, TheBarRisesAboveADevicesKeyboardAndComesDownAgain) {
    openChat();
    const auto bottomOfBar = [this] {
        pass(0.3f);
        return std::lround(find("chat/buttom.png")->getWorldBox().y);
    };
    const Rect keys(0, 0, 960, 300);
    keyboard::setShown(true, keys);
    // The chat's field has not been pressed yet, so it must not react.
    EXPECT_EQ(bottomOfBar(), 0) << "the keyboard of another field";
    keyboard::setShown(false);

    type("hi");
    EXPECT_EQ(bottomOfBar(), 0) << "a keyboard that covers nothing";
    keyboard::setShown(true, keys);
    EXPECT_EQ(bottomOfBar(), 375);
    press("发送");
    EXPECT_EQ(sent(), "32:000b00" + hex("#af78d25#hi") + " ");
    EXPECT_EQ(bottomOfBar(), 0);

    // Return leaves the faces in the keyboard's place, until their button is pressed.
    type("hi");
    keyboard::setShown(true, keys);
    keyboard::type("\n");
    EXPECT_EQ(bottomOfBar(), 375);
    press("chat/button-face.png");
    EXPECT_EQ(bottomOfBar(), 0);
}

TEST_F(chat_dialog, SixteenLinesAreShownAndABlockedSenderMakesRoomForOlderOnes) {
    for (int i = 1; i <= 20; ++i) model.addChatLine({.name = i == 20 ? "恶人" : "玉鼎", .msg = format("第%d句", i)});
    openChat();
    // Sixteen of twenty lines are 5 to 20. Once the sender of the twentieth is blocked, they are 4
    // to 19.
    EXPECT_TRUE(finds({"第20句", "第5句"}));
    EXPECT_FALSE(find("第4句"));
    model.getCTBlackList().push_back({.userName = "恶人"});
    fire(EventType_RelationList);
    pass(0.25f);
    EXPECT_TRUE(find("第4句"));
    EXPECT_FALSE(findsAny({"第20句", "第3句"}));
}

TEST_F(chat_dialog, APressSurvivesANewLineAndTheMenuANewPage) {
    openChat()->onBtnSendFindPlayerRequestCallBack("别人");
    // Throws away the search for the other person, so that the last check sees the request from
    // the menu alone.
    sent();
    hear("玉鼎", "你好");
    // Noted before the new line arrives and moves the heads. The touch ends at the same point, yet
    // the menu has to belong to the head where it began.
    const Point head = at("chat/headBK.png");
    touches::began(1, head);
    hear("", "公告");
    touches::ended(1, head);
    pass(0.1f);
    // The answer to the earlier search opens a new page while the menu is up. The menu must still
    // mean 玉鼎.
    findUser(7, "别人");
    pass(0.1f);
    press("发送私聊");
    EXPECT_EQ(sent(), "34:0600" + hex("玉鼎") + " ");
}

TEST_F(chat_dialog, AWhisperWaitsForItsPartnerAndNeverReachesTheWorld) {
    model.getFighters().clear();
    // With a single fighter, number 5, the face beside his own line can be predicted below.
    model.getFighters()[5].id = 5;
    for (bool fromChat : {true, false}) {
        model.getChatList().clear();
        ChatDlg* chat = fromChat ? openChat() : ChatDlg::createWithWhisper(current(), "abc");
        if (fromChat) chat->onBtnSendFindPlayerRequestCallBack("abc");
        pass(0.1f);
        type("hi");
        press("发送");
        // Sending asks for the partner again and keeps the text back. Nothing has reached the list
        // or the server's chat.
        EXPECT_EQ(sent(), "34:0300616263 ");
        EXPECT_TRUE(model.getChatList().empty());

        // The server's number stands in the upper 16 bits of the id, which gives 0100000000000c00
        // in the request.
        findUser((12ull << 48) + 1, "abc");
        press("发送");
        EXPECT_EQ(sent(), "33:0100000000000c000b00" + hex("#ae450fe#hi") + " ");
        // New lines stand at the front of the list, and his own whisper is added there by the
        // client.
        EXPECT_EQ(model.getChatList().front().msg, "hi");
        if (fromChat) chat->close();
    }
    pass(0.3f);
    EXPECT_EQ(count("head/0005.jpg"), 1) << "his own face";

    ChatDlg::createWithWhisper(current(), "陶长生");
    EXPECT_EQ(sent(), "");
    EXPECT_EQ(model.getChatList().front().msg, "#affffff#对不起，您无法和自己私聊");
}

// To the tab's receivers, or to the partner whom he has by then.
TEST_F(chat_dialog, WhoIsNotFoundLeavesTheInputAsItWasButNotWhatWasTypedForHim) {
    ChatDlg* chat = openChat();
    // The first round has no partner, so the text goes to the tab's receivers. At its end xyz is
    // found with id 7, and the second round expects a whisper to him.
    for (const std::string& line : {"32:000b00" + hex("#af78d25#ho"), "33:07000000000000000b00" + hex("#ae450fe#ho")}) {
        chat->onBtnSendFindPlayerRequestCallBack("abc");
        sent();
        type("hi");
        press("发送");
        fire(EventType_ChatFindUser, {{"findUser", 0}});
        // The text typed for the missing person is gone, so a second press has nothing to send.
        press("发送");
        EXPECT_EQ(sent(), "");
        type("ho");
        press("发送");
        EXPECT_EQ(sent(), line + " ");
        chat->onBtnSendFindPlayerRequestCallBack("xyz");
        findUser(7, "xyz");
    }
}

TEST_F(chat_dialog, ALineForEverybodyStaysWithThemWhoeverIsFoundMeanwhile) {
    ChatDlg* chat = openChat();
    chooseTab(4);
    chat->onBtnSendFindPlayerRequestCallBack("abc");
    // The search began on another tab. The line is typed here, and the answer arrives before it is
    // sent.
    chooseTab(1);
    type("hi");
    findUser(7, "abc");
    sent();
    press("发送");
    EXPECT_EQ(sent(), "32:000b00" + hex("#af78d25#hi") + " ");
}

// The one chosen last is not the first to be found.
TEST_F(chat_dialog, AWhisperGoesToWhomThePlayerChoseLast) {
    ChatDlg* chat = openChat();
    for (const char* name : {"abc", "xyz"}) chat->onBtnSendFindPlayerRequestCallBack(name);
    // The answers come in the order of the searches, so abc is found first although xyz was chosen
    // last. The whisper has to carry 8.
    for (auto [id, name] : {std::pair(7, "abc"), {8, "xyz"}}) findUser(std::uint64_t(id), name);
    type("hi");
    sent();
    press("发送");
    EXPECT_EQ(sent(), "33:08000000000000000b00" + hex("#ae450fe#hi") + " ");
}

TEST_F(chat_dialog, WhatIsShownOffOpensOnceHoweverOftenItsLinkWasTapped) {
    openChat();
    model.getFlauntFighter().id = 12;
    for (int i = 0; i < 2; ++i) fire(EventType_ChatFlauntGood, {{"type", 2}});
    EXPECT_EQ(all<ItemInforFighterView>().size(), 1u);
}

TEST_F(chat_dialog, ATeamLinkIsRefusedForItsFirstFault) {
    // Most rows have several faults, and the text shows which is checked first. Level 19 is too
    // low for the dungeon, while 20 passes and is then stopped by the progress, although the room
    // asks for 25. Level 24 gets past the progress and fails at the room.
    for (const auto& [level, difficulty, progress, text] :
         std::vector<std::tuple<int, int, CopyProgressInfo, std::string>>{
             {19, 0, {1, 0, 0, 1, 1}, "对不起，您的等级还不足以进入该副本"},
             {20, 0, {1, 0, 1, 1, 0}, "请先通关该副本的单人挑战"},
             {20, 0, {1, 1, 0, 1, 0}, "今日进入该副本的多人挑战 （普通）次数已用完"},
             {20, 1, {1, 1, 0, 1, 1}, "请先通关该副本的多人挑战（普通难度）"},
             {20, 1, {1, 0, 1, 0, 1}, "今日进入该副本的多人挑战 （困难）次数已用完"},
             {24, 1, {1, 0, 1, 1, 0}, "对不起，您的等级低于该房间最低等级要求"},
             {25, 0, {1, 1, 0, 0, 1}, ""}}) {
        setLevel(level);
        model.getCurrentCopyProgressInfo().ProgressInfos[1] = progress;
        const char* why = ChatTeamJoin::refusal({.dungeon = 1, .difficulty = difficulty, .minLevel = 25});
        // No refusal is a null pointer, which stands as an empty text in the table.
        EXPECT_EQ(why ? why : "", text);
    }
}

TEST_F(chat_dialog, AForgedTeamLinkSendsNothing) {
    qualify();
    // Cut to one byte, 257 would become 1, a dungeon that this player may enter. The second has a
    // difficulty beyond normal and hard, and the third has none.
    for (const char* place : {"257,0", "1,2", "1"}) {
        model.getChatList().clear();
        ChatDlg* chat = openChat();
        hear("玉鼎", teamLink(place));
        press("chat/button-join-team.png");
        // This answer is what carries a join on, so a forged link that had been kept would act
        // here.
        fire(EventType_CopyGroupProgress);
        EXPECT_EQ(sent(), "") << place;
        EXPECT_FALSE(model.getChat_CopyRoomEnable());
        chat->close();
    }
}

TEST_F(chat_dialog, ATapOnALockedRoomAsksOnceAndLeavesTheRoomInTheModel) {
    qualify();
    openChat();
    hear("玉鼎", teamLink("1,0", 1));
    press("chat/button-join-team.png");
    EXPECT_EQ(sent(), "153:0f ");
    chooseTab(2);
    // The progress arrives twice and on another tab, but one question may come of it: a single
    // press below has to leave no box behind.
    for (int i = 0; i < 2; ++i) fire(EventType_CopyGroupProgress);
    pass(0.1f);
    press("确定");
    EXPECT_FALSE(findsAny({"请输入房间密码", "发送"}));
    EXPECT_TRUE(model.getChat_CopyRoomEnable());
    EXPECT_EQ(std::pair(model.getChat_CopyID(), model.getChat_RoomID()), std::pair(1, 8));
}

// Or his next visit to that dungeon would lead him into a stranger's room.
TEST_F(chat_dialog, ATeamLinkIsForgottenByWhoCannotGoThere) {
    constexpr int entrance = 776, elsewhere = 9;
    qualify();
    // Whoever idles or is on the way to another place drops the link. It is kept for the one who
    // walks to the entrance.
    for (auto [idles, destination, arrives] :
         {std::tuple(true, 0, false), {false, elsewhere, false}, {false, entrance, true}}) {
        model.getIsHooking() = idles;
        model.getCity().toLoc = std::uint16_t(destination);
        openChat();
        hear("玉鼎", teamLink("1,0"));
        press("chat/button-join-team.png");
        fire(EventType_CopyGroupProgress);
        EXPECT_EQ(model.getChat_CopyRoomEnable(), arrives) << idles << destination;
    }
    // The model outlives the test, so the destination must not stay in it.
    model.getCity().toLoc = 0;
}

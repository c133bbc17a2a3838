/*
 * Drives the team dialogs from both ends. receive() hands the client a server's reply, choose()
 * and press() touch what is on the screen, and sent() returns the requests as hex, which the tests
 * compare byte for byte. A call of sent() covers only what went out since the one before, so the
 * tests also use it to clear the record. The helpers build on each other: openRoom() goes through
 * openHall(), and update() then fills the room numbered 7.
 */
#include "devserver/replies/Team.h"

#include "UI/common/widgets/EditBox2.h"
#include "UI/team/TeamDlg.h"
#include "UI/team/TeamHallDlg.h"
#include "UI/team/TeamRequests.h"
#include "app/TextDialog.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "logic/records/Copy.h"
#include "logic/records/Team.h"
#include "tests/copy/CopyTest.h"

namespace {

struct copy_team : CopyTest {
    // Needs more than 32 bits: cut to its lower half it would be plain 10002, and the bytes of the
    // kick request would differ.
    static constexpr std::uint64_t other = 1ull << 48 | 10002;

    // Their captains are called "c" and the room's number.
    static Reply rooms(std::uint32_t total, std::uint32_t firstId, int count, int members = 1) {
        std::vector<RoomInfo> page;
        for (std::uint32_t id = firstId; id < firstId + count; ++id)
            page.push_back({.roomId = id,
                            .leaderId = id,
                            .RoomMembers = std::list(members, RoomMemberInfo{.Id = id, .name = format("c%u", id)})});
        return replies::teamRooms(total, 0, page);
    }
    static void update(std::uint64_t captain, const std::vector<CurrentRoomMemberInfo>& members) {
        CopyCurrentRoomInfo room{.roomId = 7, .leaderId = captain, .st = 20};
        // The count serves as the index too, so the members take the places from 0 on in the order
        // given.
        for (const auto& member : members) room.CurrentRoomMemberInfos[room.count++] = member;
        receive(replies::teamRoom(room));
    }
    static void fillRoom(std::uint64_t captain) {
        // Three members with status 1 are what sets the countdown going.
        update(captain, {{.Id = self, .status = 1}, {.Id = other, .status = 1}, {.Id = 3, .status = 1}});
    }

    // Both can be chosen.
    void openDifficulties() {
        const CopyProgressInfo progress{1, 1, 1, 0, 0};
        receive(replies::teamProgress({&progress, 1}));
        TeamDlg::creat(current(), 1);
        pass(0.1f);
    }
    void openHall() {
        TeamHallDlg::creat(current(), 1);
        // Thirteen rooms at six a page make three pages, of which this is the first.
        receive(rooms(13, 1, 6));
    }
    void openRoom() {
        openHall();
        receive(replies::teamRoomJoined(7));
        EXPECT_EQ(sent(), "153:10 ");
    }
    void landByLink(int room) {
        // Set before landing, because the requests for the hall and the room are made from these
        // values on arrival.
        model.getChat_CopyRoomEnable() = true;
        model.getChat_CopyID() = model.getChat_CopyDiff() = 1;
        model.getChat_RoomID() = room;
        model.getChat_Password() = "";
        land(1);
    }
    // Into the newest box, past the device's dialog.
    void type(const std::string& text) {
        choose("friend/searchFriendEditBox.png");
        // Walks over a copy of the children, since removeFromParent() changes the list itself.
        for (const RefPtr<Node>& child : std::vector(scene()->getChildren()))
            if (dynamic_cast<TextDialog*>(child.get())) child->removeFromParent();
        EditBox2::answer(text);
    }
};

}  // namespace

TEST_F(copy_team, RequestsHaveTheirBytes) {
    // Page 3 begins behind two pages of six, so the request carries 12 as 0c000000 and then 6 as
    // 0600.
    team::requestRooms(3);
    team::requestKick(other);
    // The room's number takes four bytes, then come the password's length in two and its
    // characters: 07000000 0200 3432.
    team::requestJoin(7, "42");
    team::requestQuickJoin();
    team::requestLeaveRoom();
    for (bool ready : {true, false}) team::requestReady(ready);
    EXPECT_EQ(sent(),
              "153:010c0000000600 153:121227000000000100 153:030700000002003432 153:05 153:04 153:1401 153:1402 ");
}

TEST_F(copy_team, DifficultyNeedsTheOneBeforeItAndARunLeft) {
    TeamDlg::creat(current(), 1);
    for (auto [progress, button, text] :
         {std::tuple(CopyProgressInfo{1, 0, 1, 1, 0}, "copy/normal.png", "请先通关单人挑战!"),
          {{1, 1, 1, 1, 0}, "copy/normal.png", "今日组队简单副本, 次数已满!"},
          {{1, 1, 0, 0, 1}, "copy/hard.png", "请先通关普通挑战!"},
          {{1, 1, 1, 0, 1}, "copy/hard.png", "今日组队困难副本, 次数已满!"}}) {
        receive(replies::teamProgress({&progress, 1}));
        choose(button);
        EXPECT_TRUE(find(text)) << text;
        choose("确 定");
    }
    receive(replies::teamProgress(std::vector{CopyProgressInfo{1, 1, 1, 0, 0}}));
    choose("copy/normal.png");
    choose("copy/hard.png");
    // The one chosen last is the one that counts.
    EXPECT_EQ(sent(), "153:00000100 153:00000101 ");
    EXPECT_EQ(model.getTeamDifficulty(), 1);
}

TEST_F(copy_team, DifficultyCanBeChosenAgainWhenNoHallOpens) {
    // Neither a refusal nor closing the dialog may leave it waiting for a hall, so three choices
    // give three requests.
    openDifficulties();
    choose("copy/normal.png");
    receive(replies::teamHall(false));
    choose("copy/hard.png");
    choose("common/btn_close.png");
    TeamDlg::creat(current(), 1);
    pass(0.1f);
    choose("copy/normal.png");
    EXPECT_EQ(sent(), "153:00000100 153:00000101 153:00000100 ");
}

TEST_F(copy_team, NewRoomOpensOnceThoughAskedForTwice) {
    openHall();
    choose("创建房间");
    // Cut to 100, which goes out as 6400 behind the password.
    type("150");
    choose("copy/gou.png");
    type("42");
    choose("确定");
    EXPECT_EQ(sent(), "153:02020034326400 ");
    EXPECT_TRUE(find("100"));
    EXPECT_TRUE(model.getCopyRoomIsPassWard());
    // Unticking takes the password out of the request, whose length becomes 0, but the level typed
    // earlier stays.
    choose("copy/gou1.png");
    choose("确定");
    EXPECT_EQ(sent(), "153:0200006400 ");
    EXPECT_FALSE(model.getCopyRoomIsPassWard());

    // Both replies are followed by a 153:10, yet a single room window stands at the end.
    for (std::uint32_t id : {1, 2}) receive(replies::teamRoomCreated(id));
    EXPECT_EQ(sent(), "153:10 153:10 ");
    EXPECT_EQ(count("当 前 队 伍"), 1);
    EXPECT_FALSE(find("招募等级限制"));
}

TEST_F(copy_team, LinkLeadsIntoTheRoomOfItsOwnDungeon) {
    landByLink(7);
    // The join goes out right behind the hall's request, without waiting for its reply.
    EXPECT_EQ(sent(), "153:00000101 153:03070000000000 ");
    receive(replies::teamHall(true));
    receive(replies::teamRoomJoined(7));
    EXPECT_EQ(sent(), "153:01000000000600 153:10 ");

    update(other, {{.Id = other}, {.Id = self}});
    choose("招募队友");
    // An update while the question is open must not close it, or the next choice would find no
    // button.
    update(other, {{.Id = other}, {.Id = self}});
    choose("确 定");
    const std::string line = "#b36ff00#5|gm|7|gm|1,1|gm|锁妖洞困难火爆招人中,20级请进!立刻加入|gm|0|gm|20";
    // The length takes two bytes, the lower first. The line is shorter than 256 bytes, so the
    // upper one is 00.
    EXPECT_EQ(sent(), format("32:05%02x00", int(line.size())) + hex(line) + " ");

    receive(replies::teamRoomLeft());
    choose("common/btn_close.png");
    EXPECT_EQ(sent(), "153:00010101 ");
}

TEST_F(copy_team, SecondLinkLeavesTheFirstHall) {
    landByLink(7);
    receive(replies::teamRoomJoined(7));
    sent();
    landByLink(8);
    // This answers the leaving of the first hall and comes when the second is already asked for.
    // It must not close the new one.
    receive(replies::teamHall(false));
    receive(replies::teamRoomJoined(8));
    EXPECT_EQ(sent(), "153:00010101 153:00000101 153:03080000000000 153:10 ");
    EXPECT_EQ(count("当 前 队 伍"), 1);

    // Put out by the server, the player has nothing to tell it.
    receive(replies::teamHall(false));
    EXPECT_FALSE(find("组 队 大 厅"));
    EXPECT_EQ(sent(), "");
}

TEST_F(copy_team, PageThatComesInMidSlideRefillsTheListSlidingIn) {
    openHall();
    // Pressed without a frame between them: the first page has none before it, and the second step
    // forward is held back by the slide. One request goes out, for the rooms from 6 on.
    for (const char* button : {"common/page_pre.png", "common/page_next.png", "common/page_next.png"}) press(button);
    receive(rooms(13, 11, 6));
    // The newer page wins over the one just received. Nine rooms are cut to six rows, so c27 is
    // missing, and five members to three names.
    receive(rooms(12, 21, 9, 5));
    press("common/page_pre.png");
    EXPECT_EQ(sent(), "153:01060000000600 ");
    pass(0.5f);
    EXPECT_FALSE(findsAny({"c1的房间", "c11的房间", "c27的房间"}));
    EXPECT_EQ(count("c21"), 3);
    EXPECT_EQ(count("该房间已满"), 6);
    // Twelve rooms make only two pages, so there is no next one and just the way back sends a
    // request.
    for (const char* button : {"common/page_next.png", "common/page_pre.png"}) press(button);
    EXPECT_EQ(sent(), "153:01000000000600 ");
}

TEST_F(copy_team, RoomThatOpensTakesThePasswordQuestionAway) {
    openHall();
    // Leader 99 is not among the members, so there is no name to put before the room's title, and
    // it must not stand there without one.
    const RoomInfo locked{.roomId = 8, .leaderId = 99, .st = 70, .hasPWD = 1, .RoomMembers = {{.Id = 1}}};
    receive(replies::teamRooms(1, 0, {&locked, 1}));
    EXPECT_FALSE(find("的房间"));
    choose("加 入");
    // Comes while the password is being asked for. The question has to go, or it would lie over
    // the room.
    receive(replies::teamRoomFound(true));
    choose("退出房间");
    EXPECT_EQ(sent(), "153:10 153:04 ");
    EXPECT_FALSE(find("请输入房间密码"));
}

TEST_F(copy_team, CountdownBeginsAnewWithEachUpdateAndEndsWithTheRole) {
    openRoom();
    fillRoom(self);
    pass(3);
    fillRoom(self);
    pass(3);
    choose("取消战斗");
    // Now 10.5 seconds have passed since the first update but 7.5 since the second, and nothing
    // has gone out. Three more bring the request, so the second update is the one that counts.
    pass(4.5f);
    EXPECT_EQ(sent(), "");
    pass(3);
    EXPECT_EQ(sent(), "153:1400 ");

    fillRoom(self);
    // The captain changes in the middle of a countdown. The old one's must end, or 153:1400 would
    // go out from a mere member.
    fillRoom(other);
    pass(6);
    EXPECT_TRUE(find("准备战斗"));
    EXPECT_FALSE(findsAny({"取消战斗", "踢出队伍", "copy/right1.png"}));
    update(self, {{.Id = self}, {.Id = other}});
    choose("等待准备");
    pass(6);
    EXPECT_EQ(sent(), "");
}

TEST_F(copy_team, SwapsGoOneAtATimeAndAnUpdateDropsThem) {
    openRoom();
    const auto two = [] { update(self, {{.Id = self}, {.Id = other}}); };
    two();
    press("copy/left1.png");
    // Held back while the first swap is still under way, so only places 1 and 0 are sent.
    press("copy/right1.png");
    pass(1);
    EXPECT_EQ(sent(), "153:130100 ");
    two();
    press("copy/right1.png");
    // The update comes before the swap is sent and drops it, as the order it was meant for may be
    // gone. A later press works again.
    two();
    pass(1);
    EXPECT_EQ(sent(), "");
    press("copy/right1.png");
    pass(1);
    EXPECT_EQ(sent(), "153:130001 ");
}

TEST_F(copy_team, AdvertsPauseForThirtySecondsAlsoWhenCancelled) {
    openRoom();
    update(self, {{.Id = self}});
    choose("招募队友");
    // Cancelling starts the pause as well: 28 seconds later the button still refuses, after 31 it
    // asks again.
    choose("取 消");
    pass(28);
    choose("招募队友");
    EXPECT_TRUE(find("您刚刚发送过了组队招募信息，请稍等一会再继续发送 !"));
    choose("确 定");
    pass(3);
    choose("招募队友");
    EXPECT_TRUE(find("取 消"));
}

TEST_F(copy_team, OverfullRoomShowsWhatFits) {
    openRoom();
    update(self,
           std::vector(5, CurrentRoomMemberInfo{.Id = other, .HeroInfos = std::list(9, HeroInfo{99999, 33, 200})}));
    // Three members with five fighters each, out of five with nine.
    EXPECT_EQ(count("Lv.33"), 15);
    EXPECT_EQ(count("copy/right1.png"), 2);
    EXPECT_EQ(count("copy/dui.png"), 0);
}

TEST_F(copy_team, FightersNamesHaveTheColourOfTheirQuality) {
    openRoom();
    const std::string name = tables().getFighterConfig()->getFighterInfo(10).name;
    for (auto [quality, colour] :
         {std::pair(0, Colour(0, 153, 68)), {1, {0, 183, 238}}, {2, {96, 25, 134}}, {3, {255, 241, 0}}}) {
        update(self, {{.Id = self, .HeroInfos = {{10, 33, std::uint8_t(quality)}}}});
        // Stops here if the name is missing, since the next line reads the label's colour.
        ASSERT_TRUE(find(name));
        EXPECT_EQ(find(name)->getColour(), colour) << quality;
    }
}

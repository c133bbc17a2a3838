
/*
 * Drives the mail dialog through a full exchange with the server, whose answers the fixture gives
 * by filling the model and firing the matching event. A pass asks for ids (64), then heads (65),
 * then texts (66), and the list appears once all of them are there. Requests are compared as
 * hexadecimal text, the type before the colon and the body after it. Reading them with sent() also
 * empties the record.
 */
#include "UI/mail/MailDlg.h"
#include "UI/mail/MailTexts.h"
#include "logic/records/Mail.h"
#include "logic/records/Player.h"
#include "tests/panels/PanelTest.h"

namespace {
// Plays the parsers by hand.
struct mail_inbox : PanelTest {
    void giveIds(int first, int last, int total) {
        // A new pass begins again with the first page, so ids already known must not be added
        // twice.
        for (int id = first; id <= last; ++id)
            if (!std::ranges::count(model.getMails(), id)) model.getMails().push_back(id);
        fire(EventType_MailIDList, {{"mailNum", total}});
    }
    void giveHeads(int first, int last) {
        for (int id = first; id <= last; ++id) model.getMailLists()[id] = {.title = format("信%d", id)};
        fire(EventType_MailList);
    }
    void giveText(int id, std::list<MailItem> items = {}) {
        model.getMailContents()[id] = {.content = "正文", .hasAttachment = !items.empty(), .items = items};
        fire(EventType_MailContents);
    }
    // The first of two mails has 21 of an item of which 20 go on a stack.
    void openOnTwo() {
        MailDlg::create(current());
        giveIds(1, 2, 2);
        giveHeads(1, 2);
        giveText(1, {{502, 21}});
        giveText(2);
        pass(0.9f);
        // Drops the requests of the opening, so that a test sees just its own.
        sent();
    }
    void oneMoreComes() {
        fire(EventType_NewMailReceived);
        const int id = int(model.getMails().size()) + 1;
        giveIds(1, id, id);
        giveHeads(id, id);
        giveText(id);
        pass(0.9f);
    }
    // Each request with the first byte of its body, and none for a text.
    std::string outline() {
        std::string all;
        std::istringstream requests(sent());
        for (std::string one; requests >> one;)
            if (!one.starts_with("66")) all += one.substr(0, 5) + " ";
        return all;
    }
};
}  // namespace

TEST_F(mail_inbox, APassAsksPageByPage) {
    MailDlg::create(current());
    EXPECT_EQ(sent(), "64:0064 ");
    // The loading after the login asks for heads, too.
    fire(EventType_MailList);
    pass(0.9f);
    EXPECT_TRUE(find("正在加载邮件内容，请稍后"));
    giveIds(1, 100, 200);
    giveIds(101, 200, 200);
    giveIds(201, 201, 201);
    // The second page was full, so a third is asked for although the total of 200 had been
    // reached. Heads are asked for by the hundred, hexadecimal 64, hence 64, 64 and 01 for 201
    // mails.
    EXPECT_EQ(outline(), "64:01 64:02 65:64 ");
    giveHeads(1, 100);
    giveHeads(101, 200);
    giveHeads(201, 201);
    // A text of some other mail makes the numbers equal, but not the pass whole.
    giveText(999);
    // Together with the stray 999 this makes 201 texts for 201 mails, yet mail 1 still lacks its
    // own.
    for (int id = 2; id <= 201; ++id) giveText(id);
    EXPECT_EQ(outline(), "65:64 65:01 ");
    pass(0.9f);
    EXPECT_FALSE(find("系统:信1"));
    giveText(1);
    pass(0.9f);
    EXPECT_TRUE(find("系统:信1"));
}

TEST_F(mail_inbox, ANewMailBringsWhatIsMissingAlsoATextThatNeverCame) {
    MailDlg::create(current());
    giveIds(1, 2, 2);
    giveHeads(1, 2);
    giveText(1);
    pass(0.9f);
    EXPECT_TRUE(find("正在加载邮件内容，请稍后"));
    sent();
    fire(EventType_NewMailReceived);
    giveIds(1, 3, 3);
    // One head is asked for, that of mail 3: the count 01, then the id in four bytes, lowest
    // first. Text 2 is asked for again along with text 3.
    EXPECT_EQ(sent(), "64:0064 65:0103000000 66:02000000 66:03000000 ");
    giveHeads(3, 3);
    giveText(2);
    giveText(3);
    pass(0.9f);
    EXPECT_FALSE(find("正在加载邮件内容，请稍后"));
    EXPECT_TRUE(find("系统:信3"));
}

TEST_F(mail_inbox, AttachmentsNeedRoomAndTheirMailIsReadAgainAfterwards) {
    openOnTwo();
    press("系统:信1");
    // 21 pieces at 20 a stack need two places, so one is refused before anything is sent and two
    // are enough.
    model.getUser().capacity = 1;
    press("收 取");
    EXPECT_EQ(sent(), "");
    model.getUser().capacity = 2;
    press("收 取");
    fire(EventType_MailChange);
    EXPECT_EQ(sent(), "70:0100000000 66:01000000 64:0064 ");
}

TEST_F(mail_inbox, AnAnsweredMailADeletedOneAndAFriendsActionLeadBackToTheList) {
    openOnTwo();
    for (EventType type : {EventType_MailChange, EventType_MailDelete, EventType_FriendAction}) {
        press("系统:信2");
        EXPECT_TRUE(find("返 回"));
        fire(type);
        // The event starts a new pass, which has to be answered before the list can return.
        giveIds(1, 2, 2);
        pass(0.9f);
        EXPECT_FALSE(find("返 回")) << type;
    }
}

TEST_F(mail_inbox, DeletedMailsLeaveTheSelection) {
    openOnTwo();
    for (const char* button : {"全 选", "取消全选", "删 除"}) press(button);
    // Nothing is selected any more, so the request goes out with the count 00.
    EXPECT_EQ(sent(), "67:00 ");
    press("全 选");
    model.getMails().remove(1);
    fire(EventType_MailDelete);
    // Both mails were selected, but mail 1 is gone, so the count is 1 and the id 2.
    press("删 除");
    EXPECT_EQ(sent(), "67:0102000000 ");
}

TEST_F(mail_inbox, DeletingCountsInOneByte) {
    std::vector<int> ids(300);
    mail::requestDelete(ids);
    mail::requestDelete({});
    // 300 ids are split into 255 and 45, ff and 2d. An empty list still sends one request.
    EXPECT_EQ(outline(), "67:ff 67:2d 67:00 ");
}

TEST_F(mail_inbox, AQuestionOutlastsANewMailAndTheTextStaysHiddenUnderIt) {
    openOnTwo();
    press("系统:信1");
    EXPECT_TRUE(find("正文"));
    for (auto [answer, bytes] : {std::pair("取消", ""), {"确定", "67:0101000000 "}}) {
        press("删 除");
        oneMoreComes();
        // Throws away what the new mail caused, leaving the answer's own request to be compared.
        sent();
        EXPECT_FALSE(find("正文"));
        press(answer);
        EXPECT_EQ(sent(), bytes);
        pass(0.05f);
        // Nothing was sent after a cancel, so the text must come back; after a delete it must not.
        EXPECT_EQ(bool(find("正文")), !*bytes);
    }
}

TEST_F(mail_inbox, NothingInAMailIsMarkup) {
    // Markup characters become numeric entities, so a mail's text cannot open a tag or end an
    // attribute in the page.
    EXPECT_TRUE(mail::webPage("<a b=\"c\">&'").ends_with(R"(">&#60;a b=&#34;c&#34;&#62;&#38;&#39;)"));
}

/*
 * Opens shared dialogs over a test scene and checks what their buttons, texts and web pages do,
 * also when the page or scene beneath them goes away. A case opens a dialog through `ui` or its
 * `create`, lets time run with `pass`, presses buttons by their label, and then reads callbacks,
 * the node tree or the requests that reached a test server. The item dialog reports through
 * `answered` and `answer`, which `askHowMany` wires up. Fighters, news, stage size and tutorial
 * state live in shared objects, so a case sets what it needs before it opens anything.
 */
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/dialogs/ItemInputDlg.h"
#include "UI/common/dialogs/NewsDlg.h"
#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/Marquee.h"
#include "app/WebPanel.h"
#include "core/Account.h"
#include "draw/Label.h"
#include "input/TextField.h"
#include "java/JavaBridge.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "platform/Client.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"

class common_dialogs : public DialogTest {
protected:
    // The data manager is shared, so the fighter table is emptied before ids 1, 10 and 11 are put
    // in. The user gets a known name because one case looks for it in the fighter list and expects
    // not to find it.
    common_dialogs() {
        data->getFighters().clear();
        for (int id : {1, 10, 11}) data->getFighters()[id].id = id;
        data->getUser().name = "令狐";
    }

    // The dialog for a pile of 20 things; its answers end up in `answer`.
    Node* askHowMany(int type, int itemType = 0, int eqId = 502) {
        Pair item;
        for (auto [key, value] : std::map<std::string, int>{
                 {"type", type}, {"itemType", itemType}, {"eqId", eqId}, {"curPile", 20}, {"op_mode", 3}})
            item.set(key, value);
        // The three callbacks differ only in the word they record, which tells a test whose
        // handler ran. The values are assigned to a member, so they can still be read when the
        // dialog has gone.
        auto hear = [this](const char* which) -> Callback {
            return [this, which](Pair& pair) {
                answered = which;
                answer = pair;
            };
        };
        // Without this, an answer to an earlier dialog of the same test would pass for one to the
        // new dialog. `answer` is not reset, so check `answered` before trusting its numbers.
        answered.clear();
        return ui->showItemHandleDlg(item, hear("first"), hear("second"), hear("third"));
    }

    DataManager* data = DataManager::sharedDataManager();
    // The callback that ran last, "first", "second" or "third", or empty while the dialog opened
    // last has not answered.
    std::string answered;
    Pair answer;
};

// A handler bound to a page falls silent once that page is closed, while an unbound one still
// runs. So the same press counts 0 answers in the bound round and 1 in the other, and the question
// disappears in both.
TEST_F(common_dialogs, QuestionAnswersAfterItsPageIsGone) {
    for (bool bound : {false, true}) {
        Dialog* page = dialog();
        int answers = 0;
        auto count = [&answers] { ++answers; };
        ask("确定取出该物品？", bound ? Handler<>(page, count) : Handler<>(count));
        page->close();
        pass(0.1f);
        press("确 定");
        EXPECT_EQ(answers, bound ? 0 : 1);
        EXPECT_FALSE(find("确定取出该物品？"));
    }
}

TEST_F(common_dialogs, AWebPageStepsAsideForADialogOverIt) {
    const auto openPage = [this] {
        WebViewDlg* view = WebViewDlg::create(dialog(), {300, 200, 300, 200});
        view->loadHTMLString("信");
        return view;
    };
    const auto isSeen = [this] {
        pass(0.1f);
        return all<WebPanel>().at(0)->isVisible();
    };
    WebViewDlg* view = openPage();
    EXPECT_TRUE(isSeen());
    Node* indicator = ui->showPending(EventType_PackUse, 0.5f);
    EXPECT_TRUE(isSeen()) << "what the player reads stays while he waits";
    indicator->removeFromParent();
    // While a cover lies on top, `setSelfVisible` only settles what happens after it closes: false
    // leaves the page hidden, true brings it back. False comes first so that the loop ends with a
    // visible page; the second round therefore starts with the page already hidden.
    for (bool wanted : {false, true}) {
        Dialog* cover = dialog();
        EXPECT_FALSE(isSeen());
        view->setSelfVisible(wanted);
        EXPECT_FALSE(isSeen());
        cover->close();
        EXPECT_EQ(isSeen(), wanted);
    }
    // The covered one leaves the view alone when it shows the page of its cover.
    openPage();
    EXPECT_TRUE(isSeen());
}

// The handler switches the scene below the dialog that called it.
TEST_F(common_dialogs, AnswerMayLeaveTheScene) {
    Callback leave = [this] { enterScene(); };
    Pair values;
    values.set("confirmText", "确 定");
    values.set("type", 11);
    // The table holds functions, not dialogs, because each answer replaces the scene. A dialog
    // made in advance would belong to a scene that is gone by its turn.
    const std::pair<const char*, std::function<Node*()>> dialogs[] = {
        {"ChoiceDlg", [&] { return ask("？", [this] { enterScene(); }); }},
        {"ConfirmDlg", [&] { return ui->showConfirmDlg("？", "？", leave, values, "", "", true); }},
        {"MsgTypeOneDlg", [&] { return ui->showMsgDlgTypeOne("item/g0000.jpg", leave, values); }},
        {"ItemHandleDlg", [&] { return ui->showItemHandleDlg(values, leave, leave, leave); }},
    };
    for (const auto& [name, open] : dialogs) {
        SCOPED_TRACE(name);
        // Weak pointers keep neither the dialog nor the old scene alive, so an empty `dialog` at
        // the end proves that it was really destroyed and not merely taken off the stage.
        WeakPtr<Node> dialog = open(), before = current();
        pass(0.1f);
        press("确 定");
        EXPECT_NE(current(), before);
        pass(0.1f);
        EXPECT_FALSE(dialog);
    }
}

TEST_F(common_dialogs, EveryAnswerHasTheNumberThatIsShown) {
    // The number is the count the answer must carry; 0 marks a text that the first press refuses.
    // Empty and "0" rise to 1, and "99999999999" comes down to the pile of 20 instead of
    // overflowing.
    const std::pair<const char*, int> typed[] = {{"", 1}, {"0", 1}, {"7", 7}, {"99999999999", 20}, {"3a", 0}};
    const std::pair<const char*, const char*> buttons[] = {{"使 用", "first"}, {"入 鼎", "second"}, {"卖 出", "third"}};
    for (auto [button, which] : buttons) {
        for (auto [text, count] : typed) {
            SCOPED_TRACE(std::string(button) + " " + text);
            Node* dialog = askHowMany(4);
            pass(0.1f);
            // The maximum that stood there before counts no more.
            tap(dialog->convertToWorld({0.82f * 440, 0.52f * 280}));
            Node* field = find("20", dialog);
            ASSERT_TRUE(field);
            dynamic_cast<TextField*>(field)->setString(text);
            press(button);
            EXPECT_EQ(answered, count ? which : "");
            // For "3a" the first press gives no answer, and the second one answers with 1. That is
            // why the expected number below is max(0, 1).
            if (!count) press(button);
            EXPECT_EQ(answered, which);
            EXPECT_EQ(answer.getInt("choseNum"), std::max(count, 1));
            EXPECT_FALSE(dialog->getParent());
        }
    }
}

TEST_F(common_dialogs, ChoosingAFighterPressesNothingElse) {
    Node* dialog = askHowMany(12, 22, 502);
    pass(0.1f);
    EXPECT_FALSE(find("令狐", dialog)) << "type 22 is not for the player character";
    // The rows lie over the buttons.
    for (const char* button : {"分 解", "取 消"}) {
        press("阿牛");
        press(button);
        ASSERT_TRUE(dialog->getParent());
    }
    // The first press opens the list and the second picks another fighter. Picking alone answers
    // nothing; the button then reports id 11.
    press("阿牛");
    press("苏小小");
    EXPECT_EQ(answered, "");
    press("分 解");
    EXPECT_EQ(answered, "first");
    EXPECT_EQ(answer.getInt("fighterId"), 11);

    // What cannot be taken apart stays so when the list has been open.
    dialog = askHowMany(12, 22, 501);
    pass(0.1f);
    press("阿牛");
    press("阿牛");
    press("分 解");
    EXPECT_EQ(answered, "");
    press("取 消");
    EXPECT_FALSE(dialog->getParent());
}

TEST_F(common_dialogs, TutorialAnswersOnlyTheNewestQuestion) {
    std::string answers;
    Pair values, touch;
    auto open = [&](const char* name) {
        return ui->showConfirmDlg(
            "？", "？", [&answers, name] { answers += name; }, values, "", "", false);
    };
    // Kept to show that the older question stays open when the newer one is answered.
    Node* older = open("older ");
    open("newer ");
    ui->showConfirmDlg(
        "？", "？", [&] { answers += "coloured "; }, {{"？", Colour::yellow}}, values, "", "", false);
    touch.set("id", 4024);
    EventManager::sharedEventManager()->fire(EventType_NewbieTouch, touch);
    // The second event finds nobody to answer it: the older question does not step in for the
    // newer one, and the coloured one, though opened last, does not answer either. The step then
    // has an empty rectangle.
    EventManager::sharedEventManager()->fire(EventType_NewbieTouch, touch);
    EXPECT_EQ(answers, "newer ");
    EXPECT_TRUE(older->getParent());
    EXPECT_EQ(NewbieLogic::sharedNewbieLogic()->getNewbiePointerRect(4024), Rect());
}

TEST_F(common_dialogs, LoudspeakerTextGoesToItsChannel) {
    Connection connection;
    connection.open();
    // Each item id is paired with the byte its request must start with: 440 with 8, 9123 with 9,
    // and 1 with 3.
    for (auto [item, channel] : {std::pair{440, '\x08'}, {9123, '\x09'}, {1, '\x03'}}) {
        Pair values;
        values.set("eqId", item);
        auto* dialog = ItemInputDlg::create(current(), values);
        pass(0.1f);
        press("确 定");
        EXPECT_TRUE(dialog->getParent()) << "nothing typed";
        for (const auto& child : dialog->getChildren())
            if (auto* box = dynamic_cast<EditBox2*>(child.get())) box->setText("你好");
        // Emptied so that the request counted below can only come from the press that follows.
        connection.requests.clear();
        press("确 定");
        EXPECT_TRUE(connection.until([&] {
            for (auto& request : connection.server.poll()) connection.requests.push_back(request);
            return !connection.requests.empty();
        }));
        ASSERT_EQ(connection.requests.size(), 1u);
        EXPECT_EQ(connection.requests[0].id, 32);
        // After the channel byte come the length 6 and a zero byte, then the two characters with
        // three UTF-8 bytes each. The explicit 8 is needed because the zero byte would otherwise
        // end the string.
        EXPECT_EQ(connection.requests[0].body, channel + std::string("\x06\0你好", 8));
        EXPECT_FALSE(dialog->getParent());
    }
}

TEST_F(common_dialogs, NoticeShowsWebPagesButNoFiles) {
    Tnews& news = data->getAuthInfo().news;
    // Borders left and right of the stage, which the device's pixels do not know.
    Stage& stage = Stage::get();
    // The height gives a scale of 1280 / 640 = 2, at which a 960 wide stage fills 1920 of the 2400
    // pixels and leaves 240 on either side.
    stage.setFrameSize({2400, 1280});
    // The last entry is the text the page must show, or null where no page may open. In the first
    // case style and script vanish with their contents, the entities become <1>, and the paragraph
    // ends in a line break.
    const std::tuple<int, const char*, const char*> cases[] = {
        {2, "<style>x</style><p>新<b>年</b> &lt;1&gt;<script>y</script>", "新年 <1>\n"},
        {3, "file:///etc/passwd", nullptr},
        {3, "javascript:x", nullptr},
        {7, "新", nullptr},
    };
    for (auto [type, content, shown] : cases) {
        SCOPED_TRACE(content);
        news = {.type = type, .title = "公告", .content = content};
        auto* dialog = NewsDlg::create(current());
        pass(0.1f);
        // One child of the scene is not a page, as the count of 1 after closing confirms.
        int pages = scene()->getChildrenCount() - 1;
        EXPECT_EQ(pages, shown ? 1 : 0);
        if (shown) {
            ASSERT_TRUE(find(shown));
            Rect page = scene()->getChildren().back()->getWorldBox();
            Point corner = dialog->convertToWorld({24, 78});
            EXPECT_NEAR(page.x, corner.x, 0.01f);
            EXPECT_NEAR(page.y, corner.y, 0.01f);
            EXPECT_NEAR(page.width, 552, 0.01f);
        }
        press("确定");
        EXPECT_EQ(scene()->getChildrenCount(), 1);
    }
    // The stage is shared, so the borders must not remain for later tests.
    stage.setFrameSize({960, 640});
}

TEST_F(common_dialogs, BackKeyHasTheDeviceAskWhetherToQuit) {
    // Static, so that the lambda can count without a capture and the counter outlives the test
    // body.
    static int asked = 0;
    javaBridge::answer(Client::getAndroidUserInterface(), "ShowAlertDialog",
                       [](const javaBridge::Arguments&) { return ++asked, javaBridge::Value(); });
    pass(0.1f);
    keys::back();
    EXPECT_EQ(asked, 1);
}

TEST_F(common_dialogs, LongNoticeScrollsFromItsFirstLine) {
    std::string text = "第一行";
    for (int i = 0; i < 30; ++i) text += "\n又一行";
    data->getAuthInfo().news = {.type = 1, .title = "公告", .content = text};
    auto* dialog = NewsDlg::create(current());
    pass(0.1f);
    Node* label = find(text);
    ASSERT_TRUE(label);
    float top = dialog->convertToWorld({0, (39 + 128) * 2}).y;
    EXPECT_NEAR(label->getWorldBox().top(), top, 1);
    touches::began(1, {480, 300});
    touches::moved(1, {480, 400});
    // Checked before the finger lifts: a drag of 100 upwards has to move the text by the same 100,
    // starting from its first line at the top.
    EXPECT_NEAR(label->getWorldBox().top(), top + 100, 1);
    touches::ended(1, {480, 400});
}

TEST_F(common_dialogs, MarqueeShowsItsTextsOnTheStripAlone) {
    int ends = 0;
    auto* strip = Marquee::create(200, 40, Colour::black);
    add(strip)->setPosition(480, 320);
    strip->addItem("短", Colour::white);
    strip->addItem("很长很长很长很长很长很长的一行字", Colour::white);
    strip->setRepeatCount(2);
    strip->setFinishCallback([&] { ++ends; });
    strip->duration = 1;
    strip->startScroll();
    // The strip is 200 wide around x = 480, so texts must stay between 380 and 580, give or take
    // 0.1. The 78 frames of 0.05 s reach 3.9 s, just short of the 4 s that two texts take in two
    // rounds at a duration of 1.
    for (int i = 0; i < 78; ++i) {
        Rect text = strip->getChildren().back()->getWorldBox();
        EXPECT_TRUE(text.x >= 379.9f && text.right() <= 580.1f) << text.x << " " << text.right();
        frame(0.05f);
    }
    EXPECT_EQ(ends, 0);
    pass(3);
    EXPECT_EQ(ends, 1);

    // No time at all is no reason to hang.
    strip->duration = 0;
    // With no duration and a repeat count of -1, a loop that moves on until time is used up would
    // not return, and `pass` would hang.
    strip->setRepeatCount(-1);
    strip->startScroll();
    pass(1);
}

TEST_F(common_dialogs, LevelUpShowsNothingForTwoSeconds) {
    ui->getCurrentScene()->playCommonAction("levelup");
    // The reference keeps the picture alive, so its parent can still be asked for after 2.2 s even
    // if it had been removed.
    const RefPtr<Node> picture = current()->getChildren().back();
    EXPECT_FALSE(picture->isVisible());
    pass(2.2f);
    EXPECT_TRUE(picture->isVisible() && picture->getParent());
}

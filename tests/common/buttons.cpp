/*
 * Checks when buttons and edit boxes call back, with touches and keys sent straight to the input
 * code. The fixture puts one control in the middle of the window on a dialog of its own and counts
 * presses, while other tests collect the callbacks in a string whose order is compared. Several
 * tests repeat the same steps over a table, closing the dialog after each round so that the next
 * control is alone under the finger.
 */
#include <filesystem>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/AsyncImageButton.h"
#include "UI/common/widgets/EditBox2.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "logic/GameLogic.h"
#include "tests/common/DialogTest.h"

class common_buttons : public DialogTest {
protected:
    // In the middle of the window, alone on its dialog.
    template <class Button>
    Button* show(Button* button) {
        // Replaces the owner at each call, so it is the dialog of the control shown last. The
        // position is set after the dialog is known, as it is relative to it.
        owner = dialog();
        owner->addChild(button);
        owner->addToTouchList(button);
        button->setPosition(owner->convertToNode(middle));
        return button;
    }
    // Hides the count functions of DialogTest within these tests.
    Press count() {
        return [this] { ++presses; };
    }

    static constexpr Point middle{480, 320};
    Dialog* owner = nullptr;
    int presses = 0;
};

TEST_F(common_buttons, PressNeedsAButtonThatIsThereAndAFingerThatStays) {
    using Change = std::function<void(SpriteButton*)>;
    const Change nothing;
    struct Case {
        const char* what;
        Change before, during;
        float way;
        int presses;
    };
    // The way is how far the finger strays before it returns to the middle: 10 is still a press,
    // 11 is none even though the finger is lifted over the button.
    const Case cases[] = {
        {"tap", nothing, nothing, 0, 1},
        {"small move", nothing, nothing, 10, 1},
        {"move", nothing, nothing, 11, 0},
        {"hidden dialog", [](SpriteButton* b) { b->getParent()->setVisible(false); }, nothing, 0, 0},
        {"disabled", [](SpriteButton* b) { b->setDisable(true); }, nothing, 0, 0},
        {"disabled while held", nothing, [](SpriteButton* b) { b->setDisable(true); }, 0, 0},
        {"gone while held", nothing, [](SpriteButton* b) { b->removeFromParent(); }, 0, 0},
    };
    for (const Case& c : cases) {
        presses = 0;
        // Holds the button, as one case takes it from its parent while the finger is down and the
        // touch goes on afterwards.
        RefPtr<SpriteButton> button = show(SpriteButton::buttonWithSingleFile(count(), "common/item_bk5.png"));
        // An empty function would throw when called, so the cases without a change are skipped.
        if (c.before) c.before(button);
        touches::began(1, middle);
        if (c.during) c.during(button);
        touches::moved(1, middle + Point(c.way, 0));
        touches::ended(1, middle);
        EXPECT_EQ(presses, c.presses) << c.what;
        owner->close();
        pass(0.4f);
    }
}

TEST_F(common_buttons, AreaModeTellsWhereTheFingerIs) {
    std::string told;
    auto tell = [&](const char* what) { return Press([&told, what] { told += what; }); };
    auto* button = show(SpriteButton::buttonWithColor(tell("press "), {100, 40}));
    button->setOtherSelector(tell("down "), tell("edge "), tell("outside "));
    button->areaMode = true;
    touches::began(1, middle);
    // Only two of these four moves are told, as "edge".
    for (float x : {30.f, 60.f, 70.f, 50.f}) touches::moved(1, middle + Point(x, 0));
    // The button reaches 50 to each side and 20 up. Its very corner still counts as a press, while
    // 51 is outside.
    touches::ended(1, middle + Point(50, 20));
    touches::began(1, middle);
    touches::ended(1, middle + Point(51, 0));
    EXPECT_EQ(told, "down edge edge press down outside ");
}

TEST_F(common_buttons, PressedTextButtonGetsItsScaleBack) {
    auto* button = show(UIAdapter::sharedUIAdapter()->createCommonButton("确 定", count()));
    // The scales differ, so setting both back to 1 would be noticed. Pressing enlarges each by a
    // tenth, to 1.1 and 0.55.
    button->setScale(1, 0.5f);
    auto scale = [button] { return Point(button->getScaleX(), button->getScaleY()); };
    // The plus turns each lambda into a plain function pointer, which gives the list a single
    // type.
    for (auto end : {+[](TextButton*) { touches::ended(1, middle); }, +[](TextButton*) { touches::cancelAll(); },
                     +[](TextButton* b) { b->removeFromParent(false); }}) {
        touches::began(1, middle);
        EXPECT_EQ(scale(), Point(1.1f, 0.55f));
        // Keeps the button alive when the last ending removes it, so that its scale can still be
        // read.
        RefPtr<TextButton> hold(button);
        end(button);
        EXPECT_EQ(scale(), Point(1, 0.5f));
    }
}

// In a scroll view, which changes anchors, too.
TEST_F(common_buttons, TextButtonIsPressedWhereItIsSeen) {
    auto* view = show(ScrollView::create({400, 200}));
    auto* button = UIAdapter::sharedUIAdapter()->createCommonButton("领 取", count());
    view->addChild(button);
    view->addBtnToTouchList(button);
    Rect box = button->getWorldBox();
    // Just inside the upper right corner, then just outside the left edge, so only the first tap
    // counts.
    tap({box.right() - 2, box.top() - 2});
    tap({box.x - 2, box.y + 2});
    EXPECT_EQ(presses, 1);
}

TEST_F(common_buttons, DownloadedPictureIsTakenWhenItIsThere) {
    std::string before = files::getWritableDirectory(), folder = testing::TempDir() + "buttons/";
    files::setWritableDirectory(folder);
    int height = GameLogic::sharedGameLogic()->getResHeight();
    auto arrive = [&](const std::string& name, int result) {
        Pair file;
        file.set("filename", format("Resources/%d/%s", height, name.c_str()));
        file.set("result", result);
        file.set("length", 1);
        EventManager::sharedEventManager()->fire(EventType_File, file);
    };
    auto* button = show(AsyncImageButton::create("boss/arrives.png", count()));
    auto* other = AsyncImageButton::create("boss/other.png", {});
    owner->addChild(other);

    arrive("boss/arrives.png", 1);
    arrive("boss/unknown.png", 0);
    // Neither a result of 1 nor the name of another file may give the button a size.
    EXPECT_EQ(button->getContentSize(), Size());
    // The file has to be there before its arrival is told, because the button takes the picture at
    // that moment.
    files::write(files::downloadPath("boss/arrives.png"), *files::read("common/add.png"));
    arrive("boss/arrives.png", 0);
    EXPECT_EQ(button->getContentSize(), Sprite::create("common/add.png")->getContentSize());
    // The news is for one name only, so the other button stays empty.
    EXPECT_EQ(other->getContentSize(), Size());
    tap(middle);
    EXPECT_EQ(presses, 1);

    std::filesystem::remove_all(folder);
    files::setWritableDirectory(before);
}

namespace {
// The form is its own delegate. With closes set it goes away inside the callback for the text,
// after which neither "end" nor "return" may follow. Its log belongs to the test and can be read
// afterwards.
struct InputForm : Dialog, EditBox2Delegate {
    InputForm(Node* parent, std::string& log) : Dialog(parent, Level::feature, false), log(log) {}
    void onEditBox2Begin(EditBox2*) override { log += "begin "; }
    void onEditBox2TextChanged(EditBox2*, const std::string& text) override {
        log += text + " ";
        if (closes) close();
    }
    void onEditBox2End(EditBox2*) override { log += "end "; }
    void onEditBox2Return(EditBox2*) override { log += "return "; }
    std::string& log;
    bool closes = false;
};
}  // namespace

TEST_F(common_buttons, EditBoxTellsWhatWasTypedWhileItsFormIsOpen) {
    struct Case {
        bool closes, gone;
        const char *key, *told;
    };
    for (Case c : {Case{false, false, "return", "begin 你好 end return "},
                   {false, false, "escape", "begin "},
                   {true, false, "return", "begin 你好 "},
                   {false, true, "return", "begin "}}) {
        log.clear();
        // Weak, because in some cases the form is gone before the round ends.
        WeakPtr<InputForm> form = autoreleased(new InputForm(current(), log));
        form->closes = c.closes;
        auto* box = UIAdapter::sharedUIAdapter()->createEditBox({200, 26});
        form->addChild(box);
        box->setPosition(form->convertToNode(middle));
        form->addToTouchList(box);
        box->setDelegate(form);
        // Counts characters and not bytes: of the three that are typed, two remain.
        box->setMaxLength(2);
        pass(0.4f);
        touches::began(1, middle);
        touches::ended(1, middle);
        ASSERT_TRUE(keyboard::getClient());
        keyboard::type("你好吗");
        if (c.gone) form->close();
        pass(0.1f);
        // Return tells the text and then the end, while going back tells neither. The text is not
        // told during typing, which is why the log of the second case stops at "begin ".
        c.key == std::string("return") ? keyboard::type("\n") : keys::back();
        EXPECT_EQ(log, c.told);
        // However the round went, the box must have let go of the keyboard.
        EXPECT_FALSE(keyboard::getClient());
        if (form) form->close();
    }
}

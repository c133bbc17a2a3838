// The eye of the tours: what they find by name, and which faults they see in a picture.
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "UI/common/widgets/SpriteButton.h"
#include "app/PictureCheck.h"
#include "app/Tour.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "tests/common/DialogTest.h"

namespace {
// Builds small screens and puts tour steps or the picture check to work on them. Buttons write to
// the log inherited from the test base, and a step is judged by what it left there.
struct common_looking : DialogTest {
    // As large as the window, so that its points are the stage's.
    Dialog* open(int priority = -131) {
        auto* made = autoreleased(new Dialog(current(), {98, priority}, false));
        made->setContentSize(Stage::get().getSize());
        made->setPosition(0, 0);
        made->setVisible(true);
        return made;
    }
    static Label* label(Node* parent, const std::string& text, Point at, Size box = {}) {
        Label* made = Label::create(text, "", 24, box, Align::Left);
        parent->addChild(made, 2);
        made->setPosition(at);
        return made;
    }
    // Writes its name to the log when pressed.
    SpriteButton* button(Node* parent, const std::string& text, Point at, const std::string& name = "") {
        auto* made = SpriteButton::buttonWithSingleFile([this, name] { log += name; }, "home/profile/pay.png");
        parent->addChild(made, 2);
        made->setPosition(at);
        // The text is a child of the button, so a step that names the text has to find its way up
        // to the button.
        label(made, text, {});
        // A list row need not be a touch host; there the caller registers the button with the list
        // itself.
        if (auto* host = dynamic_cast<TouchHost*>(parent)) host->addToTouchList(made);
        return made;
    }
    static void cover(Node* parent) { parent->addChild(ColourLayer::create(Colour::black), 2); }
    static void emptyPage(Dialog* dialog) { EmptyPage::create(dialog)->setContentSize(dialog->getContentSize()); }
    std::string after(const std::string& step) {
        log.clear();
        // A step that succeeds without pressing anything gives an empty string, so failure needs a
        // word of its own.
        return tour::runStep(step) ? log : "failed";
    }
};
}  // namespace

TEST_F(common_looking, ATapChoosesAmongEqualTexts) {
    button(open(), "买", {100, 600}, "behind");
    // The last child of the scene is the dialog opened just above; both buttons end up covered by
    // the next one.
    button(current()->getChildren().back(), "卖", {100, 500}, "behind");
    Dialog* top = open(-140);
    button(top, "买下", {500, 100}, "c");
    button(top, "买下", {500, 300}, "b")->setTag(7);
    button(top, "买下", {300, 300}, "a");
    label(top, "回春丹", {400, 110});
    // Equal texts are counted from top to bottom, then from left to right: "a" at (300, 300), "b"
    // at (500, 300), "c" at (500, 100). Part of a text is enough, so "买" meets "买下", and covered
    // buttons do not count, which is why there is no fourth. A drag of 2 is short enough to remain
    // a press, whereas the one to the label is not.
    for (auto [step, pressed] : std::vector<std::pair<std::string, std::string>>{
             {R"(tap "买")", "a"},
             {R"(tap "买下" #2)", "b"},
             {R"(tap "买下" #3)", "c"},
             {R"(tap "买下" #4)", "failed"},
             {R"(tap "pay.png" #1)", "a"},
             {R"(tap "买下" near "回春丹")", "c"},
             {"tap tag 7", "b"},
             {R"(tap "卖")", "failed"},
             {R"(drag tag 7 "回春丹")", ""},
             {R"(drag tag 7 by 2 0)", "b"},
         })
        EXPECT_EQ(after(step), pressed) << step;
}

TEST_F(common_looking, AListIsScrolledToWhatIsNamed) {
    // Four rows of 50 fit into the height of 200, so row 59 can be tapped only after scrolling.
    RowList* list = RowList::create(open(), {.size = {400, 200}, .cell = {0, 50}});
    list->onTap = [this](int index) { log += "row " + std::to_string(index); };
    list->setRows(60, [this, list](Node* row, int index) {
        label(row, "第" + std::to_string(index) + "行", {60, 25});
        list->addButton(button(row, "领取", {300, 25}, "button " + std::to_string(index)));
    });
    EXPECT_EQ(after(R"(tap "第59行")"), "row 59");
    EXPECT_EQ(after(R"(tap "领取" near "第20行")"), "button 20");
    // Row 0 is out of sight by now but still in the list, so it does not count as gone.
    EXPECT_EQ(after(R"(wait gone "第0行" 0.1)"), "failed");
    // Rows run from 0 to 59. Searching for row 60 may move the list, which must then be back where
    // it was.
    const Point offset = list->getContentOffset();
    EXPECT_EQ(after(R"(wait gone "第60行")"), "");
    EXPECT_EQ(list->getContentOffset(), offset);
}

TEST_F(common_looking, ATextIsFoundAcrossItsColoursButNotInAPicturesName) {
    Dialog* top = open();
    Node* text = MultiColorLabel::createWithMultiColor("花费200仙石", 24, Colour::white, {{"200", Colour::red}}, 300);
    top->addChild(text);
    text->setPosition(100, 300);
    top->addChild(Sprite::create("home/profile/vip15.png"));
    // The words looked for reach over three differently coloured parts, so the characters have to
    // be joined before comparing.
    EXPECT_EQ(after(R"(wait text "费200仙" 0.1)"), "");
    // The picture answers to "vip15", but not to "15" from the middle of its name; otherwise a
    // number on screen could be mistaken for a file.
    EXPECT_EQ(after(R"(wait text "vip15" 0.1)"), "");
    EXPECT_EQ(after(R"(wait text "15" 0.1)"), "failed");
}

TEST_F(common_looking, ThePictureCheckNamesWhatAPlayerWouldStumbleOver) {
    constexpr Point here{300, 300};
    struct Case {
        std::function<void(Dialog*)> build;
        // Part of the one finding expected, or empty when there must be none.
        std::string finding;
    };
    const std::vector<Case> cases{
        {[&](Dialog* d) { label(d, "甲", here), label(d, "乙", here + Point(8, 8)); }, R"("甲" lies under text "乙")"},
        {[&](Dialog* d) {
             // The boxes overlap but the characters do not: "甲" stands at the left of its wide box
             // and "乙" in the middle.
             label(d, "甲", here, {200, 60}), label(d, "乙", here);
         },
         ""},
        {[&](Dialog* d) { label(d, "甲", here), cover(d), label(d, "乙", here); }, ""},
        {[&](Dialog* d) { label(d, "甲", here), label(d, "乙", here), open(-140); }, ""},
        {[&](Dialog* d) {
             // Placed by its middle at x = 0, the text loses its left half.
             label(d, "甲", {0, 300});
         },
         R"("甲" lies outside the window)"},
        {[&](Dialog* d) {
             // The same place in a dialog that clips yields no finding.
             label(d, "甲", {0, 300}), d->setClipping(true);
         },
         ""},
        {[&](Dialog* d) { label(d, "甲", here), button(d, "", here); }, R"("甲" lies under button "home/profile/pay)"},
        {[&](Dialog* d) { button(d, "", here), label(d, "甲", here); }, ""},
        {[&](Dialog* d) { button(d, "买", here), emptyPage(d); }, R"(No tap reaches button "买")"},
        {[&](Dialog* d) { button(d, "买", here)->setDisable(true), emptyPage(d); }, ""},
        {[&](Dialog* d) { button(d, "买", here), emptyPage(d), cover(d); }, ""},
        {[&](Dialog* d) {
             button(d, "", {-10, 300});
         },
         "No tap reaches"},
        // The first touch closes the dialog, though only in the copy.
        {[&](Dialog* d) {
             // The dialog ends at 400, so a tap on the button at 600 closes it instead of
             // pressing. The inner button must nevertheless be found reachable, since one finding
             // is expected, not two.
             d->setContentSize({400, 400});
             d->closeByTouchOut = true;
             button(d, "外", {600, 300}), button(d, "内", here);
         },
         R"(No tap reaches button "外")"},
        {[&](Dialog* d) {
             // Nine rows make 450 in a view of 200; buttons scrolled out of sight are not reported
             // as unreachable.
             RowList::create(d, {.size = {400, 200}, .cell = {0, 50}})->setRows(9, [this](Node* row, int) {
                 button(row, "行", {100, 25});
             });
         },
         ""},
    };
    for (const Case& one : cases) {
        enterScene();
        Dialog* dialog = open();
        one.build(dialog);
        const auto findings = pictureCheck::findings();
        // The case number comes from the element's address, so the loop must go by reference and
        // not by copy.
        SCOPED_TRACE(testing::Message() << "case " << &one - cases.data() << testing::PrintToString(findings));
        EXPECT_EQ(findings.size(), one.finding.empty() ? 0u : 1u);
        for (const std::string& finding : findings) EXPECT_NE(finding.find(one.finding), std::string::npos);
        // The check tries its taps without harming the real dialog, even where a tap would close
        // it.
        EXPECT_TRUE(dialog->isOnStage());
    }
}

TEST_F(common_looking, WithoutADialogThePanelsAreCheckedButNotWhatStandsOnTheMap) {
    Node* map = Node::create();
    current()->addChild(map);
    // Both texts are cut by the window's edge in the same way and differ only in whether their
    // panel hangs on the map or directly in the scene.
    for (Node* parent : {map, current()}) {
        auto* panel = autoreleased(new Panel(parent, 97, -130));
        label(panel, parent == map ? "妖" : "甲", {0, 300});
    }
    const auto findings = pictureCheck::findings();
    ASSERT_EQ(findings.size(), 1u);
    EXPECT_TRUE(findings[0].starts_with(R"(Text "甲")"));
}

TEST_F(common_looking, TheMonkeyFindsASmallButtonAndSeldomClosesItsDialog) {
    Dialog* top = open();
    top->setContentSize({300, 200});
    top->closeByTouchOut = true;
    button(top, "买", {100, 100}, "x")->setScale(0.2f);
    pass(0.1f);
    // A press writes one letter, so the length of the log is the number of presses. Few would come
    // together if the taps were spread evenly: the button is tiny and a tap beside the dialog
    // closes it.
    EXPECT_GE(after("monkey 20 1").size(), 10u);
}

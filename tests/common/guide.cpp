/*
 * Plays the tutorial against real controls: an overlay that darkens all but the guided control,
 * the tab strip that control may sit in, and the story told before a menu opens. A test sets the
 * step with `setPointerID`, creates the overlay, taps, and reads the step again to see whether the
 * tutorial went on. Tab strips report to `TabDialog`, which writes down the chosen keys. The step
 * lives in a shared object, so the fixture sets it back when a test ends.
 */
#include "UI/common/guide/NewbieDlg.h"
#include "UI/common/guide/NewbieStoryDlg.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/TabButton.h"
#include "UI/common/widgets/TabListPage.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "tests/common/DialogTest.h"

namespace {
// Serves as both the parent of the strip and its delegate, so closing it takes away the listener
// along with the strip.
struct TabDialog : Dialog, TabListPageDelegate {
    explicit TabDialog(Node* parent) : Dialog(parent, Level::feature, false) {}
    void onTabListPageChanged(int key) override { changes += std::to_string(key) + " "; }
    std::string changes;
};

// Closes a dialog when a tab with news has been seen.
struct Closer : EventHandler {
    explicit Closer(Dialog* dialog) : dialog(dialog) { registerEvent(EventType_PanelBtnRedCount); }
    void onEventFired(EventType, IPair*) override { dialog->close(); }
    Dialog* dialog;
};

struct MenuWatcher : EventHandler {
    MenuWatcher() { registerEvent(EventType_MenuOpen); }
    void onEventFired(EventType, IPair* payload) override { opened += payload->getString("name"); }
    std::string opened;
};
}  // namespace

class common_guide : public DialogTest {
protected:
    // A step left over would carry the tutorial into the next test.
    ~common_guide() override { guide.setPointerID(0); }

    // Makes tabs with the keys 1 to `count` and points `strip` at the new strip. An earlier strip
    // stays in the scene, but only its dialog still leads to it.
    TabDialog* tabs(int count, int selected = 1) {
        auto* dialog = autoreleased(new TabDialog(current()));
        std::map<int, std::string> titles;
        for (int key = 1; key <= count; ++key) titles[key] = "页" + std::to_string(key);
        strip = TabListPage::create(dialog, dialog, titles, selected);
        pass(0.1f);
        return dialog;
    }
    static Point middle(Node* node) { return node->getWorldBox().centre(); }

    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    TabListPage* strip = nullptr;
};

// The way from one step to the next is the guided control and nothing else.
TEST_F(common_guide, OnlyTheTabOfTheStepIsLightAndLive) {
    TabDialog* dialog = tabs(5);
    guide.setPointerID(4202);
    auto* overlay = NewbieDlg::create(current());
    pass(0.6f);

    const Rect light = strip->getTabBtnByKey(4)->getWorldBox();
    // The dark panels may not overlap the light tab by more than a trace, and their areas plus the
    // tab must add up to the window. Together this shows that they leave no gap. The tolerance
    // equals a line one unit high across the window.
    float dark = 0;
    for (Node* child : overlay->getChildren()) {
        if (!dynamic_cast<ColourLayer*>(child) || !child->isVisible()) continue;
        const Rect box = child->getWorldBox(), both = box.common(light);
        dark += box.width * box.height;
        EXPECT_LT(both.width * both.height, 1);
    }
    const Size window = Stage::get().getSize();
    EXPECT_NEAR(dark + light.width * light.height, window.width * window.height, window.width);

    tap(middle(strip->getTabBtnByKey(2)));
    EXPECT_EQ(dialog->changes, "");
    EXPECT_EQ(guide.getPointerID(), 4202);
    // Where the touch began does not matter.
    touches::began(1, {5, 5});
    // Lifting the finger over the lit tab is enough to choose it and to move the tutorial on.
    touches::ended(1, light.centre());
    EXPECT_EQ(dialog->changes, "4 ");
    EXPECT_NE(guide.getPointerID(), 4202);
}

TEST_F(common_guide, ArrowsLeaveTheTabsUnderThemAlone) {
    TabDialog* dialog = tabs(8, 2);
    const Rect row = strip->getWorldBox();
    // The taps land 4 units inside either end, where the arrows lie, and still choose tabs 1 and 6
    // beneath them. The pause lets any scrolling settle before the second tap.
    for (float x : {row.x + 4, row.right() - 4}) {
        tap({x, row.centre().y});
        pass(0.5f);
    }
    EXPECT_EQ(dialog->changes, "1 6 ");
}

TEST_F(common_guide, StepThatLeavesTheSceneStillCounts) {
    Dialog* page = dialog();
    auto* door = SpriteButton::buttonWithColor([this] { enterScene(); }, {60, 60});
    page->addChild(door);
    door->setPosition(200, 200);
    GuideSteps::create(page)->add({101}, door);
    guide.setPointerID(101);
    NewbieDlg::create(current());
    pass(0.1f);
    // The handler replaces the scene, and the page with its steps, in the middle of the tap. The
    // step must count all the same, from 101 to 102.
    tap(middle(door));
    EXPECT_EQ(guide.getPointerID(), 102);
    pass(0.1f);
}

// A step whose control nobody has shown yet holds back every touch.
TEST_F(common_guide, WaitsForTheControlOfItsStep) {
    guide.setPointerID(704);
    NewbieDlg::create(current());
    Dialog* page = dialog();
    put(page, "a");
    pass(0.1f);
    EXPECT_EQ(tap({300, 300}), "");
    // With no step set, the overlay lets touches through to the page again.
    guide.setPointerID(0);
    pass(0.1f);
    EXPECT_EQ(tap({300, 300}), "a+ a- ");
}

TEST_F(common_guide, TabsScrollWhenTheyDoNotFit) {
    tabs(6);
    // Six tabs still fit and are direct children of the strip. With seven, those six give way to
    // three other nodes.
    const int plain = strip->getChildrenCount();
    EXPECT_EQ(strip->getTabBtnByKey(1)->getParent(), strip);
    TabDialog* dialog = tabs(7, 7);
    // The scroll view and two arrows in place of the tabs.
    EXPECT_EQ(strip->getChildrenCount(), plain - 6 + 3);
    EXPECT_TRUE(strip->getTabBtnByKey(7)->hit(middle(strip->getTabBtnByKey(7))));
    EXPECT_FALSE(strip->getTabBtnByKey(1)->hit(middle(strip->getTabBtnByKey(1))));

    strip->onBtnTabClick(strip->getTabBtnByKey(7));
    strip->onBtnTabMakeClick(7);
    // Three calls, one report: choosing 7 twice tells it once, and the unknown key 9 is ignored.
    strip->onBtnTabMakeClick(9);
    EXPECT_EQ(dialog->changes, "7 ");
    const Point first = strip->getTabBtnByKey(1)->getPosition();
    // An order that names only some of the seven tabs is not applied.
    strip->setOrders({7, 6, 5});
    EXPECT_EQ(strip->getTabBtnByKey(1)->getPosition(), first);
    // The chosen tab stays in sight, at the front and then at the end again.
    for (bool front : {true, false}) {
        // Both rounds pass the same list, yet tab 7 is first after one and last after the other:
        // the order is applied to the arrangement as it stands.
        strip->setOrders({7, 6, 5, 4, 3, 2, 1});
        EXPECT_EQ(strip->getTabBtnByKey(7)->getPosition() == first, front);
        EXPECT_TRUE(strip->getTabBtnByKey(7)->hit(middle(strip->getTabBtnByKey(7)))) << front;
    }
}

TEST_F(common_guide, DialogMayCloseWhenATabWithNewsIsSeen) {
    auto& news = DataManager::sharedDataManager()->getActivityRed();
    news[1] = news[2] = 1;
    TabDialog* dialog = tabs(3, 3);
    {
        Closer closer(dialog);
        // Tab 2 has news, so the tap fires the event that closes the dialog while the strip is
        // still handling it.
        tap(middle(strip->getTabBtnByKey(2)));
        EXPECT_FALSE(dialog->isOnStage());
    }
    // Already while the strip is being made.
    dialog = autoreleased(new TabDialog(current()));
    Closer closer(dialog);
    // Tab 1 is selected from the start and has news, so the dialog closes inside `create`, before
    // the strip is returned.
    TabListPage::create(dialog, dialog, {{1, "一"}, {2, "二"}}, 1);
    EXPECT_FALSE(dialog->isOnStage());
    news.clear();
}

TEST_F(common_guide, StoryIsReadLineByLine) {
    MenuWatcher menus;
    NewbieStoryDlg::create(current(), 3);
    pass(0.35f);
    EXPECT_TRUE(find("红袖："));
    EXPECT_TRUE(find("今晚的")) << "a letter every 0.1 s";
    tap({5, 5});
    EXPECT_TRUE(find("今晚的风有些不对劲。"));
    tap({5, 5});
    // One tap completes a line that is still being written, the next begins the following line,
    // and this one completes that.
    tap({5, 5});
    EXPECT_TRUE(find("窗外，一道黑影无声掠过。"));
    for (int i = 0; i < 3; ++i) tap({5, 5});
    // The menu opens about 2 s after the last tap: not yet at 1.9 s, but by 2.2 s.
    pass(1.9f);
    EXPECT_EQ(menus.opened, "");
    pass(0.3f);
    EXPECT_EQ(menus.opened, "upgrade");
    EXPECT_FALSE(find("红袖："));
}

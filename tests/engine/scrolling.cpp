/*
 * Drives a ScrollView with made-up touches and checks where its content ends up. The fixture
 * places the view at (200, 200) and registers it for touches; the tests then set offsets, drag or
 * press rows, and run frames until movement has died down. The offset is where the content's lower
 * edge lies in the window, so it goes from -300 with the top in sight to 0 with the bottom in
 * sight. Row counts presses and Bar counts reports, which shows who was reached.
 */
#include "input/ScrollView.h"

#include "input/Touches.h"
#include "tests/engine/StageTest.h"

namespace {
struct Row : Node {
    static Row* create(float y) {
        auto* row = autoreleased(new Row);
        row->setContentSize({100, 50});
        row->setPosition(0, y);
        return row;
    }
    bool onTouchBegan(Touch& touch) override {
        bool mine = hit(touch.current);
        // A bool adds as 0 or 1, so a touch beside the row leaves the count alone.
        presses += mine;
        return mine;
    }
    int presses = 0;
};

struct Bar : Ref, ScrollViewDelegate {
    void onScrolled(ScrollView* view) override {
        ++calls;
        last = view->getContentOffset();
    }
    int calls = 0;
    Point last;
};

// A window of 100 x 100 on content 400 high, in a screen that offers it the touches.
class engine_scrolling : public StageTest {
protected:
    engine_scrolling() : view(add(ScrollView::create({100, 100}))) {
        view->setPosition(200, 200);
        view->setContentSize({100, 400});
        view->setDirection(ScrollView::Direction::Vertical);
        touches::add(view, 0, true);
    }
    void drag(float from, float to) {
        touches::began(0, {250, from});
        touches::moved(0, {250, to});
        touches::ended(0, {250, to});
    }
    void settle() {
        // Springing back and coasting happen frame by frame, so run this before looking at a final
        // offset.
        for (int i = 0; i < 120; ++i) frame();
    }

    ScrollView* view;
};
}  // namespace

TEST_F(engine_scrolling, OffsetsShowBottomAndTopAndAreNeverClamped) {
    Row *low = Row::create(0), *high = Row::create(350);
    view->addChild(low);
    view->addChild(high);
    EXPECT_EQ(low->getWorldBox().origin(), Point(200, 200));
    // To this size places in percent refer.
    EXPECT_EQ(low->getParent()->getContentSize(), Size(100, 400));
    // 100 of window less 400 of content gives -300; the high row then ends at 200 + 350 + 50 - 300
    // = 300, the window's upper edge.
    view->setContentOffset(view->getMinOffset());
    EXPECT_EQ(view->getContentOffset(), Point(0, -300));
    EXPECT_EQ(high->getWorldBox().top(), 300);
    // 70 lies outside the range, yet it must stay: an offset set by code does not spring back as a
    // drag does.
    view->setContentOffset({0, 70});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, 70));
}

TEST_F(engine_scrolling, DragsMoveTheContentAndSpringBack) {
    view->setContentOffset({0, -300});
    drag(210, 260);
    EXPECT_EQ(view->getContentOffset(), Point(0, -250));
    // 80 down from -250 is -330, which is 30 past the end until settle brings it back.
    drag(290, 210);
    EXPECT_EQ(view->getContentOffset(), Point(0, -330));
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, -300));

    view->setContentSize({100, 60});  // short content hangs from the top
    drag(210, 290);
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, 40));
    view->setBounce(false);
    drag(210, 290);
    EXPECT_EQ(view->getContentOffset(), Point(0, 40));
}

TEST_F(engine_scrolling, AThrowCoastsOnAndStops) {
    view->setContentSize({100, 4000});
    view->setContentOffset({0, -2000});
    touches::began(0, {250, 210});
    for (int y = 220; y <= 290; y += 10) {
        touches::moved(0, {250, float(y)});
        frame();
    }
    touches::ended(0, {250, 290});
    settle();
    settle();
    // The finger alone moves the content 80, to -1920, so a value above -1900 proves that it
    // coasted on.
    EXPECT_GT(view->getContentOffset().y, -1900);
    EXPECT_LT(view->getContentOffset().y, -1500);
    Point rest = view->getContentOffset();
    frame();
    EXPECT_EQ(view->getContentOffset(), rest);
}

TEST_F(engine_scrolling, RowsOutOfSightAndHiddenViewsAreNotPressed) {
    Row *low = Row::create(0), *next = Row::create(100);
    for (Row* row : {low, next}) {
        view->addChild(row);
        view->addBtnToTouchList(row);
        view->addLayerToTouchList(row);
        touches::add(row, -1, false);  // a button's own registration
    }
    auto tap = [](float y) {
        touches::began(0, {250, y});
        touches::ended(0, {250, y});
    };
    tap(220);
    // The row is in both of the view's lists and registered by itself, but one tap may add just
    // two presses.
    EXPECT_EQ(low->presses, 2);
    // This row spans 300 to 350, directly above the window, so the point hits the row but not the
    // view.
    tap(320);
    EXPECT_EQ(next->presses, 0);
    view->setVisible(false);
    tap(220);
    EXPECT_EQ(low->presses, 2);
}

TEST_F(engine_scrolling, DelegateHearsEveryChangeAndMayDieFirst) {
    auto bar = RefPtr<Bar>::adopt(new Bar);
    view->setDelegate(bar);
    view->setContentOffset({0, -10});
    EXPECT_EQ(bar->calls, 1);
    view->setContentOffset({0, -20}, true);
    settle();
    // One report came from the first offset; at least two more show that an animated change
    // reports on its way.
    EXPECT_GT(bar->calls, 2);
    EXPECT_EQ(bar->last, Point(0, -20));
    bar = nullptr;
    view->setContentOffset({0, 0});
}

TEST_F(engine_scrolling, ARowMayRemoveTheWholeViewWhenPressed) {
    struct Closer : Row {
        bool onTouchBegan(Touch&) override {
            // The parent is the container of the content; the view is one step further up.
            getParent()->getParent()->removeFromParent();
            return true;
        }
    };
    Row* other = Row::create(0);
    Closer* closer = autoreleased(new Closer);
    for (Row* row : std::vector<Row*>{closer, other}) {
        view->addChild(row);
        view->addBtnToTouchList(row);
    }
    drag(210, 260);
    EXPECT_EQ(other->presses, 0);
}

/*
 * Plays touches against stacked dialogs, pages, panels, lists and scroll bars, and checks who
 * hears them. Probes write their name with "+" when a touch begins and with "-" when it ends, so
 * the returned log shows both the receivers and their order. Where the time between taps matters,
 * a test uses quick taps and passes the frames itself. The list tests work with exact coordinates,
 * because the row under the finger follows from the size of the view, the height of the rows and
 * how far it is scrolled.
 */
#include "UI/common/base/ScrollViewPage.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/PendingDlg.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/CustomScrollBar.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/TextButton.h"
#include "base/Log.h"
#include "tests/common/Screens.h"

class common_touch : public ScreenTest {};

TEST_F(common_touch, DialogTakesEveryTouchAndOffersItToAllControls) {
    put(dialog(98, -100), "below");
    Dialog* top = dialog(90, -131);
    put(top, "a");
    put(top, "b");
    // Both controls hear the beginning before either hears the end, and the dialog beneath hears
    // nothing.
    EXPECT_EQ(tap({5, 5}), "a+ b+ a- b- ");
}

TEST_F(common_touch, TouchOutsideClosesTheDialogAsItIsDrawn) {
    struct Case {
        Point at;
        bool closes;
    };
    // Half as large, about its centre: from (380, 270) to (580, 370).
    for (Case c : {Case{{380, 270}, false}, {{580, 370}, false}, {{379, 300}, true}, {{480, 371}, true}}) {
        Dialog* small = dialog();
        small->closeByTouchOut = true;
        small->setContentSize({400, 200});
        small->setPosition(280, 220);
        small->setScale(0.5f);
        put(small, "a");
        frame();
        frame(0.3f);
        EXPECT_EQ(tap(c.at), c.closes ? "" : "a+ a- ") << c.at.x << " " << c.at.y;
        EXPECT_EQ(small->getParent() == nullptr, c.closes) << c.at.x << " " << c.at.y;
        // The dialogs touched outside are closed already, so this also covers closing twice. The
        // others have to go before the next case opens its own.
        small->close();
    }
}

TEST_F(common_touch, SecondOfTwoQuickTapsMeetsNothingBeneathAClosedDialog) {
    put(fullPage(dialog()), "below");
    Dialog* closed = dialog();
    closed->closeByTouchOut = true;
    // Shrunk so far that the tap at (480, 420) falls outside and closes it.
    closed->setScale(0.1f);
    frame();
    frame(0.5f);
    quickTap({480, 420});
    ASSERT_FALSE(closed->getParent());
    EXPECT_EQ(quickTap({480, 420}), "") << "while a long frame passes";
    frame(0.1f);
    // Ten units away still counts as the same place, whereas (700, 320) does not.
    EXPECT_EQ(quickTap({490, 420}), "");
    for (int i = 0; i < 2; ++i) EXPECT_EQ(quickTap({700, 320}), "below+ below- ") << "another place is meant";
    // Together with the 0.1 before, 0.31 seconds have passed since the closing. The taps made
    // meanwhile were swallowed without starting the wait anew.
    frame(0.21f);
    EXPECT_EQ(quickTap({480, 420}), "below+ below- ") << "also for a thumb that never pauses";
}

// Five taps a second, with answers a quarter of a second late, each behind an indicator.
TEST_F(common_touch, AWaitingIndicatorCostsOnlyTheTapsThatMeetIt) {
    put(fullPage(dialog()), "button");
    frame(0.5f);
    PendingDlg* waiting = nullptr;
    int pressed = 0;
    for (int i = 0; i < 300; ++i) {
        // A step is 0.01 seconds, so this answer comes 25 steps after the tap at 0, 40, 80 and so
        // on. The pointer is emptied first so that an indicator is closed once.
        if (waiting && i % 40 == 25) std::exchange(waiting, nullptr)->close();
        // Of the 15 taps, those at 20, 60 and so on meet the indicator. Those at 0, 40, up to 280
        // get through, which makes 8. They come just 0.15 seconds after an indicator has closed,
        // so its closing must not make the place rest as a dialog's does.
        if (i % 20 == 0 && !quickTap({480, 320}).empty()) {
            // Odd presses use the indicator with a time, even ones the indicator tied to an event.
            const bool isTimed = ++pressed % 2;
            waiting = isTimed ? PendingDlg::create(scene(), 10)
                              : PendingDlg::create(scene(), EventType_Eq_Enhance, 0.5f, true);
        }
        frame(0.01f);
    }
    EXPECT_EQ(pressed, 8) << "of 15";
}

TEST_F(common_touch, WhatAWindowHasPutUnderTheFingerRestsHoweverLongAgoTheLastTapWas) {
    put(fullPage(dialog()), "below");
    // This leaves the place under the finger known; two seconds later the window opens over it.
    quickTap({480, 320});
    frame(2);
    Dialog* window = dialog();
    put(fullPage(window), "window");
    frame(0.02f);
    EXPECT_EQ(quickTap({480, 320}), "");
    EXPECT_EQ(quickTap({700, 320}), "window+ window- ") << "everything else works at once";
    // The second finger rests on the blocked place while the first taps elsewhere, and must not
    // hold that tap up.
    touches::began(2, {480, 320});
    EXPECT_EQ(quickTap({700, 320}), "window+ window- ") << "also for the other thumb";
    touches::ended(2, {480, 320});
    // The latest tap was at 700, so the place at 480 is touched again before the window closes
    // over it.
    quickTap({480, 320});
    frame(2);
    window->close();
    EXPECT_EQ(quickTap({480, 320}), "");
    frame(0.31f);
    EXPECT_EQ(quickTap({480, 320}), "below+ below- ");
}

TEST_F(common_touch, PageTakesWhatLiesInItsScaledBoxUnlessHidden) {
    Dialog* owner = dialog();
    owner->setPosition(0, 0);
    put(owner, "dialog");
    Page* page = autoreleased(new Page(owner));
    page->setContentSize({200, 100});
    page->setPosition(10, 10);
    page->setPageScale(0.5f);
    put(page, "page");

    // At half scale the page reaches from 10 to 110 across and from 10 to 60 upwards, so 109 is
    // inside and 111 is not.
    EXPECT_EQ(tap({109, 59}), "page+ page- ");
    EXPECT_EQ(tap({111, 59}), "dialog+ dialog- ");
    page->setVisible(false);
    EXPECT_EQ(tap({109, 59}), "dialog+ dialog- ");
}

TEST_F(common_touch, PanelLetsThroughWhatItsControlsDoNotWant) {
    Panel* below = autoreleased(new Panel(scene(), 90, -100));
    put(below, "below");
    EXPECT_EQ(tap({50, 50}), "") << "without a size";
    below->setContentSize({200, 100});
    Panel* panel = autoreleased(new Panel(scene(), 97, -130));
    panel->setContentSize({100, 100});
    // The upper panel has no controls, yet it swallows the touch within its box.
    EXPECT_EQ(tap({50, 50}), "");
    panel->setBlockAll(false);
    EXPECT_EQ(tap({50, 50}), "below+ below- ");
    panel->setBlockAll(true);
    // At 150 the touch lies beyond the panel's width of 100, so blocking does not concern it.
    EXPECT_EQ(tap({150, 50}), "below+ below- ");
}

TEST_F(common_touch, ControlAddedTwice) {
    Dialog* owner = dialog();
    // put has already registered the control, so this is the second time; a dialog then tells it
    // twice, while a page refuses and logs.
    owner->addToTouchList(put(owner, "a"));
    EXPECT_EQ(tap({5, 5}), "a+ a+ a- a- ");

    std::string told;
    setLogReader([&](const std::string& line) { told += line; });
    Page* page = fullPage(owner);
    page->addToTouchList(put(page, "b"));
    // The reader writes into a local string and has to be taken off before that string ends.
    setLogReader(nullptr);
    EXPECT_EQ(tap({5, 5}), "b+ b- ");
    EXPECT_NE(told.find("already exist"), std::string::npos);
    page->close();
}

// Pages are rebuilt under open questions of the same priority.
TEST_F(common_touch, QuestionStaysAboveAPageRebuiltBeneathIt) {
    // The question is opened first and the page last, so the order of opening alone would give the
    // page the tap.
    Dialog* question = dialog(121, -132);
    put(question, "question");
    Dialog* owner = dialog(98, -131);
    put(fullPage(owner), "page");
    EXPECT_EQ(tap({480, 320}), "question+ question- ");
}

TEST_F(common_touch, PageRestsWhileAnotherDialogCoversItsOwn) {
    put(fullPage(dialog()), "page");
    Dialog* later = dialog();
    put(later, "later");
    // The page fills the window but depends on its dialog: while a later one lies over that, the
    // page hears nothing, and it comes back once the other is closed.
    EXPECT_EQ(tap({480, 320}), "later+ later- ");
    later->close();
    EXPECT_EQ(tap({480, 320}), "page+ page- ");
}

TEST_F(common_touch, ScrollBarFollowsTheContentAndDragsIt) {
    Dialog* owner = dialog();
    owner->setPosition(300, 200);
    ScrollView* view = ScrollView::create({200, 100});
    view->setContentSize({200, 400});
    owner->addChild(view);
    auto* bar = CustomScrollBar::create("common/scroll_bar.png", view);
    owner->addChild(bar);
    owner->addToTouchList(bar);
    bar->setPosition(200, 0);

    Node* handle = bar->getChildren().front();
    // The content can move by 400 - 100 = 300 and the handle by 75, so y is -offset * 75 / 300: at
    // -150 it is 37.5. Offsets beyond either end, 20 and -320, leave the handle at the end.
    for (auto [offset, y] : {std::pair{-300.f, 75.f}, {-150.f, 37.5f}, {0.f, 0.f}, {20.f, 0.f}, {-320.f, 75.f}}) {
        view->setContentOffset({0, offset});
        EXPECT_FLOAT_EQ(handle->getPositionY(), y) << offset;
    }
    Point at = bar->convertToWorld({1, 90});
    touches::began(1, at);
    // The finger goes down by 60 but the handle by a quarter of that, from 75 to 60, which puts
    // the content at -240. Lifting the finger back at the start changes nothing.
    for (int i = 1; i <= 3; ++i) touches::moved(1, {at.x, at.y - float(20 * i)});
    touches::ended(1, at);
    EXPECT_FLOAT_EQ(handle->getPositionY(), 60);
    EXPECT_FLOAT_EQ(view->getContentOffset().y, -300 * 60 / 75.f);

    // Content no taller than the view leaves nothing to scroll, so the bar hides.
    view->setContentSize({200, 100});
    view->setContentOffset({0, 0});
    EXPECT_FALSE(bar->isVisible());
}

TEST_F(common_touch, ScrollPageServesOnlyItsView) {
    // The cast picks one form of create for the null pointer; without a parent, the page is added
    // to the scene by hand.
    auto* page = ScrollViewPage::create(static_cast<Layer*>(nullptr), {200, 100}, {200, 400}, 1);
    scene()->addChild(page);
    Probe* probe = Probe::create("a", log);
    page->addSubNode(probe, 0, 0);
    page->addLayerToTouchList(probe);
    // The second registration has no effect: the probe is told once.
    page->addLayerToTouchList(probe);
    EXPECT_EQ(tap({1, 50}), "a+ a- ");
    // Points exactly on the left and right edges no longer belong to the view.
    EXPECT_EQ(tap({0, 50}), "");
    EXPECT_EQ(tap({200, 50}), "");
}

TEST_F(common_touch, ListTellsTapsFromScrollingAndKeepsItsPlace) {
    Dialog* owner = dialog();
    owner->setPosition(0, 0);
    auto* list = RowList::create(owner, {.size = {200, 100}, .cell = {0, 40}});
    list->setPosition(100, 100);
    list->onTap = [this](int index) { log += std::to_string(index) + " "; };
    // The last fifth of a row is a button.
    auto build = [&](Node* row, int index) {
        auto* button =
            SpriteButton::buttonWithColor([this, index] { log += "b" + std::to_string(index) + " "; }, {40, 40});
        row->addChild(button);
        button->setPosition(180, 20);
        list->addButton(button);
    };
    auto drag = [&](Point from, float way) {
        log.clear();
        touches::began(1, from);
        touches::moved(1, from + Point(0, way));
        touches::ended(1, from + Point(0, way));
        // Thirty frames let a scrolling list come to rest before the next touch is aimed at it.
        for (int i = 0; i < 30; ++i) frame();
        return log;
    };
    list->setRows(10, build);
    // The view reaches from 100 to 200 upwards. Row 0 lies at 160 to 200, row 1 at 120 to 160, and
    // row 2 sticks out below, so the touch at 90 would meet its button if the view did not cut it
    // off.
    EXPECT_EQ(drag({110, 190}, 0), "0 ");
    EXPECT_EQ(drag({280, 190}, 0), "b0 ");
    EXPECT_EQ(drag({280, 90}, 0), "") << "out of sight";
    // A way of 10 is still a tap; at 11 it becomes scrolling, and neither row nor button is
    // pressed.
    EXPECT_EQ(drag({280, 150}, 10), "b1 ");
    EXPECT_EQ(drag({110, 150}, 11), "");
    EXPECT_EQ(drag({280, 150}, 11), "");
    EXPECT_GT(list->getContentOffset().y, -300) << "scrolled";

    list->showRow(9);
    EXPECT_EQ(list->getContentOffset().y, 0);
    list->select(9);
    // The list was 300 from the top. With 12 rows the touch at 110 lies 390 from the top, in row
    // 9, which spans 360 to 400.
    list->setRows(12, build);
    EXPECT_EQ(drag({110, 110}, 0), "9 ") << "as far from the top as before";
    // Five rows make 200, so the list can be at most 100 from the top, and the touch meets the
    // last row.
    list->setRows(5, build);
    EXPECT_EQ(drag({110, 110}, 0), "4 ") << "held to the end";
    list->setRows(1, build);
    EXPECT_EQ(drag({110, 190}, 0), "0 ") << "short lists hang from the top";
}

TEST_F(common_touch, TapOnAListThatIsRebuiltMeanwhileChoosesNothing) {
    Dialog* owner = dialog();
    owner->setPosition(0, 0);
    auto* list = RowList::create(owner, {.size = {200, 100}, .cell = {0, 40}});
    auto build = [](Node*, int) {};
    list->setRows(3, build);
    // The list is emptied from within its own callback, while it is still dealing with the tap.
    list->onTap = [&](int) {
        log += "tap ";
        list->setRows(0, build);
    };
    touches::began(1, {10, 90});
    // The same number of rows again, but not the ones the finger went down on, so lifting it
    // chooses nothing.
    list->setRows(3, build);
    touches::ended(1, {10, 90});
    EXPECT_EQ(log, "");
    EXPECT_EQ(tap({10, 90}), "tap ");
    // The tapped row went with the emptying, so none of the new rows may come up selected.
    list->onMark = [&](Node*, bool selected) { log += selected ? "selected" : ""; };
    list->setRows(3, build);
    EXPECT_EQ(log, "tap ");
}

TEST_F(common_touch, LongListBuildsOnlyWhatComesIntoSight) {
    struct Case {
        RowListLook look;
        std::vector<int> atFirst;
        Point last;  // where the last row lies at the end
    };
    const Size view(200, 100);
    // A view of 100 shows two and a half rows of 40, so three are built. Two lines of 45 with a
    // gap of 10 fill it exactly, which makes four cells in two columns. The strip shows two and a
    // half cells of 80 in its width of 200.
    for (const Case& c : {Case{{.size = view, .cell = {0, 40}}, {0, 1, 2}, {10, 10}},
                          {{.size = view, .cell = {0, 40}, .fromBottom = true}, {9997, 9998, 9999}, {10, 10}},
                          {{.size = view, .cell = {0, 45}, .columns = 2, .gap = 10}, {0, 1, 2, 3}, {190, 10}},
                          {{.size = view, .cell = {80, 0}, .strip = true}, {0, 1, 2}, {190, 10}}}) {
        Dialog* owner = dialog();
        owner->setPosition(0, 0);
        auto* list = RowList::create(owner, c.look);
        std::vector<int> built;
        list->onTap = [this](int index) { log += std::to_string(index); };
        list->onMark = [](Node* row, bool selected) { row->setTag(selected); };
        list->setRows(10000, [&built](Node*, int index) { built.push_back(index); });
        EXPECT_EQ(built, c.atFirst);
        list->select(5000);
        // Asking for the row builds it, and the mark must be set in doing so, though it was
        // selected earlier.
        EXPECT_EQ(list->getRow(5000)->getTag(), 1) << "selected before it was built";
        list->scrollAway(INFINITY);
        EXPECT_EQ(tap(c.last), "9999");
        // At most four rows at first, row 5000 and four at the end make nine; a list that built
        // what it passes on the way would have thousands.
        EXPECT_LT(built.size(), 10u);
        owner->close();
    }
}

TEST_F(common_touch, RowsThatSizeThemselvesMoveTheOnesAfterThem) {
    Dialog* owner = dialog();
    owner->setPosition(0, 0);
    auto* list = RowList::create(owner, {.size = {200, 100}, .ownSizes = true});
    list->onTap = [this](int index) { log += std::to_string(index); };
    // The heights are 10, 20, 30, 40 and 50, together 150. The touch at 45 lies 55 below the top,
    // within row 2, which spans 30 to 60.
    list->setRows(5, [](Node* row, int index) { row->setContentSize({200, 10 * float(index + 1)}); });
    EXPECT_EQ(list->getContentSize().height, 150);
    EXPECT_EQ(tap({10, 45}), "2");
}

TEST_F(common_touch, ACoveredDialogTakesNothingFromTheOneOverIt) {
    Dialog* window = dialog(100, -188);
    put(fullPage(window), "window");
    Dialog* entrance = dialog(100, -150);
    put(entrance, "entrance");
    // Both have 100 as their first number, and the one opened later takes the tap although the
    // other has -188 against its -150. The full page in the window must stay silent too.
    EXPECT_EQ(tap({480, 320}), "entrance+ entrance- ");
    entrance->close();
    EXPECT_EQ(tap({480, 320}), "window+ window- ");
}

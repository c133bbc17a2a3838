/*
 * Drives the formation dialogs with touches and button presses and compares the bytes of the
 * requests they make. A test prepares the formation in the model, opens a dialog and drags heads
 * or figures to cells. Reading sent() also empties the record, so an expectation covers what was
 * sent since the reading before. Server answers are imitated by firing events, after which the
 * dialog reloads from the model. The last test checks the expedition map in its text form.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/form/ExpeditionMonsterFormDlg.h"
#include "UI/form/FormDlg.h"
#include "UI/form/FormRequests.h"
#include "UI/form/LuaExpeditionDataSender.h"
#include "logic/records/Form.h"
#include "logic/records/Pack.h"
#include "tests/form/FormTest.h"

class form_editor : public FormTest {
protected:
    // A line-up maps a cell to a fighter: 1 stands in cell 7 and 12 in cell 11. 13 and 16 have no
    // cell, so their heads can be dragged from the list.
    form_editor() { model.getForm() = {101, {{7, 1}, {11, 12}}, {101, 201}}; }

    // Turns a cell number into a touch point; dialog must be set before. Cell 8 is row 1, column
    // 3, which gives x = 37 + 63 + 195 = 295 and y = 93 - 35 + 111 = 169 before scaling.
    Point cell(int number) {
        const int row = number / 5, column = number % 5;
        return dialog->convertToWorld(Point(37 + 63 * row + 65 * column, 93 - 35 * row + 37 * column) *
                                      UIAdapter::sharedUIAdapter()->getScaleFactor());
    }
    static void drag(Point from, Point to) {
        touches::began(1, from);
        touches::moved(1, to);
        touches::ended(1, to);
    }

    WeakPtr<Node> dialog;
};

TEST_F(form_editor, RequestsOnTheWire) {
    form::requestSave(101, {{7, 5}, {11, 12}});
    form::requestExpeditionSave(101, {{7, 5}, {11, 12}});
    form::requestLevelUp(201);
    form::requestExpeditionBattle(3);
    // Numbers go out low byte first, so 101 is 6500. After the count 02 a fighter takes four bytes
    // and his cell one, the reverse of the order in the line-up: {7, 5} becomes 05000000 07. The
    // expedition's save carries the formation's id at its end.
    EXPECT_EQ(sent(), "239:65000205000000070c0000000b 58:020205000000070c0000000b6500 238:01c900 58:0303000000 ");
}

TEST_F(form_editor, AnswerInTheMiddleOfADragLeavesTheFigureUnderTheFinger) {
    dialog = FormDlg::create(current(), false);
    press("选择散仙");
    touches::began(1, at("head/0013.jpg"));
    touches::moved(1, cell(8));
    // The answer reloads the formation while the head is still held. The drop must count all the
    // same, which puts 13 into cell 8 as 0d00000008.
    fire(EventType_RankSetting);
    touches::ended(1, cell(8));
    EXPECT_EQ(sent(), "239:65000301000000070d000000080c0000000b ");
}

TEST_F(form_editor, EachHeadIsTakenWhereItLiesAndEachAnswerReloadsTheFormation) {
    FormDlg* editor = FormDlg::create(current(), false);
    dialog = editor;
    press("选择散仙");
    // The point is kept on purpose instead of looking for the head again. When 13 has left the
    // list, 16 lies in that place, and the second drag sends him as 10000000 06.
    const Point first = at("head/0013.jpg");
    drag(first, cell(8));
    EXPECT_EQ(sent(),
              "239:650003"
              "0100000007"
              "0d00000008"
              "0c0000000b ");
    drag(first, cell(6));
    EXPECT_EQ(sent(),
              "239:650004"
              "1000000006"
              "0100000007"
              "0d00000008"
              "0c0000000b ")
        << "the next one has moved up";

    // The server has kept neither.
    fire(EventType_RankSetting);
    // The reload brought back the model's line-up of 1 and 12, so 13 lies under the point once
    // more. 16 is missing from the request for the same reason.
    drag(first, cell(13));
    EXPECT_EQ(sent(),
              "239:650003"
              "0100000007"
              "0c0000000b"
              "0d0000000d ");
    // Changing to formation 201 moves the line-up to other cells: 1 goes from 7 to 6 and 12 from
    // 11 to 8.
    editor->onFormListPageFormChanged(201);
    EXPECT_EQ(sent(),
              "239:c90002"
              "0100000006"
              "0c00000008 ");
}

TEST_F(form_editor, ListedFightersRestWhileTheFormationsAreShown) {
    dialog = FormDlg::create(current(), false);
    press("选择散仙");
    // Noted while the list is still shown. The drag then starts where the head used to lie and
    // must not pick anything up.
    const Point head = at("head/0013.jpg");
    press("选择阵型");
    drag(head, cell(8));
    EXPECT_EQ(sent(), "");
    press("升 级");
    EXPECT_EQ(sent(), "");
    EXPECT_TRUE(shows("升级材料不足"));
}

TEST_F(form_editor, StrangeLineUpsAreDrawnAndNotSentBack) {
    // Cell 200 has no place on the board. The dialog must open regardless, and the request after
    // the drag names fighter 1 alone.
    model.getForm().data = {{7, 1}, {200, 12}};
    dialog = FormDlg::create(current(), false);
    pass(0.5f);
    drag(cell(7), cell(8));
    EXPECT_EQ(sent(), "239:6500010100000008 ");
    model.getForm() = {};
    fire(EventType_RankSetting);
    EXPECT_FALSE(shows("form/type/"));
}

TEST_F(form_editor, TutorialsEditorClosesByItsButtonOnly) {
    dialog = FormDlg::create(current(), true);
    pass(0.5f);
    // A point just left of the dialog. A tap there must leave the tutorial's editor open.
    tap(dialog->convertToWorld({-5, 100}));
    EXPECT_TRUE(shows("拖动角色改变阵位"));
    press("common/btn_close.png");
    EXPECT_FALSE(shows("拖动角色改变阵位"));
}

TEST_F(form_editor, ExpeditionLeavesTheDeadBehindAndFightsWithTheSavedLineUp) {
    model.expeditionStateValue() = 101;
    model.expeditionPlayers() = {{12, {0, 1}}, {13, {0, 2}}};
    dialog = ExpeditionMonsterFormDlg::create(current(), 4, true);
    press("选择散仙");
    EXPECT_LT(at("head/0012.jpg").y, at("head/0016.jpg").y);
    drag(at("head/0012.jpg"), cell(7));
    drag(at("head/0013.jpg"), cell(8));
    press("开始战斗");
    // 12 is dead, so dragging him has no effect and the save holds 13 in cell 8 alone.
    EXPECT_EQ(sent(), "58:02010d000000086500 ");
    // The first press merely saved the line-up. Now that the model holds it as saved, the same
    // button asks for battle 4.
    model.expeditionTempForm() = {{8, 13}};
    press("开始战斗");
    EXPECT_EQ(sent(), "58:0304000000 ");
}

TEST_F(form_editor, ExpeditionMapAsText) {
    EXPECT_EQ(LuaExpeditionDataSender::getExpeditionMapData(), "");
    model.expeditionMapPoints() = {{3, {{7, 4}, 1}}, {4, {}}};
    // Points are joined by semicolons. The number after a point's list is written before the list,
    // whose 7 and 4 come out as 4,7. An empty point leaves its id and 0.
    EXPECT_EQ(LuaExpeditionDataSender::getExpeditionMapData(), "3,1,4,7;4,0");
}

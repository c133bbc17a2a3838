/*
 * Shows the player's duels in a scrolling list, one row for each report in the model. init()
 * builds the frame and the list, and the list calls fillRow() with an index whenever it wants a
 * row filled. The detail button asks the server for the battle by its id. Closing goes through
 * onBtnCloseClick(), which tells the opener first.
 */
#include "UI/arena/ArenaBattleReportDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Arena.h"

static const Opens<&ArenaBattleReportDlg::create> opener(openers::arenaBattleReportDlg);

static void fillRow(RowList* list, Node* row, const ReportInfo& report) {
    enum { Won, Lost };  // no other is known; its row would have the button alone
    if (report.result == Won || report.result == Lost) {
        const bool won = report.result == Won;
        putPicture(row, won ? "arena/battle-report-victory.png" : "arena/battle-report-lose.png", {10, 50});
        putText(row, won ? "您 战胜了 " + report.userName : report.userName + " 战胜了 您", {50, 50},
                {.width = 200, .align = Align::Left});
    }
    // The button keeps a copy of the id, so its press does not depend on the report it was filled
    // from.
    list->putButton(row, "详细战报", [id = report.battleId] { GameLogic::sharedGameLogic()->reqBattleData(id); },
                    {90, 50});
    putPicture(row, "common/lines/line1.png", {50, 2});
}

ArenaBattleReportDlg* ArenaBattleReportDlg::create(Node* parent, Callback closed, Pair&) {
    auto* dialog = autoreleased(new ArenaBattleReportDlg(parent, std::move(closed)));
    dialog->init();
    return dialog;
}

// Served before the ranking's page, which may be rebuilt under it.
ArenaBattleReportDlg::ArenaBattleReportDlg(Node* parent, Callback closed)
    : Dialog(parent, Level::secondPopUp), closed_(std::move(closed)) {}

void ArenaBattleReportDlg::init() {
    const auto frame = DialogFrame::full(this, {.title = "战报",
                                                .closeButtonOnBackground = true,
                                                .closeByTouchOut = false,
                                                .close = {this, &ArenaBattleReportDlg::onBtnCloseClick}});
    ui().drawFrameInRect(frame.background, ui().getSize(6, 4, 468, 284));

    auto* list =
        RowList::create(this, {.size = ui().getSize(435, 274), .cell = ui().getSize(427, 66.25f), .bar = true});
    list->setPosition(ui().getSize(27), ui().getSize(8));
    const auto& known = model().getArenaInfoStruct().reportInfoList;
    // The function owns a copy of the reports. Were it to read the model, a new list from the
    // server could leave the row count and the indices out of step.
    list->setRows(int(known.size()), [list, reports = std::vector(known.begin(), known.end())](Node* row, int index) {
        fillRow(list, row, reports[size_t(index)]);
    });
}

void ArenaBattleReportDlg::onBtnCloseClick() {
    // The callback's signature wants a pair, so it gets an empty one. It is called before close()
    // because closed_ is a member of this window.
    Pair none;
    closed_(none);
    close();
}

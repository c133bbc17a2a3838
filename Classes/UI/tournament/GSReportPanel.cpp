/*
 * Shows either the list of the player's matches or one line that explains why there is none. The
 * two stages share the layout and differ in texts, pictures and the event they wait for. init()
 * builds the labels with zeros and an empty list, then sends the requests; the answers fill them
 * in through onEventFired().
 */
#include "UI/tournament/GSReportPanel.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/RowList.h"
#include "UI/tournament/TournamentRequests.h"
#include "UI/tournament/TournamentTexts.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/ServerName.h"

void GSReportPanel::init() {
    Node* frame = addFrame();
    // Each pair is the height of a shade and its vertical place in percent: a low one behind the
    // rules, a high one behind the list.
    for (auto [height, y] : {std::pair{60.5f, 87.f}, {136.f, 29.3f}}) {
        Layer* shade = ui().createColorLayer({0, 0, 0, 150}, 327, height);
        frame->addChild(shade);
        ui().setLayerPosition(shade, 50, y);
    }
    putText(frame, isQualifying() ? ScreenTables::gsGroupRuleText : ScreenTables::gs32RuleText, {3.8f, 86},
            {.size = 11, .colour = UIAdapter::light, .width = 307, .align = Align::Left})
        ->setAnchor({0, 0.5f});
    putPicture(frame, isQualifying() ? "gsb/groupitem1.png" : "gsb/gs32item1.png", {50, 69.5f});
    record_ = putText(frame, "我的战绩: 0胜0负", {30, 62}, {.size = 11, .colour = Colour::black});
    remaining_ = putText(frame, "目前剩余选手:0", {70, 62}, {.size = 11, .colour = Colour::black});
    status_ = putText(frame, "", {50, 31.5f}, {.colour = UIAdapter::light});
    list_ = RowList::create(this, {.size = ui().getSize(327, 136), .cell = ui().getSize(0, 33)});
    ui().setPosition(list_, 2.4f, 1.5f);
    tournament::requestReports(getID());
}

void GSReportPanel::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    const bool hasReports = !data().automatchReports.empty();
    if (type == (isQualifying() ? "automatch_info" : "32_info")) {
        // Updated with either of the two answers, and before the early return, so that a player
        // with reports sees the number as well.
        remaining_->setString(format("目前剩余选手:%d", data().remainCount));
        if (hasReports) return showReports();
        // Reached only without reports. Once showReports() has hidden this line, nothing in this
        // panel shows it again.
        status_->setString(isQualifying() ? tournament::qualifyingStatus(data()) : tournament::top32Status(data()));
    } else if (type == "gsb_push_automatch" && hasReports) {
        showReports();
    }
}

void GSReportPanel::showReports() {
    status_->setVisible(false);
    record_->setString(tournament::recordText(data()));
    // The function that fills the rows keeps its own copy, so its indices stay valid when a push
    // changes the shared list.
    const std::vector reports(data().automatchReports.begin(), data().automatchReports.end());
    list_->setRows(int(reports.size()), [this, reports](Node* row, int index) {
        const GSReportData& report = reports[index];
        putPicture(row, "gsb/groupitem2.png", {50, 50});
        const std::string text =
            format("第 %d 场     对阵     %s", index + 1, ServerName::shown(report.rivalName).c_str());
        put(row, cutLine(text, ui().getSize(210), ui().getSize(12), UIAdapter::light), {8, 50}, 2);
        putPicture(row, report.lost ? "gsb/lost.png" : "gsb/win.png", {76, 50});
        // Only the report's id is kept for the press, not a reference into the copied list.
        list_->putButton(row, "战报", [id = report.reportId] { tournament::requestBattle(id); }, {90, 50});
    });
}

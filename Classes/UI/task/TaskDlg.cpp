/*
 * Shows the task book as a list of rows with the details of one task beside it. init builds the
 * fixed parts and the list, then CreateTaskView fills it from task::bookRows and opens the first
 * row. A tap replaces only the details page, while a new task list from the server rebuilds the
 * rows and goes back to the top. Rows are addressed by their index in rows_, so the list and that
 * vector must change together.
 */
#include "UI/task/TaskDlg.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RowList.h"
#include "UI/task/TaskInfoPage.h"
#include "base/Log.h"
#include "config/TaskConfig.h"
#include "core/Openers.h"

namespace {

static const Opens<&TaskDlg::create> opener(openers::taskDlg);

constexpr float rowWidth = 227, rowHeight = 33.87f;
// buildRow gives each row a child with this tag, and the list's onMark handler finds it by the tag
// to show or hide the selection.
constexpr int selectionTag = 1;
constexpr Colour light = UIAdapter::light;

struct KindLook {
    const char* icon;
    std::string state;
    Colour colour;
};

// The level matters only for an upcoming task, where 33 gives "[33级可接]".
KindLook lookOf(TaskTitleKind kind, int level) {
    // clang-format off
    switch (kind) {
        case TaskTitleKind::Completed: return {"task/ts_4.png", "[可完成]", palette::orange};
        case TaskTitleKind::UnderWay:  return {"task/ts_1.png", "[已接受]", light};
        case TaskTitleKind::Offered:   return {"task/ts_2.png", "[可接受]", palette::green};
        default:                       return {"task/ts_3.png", format("[%d级可接]", level), palette::red};
    }
    // clang-format on
}

void buildRow(Node* row, const TaskTitle& title) {
    const TaskInfo info = task::info(title.taskId);
    const KindLook look = lookOf(title.kind, info.playerLevel);
    Layer* selection = put(row, ui().createFrameLayer(rowWidth, rowHeight, /*style*/ 4), {0, 0});
    selection->setTag(selectionTag);
    selection->setVisible(false);
    putPicture(row, look.icon, {7.2f, 50});
    putPicture(row, "copy/line3.png", {50, 0});

    Label* name =
        putText(row, info.name, {21, 50}, {.size = 11, .colour = light, .align = Align::Left, .outline = true});
    // Puts the state just behind the name, in percent of the row. The name starts at 21, and 2
    // more are the gap: a name 50 wide in a row 227 wide puts the state at about 45.
    const float behindName = 23 + 100 * name->getContentSize().width / row->getContentSize().width;
    putText(row, look.state, {behindName, 50},
            {.size = 11, .colour = look.colour, .align = Align::Left, .outline = true});
    putText(row, task::typeLabel(info.type), {90, 50}, {.align = Align::Right});
}

}  // namespace

void TaskDlg::init() {
    registerEvent(EventType_GetTaskList);
    Sprite* background = DialogFrame::full(this, {.title = "任    务", .closeButtonOnBackground = true}).background;
    for (float x : {5, 242}) ui().drawFrameInRect(background, ui().getSize(x, 10, 233, 277));
    putText(background, "任务详情", {74.5f, 84.3f}, {.size = 14, .colour = light});
    for (auto [heading, y] : {std::pair("任务目标", 60.4f), {"任务奖励", 38.2f}}) {
        putPicture(background, "copy/line2.png", {72.9f, y + 3.85f});
        putPicture(background, "task/pattern.png", {72.9f, y});
        putText(background, heading, {72.9f, y}, {.colour = light});
    }

    list_ = RowList::create(
        this, {.size = ui().getSize(rowWidth, 271), .cell = ui().getSize(rowWidth, rowHeight), .tapMaySlide = 100});
    ui().setPosition(list_, 1.7f, 4);
    list_->onTap = {this, &TaskDlg::onTaskTitleClicked};
    list_->onMark = [](Node* row, bool selected) { row->getChildByTag(selectionTag)->setVisible(selected); };
    // Comes last, because it needs the list.
    CreateTaskView();
}

void TaskDlg::CreateTaskView() {
    // Clears the pointer along with the page, so that the tap handler below does not remove the
    // same page again.
    removeChild(std::exchange(details_, nullptr));
    // Without this, the call for row 0 at the end would return early if row 0 was showing before,
    // and the details would stay empty.
    shownRow_ = -1;
    rows_ = task::bookRows();
    // The builder reads rows_ through this dialog, so the vector is filled before the list asks
    // for its rows.
    list_->setRows(int(rows_.size()), [this](Node* row, int index) { buildRow(row, rows_[index]); });
    list_->showTop();
    list_->select(0);
    // With no tasks the right side stays without a page.
    if (!rows_.empty()) onTaskTitleClicked(0);
}

// The index must be valid in rows_. A tap on the row that already shows keeps its page as it is.
void TaskDlg::onTaskTitleClicked(int index) {
    if (index == shownRow_) return;
    shownRow_ = index;
    removeChild(details_);
    details_ = TaskInfoPage::create(this, rows_[index]);
}

// The type is not checked, since init registers for one event only. The player's selection is
// lost, as the view starts again at the first row.
void TaskDlg::onEventFired(EventType, IPair*) {
    CreateTaskView();
}

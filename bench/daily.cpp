// The activity points and the task book are rebuilt within one frame, and leave nothing behind.
#include "logic/records/Daily.h"
#include "Benchmark.h"
#include "UI/daily/DailyDlg.h"
#include "UI/task/TaskDlg.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Task.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

// Times rebuilding on one open dialog, then looks for memory left by opening new ones. The
// dialog's own type is kept by the template, so its handler is called directly and not through the
// event manager.
template <class Open>
static void measure(const std::string& name, Open open, EventType change) {
    auto* dialog = open();
    const auto rebuild = [&] {
        // No payload is passed, so the change must be an event that the dialog can answer from the
        // model alone.
        dialog->onEventFired(change, nullptr);
        releasePool::drain();
    };
    report("daily: " + name, medianTime(50, rebuild), 16);
    dialog->removeFromParent();

    const auto openAndClose = [&] {
        open()->removeFromParent();
        releasePool::drain();
    };
    // The 500 openings run twice and only the growth in the second round counts. The limit allows
    // about 131 bytes for an opening.
    report("daily: " + name + ", left behind by 500 openings", kilobytesLeftBy(500, openAndClose), 64, "KB");
}

static const Benchmark dailyScreens("daily", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);

    ActiveData& active = model().getActiveData();
    active.currActive = 130;
    for (int box = 1; box <= 7; ++box) active.isAwardList[box] = 0;
    // The first number runs from 1 to 10 and starts again: i = 9 gives 10, i = 10 gives 1, and the
    // last, i = 25, gives 6.
    for (int i = 0; i < 26; ++i) active.activeList[i] = {std::uint8_t(1 + i % 10), 1, 2};
    // Each pass adds one entry to both lists, 20 and 20, which together are the 40 tasks of the
    // book.
    for (std::uint32_t i = 0; i < 20; ++i) {
        model().getTasks().push_back({.taskType = 4, .taskId = 7011 + i % 6});
        model().getUsableTasks().push_back(7021 + i % 6);
    }

    measure(
        "the points with 26 tasks", [=] { return DailyDlg::create(scene, DailyDlg::Points); }, EventType_ActivityList);
    measure(
        "the book with 40 tasks", [=] { return TaskDlg::create(scene); }, EventType_GetTaskList);
});

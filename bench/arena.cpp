// The ranking and the camp war are rebuilt while the player looks at them: within one frame, leaving nothing behind.
#include "logic/records/Arena.h"
#include "Benchmark.h"
#include "UI/arena/ArenaBattleReportDlg.h"
#include "UI/arena/ArenaRivalDlg.h"
#include "UI/campwar/CTWarDlg.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/CampWar.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

// Fills the model before the dialogs are created, then times each job and weighs what it leaves.
// Without a window it ends with no figures at all.
static const Benchmark arenaScreens("arena", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    ArenaInfoStruct& state = model().getArenaInfoStruct();
    for (std::uint8_t i = 1; i <= 5; ++i) state.playerList.push_back({.index = i, .userName = "听雨.S36", .clssId = i});
    state.reportInfoList.assign(30, {.battleId = 1, .userName = "听雨.S36"});
    constexpr std::uint8_t fight = 4;  // the kind of news with two names
    model().getCTDynamicStructDataPersonal().assign(10, {.type = fight, .winName = "陶长生", .loseName = "听雨.S36"});

    ArenaRivalDlg* ranking = ArenaRivalDlg::create(scene);
    CTWarDlg* war = CTWarDlg::create(scene);
    Pair none;
    // The two rebuilding jobs work on dialogs that stay open throughout, while the reports are
    // opened and closed anew each time. That job holds scene and none by reference, which works
    // because both outlive the loop.
    const std::pair<std::string, std::function<void()>> jobs[] = {
        {"rebuilding the ranking", [=] { ranking->refreshPage(); }},
        {"opening 30 reports", [&] { ArenaBattleReportDlg::create(scene, {}, none)->close(); }},
        {"rebuilding the camp war with ten lines", [=] { war->refreshPage(); }}};
    for (const auto& [name, job] : jobs) {
        // Draining belongs to each run: released nodes would otherwise pile up and count as left
        // behind.
        const auto run = [&] {
            job();
            releasePool::drain();
        };
        report("arena: " + name, medianTime(50, run), 16);
        // 64 KB over 200 runs allows about 328 bytes a run, so even a small object lost each time
        // shows.
        report("arena: " + name + ", left behind by 200 more", kilobytesLeftBy(200, run), 64, "KB");
    }
});

// The tournament's panels and the rank lists are redrawn within one frame, and leave nothing behind.
#include "Benchmark.h"
#include "UI/rank/RanklistMainDlg.h"
#include "UI/tournament/GSBracketPanel.h"
#include "UI/tournament/GSReportPanel.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark panels("tournament", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    // A reference to the shared instance, so what is set here is there before the first panel is
    // created.
    GSBData& data = *GSBData::getInstance();
    data.m_state1 = GSBData::BeforeRound2;
    data.currentRound = 1;
    data.groupPlayers[0].assign(32, {.head = 1, .name = "云无涯", .state = 1});
    data.winners16[0] = {0, 2, 4, 6};
    data.automatchReports.assign(255, {.rivalName = "叶惊鸿"});
    model().getRanklist().assign(255, {.raw_name = "萧听雪", .level = 70, .rankValue = 123456, .clanName = "青云帮"});

    // Hands an answer straight to the handler of the screen, with the type that names it, as if
    // the server had sent one. The parameter keeps the screen's own class, while the result is a
    // plain Node, so that all three screens fit into the table below.
    const auto answered = [](auto* screen, const char* type) -> Node* {
        Pair payload;
        payload.set("type", type);
        screen->onEventFired(EventType_GlobalServerBattle, &payload);
        return screen;
    };
    // Opening here means creating the screen and giving it its answer, so the time covers both the
    // empty screen and its content.
    const std::pair<std::string, std::function<Node*()>> screens[] = {
        {"the top 8", [=] { return answered(GSBracketPanel::create(scene, GSPanel_8), "8_info"); }},
        {"255 reports", [=] { return answered(GSReportPanel::create(scene, GSPanel_32), "32_info"); }},
        {"255 ranks", [=] { return answered(RanklistMainDlg::create(scene, RanklistMainDlg::LevelTab), ""); }}};
    for (const auto& [name, open] : screens) {
        const auto openAndClose = [&] {
            open()->removeFromParent();
            releasePool::drain();
        };
        // No opening is made in advance; the first, which may read files, is one of the 50 and
        // hardly moves the median.
        report("tournament: " + name, medianTime(50, openAndClose), 16);
        // The limit of 64 KB over 500 openings is about 131 bytes for each.
        report("tournament: " + name + ", left behind by 500 more", kilobytesLeftBy(500, openAndClose), 64, "KB");
    }
});

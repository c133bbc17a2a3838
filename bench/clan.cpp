// The clan's longest lists open within one frame, and opening them again and again leaves nothing behind.
#include <malloc.h>

#include "Benchmark.h"
#include "UI/clan/ClanDlg.h"
#include "app/Window.h"
#include "base/Log.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

static const Benchmark clanLists("clan", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    for (int i = 0; i < 100; ++i)
        model().getClanMates().push_back(
            {.uId = 30001u + i, .name = format("道友%02d", i), .flag = std::uint8_t(i % 2)});
    for (int i = 0; i < 255; ++i)
        model().getClanDepotRecords().Records.push_back({.playerName = format("道友%02d", i), .itemID = 500 + i % 12});

    const std::tuple<std::string, ClanDlg::MatePage, EventType> pages[] = {
        {"100 members", ClanDlg::Mates, EventType_ClanMatesArrived},
        {"a log of 255 lines", ClanDlg::DepotLog, EventType_ClanDepotRecordArrived}};
    for (const auto& [name, page, arrival] : pages) {
        auto openAndClose = [&, page = page, arrival = arrival] {
            ClanDlg* dialog = ClanDlg::create(scene);
            dialog->ChangeMatePage(page);
            EventManager::sharedEventManager()->fire(arrival);
            dialog->close();
            releasePool::drain();
        };
        openAndClose();  // reads the tables and pictures
        report("clan: " + name, medianTime(50, openAndClose), 16);

        auto kilobytesInUse = [] {
            FrameLoop::get().frame(0);
            return double(mallinfo2().uordblks) / 1024;
        };
        const double before = kilobytesInUse();
        for (int i = 0; i < 500; ++i) openAndClose();
        report("clan: " + name + ", left behind by 500 more", kilobytesInUse() - before, 24, "KB");
    }
});

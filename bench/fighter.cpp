// The gear page is built anew after every answer of the server, so that has to fit into a frame.
#include <cstdio>

#include "Benchmark.h"
#include "UI/fighter/FighterDlg.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark fighters("fighter", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    // The ids are 5 and then 10 to 28. The loop ends by the size of the map, so it adds only as
    // many as are needed for 20 fighters.
    for (std::uint16_t id = 5; model().getFighters().size() < 20; id = id == 5 ? 10 : id + 1)
        model().getFighters()[id] = {.id = id, .potential_1 = 1.6f, .potential_2 = 7.5f, .level = 70};
    constexpr std::uint16_t items[] = {2200, 2210, 2211, 2216, 2600, 2688, 1529, 1701};
    // The eight kinds and five levels repeat: i = 9 gives kind 2210 at level 4. Each piece is
    // stored under its own itemId.
    for (int i = 0; i < 300; ++i)
        model().getEquipments()[31000 + i] = {
            .eqId = items[i % 8], .itemId = std::uint32_t(31000 + i), .enhanceLevel = std::uint8_t(i % 5)};

    auto open = [scene] { return FighterDlg::create(scene, FighterDlg::Equipment, /*bagFromEnd*/ false); };
    auto openAndClose = [&] {
        open()->close();
        releasePool::drain();
    };
    // A single run that finds nothing loaded yet. It is printed without a limit, and the openings
    // after it are judged with tables and pictures at hand.
    std::printf("fighter: reading its tables and pictures: %.2f ms\n", medianTime(1, openAndClose));
    report("fighter: opening", medianTime(50, openAndClose), 16);

    // Has to stay open while the event is fired, or there would be no page to rebuild.
    FighterDlg* dialog = open();
    auto rebuild = [] {
        EventManager::sharedEventManager()->fire(EventType_FighterInfo);
        releasePool::drain();
    };
    report("fighter: rebuilding the gear page", medianTime(50, rebuild), 16);
    dialog->close();

    // Comes after the other dialog is closed; 24 KB over 200 openings is about 123 bytes for each.
    report("fighter: left behind by 200 more", kilobytesLeftBy(200, openAndClose), 24, "KB");
});

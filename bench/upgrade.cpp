// The upgrade dialog builds picker and page anew for every tap, so that has to fit into a frame however much is owned.
#include "Benchmark.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "app/Window.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

// Measures how long UpgradeDlg takes to open on tabs 1 to 8 and to answer the choice of an item,
// and how much memory 200 openings leave behind. It first fills the model with 400 pieces of gear,
// which all the measurements share. Every measured action drains the release pool itself, so that
// work counts in its time.
static const Benchmark upgrade("upgrade", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);

    const std::uint16_t kinds[] = {2221, 2600, 2301, 2304, 1600, 1503, 1529, 2402};
    for (int i = 0; i < 400; ++i) {
        const Equipment piece{.eqId = kinds[i % 8],
                              .itemId = 31000u + i,
                              .binding = std::uint8_t(i % 2),
                              .enhanceLevel = 3,
                              .jewelIds = {5001, 0},
                              .exProps = {{1, 300}, {3, 420}}};
        // The first 100 pieces are worn, ten each by the fighters 10 to 19 in slots 1 to 10: piece
        // 57 goes to fighter 15, slot 8. The other 300 are keyed by their itemId.
        if (i < 100)
            model().getFighters()[std::uint16_t(10 + i / 10)].equipments[1 + i % 10] = piece;
        else
            model().getEquipments()[int(piece.itemId)] = piece;
    }

    for (int tab = 1; tab <= 8; ++tab) {
        const std::string name = "upgrade: tab " + std::to_string(tab);
        const auto openAndClose = [=] {
            UpgradeDlg::create(scene, tab)->close();
            releasePool::drain();
        };
        // The first time reads the tables and pictures.
        report(name + ", the first opening", medianTime(1, openAndClose), 100);
        report(name + ", opening", medianTime(30, openAndClose), 16);

        UpgradeDlg* dialog = UpgradeDlg::create(scene, tab);
        const auto choose = [dialog] {
            Pair choice;
            // 31201 is piece 201 of the loop above, so not a worn one.
            choice.set("itemId", 31201);
            dialog->onBtnItemChoose(choice);
            releasePool::drain();
        };
        report(name + ", a tap", medianTime(30, choose), 16);
        dialog->close();
    }

    int opened = 0;
    const auto openNextTab = [&] {
        // The count goes on from call to call, so the tabs take turns: 1 to 8, then 1 again.
        UpgradeDlg::create(scene, 1 + opened++ % 8)->close();
        releasePool::drain();
    };
    report("upgrade: left behind by 200 openings", kilobytesLeftBy(200, openNextTab), 64, "KB");
});

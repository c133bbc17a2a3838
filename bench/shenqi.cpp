// Opening the artefact dialog and picking another artefact have to fit into a frame however much is owned.
#include "Benchmark.h"
#include "UI/shenqi/ShenQiInterData.h"
#include "UI/shenqi/ShenQiMainDlg.h"
#include "app/Window.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

static const Benchmark artefacts("shenqi", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);

    // A hundred artefacts, 41000 to 41099, that differ only in their number, so every pick below
    // costs about the same.
    for (int number = 41000; number < 41100; ++number)
        model().getEquipments()[number] = {
            .eqId = 2501,
            .itemId = unsigned(number),
            .god_weapon = {.currentLevel = 80,
                           .currentExp = 8000,
                           .current_skill_Level = 2,
                           .mosaicInfos = {{.mosaicId = 2701, .attribs = {{1, 5}, {13, 8}, {2, -2}}}}}};
    // The sample table has too few kinds of fragments, so more are slipped into what it has read.
    const ItemInfo kind = tables().getItemConfig()->getItemInfo(2601);
    // The config hands out its list as const, so it takes a cast to add to it. The reference leads
    // to the table itself, and what is added stays for all later lookups.
    auto& items = const_cast<std::map<int, ItemInfo>&>(tables().getItemConfig()->getItemList());
    // Thirty kinds, 28000 to 28029, each entered both in the table and among the owned items, so
    // that the dialog can look up every one it finds.
    for (int fragment = 28000; fragment < 28030; ++fragment) {
        items[fragment] = kind;
        model().getItems()[fragment] = {.itemId = fragment, .bindingNum = 5, .unbindingNum = 3};
    }

    for (int tab = 1; tab <= 4; ++tab) {
        const std::string name = "shenqi: tab " + std::to_string(tab);
        const auto openAndClose = [=] {
            ShenQiMainDlg::create(scene, tab)->close();
            releasePool::drain();
        };
        // The first time reads the tables and pictures.
        report(name + ", the first opening", medianTime(1, openAndClose), 100);
        report(name + ", opening", medianTime(30, openAndClose), 16);

        ShenQiMainDlg* dialog = ShenQiMainDlg::create(scene, tab);
        // Starts anew for each tab. The number goes up before it is used, so 30 picks run from
        // 41001 to 41030, all of them owned.
        int next = 41000;
        const auto pick = [&next] {
            // The selection has to be set before the event, whose payload says only that it
            // changed and not to which artefact.
            ShenQiInterData::get()->select(++next);
            Pair choice;
            choice.set("type", "select_item");
            EventManager::sharedEventManager()->fire(EventType_ShenQiSelectChanged, choice);
            releasePool::drain();
        };
        report(name + ", another artefact", medianTime(30, pick), 16);
        dialog->close();
    }

    int opened = 0;
    const auto openNextTab = [&] {
        // Walks through the tabs as 1, 2, 3, 4, 1 and so on. 200 is a multiple of 4, so both
        // rounds of the measurement open each tab 50 times and can be compared.
        ShenQiMainDlg::create(scene, 1 + opened++ % 4)->close();
        releasePool::drain();
    };
    report("shenqi: left behind by 200 openings", kilobytesLeftBy(200, openNextTab), 64, "KB");
});
